// Many tests make requests fail. The app writes a warning to the phone's log each time, which would hide all other
// warnings.
const expected = /^(No reply to |The app could not start with )/;

const { warn } = console;
Object.assign(console, { warn: (...said: unknown[]) => void (expected.test(String(said[0])) || warn(...said)) });

export {};
