/*
 * Checks the partner area's rules as plain functions, without rendering a screen: how commissions
 * are read and summed, how companies are sorted and counted, what a new company sends, how far a
 * payout request has come and how the support texts are read. Most groups build small records and
 * compare whole results, so a changed rule shows up as a changed number. The day or the moment is
 * passed in wherever a result depends on it, which keeps the outcome free of the machine's clock.
 */
import type { ComissaoParceiro, Empresa } from '@/services/parceiro';

import { filtrarLinhas, linkConversa, montarLinhas, resumirLinhas, situacaoLinha } from './carteira/carteira';
import { situacaoComissao } from './comissao';
import {
  conferir,
  formularioNovo,
  ganhoMensal,
  lerCredenciais,
  montarPayload,
  montarTextoCredenciais,
  slugPrevia,
  valorVenda,
} from './empresa/formulario';
import { diaCurto, diaHora } from './datas';
import { etapas, filtrar, situacao, totalComissoes, valorPedido } from './historico/solicitacoes';
import {
  calcularGanhosPeriodo,
  contarAcompanhamento,
  escolherFocoHoje,
  resumirCarteira,
  type IdPeriodo,
} from './inicio/indicadores';
import { lerEntradas, lerTopicos, montarCanais } from './suporte/conteudo';

/**
 * The day against which bills are overdue, due or still ahead in the tests below.
 */
const HOJE = '2026-03-18';
/**
 * Each commission is worth 10 unless told otherwise, so a sum also tells how many were counted: 50
 * means five.
 */
const comissao = (dados: Partial<ComissaoParceiro>): ComissaoParceiro => ({ valor_comissao: 10, ...dados });

describe('commissions', () => {
  // The status is free text. A paid one wins even when the text also speaks of a cancellation, and
  // a word that isn't recognised is shown as it was typed, in amber.
  test.each([
    ['PAGA, depois cancelada', 'Paga', 'verde'],
    ['quitado', 'Paga', 'verde'],
    ['liberada', 'Liberada', 'ambar'],
    ['cancelada', 'Cancelada', 'vermelho'],
    ['pendente', 'Em aberto', 'ambar'],
    ['em análise', 'em análise', 'ambar'],
    ['', 'Sem status', 'ambar'],
  ])('%s reads as %s', (status, texto, tom) => {
    expect(situacaoComissao({ status })).toMatchObject({ texto, tom });
  });

  // Only 12.5 and 7 can be read, hence 19.5. The count is still 6, because it goes by status and
  // not by amount.
  test('an amount that can’t be read adds nothing, a text of a number counts', () => {
    const valores = ['12.5', null, '', 'R$ 9', undefined, 7] as const;
    const lista = valores.map((valor_comissao) => ({ status: 'liberada', valor_comissao }));
    expect(resumirCarteira([], lista, HOJE)).toMatchObject({ valorLiberado: 19.5, comissoesLiberadas: 6 });
  });

  // Five released commissions make 50: 20 asked for, 20 available and 10 in neither sum. The two
  // parts therefore needn't add up to the released total.
  test('what was asked for is still released, but no longer to be asked for', () => {
    const lista = ['pendente', ' Solicitado', 'aprovado', 'recusado', null].map((solicitacao_status) =>
      comissao({ status: 'liberada', solicitacao_status }),
    );
    const resumo = resumirCarteira([], lista, HOJE);
    expect(resumo).toMatchObject({ valorLiberado: 50, valorSolicitado: 20, valorDisponivel: 20 });
    // The currency sign is followed by a no-break space, written as an escape because a plain
    // space looks the same and would fail the comparison.
    expect(escolherFocoHoje(resumo).descricao).toBe(
      'Você tem R$\u00a020,00 disponível para solicitar pagamento.',
    );
    // The first three have all been asked for or approved, so nothing is left to ask for and the
    // advice changes.
    expect(escolherFocoHoje(resumirCarteira([], lista.slice(0, 3), HOJE)).titulo).toBe(
      'Carteira sob controle',
    );
  });
});

describe('earnings of a period', () => {
  // The dates sit on the edges: the first second of January, the last second of December, a bare
  // date on the 31st. The one created "ontem" has no readable date and falls in no period, so even
  // the widest one counts four of the five.
  const lista = [
    comissao({
      status: 'paga',
      criado_em: '2026-01-01 00:00:00',
      pago_em: '2026-02-10 10:00:00',
      empresa_id: 1,
    }),
    comissao({ status: 'paga', criado_em: '2025-12-31 23:59:59', pago_em: null, empresa_id: 2 }),
    comissao({ status: 'cancelada', criado_em: '2026-01-31', empresa_id: '1' }),
    comissao({ status: 'liberada', criado_em: '2026-01-15T12:00:00', empresa_id: 0 }),
    comissao({ status: 'liberada', criado_em: 'ontem' }),
  ];
  // In January three were created, worth 30 with the cancelled one included. The paid one was paid
  // in February, so the second value is 0. A paid one without pago_em goes by its creation date,
  // which gives December its 10. Company 1 and '1' are the same and 0 is none, hence a single
  // company. An unknown period is read as the current month.
  test.each<[IdPeriodo | 'x', string, number[]]>([
    ['mes-atual', '2026-01-31T23:00', [30, 0, 20, 3, 1]],
    ['x', '2026-01-31T23:00', [30, 0, 20, 3, 1]],
    ['mes-passado', '2026-01-31T23:00', [10, 10, 0, 1, 1]],
    ['ultimos-3', '2026-02-28T10:00', [40, 20, 20, 4, 2]],
  ])('%s on %s', (periodo, agora, esperado) => {
    const ganhos = calcularGanhosPeriodo(lista, periodo as IdPeriodo, new Date(agora));
    // Compares by position, so the order of the fields in the result is part of what is checked.
    expect(Object.values(ganhos)).toEqual(esperado);
  });
});

describe('portfolio', () => {
  const empresa = (nome: string, assinatura_status: string | null, proxima_cobranca_em: string | null) => ({
    ...{ nome, assinatura_status, proxima_cobranca_em, slug: nome.toLowerCase() },
    responsavel_telefone: '(11) 98888-7777',
  });
  // Against HOJE, Bela is two days late, Água is due today, Caio in three days and São João in
  // four, while Zilá has no bill. São João is also the one whose phone holds no digits.
  const EMPRESAS: Empresa[] = [
    empresa('Zilá', null, null),
    empresa('Água', 'ativo', '2026-03-18 23:50:00'),
    empresa('Bela', 'Ativa', '2026-03-16'),
    empresa('Caio', 'trial', '2026-03-21'),
    { ...empresa('São João', 'inadimplente', '2026-03-22'), responsavel_telefone: '—' },
  ];
  const linhas = montarLinhas(EMPRESAS, HOJE);
  const nomes = (busca: string, filtro: Parameters<typeof filtrarLinhas>[2]) =>
    filtrarLinhas(linhas, busca, filtro).map(({ empresa: { nome } }) => nome);

  test('the most overdue come first, those without a bill last', () => {
    expect(nomes('', 'todos')).toEqual(['Bela', 'Água', 'Caio', 'São João', 'Zilá']);
    // The date outweighs the status: Bela is stored as active but reads as overdue. Água's bill of
    // today, at 23:50, isn't overdue yet.
    expect(linhas.map((linha) => situacaoLinha(linha).texto)).toEqual([
      ...['Vencida', 'Ativa', 'Trial', 'inadimplente', 'Sem status'],
    ]);
  });

  // Case and accents don't matter to the search, and a phone can be found by a part of it. The
  // three-day filter takes in both ends, today and the third day. The filter for active companies
  // goes by the stored status and so keeps Bela, although she is overdue.
  test('search and filters', () => {
    expect(nomes('SAO JOAO', 'todos')).toEqual(['São João']);
    expect(nomes('98888-7777', 'proximos-3')).toEqual(['Água', 'Caio']);
    expect(nomes('', 'ativas')).toEqual(['Bela', 'Água']);
    expect(nomes('', 'vencidas')).toEqual(['Bela']);
    expect(nomes('', 'sem-status')).toEqual(['Zilá']);
  });

  // The same companies give one active in the list's summary and two in the home's, because only
  // the latter counts the overdue Bela as active. One active of five makes a conversion of 20, and
  // an empty list gives 0 where a division would give NaN.
  test('each count by its own rule', () => {
    expect(resumirLinhas(linhas, [comissao({ status: 'Liberada' }), comissao({ status: 'paga' })])).toEqual({
      ...{ total: 5, ativas: 1, vencidas: 1, proximas3: 2, conversao: 20, valorLiberado: 10, semWhatsapp: 1 },
    });
    expect(resumirLinhas([], []).conversao).toBe(0);
    expect(resumirCarteira(EMPRESAS, [], HOJE)).toMatchObject({ ativas: 2, vencidas: 1, vencem3Dias: 2 });
    expect(contarAcompanhamento(EMPRESAS, HOJE)).toMatchObject({ emTrial: 1, precisamAtencao: 4 });
  });

  // The leading 55 here is an area code. Taking it for the country code would leave 11 digits and
  // a wrong number, so the link must start with 5555.
  test('a number of area code 55 gets the country code too', () => {
    const link = linkConversa({ ...EMPRESAS[2], responsavel_telefone: '(55) 99123-4567' });
    expect(link).toMatch(/^whatsapp:\/\/send\?phone=5555991234567&text=Ol/);
    expect(decodeURIComponent(link)).toContain('Status: Ativa\nPróxima cobrança: 16/03/2026');
    expect(linkConversa(EMPRESAS[4]!)).toBe('');
  });
});

describe('a company for a client', () => {
  const PARCEIRO = { preco_sugerido: '69.90', valor_base_mensal: 20 };
  // Typed the way a form may hold it: blanks around the texts, capitals in the e-mail, an id as
  // text and a price with Brazilian separators.
  const CERTO = {
    nome: ' Clínica Central ',
    responsavel_nome: 'Ana   Lima',
    responsavel_email: ' Ana@Central.com ',
    responsavel_telefone: '(55) 99123-4567',
    documento: '12345678000195',
    segmento: { id: '3', nome: 'Clínica', slug: 'clinica' },
    valor_cliente_final: '1.234,56',
  };

  // Outer blanks go but those inside a name stay, the e-mail is lowered, the phone is cut to its
  // digits without a country code, and '1.234,56' becomes 1234.56. The person responsible also
  // becomes the company's admin, with the e-mail as login.
  test('what is sent', () => {
    expect(conferir(CERTO, PARCEIRO)).toBe('');
    expect(montarPayload(CERTO, PARCEIRO)).toEqual({
      nome: 'Clínica Central',
      responsavel_nome: 'Ana   Lima',
      responsavel_email: 'ana@central.com',
      responsavel_telefone: '55991234567',
      documento: '12345678000195',
      segmento: 'clinica',
      segmento_id: 3,
      valor_cliente_final: 1234.56,
      admin_nome: 'Ana   Lima',
      admin_login: 'ana@central.com',
    });
    expect(formularioNovo(PARCEIRO).valor_cliente_final).toBe('69,90');
    expect(formularioNovo({}).valor_cliente_final).toBe('40');
  });

  // Each row spoils one field of a form that otherwise passes, so the message can only come from
  // that field. A phone typed with its country code is refused, and so is a document of 12 digits,
  // which is neither a CPF of 11 nor a CNPJ of 14.
  test.each([
    [{ nome: ' ' }, 'Informe o nome da empresa.'],
    [{ nome: '美容' }, 'Informe um nome válido'],
    [{ segmento: { id: 0, slug: 'x' } }, 'Selecione um segmento'],
    [{ responsavel_nome: ' Ana ' }, 'Informe pelo menos nome e sobrenome'],
    [{ responsavel_email: 'ana@central' }, 'Informe um e-mail'],
    [{ responsavel_telefone: '5511988887777' }, 'Informe um WhatsApp'],
    [{ documento: '123456789012' }, 'Informe um CPF'],
    [{ valor_cliente_final: '1.200' }, 'Informe um valor'],
    [{ valor_cliente_final: 'grátis' }, 'Informe um valor'],
  ])('%j stops the save', (dados, falta) => {
    expect(conferir({ ...CERTO, ...dados }, PARCEIRO)).toContain(falta);
  });

  // An empty price falls back to the suggested 69.90, but a typed 0 stays 0. A sale at 10 on a
  // base of 20 would earn less than nothing, and that is held at 0.
  test('the price, and what the partner earns on it', () => {
    expect(['49,90', '', '0'].map((texto) => valorVenda(texto, PARCEIRO))).toEqual([49.9, 69.9, 0]);
    expect(ganhoMensal(10, PARCEIRO)).toBe(0);
    expect(ganhoMensal(NaN, PARCEIRO)).toBe(0);
  });

  test('the way in, as the reply tells it or as it was typed', () => {
    const enviada = montarPayload(CERTO, PARCEIRO);
    expect(lerCredenciais({}, enviada)).toMatchObject({
      ...{ nome: 'Clínica Central', slug: 'clinicacentral', login: 'ana@central.com', senha: '-' },
    });
    // Two logins that disagree: the admin user's e-mail is the one that gets shown.
    const resposta = {
      usuario_admin: { email: 'a@b.c', senha_provisoria: 'X1' },
      acesso: { login: 'outro' },
    };
    const linhas = montarTextoCredenciais(lerCredenciais(resposta, enviada)).split('\n');
    expect(linhas).toHaveLength(18);
    // Picked by position in a text of 18 lines, so adding or removing a line in the message moves
    // these indexes.
    expect([linhas[7], linhas[10], linhas[13]]).toEqual([
      ...[expect.stringMatching(/\/clinicacentral\/admin$/), 'a@b.c', 'X1'],
    ]);
    expect(slugPrevia('Ação & Cia 2')).toBe('acaocia2');
  });
});

describe('payout requests', () => {
  const feitas = (s: Parameters<typeof etapas>[0]) => etapas(s).map(({ feita }) => feita);
  // The approval step needs its date: the same status reaches one step without aprovado_em and two
  // with it. Refused and pending requests belong to none of the three filters.
  test.each([
    [{ status: ' PAGO ', recebimento_confirmado_em: '2026-03-01 10:00:00' }, 'Recebido', 4, 'confirmados'],
    [{ status: 'quitada' }, 'Pago · confirmar', 3, 'confirmar'],
    [{ status: 'aprovado' }, 'Aprovado', 1, 'andamento'],
    [{ status: 'aprovado', aprovado_em: '2026-03-01' }, 'Aprovado', 2, 'andamento'],
    [{ status: 'recusado' }, 'Recusado', 1, null],
    [{ status: 'pendente' }, 'Solicitado', 1, null],
  ] as const)('%j', (s, texto, passos, filtro) => {
    expect(situacao(s).texto).toBe(texto);
    expect(feitas(s).filter(Boolean)).toHaveLength(passos);
    // Asks all three filters, which also proves that a request never shows up under two of them.
    const onde = (['andamento', 'confirmar', 'confirmados'] as const).filter((id) => filtrar([s], id).length);
    expect(onde).toEqual(filtro ? [filtro] : []);
  });

  // JavaScript reads a bare date as midnight UTC, which is still the day before in Brazil. The 9th
  // must stay the 9th. An asked amount of 0 is a value and doesn't give way to 150.
  test('a bare date is a local day; amounts fall back only when missing', () => {
    expect([diaCurto('2026-03-09'), diaCurto(null), diaCurto('logo')]).toEqual(['09/03/2026', '—', '-']);
    expect([diaHora('2026-03-09'), diaHora('2026-03-09 08:05:00')]).toEqual([
      '09/03/2026',
      '09/03/2026, 08:05',
    ]);
    expect([valorPedido({ valor_solicitado: 0, valor: 150 }), valorPedido({ valor: 150 })]).toEqual([0, 150]);
    expect(totalComissoes({ total_comissoes: null, total_comissoes_vinculadas: 2 })).toBe(2);
  });
});

describe('help centre', () => {
  test('lists however they were typed', () => {
    expect(lerTopicos('Agenda; Vendas\n\nPix ;')).toEqual(['Agenda', 'Vendas', 'Pix']);
    expect(lerTopicos([{ titulo: '', nome: 'não' }, 5, { topico: 'Sim' }, null])).toEqual(['5', 'Sim']);
    expect(lerEntradas('["a",{},{"assunto":"c","texto":"d"},{"texto":"e"}]')).toEqual([
      { titulo: 'a', texto: '', numero: '1', icone: '' },
      { titulo: 'c', texto: 'd', numero: '3', icone: '' },
      { titulo: 'e', texto: '', numero: '4', icone: '' },
    ]);
    for (const valor of [7, '7', true, '{"a":1}', null]) expect(lerEntradas(valor)).toEqual([]);
  });

  test('channels name the partner, and a channel without an address is none', () => {
    expect(montarCanais({ whatsapp_numero: '(11) 4002-8922' }, '')).toEqual({
      ...{ whatsapp: 'https://wa.me/551140028922', email: '', youtube: '' },
    });
    expect(montarCanais({ whatsapp_numero: ' - ', email_endereco: 'a@b.c' }, 'Zé')).toMatchObject({
      ...{ whatsapp: '', email: 'mailto:a@b.c?body=Parceiro%3A%20Z%C3%A9.' },
    });
  });
});
