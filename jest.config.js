// Use one time zone, because the tests, their sandbox and the phones that the journeys simulate need the same date.
process.env.TZ = 'Asia/Shanghai';

// jest-expo reads files that a stack trace names, but one of its packages removes parentheses from their paths.
if (/[()]/.test(__dirname)) throw new Error(`Tests can't run in a folder with parentheses in its path: ${__dirname}`);

const sharedOptions = {
  cacheDirectory: '<rootDir>/.cache/jest',
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.cache/'],
};
const ownModules = { '^@/(.*)$': '<rootDir>/$1' };

/** Tests for behaviour that only phones have. They run the code for phones; see test/phone/setup.ts. */
const phoneProject = (platform) => ({
  ...sharedOptions,
  preset: `jest-expo/${platform}`,
  displayName: platform,
  // After each test file, Jest cleans up global objects. If the app sets one of their properties after that, infinite
  // recursion in Jest crashes the whole run. Can be removed once Jest has fixed this.
  testEnvironmentOptions: { globalsCleanup: 'off' },
  // Compile for Hermes, the JavaScript engine of phones.
  transform: {
    '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', bundler: 'metro', platform, engine: 'hermes' } }],
  },
  // `@(…)` instead of braces, because Jest finds nothing on Windows if a brace follows a slash.
  testMatch: [`<rootDir>/@(app|business|common|pages)/**/*.{phone,${platform}}.test.{ts,tsx}`],
  // These packages contain ES modules, which Node.js can't run without compiling them.
  transformIgnorePatterns: ['/node_modules/(?!(react-native|@react-native|@react-navigation|expo|@expo|mobx))'],
  moduleNameMapper: ownModules,
  setupFilesAfterEnv: ['<rootDir>/test/quiet.ts', '<rootDir>/test/phone/setup.ts'],
});

module.exports = {
  projects: [
    {
      // Render pages in jsdom, as in a browser: the components are the same as on phones, but render within
      // milliseconds.
      ...sharedOptions,
      preset: 'jest-expo/web',
      displayName: 'app',
      testMatch: ['<rootDir>/@(app|business|common|ui-kit|images|pages|cashier-desk)/**/*.test.{ts,tsx}'],
      testPathIgnorePatterns: ['/node_modules/', '\\.(phone|android|ios)\\.test\\.'],
      moduleNameMapper: {
        '^react-native$': 'react-native-web',
        '^@react-native/assets-registry/registry$': 'react-native-web/asset-registry',
        '^echarts/': '<rootDir>/test/charts.ts',
        '/PdfViewerPage$': '<rootDir>/test/pdf.ts',
        ...ownModules,
      },
      setupFilesAfterEnv: ['<rootDir>/test/quiet.ts', '<rootDir>/test/setup.ts'],
    },
    {
      ...sharedOptions,
      displayName: 'tools',
      testMatch: ['<rootDir>/@(sandbox|scripts)/**/*.test.ts'],
      testEnvironment: 'node',
      // Make Babel compile for Node. Otherwise, it would compile for the oldest browsers.
      transform: { '\\.tsx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web', isServer: true } }] },
      moduleNameMapper: ownModules,
    },
    phoneProject('android'),
    phoneProject('ios'),
  ],
};
