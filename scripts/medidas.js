/* global test */
const { performance } = require('node:perf_hooks');
const { readdirSync } = require('node:fs');
const path = require('node:path');

// The test preset's own clock only counts whole milliseconds.
global.performance = performance;

const src = path.join(__dirname, '../src');
const arquivos = readdirSync(src, { recursive: true }).filter((nome) => nome.endsWith('.bench.ts'));

// medir.js picks these figures out of jest's output by the leading word and the two tabs, so a
// change of format here needs the same change in its pattern.
test.each(arquivos)('%s', async (arquivo) => {
  const { medir } = require(path.join(src, arquivo));
  for (const [nome, ms] of Object.entries(await medir())) {
    process.stdout.write(`medida\t${nome}\t${ms.toFixed(2)} ms\n`);
  }
});
