const { resolve } = require('node:path');

const [, , ...phoneProjects] = require('../../jest.config').projects;

/** Opens every page of the app, with the code that runs on phones. */
module.exports = {
  // Some of the app's timers keep running after the last test.
  forceExit: true,
  projects: phoneProjects.map((project) => ({
    ...project,
    rootDir: resolve(__dirname, '../..'),
    testMatch: ['<rootDir>/test/phone/*.test.ts'],
  })),
};
