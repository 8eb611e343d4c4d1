/** Journeys run in Node.js and drive a real browser, which shows the built app. */
module.exports = {
  rootDir: '../..',
  roots: ['<rootDir>/test/journeys'],
  testEnvironment: 'node',
  cacheDirectory: '<rootDir>/.cache/jest',
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/$1' },
  testTimeout: 60_000,
  maxWorkers: 4,
};
