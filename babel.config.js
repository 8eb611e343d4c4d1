const path = require('node:path');

/** Whose async functions belong to the press that has called them; app/navigation/works.ts says what that means. */
const followed = /^(pages|common|cashier-desk|app[\\/](stores|live|root))[\\/]/;
/** This one keeps account of payments, whatever becomes of the press. */
const steady = path.join('cashier-desk', 'request.ts');

function isFollowed(file) {
  const place = file && path.relative(__dirname, file);
  return followed.test(place) && place !== steady;
}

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
