/*
 * Configures ESLint for the whole repository: which folders may import from which, one rule of its
 * own for `useServerData`, and bans on certain syntax and imports. The constants up to the export
 * are building blocks, which the list at the end applies to groups of files. Where two entries of
 * that list set the same rule for a file, the later one replaces the options of the earlier one,
 * so shared bans are repeated in each entry that needs them.
 */
import { readdirSync } from 'node:fs';

import { defineConfig, globalIgnores } from 'eslint/config';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import { importX } from 'eslint-plugin-import-x';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

/**
 * Written with "./" like the other zone paths, since they are spread into the `from` of a zone
 * that keeps the app from importing them.
 */
const toolFolders = ['sandbox', 'test', 'bench', 'scripts'].map((folder) => `./${folder}`);
/**
 * Read from the working directory whenever the configuration loads, so ESLint has to start in the
 * root. A new folder in pages/ gets its own zone without a change here; files directly in pages/
 * get none.
 */
const features = readdirSync('pages', { withFileTypes: true }).filter((entry) => entry.isDirectory());

/** Imports go one way only: pages → business, cashier-desk → common, ui-kit, images → app. */
const importZones = [
  {
    target: './app/host',
    from: ['api', 'live', 'request', 'stores'].map((folder) => `./app/${folder}`),
    message: 'app/host must not import from api, live, request or stores. Pass the data as arguments instead.',
  },
  {
    target: './app/!(root)/**/*',
    from: ['./common', './ui-kit', './images', './business', './pages', './cashier-desk'],
    message: 'Only app/root may import widgets and pages. Pass them as arguments, or move this code out of app/.',
  },
  {
    target: ['./common', './ui-kit', './images'],
    from: ['./business', './pages', './cashier-desk'],
    message:
      'Shared widgets must not import business code or pages. Pass the data as props, or move the widget to business/.',
  },
  {
    target: './business',
    from: ['./pages', './cashier-desk'],
    message: 'business/ must not import from pages/ or cashier-desk/. Move the code that you need to business/.',
  },
  {
    target: './images',
    from: ['./common', './ui-kit'],
    message: 'images/ must not import from common/ or ui-kit/. Move code that needs their widgets to common/.',
  },
  {
    target: './cashier-desk',
    from: [
      './business',
      './pages',
      './app/api/index.ts',
      ...['live', 'navigation', 'request', 'stores'].map((folder) => `./app/${folder}`),
    ],
    message: 'The payment package must not import this. Pass it as a prop from the page that renders CashierDesk.',
  },
  {
    target: ['./app/!(root)/**/*', './business', './common', './ui-kit', './images', './pages', './cashier-desk'],
    from: ['./app/root', ...toolFolders],
    message:
      'The app must not import from app/root, nor from the sandbox, tests or scripts. Move the code that you need.',
  },
  ...features.map(({ name }) => ({
    target: `./pages/${name}`,
    from: './pages',
    except: [`./${name}`],
    message:
      'Features must not import from each other. Move shared code to business/, or to common/ if it is a widget.',
  })),
];

/**
 * The child selectors match `{ ...{ a: 1 } }` but not `{ ...(b ? { a: 1 } : {}) }`, where a
 * conditional stands between the spread and the literal.
 */
const noSpreadLiterals = {
  selector: 'ObjectExpression > SpreadElement > ObjectExpression',
  message: "Don't spread an object literal: misspelled fields in it are not reported. Write its fields directly.",
};

/**
 * Kept apart because two entries below restrict imports with the same rule, and each has to name
 * this ban itself.
 */
const noEffectEvent = {
  name: 'react',
  importNames: ['useEffectEvent'],
  message: 'In `observer` and `memo` components, `useEffectEvent` keeps its first function. Use `useLatest` instead.',
};

/** Reports variables of a component that a loading function of `useServerData` uses without getting them as inputs. */
const noHiddenInputs = {
  // Matches calls by a plain name that starts with `useServerData`, and looks at the first
  // argument alone. In `useServerData(() => fetchRow(id))`, a prop `id` is reported, while an
  // imported `fetchRow` is not.
  create: (context) => ({
    'CallExpression[callee.name=/^useServerData/][arguments.length>0]'({ arguments: [load] }) {
      // Compares positions in the source, which works for names at any depth of nested functions.
      const isInside = ({ range }) => range[0] >= load.range[0] && range[1] <= load.range[1];
      // A loading function that the component gets from its caller: `load`, or `load` of `props`.
      const isPassed = ({ identifier, resolved: { defs } }) =>
        (defs[0].type === 'Parameter' || defs[0].node.init?.type === 'Identifier') &&
        (identifier === load || identifier === load.object || /^load/.test(identifier.name));
      // A scope lists just the references made directly in it, so nested callbacks are reached
      // through `childScopes`.
      const checkScope = ({ references, childScopes }) => {
        for (const reference of references) {
          const { identifier, resolved, isTypeReference } = reference;
          // `typeof row` in a type counts as a reference to a value, so the parent node has to
          // tell that it is a type.
          const isType = isTypeReference || /^TS(TypeQuery|QualifiedName)$/.test(identifier.parent.type);
          // Has to come before `isPassed`, which reads `defs[0]`: globals may be unresolved or
          // have no definition.
          if (!isInside(identifier) || isType || !resolved?.defs.length) continue;
          // Refs and state setters never change, and a function that the caller has passed gets all of its inputs.
          const isStable = /Ref$|^set[A-Z]/.test(identifier.name) || isPassed(reference);
          // Module variables do not belong to a render, and names declared inside the loading
          // function are its own. A local `const load = () => …` that is passed by name is still
          // reported, because its initial value is a function and not another name.
          if (resolved.scope.type === 'module' || isInside(resolved.defs[0].name) || isStable) continue;
          context.report({
            node: identifier,
            message: `Pass '${identifier.name}' to the loading function as an input. Otherwise, its data is not loaded again when '${identifier.name}' changes.`,
          });
        }
        childScopes.forEach(checkScope);
      };
      // Starts at the scope around the call, not at that of the function, so that a loading
      // function given by name is checked too; `isInside` drops the rest of the component.
      checkScope(context.sourceCode.getScope(load.parent));
    },
  }),
};

export default defineConfig(
  globalIgnores(['dist/', '.cache/', '.expo/', 'public/', 'coverage/', 'android/', 'ios/']),
  { linterOptions: { reportUnusedDisableDirectives: 'error' } },
  tseslint.configs.recommended,
  {
    plugins: {
      'import-x': importX,
      'react-hooks': reactHooks,
      tarnvik: { rules: { 'no-hidden-inputs': noHiddenInputs } },
    },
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
      'tarnvik/no-hidden-inputs': 'error',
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
            'Write paths of the platform only in app/api/tables, and use them through `api`, `lists` or `createServiceMethods`.',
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
              message: "Import this component from @/common, which adds the app's defaults.",
            },
            {
              name: 'react-native',
              importNames: ['Alert', 'NativeModules', 'NativeEventEmitter', 'Platform'],
              message: 'Use @/app/host instead. It contains all code that depends on the operating system.',
            },
            {
              name: 'react-native',
              importNames: ['Modal', 'RefreshControl'],
              message:
                'Use AppModal or PullToRefresh from common/. They also support the back button and touch in browsers.',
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
        {
          name: '@/common',
          message: '@/common would add all widgets to the first load. Import the widget from its own file instead.',
        },
      ],
    },
  },
  { files: ['scripts/**', 'bench/**', 'sandbox/**', 'test/journeys/**'], rules: { 'no-console': 'off' } },
  { files: ['**/*.js'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
);
