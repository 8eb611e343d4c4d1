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
    plugins: testing ? ['dynamic-import-node'] : [],
  };
};
