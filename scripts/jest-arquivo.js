const { readFileSync } = require('node:fs');
const http = require('node:http');
const { basename } = require('node:path');
const { fileURLToPath } = require('node:url');

/** Stands in for the phone's file class under test, as far as the app sends files with it. */
class Arquivo {
  constructor(uri) {
    this.uri = uri;
  }

  async upload(url, { httpMethod = 'POST', headers = {}, fieldName, mimeType, parameters = {} }) {
    const caminho = fileURLToPath(this.uri);
    const limite = `limite-${Date.now()}`;
    const parte = (cabecalho, conteudo) => [`--${limite}\r\n${cabecalho}\r\n\r\n`, conteudo, '\r\n'];
    const corpo = [
      ...Object.entries(parameters).flatMap(([nome, valor]) =>
        parte(`Content-Disposition: form-data; name="${nome}"`, valor),
      ),
      ...parte(
        `Content-Disposition: form-data; name="${fieldName}"; filename="${basename(caminho)}"\r\nContent-Type: ${mimeType}`,
        readFileSync(caminho),
      ),
      `--${limite}--\r\n`,
    ];
    return new Promise((resolver, rejeitar) => {
      const pedido = http.request(
        url,
        {
          method: httpMethod,
          headers: { ...headers, 'Content-Type': `multipart/form-data; boundary=${limite}` },
        },
        (resposta) => {
          const partes = [];
          resposta.on('data', (parte) => partes.push(parte));
          resposta.on('error', rejeitar);
          resposta.on('end', () =>
            resolver({ status: resposta.statusCode, headers: {}, body: Buffer.concat(partes).toString() }),
          );
        },
      );
      pedido.on('error', rejeitar);
      pedido.end(Buffer.concat(corpo.map((pedaco) => Buffer.from(pedaco))));
    });
  }
}

module.exports = { Arquivo };
