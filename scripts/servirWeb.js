// Serves the browser bundle the way a single-page app needs it: unknown paths get the page itself.
const { createReadStream, existsSync, statSync } = require('node:fs');
const { createServer } = require('node:http');
const path = require('node:path');

const TIPOS = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.ico': 'image/x-icon',
};

const [pasta = 'dist/web', porta = '4101'] = process.argv.slice(2);
const raiz = path.resolve(pasta);

createServer((req, res) => {
  const caminho = decodeURIComponent(new URL(req.url, 'http://local').pathname);
  const arquivo = path.join(raiz, path.normalize(caminho));
  const existe = arquivo.startsWith(raiz) && existsSync(arquivo) && statSync(arquivo).isFile();
  const alvo = existe ? arquivo : path.join(raiz, 'index.html');
  res.writeHead(200, { 'Content-Type': TIPOS[path.extname(alvo)] ?? 'application/octet-stream' });
  createReadStream(alvo).pipe(res);
}).listen(Number(porta));
