import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';

import { semear } from './amostra';
import { criarPlataforma } from './nucleo/estado';
import { ErroHttp, falhar, RespostaBruta, type Arquivo, type Pedido, type Rota } from './nucleo/rotas';
import { usuarioDoToken } from './plataforma/acesso';
import { estadoDaEmpresa } from './plataforma/empresas';
import { todasAsRotas } from './rotas';

/** What a test asks of the next replies of a path. */
export interface Ajuste {
  /** A part of the path, such as "/agendamentos"; with "$" behind it the path ends there. */
  caminho: string;
  metodo?: string;
  /** Answers with this status and `corpo` instead of the real reply. 0 cuts the connection. */
  status?: number;
  corpo?: unknown;
  /**
   * Taken, answer lost: the service does what was asked for, or refuses it, and only then waits and answers with
   * `status` (504 unless told, 0 cuts the connection), whatever came of it.
   */
  feito?: boolean;
  /** Milliseconds to wait: before the request is looked at, or with `feito` after it was done. */
  atraso?: number;
  /** Waits for this as well: see `segurar`. */
  ate?: Promise<void>;
  /** How many replies it holds for; 1 unless told. */
  vezes?: number;
}

interface Registro {
  metodo: string;
  caminho: string;
  query: Record<string, string>;
  corpo: unknown;
  /** Whether the request carried a bearer token. */
  autenticado: boolean;
}

const CORS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': '*, Authorization, Content-Type',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE, OPTIONS',
  'Access-Control-Max-Age': '86400',
};

const DESTE_COMPUTADOR = /^(::1|(::ffff:)?127\..*)$/;

const partes = (caminho: string) => caminho.split('/').filter(Boolean);

/** Literal segments win over named ones, from the left. */
function encontrar(lista: Rota[], metodo: string, caminho: string) {
  const alvo = partes(caminho);
  let melhor: { rota: Rota; params: Record<string, string>; peso: string } | null = null;
  for (const rota of lista) {
    if (rota.metodo !== metodo) continue;
    const molde = partes(rota.caminho);
    if (molde.length !== alvo.length) continue;
    if (!molde.every((p, i) => p.startsWith(':') || p === alvo[i])) continue;
    const peso = molde.map((p) => (p.startsWith(':') ? '0' : '1')).join('');
    if (melhor && melhor.peso >= peso) continue;
    const params = Object.fromEntries(
      molde.flatMap((p, i) => (p.startsWith(':') ? [[p.slice(1), decodeURIComponent(alvo[i] ?? '')]] : [])),
    );
    melhor = { rota, params, peso };
  }
  return melhor;
}

async function lerCorpo(req: IncomingMessage): Promise<{ corpo: Pedido['corpo']; arquivos: Arquivo[] }> {
  const pedacos: Buffer[] = [];
  for await (const pedaco of req) pedacos.push(pedaco as Buffer);
  const bytes = Buffer.concat(pedacos);
  const tipo = req.headers['content-type'] ?? '';
  if (!bytes.length) return { corpo: {}, arquivos: [] };
  if (tipo.startsWith('multipart/form-data')) {
    const resposta = new Response(bytes, { headers: { 'content-type': tipo } });
    const formulario = (await resposta.formData()) as unknown as Iterable<[string, string | File]>;
    const corpo: Pedido['corpo'] = {};
    const arquivos: Arquivo[] = [];
    for (const [campo, valor] of formulario) {
      if (typeof valor === 'string') corpo[campo] = valor;
      else {
        const conteudo = new Uint8Array(await valor.arrayBuffer());
        arquivos.push({ campo, nome: valor.name, tipo: valor.type, bytes: conteudo });
      }
    }
    return { corpo, arquivos };
  }
  try {
    return { corpo: JSON.parse(bytes.toString('utf8')), arquivos: [] };
  } catch {
    throw new ErroHttp(400, { error: 'Corpo inválido.' });
  }
}

const esperar = (ms: number) => new Promise((pronto) => setTimeout(pronto, ms));

/** Waits, and gives the reply that a test asked for, if it asked for one. */
async function trocar({ atraso, ate, status, corpo }: Ajuste) {
  await ate;
  if (atraso) await esperar(atraso);
  if (status !== undefined) throw new ErroHttp(status, corpo ?? {});
}

/** The service, not listening yet. */
export function criarServico() {
  const servico = {
    plataforma: criarPlataforma(),
    ajustes: [] as Ajuste[],
    pedidos: [] as Registro[],
    /** Lets go of each reply that is held back. */
    presas: [] as (() => void)[],
    /** Back to the sample data, at the given moment. */
    reiniciar(agora?: () => Date) {
      servico.plataforma = criarPlataforma(agora);
      servico.ajustes = [];
      servico.pedidos = [];
    },
    /** Delays, fails or replaces the next replies of a path. */
    ajustar(ajuste: Ajuste) {
      servico.ajustes.push({ ...ajuste });
    },
    /** Holds the next replies of a path back until the function that it returns is called. */
    segurar(ajuste: Ajuste) {
      let soltar = () => {};
      const ate = new Promise<void>((pronto) => (soltar = pronto));
      servico.presas.push(soltar);
      servico.ajustar({ ...ajuste, ate });
      return soltar;
    },
    url: '',
    abrir: async (porta = 0) => {
      await new Promise<void>((pronto, erro) => {
        servidor.once('error', erro);
        servidor.listen(porta, pronto);
      });
      servico.url = `http://localhost:${(servidor.address() as AddressInfo).port}`;
    },
    /** Takes nothing more, and ends with the last reply that is on its way. */
    fechar: () => new Promise<void>((pronto) => void servidor.close(() => pronto())),
  };

  /** The same, over HTTP, for whoever runs the service by itself and opens the app in a browser. */
  function controlar(metodo: string, caminho: string, corpo: Pedido['corpo']) {
    if (caminho === '/__teste/pedidos') {
      if (metodo === 'DELETE') servico.pedidos = [];
      return servico.pedidos;
    }
    if (caminho === '/__teste/ajustes') {
      if (metodo === 'DELETE') servico.ajustes = [];
      else servico.ajustar(corpo as Ajuste);
      return servico.ajustes;
    }
    if (caminho === '/__teste/reiniciar') {
      const inicio = Date.now();
      const base = corpo.agora ? new Date(corpo.agora).getTime() : null;
      servico.reiniciar(base === null ? undefined : () => new Date(base + Date.now() - inicio));
      return { success: true };
    }
    throw new ErroHttp(404, { error: 'Rota não encontrada.' });
  }

  async function atender(req: IncomingMessage): Promise<unknown> {
    const url = new URL(req.url ?? '/', 'http://local');
    const metodo = req.method ?? 'GET';
    const query = Object.fromEntries(url.searchParams);
    const { corpo, arquivos } = await lerCorpo(req);
    if (url.pathname.startsWith('/__teste/')) {
      // It tells every request, typed passwords included, and phones on the same Wi-Fi reach this service too.
      if (!DESTE_COMPUTADOR.test(req.socket.remoteAddress ?? '')) falhar(403, 'Só neste computador.');
      return controlar(metodo, url.pathname, corpo);
    }

    const token = /^Bearer (.+)$/.exec(req.headers.authorization ?? '')?.[1]?.trim();
    servico.pedidos.push({ metodo, caminho: url.pathname, query, corpo, autenticado: !!token });

    const ajuste = servico.ajustes.find(
      (a) => new RegExp(a.caminho).test(url.pathname) && (!a.metodo || a.metodo === metodo),
    );
    if (ajuste) {
      ajuste.vezes = (ajuste.vezes ?? 1) - 1;
      if (ajuste.vezes <= 0) servico.ajustes.splice(servico.ajustes.indexOf(ajuste), 1);
    }
    const responder = () => executar(req, metodo, url.pathname, { query, corpo, arquivos }, token);
    if (ajuste?.feito) {
      await responder().catch((erro) => {
        if (!(erro instanceof ErroHttp)) throw erro;
      });
      await trocar({ ...ajuste, status: ajuste.status ?? 504 });
    }
    if (ajuste) await trocar(ajuste);
    return responder();
  }

  async function executar(
    req: IncomingMessage,
    metodo: string,
    caminho: string,
    { query, corpo, arquivos }: Pick<Pedido, 'query' | 'corpo' | 'arquivos'>,
    token?: string,
  ): Promise<unknown> {
    const achada = encontrar(todasAsRotas, metodo, caminho);
    if (!achada) throw new ErroHttp(404, { error: `Rota não encontrada: ${metodo} ${caminho}` });
    const { rota, params } = achada;
    const { plataforma } = servico;
    const usuario = usuarioDoToken(plataforma, token);
    if (rota.papeis) {
      if (!usuario) throw new ErroHttp(401, { error: 'Sessão expirada. Entre novamente.' });
      if (!rota.papeis.includes(usuario.tipo_acesso) || (params.slug && params.slug !== usuario.slug)) {
        throw new ErroHttp(403, { error: 'Seu usuário não tem acesso a este recurso.' });
      }
    }
    const pedido: Pedido = {
      params,
      query,
      corpo,
      arquivos,
      origem: `http://${req.headers.host}`,
      plataforma,
      get usuario() {
        return usuario ?? falhar(401, 'Sessão expirada. Entre novamente.');
      },
      get estado() {
        return semear(estadoDaEmpresa(plataforma, params.slug ?? ''));
      },
    };
    return rota.responder(pedido);
  }

  const servidor = createServer(async (req, res) => {
    if (req.method === 'OPTIONS') {
      res.writeHead(204, CORS).end();
      return;
    }
    let status = 200;
    let resposta: unknown;
    try {
      resposta = await atender(req);
    } catch (erro) {
      if (!(erro instanceof ErroHttp)) console.error(erro);
      status = erro instanceof ErroHttp ? erro.status : 500;
      resposta = erro instanceof ErroHttp ? erro.corpo : { error: 'Erro interno do serviço local.' };
    }
    if (!status) res.destroy();
    if (res.destroyed || res.headersSent) return;
    if (resposta instanceof RespostaBruta) {
      res.writeHead(status, { ...CORS, 'Content-Type': resposta.tipo }).end(resposta.bytes);
    } else {
      const texto = JSON.stringify(resposta ?? {});
      res.writeHead(status, { ...CORS, 'Content-Type': 'application/json; charset=utf-8' }).end(texto);
    }
  });
  // A connection that rests is closed after a while, on a busy machine just as the next request sets out on it.
  servidor.maxRequestsPerSocket = 1;

  return servico;
}

export type ServicoLocal = ReturnType<typeof criarServico>;

export async function iniciarServico(porta?: number) {
  const servico = criarServico();
  await servico.abrir(porta);
  return servico;
}
