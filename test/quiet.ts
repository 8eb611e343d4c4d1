// Many tests make requests fail. The app writes a warning to the phone's log each time, which would hide all other
// warnings.
const expectedWarningPattern = /^(No reply to |The app could not start with )/;

const { warn } = console;
Object.assign(console, {
  warn: (...args: unknown[]) => void (expectedWarningPattern.test(String(args[0])) || warn(...args)),
});

export {};
