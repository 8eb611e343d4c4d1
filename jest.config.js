// The sandbox keeps the same day as the phones that the journeys drive, wherever and whenever they run.
process.env.TZ = 'Asia/Shanghai';

const shared = {
  cacheDirectory: '<rootDir>/.cache/jest',
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.cache/'],
};
const ours = { '^@/(.*)$': '<rootDir>/$1' };

module.exports = {
  projects: [
    {
      // Screens are drawn for the browser in jsdom: the same components as on phones, in milliseconds.
      ...shared,
      preset: 'jest-expo/web',
      displayName: 'app',
      testMatch: ['<rootDir>/{app,common,ui-kit,images,pages,cashier-desk}/**/*.test.{ts,tsx}'],
      moduleNameMapper: {
        '^react-native$': 'react-native-web',
        '^echarts/': '<rootDir>/test/charts.ts',
        '^pdfjs-dist/': '<rootDir>/test/pdf.ts',
        ...ours,
      },
      setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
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
  ],
};
