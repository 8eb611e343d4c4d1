import { readdirSync } from 'node:fs';

import { defineConfig, globalIgnores } from 'eslint/config';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import { importX } from 'eslint-plugin-import-x';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

const toolFolders = ['sandbox', 'test', 'bench', 'scripts'].map((folder) => `./${folder}`);
const features = readdirSync('pages', { withFileTypes: true }).filter((entry) => entry.isDirectory());

/** Imports go one way only: pages → business, cashier-desk → common, ui-kit, images → app. */
const importZones = [
  {
    target: './app/host',
    from: ['api', 'live', 'request', 'stores'].map((folder) => `./app/${folder}`),
    message: 'The host layer stands below the data of the app.',
  },
  {
    target: './app/!(root)/**/*',
    from: ['./common', './ui-kit', './images', './business', './pages', './cashier-desk'],
    message: 'The core knows no widgets and no screens.',
  },
  {
    target: ['./common', './ui-kit', './images'],
    from: ['./business', './pages', './cashier-desk'],
    message: 'Shared widgets know nothing of the business, and no screens.',
  },
  {
    target: './business',
    from: ['./pages', './cashier-desk'],
    message: 'What features share of the business knows no screens.',
  },
  { target: './images', from: ['./common', './ui-kit'], message: 'Pictures know no widgets.' },
  {
    target: './cashier-desk',
    from: [
      './business',
      './pages',
      './app/api/index.ts',
      ...['live', 'navigation', 'request', 'stores'].map((folder) => `./app/${folder}`),
    ],
    message: 'The payment package gets all that it needs from the page that shows it.',
  },
  {
    target: ['./app/!(root)/**/*', './business', './common', './ui-kit', './images', './pages', './cashier-desk'],
    from: ['./app/root', ...toolFolders],
    message: 'The root is the top of the app; tools are not part of it.',
  },
  ...features.map(({ name }) => ({
    target: `./pages/${name}`,
    from: './pages',
    except: [`./${name}`],
    message: 'Features meet by route names and events; what two of them share moves to business/, a widget to common/.',
  })),
];

const noSpreadLiterals = {
  selector: 'ObjectExpression > SpreadElement > ObjectExpression',
  message: 'Within a spread record the compiler does not see a misspelt field: write the fields themselves.',
};

const noEffectEvent = {
  name: 'react',
  importNames: ['useEffectEvent'],
  message: 'Within `observer` and `memo` this version of React keeps its first closure: take `useLatest`.',
};

export default defineConfig(
  globalIgnores(['dist/', '.cache/', '.expo/', 'public/', 'coverage/', 'android/', 'ios/']),
  { linterOptions: { reportUnusedDisableDirectives: 'error' } },
  tseslint.configs.recommended,
  {
    plugins: { 'import-x': importX, 'react-hooks': reactHooks },
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver({ project: './tsconfig.json' })],
      'import-x/extensions': ['.ts', '.tsx'],
      'import-x/parsers': { '@typescript-eslint/parser': ['.ts', '.tsx'] },
    },
    rules: {
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'no-console': 'error',
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@typescript-eslint/no-unused-vars': ['error', { ignoreRestSiblings: true, argsIgnorePattern: '^_' }],
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'with-single-extends' }],
      'import-x/no-cycle': 'error',
      'import-x/no-duplicates': ['error', { 'prefer-inline': true }],
      'import-x/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', 'parent', ['sibling', 'index']],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          'newlines-between': 'always',
          alphabetize: { order: 'asc', caseInsensitive: true },
          named: true,
        },
      ],
    },
  },
  {
    files: ['{app,business,common,ui-kit,images,pages,cashier-desk}/**/*.{ts,tsx}'],
    ignores: ['**/*.test.{ts,tsx}'],
    rules: { 'import-x/no-restricted-paths': ['error', { zones: importZones }] },
  },
  { rules: { 'no-restricted-syntax': ['error', noSpreadLiterals] } },
  {
    files: ['{app,business,common,ui-kit,pages,cashier-desk}/**/*.{ts,tsx}'],
    ignores: ['app/api/**'],
    rules: {
      'no-restricted-syntax': [
        'error',
        noSpreadLiterals,
        ...['Literal[value=%]', 'TemplateElement[value.raw=%]'].map((text) => ({
          selector: text.replace('%', String.raw`/^(GET |POST )?\u002F?\w+(-\w+)*-(api|app|core|service)\u002F/`),
          message:
            'Paths of the platform stand in app/api/tables, each once: api, lists and methodsOf take them there.',
        })),
      ],
    },
  },
  {
    files: ['{business,common}/**/*.{ts,tsx}'],
    rules: { '@typescript-eslint/no-restricted-imports': ['error', { paths: [noEffectEvent] }] },
  },
  {
    files: ['pages/**/*.{ts,tsx}', 'cashier-desk/**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          paths: [
            noEffectEvent,
            {
              name: 'react-native',
              importNames: ['Text', 'TextInput', 'Image', 'TouchableOpacity', 'TouchableHighlight'],
              allowTypeImports: true,
              message: 'The ones from @/common have the defaults of the app.',
            },
            {
              name: 'react-native',
              importNames: ['Alert', 'NativeModules', 'NativeEventEmitter', 'Platform'],
              message: 'What differs between systems is a matter of @/app/host.',
            },
            {
              name: 'react-native',
              importNames: ['Modal', 'RefreshControl'],
              message:
                "AppModal and PullToRefresh of common/ also work in browsers, with the back key and the user's finger.",
            },
          ],
        },
      ],
    },
  },
  {
    // These files are part of the app's first load. Importing from the index of common/ would add all widgets to it.
    files: ['app/**', 'pages/login/Welcome.tsx', 'pages/home/{CommonNetWorkError,FeaturePlaceholderPage}.tsx'],
    ignores: ['**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-imports': [
        'error',
        { name: '@/common', message: "The first load takes a widget from the widget's own file." },
      ],
    },
  },
  { files: ['scripts/**', 'bench/**', 'sandbox/**', 'test/journeys/**'], rules: { 'no-console': 'off' } },
  { files: ['**/*.js'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
);
