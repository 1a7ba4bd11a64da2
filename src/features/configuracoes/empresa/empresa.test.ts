/*
 * Checks the way of the company's record from the service to the screen and back: read with
 * `lerEmpresa`, sent with `montarEmpresa`, with the checks before a save and the address line
 * beside it. The cases share one stored record and one registered line of business, and vary
 * single fields of them.
 */
import type { ConfiguracoesEmpresa } from '@/services/admin/empresa';

import { conferirEmpresa, enderecoResumo, lerEmpresa, montarEmpresa, segmentoDa } from './empresa';

/**
 * Name, number and district stand under their alternative keys, the number as a number and the
 * wifi flag as "1", so that reading has to use its fallbacks and conversions. Fields left out,
 * such as the interval and the price flag, show the defaults.
 */
const LIDO: ConfiguracoesEmpresa = {
  nome_exibicao: 'Studio Aurora',
  segmento: 'salao',
  segmento_id: 3,
  endereco: 'Rua A',
  numero_local: 12,
  endereco_bairro: 'Centro',
  logo_url: 'https://x/logo.png',
  youtube_url: 'https://www.youtube.com/channel/UC1',
  tem_wifi: '1',
  telefone: '1130001000',
  whatsapp: '11977004400',
  cor_secundaria: '#a1b2c3',
  email: 'oi@aurora.com.br',
  texto_boas_vindas: 'Que bom ver você!',
  pix_tipo_chave: 'email',
  pix_chave: 'sinal@aurora.com.br',
  pix_favorecido: 'Ana Aurora',
  pix_banco: 'Inter',
};
const SEGMENTOS = [{ id: 3, nome: 'Salão de beleza', slug: 'salao' }];

it('a save sends back everything that it was loaded with', () => {
  const enviado = montarEmpresa(lerEmpresa(LIDO), SEGMENTOS);
  expect(enviado).toMatchObject({
    nome: 'Studio Aurora',
    empresa_nome: 'Studio Aurora',
    tipo_negocio: 'salao',
    segmento_nome: 'Salão de beleza',
    numero: '12',
    bairro: 'Centro',
    logo_url: 'https://x/logo.png',
    youtube_url: 'https://www.youtube.com/channel/UC1',
    tem_wifi: true,
    tem_pix: false,
    mostrar_preco_cliente: true,
    recebimento_sinal_ativo: 0,
    telefone: '1130001000',
    whatsapp: '11977004400',
    email: 'oi@aurora.com.br',
    texto_boas_vindas: 'Que bom ver você!',
    pix_tipo_chave: 'email',
    pix_chave: 'sinal@aurora.com.br',
    pix_favorecido: 'Ana Aurora',
    pix_banco: 'Inter',
    pix_instrucoes: null,
    intervalo_minutos: 30,
    empresa: { nome: 'Studio Aurora', logo_url: 'https://x/logo.png', cor_primaria: '#12223a' },
    configuracoes: { segmento_id: 3, numero: '12', cor_secundaria: '#a1b2c3' },
  });
  // Absent, not empty: the service tells a removed picture by itself.
  expect(enviado.empresa).not.toMatchObject({ capa_url: expect.anything() });
  // Each by itself: what is hidden or allowed doesn't follow its neighbour.
  for (const mudada of [
    { mostrar_preco_cliente: false },
    { mostrar_profissional_cliente: false },
    { marketplace_ativo: false },
    { recebimento_sinal_ativo: 1 },
  ]) {
    // Full equality, not a partial match: the flag that was changed must be the only difference in
    // all that is sent, nested copies included.
    expect(montarEmpresa(lerEmpresa({ ...LIDO, ...mudada }), SEGMENTOS)).toEqual({ ...enviado, ...mudada });
  }
});

it("the owner's own phone and address stand in for what the company never had, not for what it has emptied", () => {
  const doDono = { responsavel_telefone: '11900000000', responsavel_email: 'ana@casa.com.br' };
  const lidos = (telefone: string | null, email: string | null) => {
    const lida = lerEmpresa({ ...LIDO, ...doDono, telefone, email });
    return [lida.telefone, lida.email];
  };
  // An empty text is a value the company has chosen, so it stays; only null lets the owner's in.
  expect(lidos('', '')).toEqual(['', '']);
  // `Object.values` keeps the order of writing, phone before e-mail, which is also the order that
  // `lidos` returns.
  expect(lidos(null, null)).toEqual(Object.values(doDono));
});

it('an interval that no chip offers stays, down to five minutes', () => {
  const salvo = (intervalo: unknown) =>
    montarEmpresa(lerEmpresa({ ...LIDO, intervalo_minutos: intervalo as string }), []).intervalo_minutos;
  // 0 counts as no interval and gives 30, 3 is raised to the floor of 5, and 25 passes unchanged.
  expect([0, 3, 25].map(salvo)).toEqual([30, 5, 25]);
});

it('a line of business that isn’t registered is known by what the record tells', () => {
  // There is no number here, and the slug isn't among the registered ones, so both lookups miss
  // and the text has to serve as name and slug.
  const antiga = lerEmpresa({ nome: 'Corte', tipo_negocio: 'barbearia' });
  expect(segmentoDa(antiga, SEGMENTOS)).toEqual({ id: 0, nome: 'barbearia', slug: 'barbearia' });
  const enviado = montarEmpresa(antiga, []);
  expect(enviado).toMatchObject({ segmento: 'barbearia', segmento_nome: 'barbearia' });
  // The unknown number is 0 on the screen but must not go out as an id.
  expect(enviado.segmento_id).toBeUndefined();
});

it('stops at the first thing that is missing', () => {
  const titulo = (campos: object) => conferirEmpresa({ ...lerEmpresa(LIDO), ...campos }, SEGMENTOS)?.titulo;
  expect(titulo({})).toBeUndefined();
  expect(titulo({ nome: ' ', segmento: '' })).toBe('Nome obrigatório');
  // All three are cleared because each one can identify the line of business: the number 3 alone
  // would still find the registered one.
  expect(titulo({ segmento: '', segmento_nome: '', segmento_id: 0 })).toBe('Tipo de negócio obrigatório');
  // The key and its type are filled in the shared record, so the missing payee alone causes the
  // refusal.
  const pix = { recebimento_sinal_ativo: true, pix_favorecido: '' };
  expect(titulo(pix)).toBe('Dados do PIX incompletos');
  expect(titulo({ ...pix, pix_favorecido: 'Ana' })).toBeUndefined();
});

it('tells the address on one line, whatever of it there is', () => {
  // City and state are missing from the record and leave no separator behind.
  expect(enderecoResumo(lerEmpresa(LIDO))).toBe('Rua A, 12 · Centro');
  expect(enderecoResumo(lerEmpresa({ nome: 'x' }))).toBe('Endereço não informado');
});
