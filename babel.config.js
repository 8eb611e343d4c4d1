const path = require('node:path');

/**
 * Files whose async functions belong to the task that called them, and stop when the user cancels it: see
 * app/navigation/tasks.ts. The payment package is not among them, because a payment continues even if nobody waits for
 * it.
 */
const followed = /^(pages|business|common|app[\\/](stores|live|root))[\\/]/;
const isFollowed = (file) => Boolean(file) && followed.test(path.relative(__dirname, file));

const textField = path.normalize('/react-native/Libraries/Components/TextInput/TextInput.js');
const isTextField = (file) => Boolean(file?.endsWith(textField));

/**
 * If two fingers leave the screen at the same time, an iPhone reports only one of them. React Native then believes that
 * the other finger is still down, and that every change of the selection comes from it, even when the user types. So
 * the text field claims the touch, and the next tap is lost, wherever it is. Without this attribute, the text field
 * never claims a touch, just as on Android. Can be removed once React Native counts the touches that the phone lists.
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
    // Browsers from before autumn 2020 don't support "??=" and similar operators, and replacing these operators costs
    // nothing.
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
