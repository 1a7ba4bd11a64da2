const { readFileSync } = require('node:fs');
const http = require('node:http');
const { basename } = require('node:path');
const { fileURLToPath } = require('node:url');

/** Stands in for the phone's file class under test, as far as the app sends files. */
class Arquivo {
  constructor(uri) {
    this.uri = uri;
    this.name = basename(fileURLToPath(uri));
  }
}

/** Stands in for the phone's request that carries a form: it sends files of this machine over real HTTP. */
class PedidoComFormulario {
  cabecalhos = {};
  status = 0;
  responseText = '';

  open(metodo, url) {
    Object.assign(this, { metodo, url });
  }

  setRequestHeader(nome, valor) {
    this.cabecalhos[nome] = valor;
  }

  send(formulario) {
    const limite = `limite-${Date.now()}`;
    const corpo = formulario
      .getParts()
      .flatMap(({ headers, uri, string }) => [
        `--${limite}\r\n`,
        ...Object.entries(headers).map(([nome, valor]) => `${nome}: ${valor}\r\n`),
        '\r\n',
        uri ? readFileSync(fileURLToPath(uri)) : string,
        '\r\n',
      ]);
    const headers = { ...this.cabecalhos, 'Content-Type': `multipart/form-data; boundary=${limite}` };
    const pedido = http.request(this.url, { method: this.metodo, headers }, (resposta) => {
      const partes = [];
      resposta.on('data', (parte) => partes.push(parte));
      resposta.on('error', () => this.onerror());
      resposta.on('end', () => {
        Object.assign(this, { status: resposta.statusCode, responseText: Buffer.concat(partes).toString() });
        this.onload();
      });
    });
    pedido.on('error', () => this.onerror());
    pedido.end(Buffer.concat([...corpo, `--${limite}--\r\n`].map((pedaco) => Buffer.from(pedaco))));
  }
}

module.exports = { Arquivo, PedidoComFormulario };
