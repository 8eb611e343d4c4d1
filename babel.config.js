const path = require('node:path');

/**
 * Whose async functions belong to the press that has called them: app/navigation/tasks.ts says what that means. A
 * payment goes on, whoever waits for it.
 */
const followed = /^(pages|business|common|app[\\/](stores|live|root))[\\/]/;
const isFollowed = (file) => Boolean(file) && followed.test(path.relative(__dirname, file));

const textField = path.normalize('/react-native/Libraries/Components/TextInput/TextInput.js');
const isTextField = (file) => Boolean(file?.endsWith(textField));

/**
 * An iPhone tells only once of two fingers that leave together. The toolkit takes one of them for still being there, and each
 * letter typed for its work: its text field claims the touch, and the next tap, wherever it is, is lost. Android's field claims
 * none, nor does this one without the attribute. Can go once the toolkit counts the touches that the phone lists.
 */
const withoutClaim = () => ({
  visitor: {
    JSXAttribute(attribute) {
      if (attribute.node.name.name === 'onSelectionChangeShouldSetResponder') attribute.remove();
    },
  },
});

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
          ['@babel/plugin-transform-async-to-generator', { module: '@/app/navigation/tasks', method: 'followed' }],
        ],
      },
      { test: isTextField, plugins: [withoutClaim] },
    ],
  };
};
