import { DEBUG_LOGIN } from '@/lib/configuracao';
import { gravarTexto, lerTexto, removerTexto } from '@/lib/device/armazenamento';
import { instalarCaptura } from '@/lib/device/erros';

const CHAVE_PASSOS = '@qav_debug_login';
const MAXIMO_PASSOS = 300;
const MAXIMO_DADOS = 500;

/** Whether this build keeps the diagnostic step log. Everywhere else every operation does nothing. */
export const DEBUG_LOGIN_ATIVO = !['', '0', 'false'].includes(String(DEBUG_LOGIN ?? ''));

export interface PassoDiagnostico {
  /** Local time, as "07/03 14:05:09.042". */
  t: string;
  msg: string;
}

let passos: PassoDiagnostico[] = [];
let carregado = false;
let limpezas = 0;
let capturaInstalada = false;
let fila: Promise<unknown> = Promise.resolve();

const emOrdem = <T>(tarefa: () => Promise<T>): Promise<T | undefined> => {
  const vez = fila.then(tarefa).catch(() => undefined);
  fila = vez;
  return vez;
};

function horaLocal(agora: Date): string {
  const n = (valor: number, casas = 2) => String(valor).padStart(casas, '0');
  const dia = `${n(agora.getDate())}/${n(agora.getMonth() + 1)}`;
  const hora = `${n(agora.getHours())}:${n(agora.getMinutes())}:${n(agora.getSeconds())}`;
  return `${dia} ${hora}.${n(agora.getMilliseconds(), 3)}`;
}

/**
 * Where a quoted value ends. JSON inside JSON multiplies the backslashes: with `nivel` of them in front of
 * the opening quote, the closing one has as many, after any number of escaped backslashes of the value.
 */
function fimDoValor(texto: string, inicio: number, nivel: number): number {
  const ciclo = 2 * (nivel + 1);
  for (let aspas = texto.indexOf('"', inicio); aspas >= 0; aspas = texto.indexOf('"', aspas + 1)) {
    let barras = 0;
    while (aspas - barras > inicio && texto[aspas - barras - 1] === '\\') barras++;
    if (barras % ciclo === nivel) return aspas - nivel;
  }
  return texto.length;
}

export function mascararSegredos(texto: string): string {
  const segredo = /(?:token|senha|password|authorization)(?:\\*")?\s*[:=]\s*(\\*)"/gi;
  let saida = '';
  let posicao = 0;
  for (let achado = segredo.exec(texto); achado; achado = segredo.exec(texto)) {
    saida += `${texto.slice(posicao, segredo.lastIndex)}***`;
    posicao = fimDoValor(texto, segredo.lastIndex, achado[1]?.length ?? 0);
    segredo.lastIndex = posicao;
  }
  return (saida + texto.slice(posicao)).replace(/\b(bearer\s+)[^\s"'\\,;]+/gi, '$1***');
}

function resumir(dados: unknown): string {
  try {
    const texto = typeof dados === 'string' ? dados : JSON.stringify(dados);
    return ` ${mascararSegredos(texto).slice(0, MAXIMO_DADOS)}`;
  } catch {
    return ' [dados não serializáveis]';
  }
}

/** Puts the steps of earlier runs in front, once. */
async function juntarGuardados(): Promise<void> {
  if (carregado) return;
  carregado = true;
  const antes = limpezas;
  const guardados: unknown = JSON.parse((await lerTexto(CHAVE_PASSOS)) || '[]');
  if (antes === limpezas && Array.isArray(guardados)) {
    passos = [...(guardados as PassoDiagnostico[]), ...passos].slice(-MAXIMO_PASSOS);
  }
}

export function registrarPasso(rotulo: string, dados?: unknown): void {
  if (!DEBUG_LOGIN_ATIVO) return;
  passos.push({ t: horaLocal(new Date()), msg: dados === undefined ? rotulo : rotulo + resumir(dados) });
  passos = passos.slice(-MAXIMO_PASSOS);
  void emOrdem(async () => {
    await juntarGuardados().catch(() => undefined);
    await gravarTexto(CHAVE_PASSOS, JSON.stringify(passos));
  });
}

export async function lerPassos(): Promise<PassoDiagnostico[]> {
  if (!DEBUG_LOGIN_ATIVO) return [];
  await emOrdem(juntarGuardados);
  return [...passos];
}

/** Waits for a write under way, which would otherwise bring the cleared steps back. */
export async function limparPassos(): Promise<void> {
  passos = [];
  carregado = true;
  limpezas++;
  await emOrdem(() => removerTexto(CHAVE_PASSOS));
}

const mensagemDe = (erro: unknown) => String((erro as Error | null | undefined)?.message || erro);

/** Records every error that nobody caught, from here on. */
export function instalarCapturaDeErros(): void {
  if (!DEBUG_LOGIN_ATIVO || capturaInstalada) return;
  capturaInstalada = true;
  instalarCaptura({
    aoErro: (erro, fatal) => {
      const pilha = (erro instanceof Error && erro.stack) || '';
      const linhas = [mensagemDe(erro), ...pilha.split('\n').slice(0, 6)];
      registrarPasso(fatal ? 'ERRO FATAL' : 'ERRO', linhas.join('\n'));
    },
    aoRejeitar: (erro) => registrarPasso('PROMISE REJEITADA SEM TRATAMENTO', mensagemDe(erro)),
  });
}
