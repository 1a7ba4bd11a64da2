/*
 * Builds the list of clients that the service starts with and finds a person's records in it. With
 * sample data on, 180 people are made first, then repeated records are added, a few clients are
 * altered by id, and a large salon gets thousands more at the end. Ids follow the position in the
 * list, so that order must stay. The routes push to and splice the array that clientes(estado)
 * returns, so later lookups go by id and not by position.
 */
import type { Cliente } from '@/services/admin/clientes';

import { fotoDeAmostra } from '../catalogo/amostra';
import { dia } from '../nucleo/datas';
import { fatia, type Estado } from '../nucleo/estado';
import { porId } from '../nucleo/registros';
import { sorteio } from '../nucleo/sorteio';

/** The clients' records. Several can belong to one person; they name the person's main record. */

export interface ClienteLocal extends Cliente {
  nome: string;
  telefone: string;
  cliente_id_principal: number;
  criado_em: string;
}

/**
 * These become clients 1 to 8, in this order; code below refers to some of them by id.
 */
const CONHECIDOS: [nome: string, telefone: string][] = [
  ['Mariana Alves', '(11) 98765-4321'],
  ['João Pedro Martins', '(11) 99812-3047'],
  ['Beatriz Nogueira', '(11) 97430-1188'],
  ['Renata Duarte', '(11) 98230-5516'],
  ['Sofia Lacerda', '(11) 97118-2093'],
  ['Helena Prates', '(11) 99507-6641'],
  ['Lívia Moura', '(11) 98872-1450'],
  ['Clara Menezes', '(11) 97226-3108'],
];

const NOMES = 'Adriana Alice Amanda Bianca Bruna Carla Carolina Daniela Débora Elaine Fabiana Gabriela Isabela Jéssica Larissa Letícia Luana Luiza Marina Natália Paula Priscila Raquel Sabrina Simone Tatiane Vanessa Vitória Bruno Caio Eduardo Felipe Gustavo Henrique Leandro Lucas Marcelo Mateus Otávio Paulo Ricardo Rodrigo Thiago Vinícius Cláudia Márcia Yasmin Íris'.split(' '); // prettier-ignore
const SOBRENOMES = 'Araújo Barbosa Barros Cardoso Carvalho Castro Correia Costa Dias Fernandes Ferreira Freitas Gomes Gonçalves Lopes Macedo Mendes Monteiro Moraes Nascimento Oliveira Pereira Pinto Queiroz Ramos Ribeiro Rocha Santana Santos Silveira Souza Teixeira Vieira'.split(' '); // prettier-ignore
const ULTIMOS = 'Alves Andrade Azevedo Bastos Braga Camargo Farias Guimarães Leite Lima Martins Medeiros Moreira Nunes Reis Rezende Siqueira Tavares Toledo Xavier'.split(' '); // prettier-ignore
const ORIGENS = ['indicacao', 'instagram', 'google', 'presencial', 'whatsapp', 'site', ''];
const BAIRROS = ['Vila Mariana', 'Moema', 'Saúde', 'Ipiranga', 'Paraíso'];

const OBSERVACOES: Record<number, string> = {
  1: 'Prefere água morna e não usa secador muito quente.',
  4: 'Couro cabeludo sensível: usar a linha sem amônia.',
};

/**
 * Ids up to 90 are used by hand below, so the list can't be shorter than that. It also sets the
 * registration dates: client 180 arrives today and client 1 came 358 days ago.
 */
const PESSOAS = 180;
/** So many more in a large salon. */
const MAIS_PESSOAS = 11_820;

function registro(estado: Estado, id: number, nome: string, telefone: string): ClienteLocal {
  // The draws follow the order of the calls below, so a new call in the middle changes the fields
  // after it.
  const sorte = sorteio(id * 7919);
  const ano = sorte.numero(1958, 2008);
  // Only month and day are kept, from 20 days back to 340 ahead. The year is drawn apart and may
  // not be a leap year, so 29 February becomes 28 February below.
  const aniversario = dia(estado, sorte.numero(-20, 340)).slice(5);
  const completo = sorte.chance(0.35);
  const [primeiro = ''] = nome.split(' ');
  // Made from the id alone: for id 1 the first two digits are 7 + 1 = 8 and (7 + 3 + 1) % 10 = 1,
  // so '81'.
  const digitos = (quantos: number) =>
    Array.from({ length: quantos }, (_, i) => (id * 7 + i * 3 + (id % 9)) % 10).join('');
  const menor = ano > 2006;
  return {
    id,
    cliente_id_principal: id,
    nome,
    telefone,
    email:
      sorte.chance(0.6) || id === 1
        ? `${primeiro.normalize('NFD').replace(/\W/g, '').toLowerCase()}.${id}@exemplo.com.br`
        : '',
    data_nascimento: sorte.chance(0.8) ? `${ano}-${aniversario === '02-29' ? '02-28' : aniversario}` : '',
    observacoes: OBSERVACOES[id] ?? '',
    cpf: completo ? digitos(11) : '',
    rg: completo ? digitos(9) : '',
    genero: completo ? 'feminino' : '',
    profissao: completo ? sorte.um(['Professora', 'Advogada', 'Designer', 'Enfermeira', 'Vendedora']) : '',
    origem_cliente: sorte.um(ORIGENS),
    cep: completo ? '04101000' : '',
    logradouro: completo ? 'Rua Domingos de Morais' : '',
    endereco_numero: completo ? String(sorte.numero(10, 2900)) : '',
    complemento: completo ? `Apto ${digitos(2)}` : '',
    bairro: completo ? sorte.um(BAIRROS) : '',
    cidade: completo ? 'São Paulo' : '',
    uf: completo ? 'SP' : '',
    responsavel_nome: menor ? `Helena ${nome.split(' ').at(-1)}` : '',
    responsavel_cpf: menor ? digitos(11) : '',
    responsavel_telefone: menor ? '11987120045' : '',
    emergencia_nome: completo ? `Marcos ${nome.split(' ').at(-1)}` : '',
    emergencia_telefone: completo ? '11991830276' : '',
    emergencia_parentesco: completo ? 'Irmão' : '',
    google_id: sorte.chance(0.2) || id === 1 ? `1092${id}7781` : null,
    foto_url: id <= 7 || sorte.chance(0.12) ? fotoDeAmostra('clientes', `${nome}-${id}`) : null,
    // One newcomer every other day.
    criado_em: dia(estado, Math.min(0, id - PESSOAS) * 2),
  };
}

export const clientes = fatia((estado): ClienteLocal[] => {
  if (!estado.amostra) return [];
  const sorte = sorteio(41);
  const usados = new Set(CONHECIDOS.map(([nome]) => nome));
  // Draws again until the name is unused. There are 48 × 33 = 1584 pairs for each ending, and a
  // list that needed more than that would recurse without end.
  const novoNome = (fim = ''): string => {
    const nome = `${sorte.um(NOMES)} ${sorte.um(SOBRENOMES)}${fim}`;
    if (usados.has(nome)) return novoNome(fim);
    usados.add(nome);
    return nome;
  };
  const lista = Array.from({ length: PESSOAS }, (_, i) => {
    const [nome, telefone] = CONHECIDOS[i] ?? [
      novoNome(),
      `(11) 9${sorte.numero(6000, 9999)}-${sorte.numero(1000, 9999)}`,
    ];
    return registro(estado, i + 1, nome, telefone);
  });
  // Holds only while the list is being built, when id 1 is still at index 0.
  const achar = (id: number) => lista[id - 1] as ClienteLocal;

  // Older records of the same person, made with another phone or a shorter name.
  const repetir = (id: number, nome: string, telefone: string) =>
    lista.push({
      ...registro(estado, lista.length + 1, nome, telefone),
      cliente_id_principal: id,
      google_id: null,
      foto_url: null,
      criado_em: achar(id).criado_em,
    });
  // These calls and the loop below add ids 181 to 188, so 188 records stand for 180 people.
  repetir(1, 'Mariana A. Silva', '(11) 3884-2210');
  repetir(1, 'Mari Alves', '11987654321');
  repetir(2, 'João Martins', '(11) 99812-3047');
  for (const id of [20, 33, 47, 58, 90])
    repetir(id, achar(id).nome, `(11) 9${sorte.numero(6000, 9999)}-${sorte.numero(1000, 9999)}`);
  // A mother and her daughter share one phone and are two people.
  achar(41).telefone = achar(40).telefone;
  // Phones as they come from other systems, and none at all.
  achar(12).telefone = `55${achar(12).telefone.replace(/\D/g, '')}`;
  achar(13).telefone = '';
  // Somebody has a birthday on any day that the app is looked at.
  achar(60).data_nascimento = `1991${dia(estado).slice(4).replace('-02-29', '-02-28')}`;
  for (let i = 0; estado.plataforma.grande && i < MAIS_PESSOAS; i++) {
    // Forty people share one name.
    const nome = i % 300 ? novoNome(` ${sorte.um(ULTIMOS)}`) : 'Maria Silva';
    // Steps of 3331 keep the numbers distinct and at eight digits: i = 1 gives 60003331, written
    // 96000-3331 after the area code, and the last stays below 100 million.
    const telefone = `(11) 9${String(60_000_000 + i * 3331).replace(/(....)$/, '-$1')}`;
    // Eight newcomers a day, the last ones today. registro alone would date them all today, as its
    // dates stop there from id 180 on.
    const criado_em = dia(estado, Math.ceil((i - MAIS_PESSOAS) / 8));
    lista.push({ ...registro(estado, lista.length + 1, nome, telefone), criado_em });
  }
  return lista;
});

/**
 * Accepts the id of any record of a person. If the main record isn't in the list, the found record
 * is returned in its place; an unknown id gives undefined.
 */
export const principal = (estado: Estado, id: unknown): ClienteLocal | undefined => {
  const lista = clientes(estado);
  const achado = porId(lista, id);
  return achado && (porId(lista, achado.cliente_id_principal) ?? achado);
};

/** Every record of a person. */
export const registrosDaPessoa = (estado: Estado, id: unknown): ClienteLocal[] => {
  // Record 183 leads to client 2, and the filter then returns both. An unknown id gives an empty
  // list.
  const pessoa = principal(estado, id);
  return pessoa ? clientes(estado).filter((c) => c.cliente_id_principal === pessoa.id) : [];
};
