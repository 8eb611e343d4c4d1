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
  };
};
