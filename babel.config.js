const path = require('node:path');

/**
 * In these folders, async functions stop when the user cancels the task that called them: see app/navigation/tasks.ts.
 * The payment package is not included, because a payment continues even if nobody is waiting for it.
 */
const cancellableFolders = /^(pages|business|common|app[\\/](stores|live|root))[\\/]/;
const isCancellable = (file) => Boolean(file) && cancellableFolders.test(path.relative(__dirname, file));

const textFieldPath = path.normalize('/react-native/Libraries/Components/TextInput/TextInput.js');
const isTextField = (file) => Boolean(file?.endsWith(textFieldPath));

/**
 * Removes an attribute of React Native's text field that causes lost taps on iPhones. If two fingers leave the screen
 * at the same time, React Native believes that one of them is still down. When the user then types, the attribute
 * assigns this touch to the text field, and the next tap does nothing.
 *
 * This workaround can be removed when React Native uses the phone's list of touches instead of counting them itself.
 */
const removeTouchClaim = () => ({
  visitor: {
    JSXAttribute(attribute) {
      if (attribute.node.name.name === 'onSelectionChangeShouldSetResponder') attribute.remove();
    },
  },
});

module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets: [
      [
        'babel-preset-expo',
        {
          reanimated: false,
          worklets: false,
          lazyImports: isTest ? (path) => path.startsWith('.') || path.startsWith('@/') : undefined,
        },
      ],
    ],
    // Browsers from before autumn 2020 don't support "??=" and similar operators, and replacing these operators costs
    // nothing.
    plugins: ['@babel/plugin-transform-logical-assignment-operators', ...(isTest ? ['dynamic-import-node'] : [])],
    overrides: [
      {
        test: isCancellable,
        assumptions: { ignoreFunctionLength: true },
        plugins: [
          ['@babel/plugin-transform-async-to-generator', { module: '@/app/navigation/tasks', method: 'bindToTask' }],
        ],
      },
      { test: isTextField, plugins: [removeTouchClaim] },
    ],
  };
};
