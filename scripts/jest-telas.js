/* global expect, jest */
// Screens load their code at the first test and wait for replies over real HTTP: on a busy machine that takes its time.
if (expect.getState().testPath.endsWith('.tsx')) {
  jest.setTimeout(60_000);
  require('@testing-library/react-native').configure({ asyncUtilTimeout: 15_000 });
}
