const path = require('node:path');

/**
 * Files whose async functions belong to the task that called them, and stop when the user cancels it: see
 * app/navigation/tasks.ts. The payment package is not among them, because a payment continues even if nobody is waiting
 * for it.
 */
const followed = /^(pages|business|common|app[\\/](stores|live|root))[\\/]/;
const isFollowed = (file) => Boolean(file) && followed.test(path.relative(__dirname, file));

const textField = path.normalize('/react-native/Libraries/Components/TextInput/TextInput.js');
const isTextField = (file) => Boolean(file?.endsWith(textField));

/**
 * Removes the attribute `onSelectionChangeShouldSetResponder` from React Native's text field, which has it only on
 * iPhones. If two fingers leave the screen at the same time, an iPhone reports only one of them, and React Native
 * believes that the other finger is still down. As soon as the user types, the attribute makes the text field the
 * responder for this touch, and the next tap is lost, wherever it is. This workaround can be removed once React Native
 * uses the phone's list of touches instead of counting them itself.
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
