/** Journeys run in Node.js and drive a real browser, which shows the built app. */
module.exports = {
  ...require('../../jest.config').projects[1],
  rootDir: '../..',
  displayName: 'journeys',
  testMatch: ['<rootDir>/test/journeys/*.test.ts'],
  testTimeout: 120_000,
  maxWorkers: 4,
};
