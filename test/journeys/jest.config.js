const { availableParallelism } = require('node:os');

/** Journeys run in Node.js and control a real browser, which shows the built app. */
module.exports = {
  ...require('../../jest.config').projects[1],
  rootDir: '../..',
  displayName: 'journeys',
  testMatch: ['<rootDir>/test/journeys/*.test.ts'],
  // The longest journeys send several hundred requests.
  testTimeout: 120_000 + 200 * Number(process.env.JOURNEY_DELAY ?? 0),
  // Each worker starts its own browser.
  maxWorkers: Math.min(4, availableParallelism()),
};
