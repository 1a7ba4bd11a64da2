// Serves the browser bundle the way a single-page app needs it: unknown paths get the page itself.
// node scripts/servirWeb.js [folder] [port]
const { createReadStream, existsSync, statSync } = require('node:fs');
const { createServer } = require('node:http');
const path = require('node:path');
const { PASTA_WEB, RAIZ } = require('./comum');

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

/** Without a port it takes a free one. */
async function servirWeb(pasta, porta = 0) {
  const raiz = path.resolve(RAIZ, pasta);
  const servidor = createServer((req, res) => {
    const caminho = decodeURIComponent(new URL(req.url, 'http://local').pathname);
    const arquivo = path.join(raiz, path.normalize(caminho));
    const existe = arquivo.startsWith(raiz) && existsSync(arquivo) && statSync(arquivo).isFile();
    // A path without a file, such as /login, gets index.html with status 200 and the app's own
    // router reads the address. A missing image gets the page too.
    const alvo = existe ? arquivo : path.join(raiz, 'index.html');
    res.writeHead(200, { 'Content-Type': TIPOS[path.extname(alvo)] ?? 'application/octet-stream' });
    createReadStream(alvo).pipe(res);
  });
  // A port already in use is reported by the error event, not thrown by listen, so the promise
  // turns it into a rejection. Port 0 becomes a real number only once the server listens, which is
  // why address() is read afterwards.
  await new Promise((pronto, erro) => {
    servidor.once('error', erro);
    servidor.listen(porta, pronto);
  });
  // close() only refuses new connections and waits for the open ones; those that a browser keeps
  // alive would hold the process, so they are cut.
  const fechar = () => {
    servidor.close();
    servidor.closeAllConnections();
  };
  return { url: `http://localhost:${servidor.address().port}`, fechar };
}

module.exports = { servirWeb };

if (require.main === module) {
  const [pasta = PASTA_WEB, porta = '4101'] = process.argv.slice(2);
  void servirWeb(pasta, Number(porta)).then(({ url }) => console.log(url));
}
