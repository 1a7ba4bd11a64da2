/**
 * Sets the lint rules, above all which folder may import from which. The layer map and the folder
 * names under src/features are turned into `zones`, which the import rule applies to the
 * TypeScript files. The exported list is read in order: where two entries match a file and set the
 * same rule, the later one's options replace the earlier ones whole, which is how the tests get a
 * shorter list of zones.
 */
const { readdirSync } = require('node:fs');
const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const query = require('@tanstack/eslint-plugin-query');
const prettier = require('eslint-config-prettier');

// Imports go one way: app -> features -> components -> services -> lib, and features, components -> ui -> lib.
const layers = {
  lib: ['ui', 'services', 'components', 'features', 'app'],
  ui: ['services', 'components', 'features', 'app'],
  services: ['ui', 'components', 'features', 'app'],
  components: ['features', 'app'],
  features: ['app'],
};
/**
 * Read when the configuration loads, so a new folder gets its zone without an edit here. The path
 * is relative to the working directory: ESLint has to run from the project's root.
 */
const areas = readdirSync('./src/features', { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map((entry) => entry.name);

/**
 * Each key of `layers` lists the layers it may not import, so `features: ['app']` forbids
 * src/features to import from src/app. For an area, all of src/features is forbidden except its
 * own folder, which is given relative to `from`. The local service's zone must stay last, because
 * the entry for tests drops it with `slice(0, -1)`.
 */
const zones = [
  ...Object.entries(layers).map(([target, from]) => ({
    target: `./src/${target}`,
    from: from.map((layer) => `./src/${layer}`),
    message: 'Imports go one way: app, features, components, services, lib.',
  })),
  ...areas.map((area) => ({
    target: `./src/features/${area}`,
    from: './src/features',
    except: [`./${area}`],
    message: 'Areas meet through routes, services and components, never by importing each other.',
  })),
  { target: './src', from: './local-service', message: 'The app never imports its stand-in service.' },
];

// Prettier's entry follows the presets so that it can switch off the formatting rules they bring.
module.exports = defineConfig([
  { ignores: ['dist/', 'android/', '.expo/', 'telas/', 'playwright-report/', 'test-results/'] },
  expo,
  query.configs['flat/recommended'],
  prettier,
  {
    files: ['scripts/*.js', '*.config.js'],
    languageOptions: { globals: { __dirname: 'readonly', Buffer: 'readonly' } },
  },
  { rules: { 'import/no-named-as-default-member': 'off' } },
  {
    files: ['**/*.ts', '**/*.tsx'],
    languageOptions: { parserOptions: { projectService: true } },
    settings: {
      'import/resolver': { typescript: { project: './tsconfig.json' } },
    },
    rules: {
      'import/no-restricted-paths': ['error', { zones }],
      'import/no-cycle': ['error', { ignoreExternal: true }],
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
    },
  },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    ignores: ['src/**/*.test.ts', 'src/**/*.test.tsx'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: "CallExpression[callee.object.name='router'][callee.property.name='push']",
          message: 'Use router.navigate: a double tap opens the page once.',
        },
        {
          selector: "JSXOpeningElement[name.name='View'] > JSXAttribute[name.name='accessibilityLiveRegion']",
          message: 'Use emVozAlta of src/ui: the phone keeps no view that only holds others.',
        },
      ],
    },
  },
  {
    // Every screen is made of the look's own components.
    files: ['src/features/**/*.tsx', 'src/components/**/*.tsx', 'src/app/**/*.tsx'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: ['Text', 'TextInput', 'Button', 'Modal', 'Alert', 'Switch', 'Linking', 'Share'],
              message: 'Use the component of src/ui, or the module of src/lib/device.',
            },
            { name: 'expo-image', importNames: ['Image'], message: 'Use Imagem of src/ui.' },
          ],
        },
      ],
    },
  },
  {
    // Tests talk to the stand-in service.
    files: ['src/**/*.test.ts', 'src/**/*.test.tsx'],
    rules: { 'import/no-restricted-paths': ['error', { zones: zones.slice(0, -1) }] },
  },
]);
