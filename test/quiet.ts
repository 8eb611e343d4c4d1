// Many tests let requests fail. The warnings that the app writes to a phone's log about this would hide all others.
const expected = /^(No reply to |The app could not start with )/;

const { warn } = console;
Object.assign(console, { warn: (...said: unknown[]) => void (expected.test(String(said[0])) || warn(...said)) });

export {};
