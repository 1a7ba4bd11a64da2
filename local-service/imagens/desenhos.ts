import { readFileSync } from 'node:fs';
import path from 'node:path';

/** Drawings in place of the sample company's photos. */

const PALETAS = [
  ['#d8f5ec', '#0f766e', '#7fdcc8'],
  ['#dbeafe', '#1d4ed8', '#93c5fd'],
  ['#fde9d9', '#9a3412', '#fdba74'],
  ['#ede9fe', '#6d28d9', '#c4b5fd'],
  ['#fce7f3', '#9d174d', '#f9a8d4'],
  ['#fef3c7', '#92400e', '#fcd34d'],
] as const;

/** A number from a text, with every digit of it stirred: names that end alike must not look alike. */
function semente(texto: string): number {
  let n = [...texto].reduce((soma, c) => Math.imul(soma, 31) + c.charCodeAt(0), 7);
  n = Math.imul(n ^ (n >>> 15), 0x2c1b3c6d);
  return (n ^ (n >>> 12)) >>> 0;
}

const DESENHADAS: Record<string, number> = {
  'ana-beatriz': 1,
  'rafael-lima': 2,
  'juliana-prado': 3,
  'camila-torres': 4,
  'patricia-nunes': 7,
  'mariana-alves-1': 7,
  'joao-pedro-martins-2': 5,
};
const HOMENS = /^([a-z]+o|felipe|henrique|lucas|mateus|vinicius)-/;

/** A drawn portrait. Where several people share a drawing, its ground and the clothes tell them apart. */
function retrato(nome: string, n: number, [fundo, roupa]: readonly string[]): string {
  const numero = DESENHADAS[nome] ?? (HOMENS.test(nome) ? [2, 5, 6, 8] : [1, 3, 4, 7])[(n >>> 5) % 4];
  const svg = readFileSync(path.join(__dirname, `pessoa-${numero}.svg`), 'utf8');
  if (nome in DESENHADAS) return svg;
  return svg
    .replace(/(<rect[^>]* fill=")[^"]*/, `$1${fundo}`)
    .replace(/(neck -->\s*<path fill=")[^"]*/, `$1${roupa}`);
}

const MARCAS = ['studio-aurora', 'barbearia-do-cais', 'clinica-vida-leve', 'esmalteria-flor-de-lis'];
const PRODUTOS = ['escova', 'esmalte', 'mascara', 'oleo', 'pomada', 'serum', 'shampoo'];

/** A drawn product; further pictures of it have another ground. */
function produto(nome: string, [fundo]: readonly string[]): string | null {
  const tipo = PRODUTOS.find((palavra) => nome.startsWith(palavra));
  if (!tipo) return null;
  const svg = readFileSync(path.join(__dirname, `produto-${tipo}.svg`), 'utf8');
  return /-(aberto|em-uso)$/.test(nome) ? svg.replace(/(<rect[^>]* fill=")[^"]*/, `$1${fundo}`) : svg;
}

/** A tool of the trade on a soft ground: a comb or a petal, as in the brand's own drawings. */
function objeto(n: number, [fundo, tinta, claro]: readonly string[]): string {
  const pente = `<path d="M52 66a14 14 0 0 1 14-14h68a14 14 0 0 1 14 14v14H52z" fill="${tinta}"/>${[
    0, 1, 2, 3, 4, 5,
  ]
    .map((i) => `<rect x="${52 + i * 16.8}" y="80" width="12" height="68" rx="5" fill="${tinta}"/>`)
    .join('')}`;
  const petala = `<path d="M52 52h48a48 48 0 1 1-48 48z" fill="${tinta}"/><circle cx="100" cy="100" r="17" fill="${claro}"/>`;
  return `<rect width="200" height="200" fill="${fundo}"/><circle cx="${150 - (n % 60)}" cy="40" r="70" fill="${claro}" opacity=".45"/>${n & 64 ? pente : petala}`;
}

/** The sample company's own pictures. */
const DA_EMPRESA = ['logo', 'capa', 'hero-web', 'hero-mobile'];

/** The drawing for a picture's name; every name has one of its own. */
export function desenhar(pasta: string, nome: string): string {
  if (pasta === 'marcas' && MARCAS.includes(nome)) {
    return readFileSync(path.join(__dirname, `marca-${nome}.svg`), 'utf8');
  }
  if (pasta === 'empresa' && DA_EMPRESA.includes(nome)) {
    return readFileSync(path.join(__dirname, `empresa-${nome}.svg`), 'utf8');
  }
  const n = semente(nome);
  const cores = PALETAS[n % PALETAS.length] ?? PALETAS[0];
  if (pasta === 'clientes' || pasta === 'profissionais') return retrato(nome, n, cores);
  const desenho = pasta === 'produtos' && produto(nome, cores);
  if (desenho) return desenho;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="400" height="400">${objeto(n, cores)}</svg>`;
}
