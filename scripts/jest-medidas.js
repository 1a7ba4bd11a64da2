const base = require('../jest.config');

/** Runs each area's heavy functions on large data: every `*.bench.ts` exports `medir`. */
module.exports = { ...base, rootDir: '..', testMatch: ['<rootDir>/scripts/medidas.js'], maxWorkers: 1 };
