const path = require('node:path');

/**
 * Whose async functions belong to the press that has called them: app/navigation/works.ts says what that means. A payment
 * goes on, whoever waits for it.
 */
const followed = /^(pages|business|common|app[\\/](stores|live|root))[\\/]/;
const isFollowed = (file) => Boolean(file) && followed.test(path.relative(__dirname, file));

module.exports = (api) => {
  const testing = api.env('test');
  return {
    presets: [
      [
        'babel-preset-expo',
        {
          reanimated: false,
          worklets: false,
          lazyImports: testing ? (path) => path.startsWith('.') || path.startsWith('@/') : undefined,
        },
      ],
    ],
    // "??=" and its like keep out browsers from before the autumn of 2020, and cost nothing to replace.
    plugins: ['@babel/plugin-transform-logical-assignment-operators', ...(testing ? ['dynamic-import-node'] : [])],
    overrides: [
      {
        test: isFollowed,
        assumptions: { ignoreFunctionLength: true },
        plugins: [
          ['@babel/plugin-transform-async-to-generator', { module: '@/app/navigation/works', method: 'followed' }],
        ],
      },
    ],
  };
};
