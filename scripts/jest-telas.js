/* global expect */
// Screens load their code at the first test.
if (expect.getState().testPath.endsWith('.tsx')) {
  require('@testing-library/react-native').configure({ asyncUtilTimeout: 60_000 });
}
