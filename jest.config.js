// The users' world, whatever the machine's own.
process.env.TZ = 'America/Sao_Paulo';
// The local service is on this machine, also behind a proxy.
process.env.no_proxy = 'localhost';

const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');

module.exports = {
  preset: 'jest-expo/android',
  // yoga-layout is an ES module, which Jest reads only once it is transformed.
  transformIgnorePatterns: transformIgnorePatterns.map((padrao) =>
    padrao.replace('(?!(', '(?!(yoga-layout|'),
  ),
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)', '<rootDir>/local-service/**/*.test.ts'],
  setupFiles: ['<rootDir>/scripts/jest-setup.js'],
  // Loading a screen's code takes minutes on a busy machine. What a test looks for in vain ends by a limit of its own.
  testTimeout: 1_200_000,
  setupFilesAfterEnv: ['<rootDir>/scripts/jest-telas.js'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@assets/(.*)$': '<rootDir>/assets/$1',
    // Under test the app talks to the local service over Node's own HTTP.
    '^axios$': '<rootDir>/node_modules/axios/dist/node/axios.cjs',
  },
};
