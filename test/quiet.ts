// Many tests let requests fail. What the app writes of that into a phone's log would bury all other warnings.
const expected = /^(No reply to |The app could not start with )/;

const { warn } = console;
Object.assign(console, { warn: (...said: unknown[]) => void (expected.test(String(said[0])) || warn(...said)) });

export {};
