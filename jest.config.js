// The sandbox keeps the same day as the phones that the journeys drive, wherever and whenever they run.
process.env.TZ = 'Asia/Shanghai';

const shared = {
  cacheDirectory: '<rootDir>/.cache/jest',
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.cache/'],
};
const ours = { '^@/(.*)$': '<rootDir>/$1' };

/** What a browser cannot tell is tried with the code that phones get; test/phone/setup.ts says how. */
const phone = (system) => ({
  ...shared,
  preset: `jest-expo/${system}`,
  displayName: system,
  // Else a value that the app still sets after the end of a file, of an object in its globals, sets itself for ever, and the
  // whole run ends. Can go once Jest, which replaces these values by setters, has mended them.
  testEnvironmentOptions: { globalsCleanup: 'off' },
  // Compiled as for the phones' own engine.
  transform: {
    '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', bundler: 'metro', platform: system, engine: 'hermes' } }],
  },
  testMatch: [`<rootDir>/{app,business,common,pages}/**/*.{phone,${system}}.test.{ts,tsx}`],
  // These come as modules, which Node.js does not run as they are.
  transformIgnorePatterns: ['/node_modules/(?!(react-native|@react-native|@react-navigation|expo|@expo|mobx))'],
  moduleNameMapper: ours,
  setupFilesAfterEnv: ['<rootDir>/test/quiet.ts', '<rootDir>/test/phone/setup.ts'],
});

module.exports = {
  projects: [
    {
      // Screens are drawn for the browser in jsdom: the same components as on phones, in milliseconds.
      ...shared,
      preset: 'jest-expo/web',
      displayName: 'app',
      testMatch: ['<rootDir>/{app,business,common,ui-kit,images,pages,cashier-desk}/**/*.test.{ts,tsx}'],
      testPathIgnorePatterns: ['/node_modules/', '\\.(phone|android|ios)\\.test\\.'],
      moduleNameMapper: {
        '^react-native$': 'react-native-web',
        '^@react-native/assets-registry/registry$': 'react-native-web/asset-registry',
        '^echarts/': '<rootDir>/test/charts.ts',
        '/PdfPage$': '<rootDir>/test/pdf.ts',
        ...ours,
      },
      setupFilesAfterEnv: ['<rootDir>/test/quiet.ts', '<rootDir>/test/setup.ts'],
    },
    {
      ...shared,
      displayName: 'tools',
      testMatch: ['<rootDir>/{sandbox,scripts}/**/*.test.ts'],
      testEnvironment: 'node',
      // Without a target the code would come out as for the oldest browsers.
      transform: { '\\.tsx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web', isServer: true } }] },
      moduleNameMapper: ours,
    },
    phone('android'),
    phone('ios'),
  ],
};
