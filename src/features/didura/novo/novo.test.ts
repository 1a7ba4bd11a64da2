/*
 * Drives the booking wizard through sequences of events and checks the resulting state, the totals
 * derived from it, the request body and the refusals. Most cases start from `inicio`, the empty
 * wizard, or `pronto`, a complete booking of one service, go on with `seguir`, and read the
 * outcome through `enviar`, `resumir` or `conferir`. The clock is pinned and travels with the
 * events, so past and future don't depend on the day of the run. Many cases share the same
 * starting states, so a reducer that changed its argument in place would spill from one case into
 * the next.
 */
import type { PersonalizacaoServico, Servico } from '@/services/admin/catalogo';
import type { Cliente } from '@/services/admin/clientes';
import type { ItemElegibilidadeFicha } from '@/services/fichas';
import { ErroApi } from '@/services/nucleo/moduloApi';

import type { ContextoDidura, InicioNovo } from '../contexto';
import { montarDiaDisponivel } from '../disponibilidade';
import { avaliacaoDoServico, itensDosAvisos, lerPendenciaAvaliacao } from './avaliacao';
import { indexarClientes } from './clientes';
import { limparNovoDiduramento, reduzir } from './estado';
import { cadastroDeOutra, clienteDigitado } from './estadoCliente';
import { abrirNovo } from './inicio';
import type { IdentidadeCliente } from './identidades';
import { previaNotificacao } from './notificacao';
import { creditoPorPagar, pacotesCompativeisServicoNovo, type PacoteDoCliente } from './pacotes';
import { montarPayloadBaseNovo, montarPayloadRecorrenciaNovo } from './payload';
import { gruposVisiveis } from './personalizacao';
import { ateOMaximo, primeiroDaSerie, SEM_RECORRENCIA } from './recorrencia';
import { textoCriacao, textoRecorrencia } from './resposta';
import { resumir, type DadosNovo } from './resumo';
import { profissionaisDosServicos } from './servicos';
import type { EstadoNovo, Evento } from './tipos';
import { validarEtapa, validarFormularioNovo } from './validacao';

const HOJE = '2026-03-18'; // a Wednesday
/**
 * Months count from 0, so 2 is March, and this must stay on the same day as `HOJE`. The time lies
 * between the 10:00 and 10:30 slots used further down, which is why 10:30 is the first one still
 * to come.
 */
const AGORA = new Date(2026, 2, 18, 10, 7);

const corte: Servico = { id: 1, nome: 'Corte', preco: 100, duracao_minutos: 45 };
const barba: Servico = { id: 2, nome: 'Barba', preco: 50, duracao_minutos: 30 };
const mechas: Servico = {
  id: 3,
  nome: 'Mechas',
  preco: 300,
  duracao_minutos: 1,
  preco_a_partir_de: 200,
  tipo_servico: 'Personalizavel',
};
/**
 * Passing through `indexarClientes` gives the records the merged fields that the wizard expects.
 * The destructuring relies on the index keeping the order of the input.
 */
const [mariana, joana] = indexarClientes([
  { id: 10, nome: 'Mariana Alves', telefone: '31999991234', data_nascimento: '1990-05-04' },
  { id: 11, nome: 'Joana Reis', telefone: '31988880000' },
]).map(({ cliente }) => cliente) as [IdentidadeCliente, IdentidadeCliente];

/**
 * By default five credits for service 1, held by record 10, which is Mariana's. The spread is
 * shallow: a case that passes `servicos` replaces the whole list.
 */
const pacote = (mais: Partial<PacoteDoCliente> = {}): PacoteDoCliente => ({
  id: 70,
  status: 'Ativo',
  valor_contratado: 0,
  servicos: [{ servico_id: 1, disponivel: 5 }],
  _cliente_id_origem: 10,
  ...mais,
});

const dados: DadosNovo = {
  contexto: { servicos: [corte, barba, mechas], hoje: HOJE, papel: 'admin', profissionalId: 0 },
  personalizacao: null,
  pacotes: [pacote()],
  itens: [],
};

const inicio = limparNovoDiduramento({ agora: AGORA, data: HOJE, profissionalProprio: null });
/**
 * `agora` is set after the event is spread, so the pinned time wins even if an event brings its
 * own.
 */
const seguir = (estado: EstadoNovo, ...eventos: Evento[]) =>
  eventos.reduce((atual, evento) => reduzir(atual, { ...evento, agora: AGORA }), estado);
const regra = (mais: Partial<typeof SEM_RECORRENCIA>): Evento => ({ tipo: 'regra', regra: mais });
const opcoes = { pacotes: dados.pacotes, comCupom: true };
/**
 * What `mais` changes reaches the summary only; the payload still gets the packages in `opcoes`. A
 * case about other packages has to call `montarPayloadBaseNovo` itself.
 */
const enviar = (estado: EstadoNovo, mais: Partial<DadosNovo> = {}) =>
  montarPayloadBaseNovo(estado, resumir(estado, { ...dados, ...mais }), opcoes);
const enviarSerie = (estado: EstadoNovo) =>
  montarPayloadRecorrenciaNovo(estado, resumir(estado, dados), opcoes);
/**
 * An empty string means that the form was accepted.
 */
const conferir = (estado: EstadoNovo) =>
  validarFormularioNovo(estado, resumir(estado, dados), { slug: 's', token: 't', pacotes: dados.pacotes })
    ?.mensagem ?? '';

/** Mariana, a haircut with professional 4, tomorrow at 14:30. */
const pronto = seguir(
  inicio,
  { tipo: 'cliente', cliente: mariana },
  { tipo: 'servico', servico: corte },
  { tipo: 'profissional', id: 4 },
  { tipo: 'data', data: '2026-03-19' },
  { tipo: 'hora', hora: '14:30' },
);

describe('the client', () => {
  test.each<[string, Evento]>([
    ['another phone', { tipo: 'telefone', texto: '31977776666', achados: [] }],
    ['another name searched', { tipo: 'buscaCliente', texto: 'Mariana A' }],
    ['removed', { tipo: 'removerCliente' }],
    ['not identified', { tipo: 'naoIdentificado' }],
  ])('leaves nothing of hers behind: %s', (_caso, evento) => {
    const antes = seguir(
      pronto,
      { tipo: 'pacote', servicoId: 1, pacoteId: 70 },
      { tipo: 'autodeclarada', valor: true },
    );
    // Shows first that her data were really in the request. Without this, the second expectation
    // would also pass for a state that had never held them.
    expect(enviar(antes)).toMatchObject({
      cliente_id_admin: 10,
      data_nascimento: '1990-05-04',
      cliente_pacote_id: 70,
      avaliacao_autodeclarada: true,
    });
    // The id, birth date, package and declared evaluation have to go together: one left behind
    // would be booked for somebody else.
    expect(enviar(seguir(antes, evento))).toMatchObject({
      cliente_id_admin: null,
      data_nascimento: null,
      cliente_pacote_id: null,
      coberturas_pacote: [],
      avaliacao_autodeclarada: false,
    });
  });

  // The first text differs from her name in case, in an accent and by a leading space, and still
  // names her. An emptied search names nobody, so it doesn't remove her either.
  test.each([' mariána ALVES', ''])('stays while the search names nobody else: "%s"', (texto) => {
    expect(seguir(pronto, { tipo: 'buscaCliente', texto }).cliente).toBe(mariana);
  });

  test('a phone finds one, several or none', () => {
    // `achados` is handed in as the result of a lookup, so the reducer alone decides whether it
    // may be used.
    const digitar = (texto: string, achados: (typeof mariana)[]) =>
      seguir(inicio, { tipo: 'telefone', texto, achados });
    // Nine digits are not a whole phone yet, so the match that came along is not taken.
    expect(digitar('319999912', [mariana])).toMatchObject({
      cliente: null,
      dica: expect.stringMatching(/^Digite o telefone completo/),
    });
    // Choosing her leaves the phone as it was typed, hyphen included, rather than rewriting it
    // from her record.
    expect(digitar('3199999-1234', [mariana])).toMatchObject({
      cliente: mariana,
      telefone: '3199999-1234',
      dica: 'Cliente encontrado: Mariana Alves',
    });
    expect(digitar('31999991234', [mariana, joana])).toMatchObject({
      cliente: null,
      dica: expect.stringMatching(/^Encontramos mais de uma/),
    });
  });

  // The columns are the typed name, the typed search and whether she is chosen. Digits in the
  // search name nobody, so they don't stand in the way. "Mariana" is a whole word of her name,
  // while "Mari" is only the start of one and could belong to another person.
  test.each([
    ['', '11 3199', true],
    ['Mariana', '', true],
    ['Mari', '', false],
    ['', 'Bianca', false],
  ])('a late list chooses her beside the name "%s" and the search "%s": %s', (nome, busca, escolhe) => {
    // The phone is typed while no client is known, so its event finds nothing; the match comes
    // with `clientesLidos`, after the name.
    const digitado = seguir(
      inicio,
      { tipo: 'buscaCliente', texto: busca },
      { tipo: 'telefone', texto: '31999991234', achados: [] },
      { tipo: 'nome', texto: nome },
      { tipo: 'clientesLidos', achados: [mariana] },
    );
    expect(digitado.cliente).toBe(escolhe ? mariana : null);
  });

  // Another phone normally drops the chosen client, as the first test shows for Mariana. Here the
  // record has none to contradict, so the typed phone completes it.
  test('a client without a phone stays herself when hers is typed', () => {
    const iris = { ...joana, telefone: '' };
    const escolhida = seguir(inicio, { tipo: 'cliente', cliente: iris });
    expect(seguir(escolhida, { tipo: 'telefone', texto: '31977776666', achados: [] })).toMatchObject({
      cliente: iris,
      nome: 'Joana Reis',
      telefone: '31977776666',
    });
  });

  // The state has to tell a name that it filled in itself from one that the user wrote: the former
  // belongs to the old phone, the latter to the person being booked.
  test('the name that came with a phone leaves with it; a typed one stays', () => {
    const outro: Evento = { tipo: 'telefone', texto: '31977776666', achados: [] };
    const achada = seguir(inicio, { tipo: 'telefone', texto: '31999991234', achados: [mariana] });
    expect(achada.nome).toBe('Mariana Alves');
    expect(seguir(achada, outro).nome).toBe('');
    expect(seguir(achada, { tipo: 'nome', texto: 'Mariana (filha)' }, outro).nome).toBe('Mariana (filha)');
  });

  const fone: Evento = { tipo: 'telefone', texto: '31999991234', achados: [mariana] };
  const chamar = (texto: string): Evento => ({ tipo: 'nome', texto });
  const bia = chamar('Bia Alves');
  const ela: Evento = { tipo: 'cliente', cliente: mariana };
  // The confirmation covers the name and the client of that moment. Changing the name to "Bia", or
  // choosing Joana and typing "Bia Alves" again, has to raise the question anew.
  const mesmoAssim: Evento = { tipo: 'nomeConfirmado' };
  // The last two columns are the name left in the field and whether the user is asked if the
  // record is somebody else's. "Bia Alves" raises the question on Mariana's record although the
  // surname agrees; "Mariana A. Reis" doesn't, as the first name stays. The record named "Cliente"
  // holds the value of `SEM_NOME`, so there is no name to contradict.
  test.each<[string, Evento[], string, boolean]>([
    ['typed after the phone', [fone, bia], 'Bia Alves', true],
    ['typed before it', [bia, fone], 'Bia Alves', true],
    [
      'typed before it, with the phone put right',
      [fone, bia, { ...fone, texto: '3' }, fone],
      'Bia Alves',
      true,
    ],
    ['typed over a picked one', [ela, bia], 'Bia Alves', true],
    ['corrected', [ela, chamar('Mariana A. Reis')], 'Mariana A. Reis', false],
    ['typed as far as it goes before the phone', [chamar('mariana'), fone], 'Mariana Alves', false],
    ['confirmed', [fone, bia, mesmoAssim], 'Bia Alves', false],
    ['confirmed, then changed', [fone, bia, mesmoAssim, chamar('Bia')], 'Bia', true],
    [
      'confirmed for another client',
      [fone, bia, mesmoAssim, { tipo: 'cliente', cliente: joana }, bia],
      'Bia Alves',
      true,
    ],
    [
      'given to whose record has none',
      [{ tipo: 'cliente', cliente: { ...mariana, nome: 'Cliente' } }, bia],
      'Bia Alves',
      false,
    ],
    ['of somebody else, as was said', [fone, bia, { tipo: 'removerCliente' }], 'Bia Alves', false],
  ])('a name %s', (_caso, eventos, nome, pergunta) => {
    const estado = seguir(inicio, ...eventos);
    expect([estado.nome, cadastroDeOutra(estado) !== '']).toEqual([nome, pergunta]);
  });

  // `clienteDigitado` gives the client whom the typed name points to, or undefined when the
  // present choice should stand.
  test('of those who share a phone, whoever has exactly the typed name is meant', () => {
    const filha = { ...joana, nome: 'Bia Álves' };
    const achados = [mariana, filha];
    const varias: Evento = { ...fone, achados };
    const quem = (...eventos: Evento[]) => clienteDigitado(seguir(inicio, ...eventos), achados);
    // Case, the accent and the space at the end don't count, but the name has to be complete:
    // "Bia" alone, two lines below, points to nobody.
    expect(quem(varias, chamar('bia alves '))).toBe(filha);
    expect(quem(ela, bia)).toBe(filha);
    expect(quem(varias, chamar('Bia'))).toBeUndefined();
    // Another record with her name doesn't take the place of the one that was picked, or confirmed.
    expect(quem({ tipo: 'cliente', cliente: { ...filha, id: 12 } })).toBeUndefined();
    expect(quem(ela, bia, mesmoAssim)).toBeUndefined();
    const escolhida = seguir(inicio, varias, bia, { tipo: 'clienteDigitado', cliente: filha });
    // The daughter's own record says 31988880000. Choosing her through the typed name keeps the
    // shared phone that was entered, since that is the one in the field.
    expect(escolhida).toMatchObject({ cliente: filha, telefone: '31999991234' });
    // Nor does a list that comes later; one that comes late finds her too.
    expect(seguir(escolhida, { tipo: 'clientesLidos', achados }).cliente).toBe(filha);
    const lendo = seguir(inicio, { ...fone, achados: [] }, bia, { tipo: 'clientesLidos', achados });
    expect(lendo.cliente).toBe(filha);
  });

  test('only the history of the phone now in the field counts, and a typed name stays', () => {
    const achado = { nome: 'Do histórico', nascimento: '1980-01-02' };
    const buscando = seguir(inicio, { tipo: 'telefone', texto: '(31) 97777-6666', achados: [] });
    // The reply carries the phone that was asked about, in digits only, and has to match the
    // formatted "(31) 97777-6666" in the field.
    const responder = (estado: EstadoNovo) =>
      seguir(estado, { tipo: 'historico', telefone: '31977776666', achado });
    expect(responder(buscando)).toMatchObject({ nome: 'Do histórico', nascimento: '1980-01-02' });
    expect(enviar(responder(buscando)).data_nascimento).toBe('1980-01-02');
    // Nor does she take the birth date of whoever else has used the phone.
    const bia = responder(seguir(buscando, { tipo: 'nome', texto: 'Bia' }));
    expect(enviar(bia)).toMatchObject({ nome: 'Bia', data_nascimento: null });
    const outro = seguir(buscando, { tipo: 'telefone', texto: '31966665555', achados: [] });
    // The field holds another phone by now, so the answer to the earlier question must not fill in
    // a name.
    expect(responder(outro).nome).toBe('');
    const escolhida = seguir(buscando, { tipo: 'cliente', cliente: joana });
    // Comparing the whole state shows that nothing but the clock, which travels with the event,
    // may differ.
    expect(responder(escolhida)).toEqual({ ...escolhida, agora: AGORA });
  });

  describe('handed over', () => {
    const entregue: InicioNovo = {
      origem: 'avaliacao',
      clienteId: 10,
      clienteNome: 'Mariana',
      clienteTelefone: '31999991234',
      clienteNascimento: '',
      servicoId: 1,
      profissionalId: 4,
    };
    // The cast lets the context hold only what these cases need. Without a list of clients,
    // `abrirNovo` finds no record: name and phone are filled in, `cliente` stays empty, and the
    // handover is kept in `entregue` for when her record comes.
    const abrir = (mais: Partial<InicioNovo>, clientes: Cliente[] = []) =>
      abrirNovo(
        {
          ...dados.contexto,
          clientes,
          // She evaluates, and doesn't perform the service itself.
          profissionais: [{ id: 4, servicos_ids: [2] }],
          dataDidura: HOJE,
        } as unknown as ContextoDidura,
        { ...entregue, ...mais },
        AGORA,
      );
    const cadastro: Evento = { tipo: 'cadastro', cliente: mariana };

    test('she is chosen from the list there is, or when her record comes; what was typed stays', () => {
      // This record has no phone. After an evaluation `acharEntregue` passes an empty one on, so
      // the id 10 alone has to find her.
      expect(abrir({}, [{ id: 10, nome: 'Mariana Alves' }])).toMatchObject({
        cliente: { id: 10 },
        servicos: [1],
        profissional: null,
        etapa: 2,
      });
      const aberto = abrir({});
      // Booked before that, she is herself all the same.
      expect(enviar(aberto).cliente_id_admin).toBe(10);
      // "Mariana" was filled in by the handover and gives way to the full name of the record. In
      // the next case the name was typed by the user, so the record arrives without replacing it.
      expect(seguir(aberto, cadastro)).toMatchObject({
        cliente: mariana,
        nome: 'Mariana Alves',
        servicos: [1],
      });
      const corrigido = seguir(aberto, { tipo: 'nome', texto: 'Mariana A. Reis' }, cadastro);
      expect(corrigido).toMatchObject({ cliente: mariana, nome: 'Mariana A. Reis' });
    });

    test.each<[string, Evento]>([
      ['another is chosen', { tipo: 'cliente', cliente: joana }],
      ['another is searched', { tipo: 'buscaCliente', texto: 'Jo' }],
      ['another phone is typed', { tipo: 'telefone', texto: '31977776666', achados: [] }],
      ['nobody is named', { tipo: 'naoIdentificado' }],
    ])('her late record changes nothing once %s', (_caso, evento) => {
      const depois = seguir(abrir({}), evento);
      // The whole state is compared, so the late record may not leave even a hint or a birth date
      // behind.
      expect(seguir(depois, cadastro)).toEqual(depois);
    });

    test('an older list finds her by her id alone, and calls her as she is called now', () => {
      // `semCadastro` sends `abrirNovo` through `acharDeAntes`, which looks by id alone and then
      // puts the name that came with her over the older one.
      const maisNova = { origem: 'clientes', clienteNome: 'Mariana Reis', semCadastro: true } as const;
      const antes = { nome: 'Mariana Alves', telefone: '31999991234' };
      expect(abrir(maisNova, [{ id: 10, ...antes }]).cliente).toMatchObject({ id: 10, nome: 'Mariana Reis' });
      // Record 11 has the same phone and the same former name, yet isn't taken, because the id
      // asked for is 10.
      expect(abrir(maisNova, [{ id: 11, ...antes }]).cliente).toBeNull();
    });

    // She is handed over as record 12, and her main record turns out to be 10. The ids differ, but
    // `cliente_ids_relacionados` names both, so the credits chosen before the evaluation are still
    // hers and come back with the service.
    test('credits that an evaluation put aside are hers also under her main record', () => {
      const avaliacao = avaliacaoDoServico({ servico_id: 1 });
      const avaliando = seguir(
        abrir({ clienteId: 12 }),
        { tipo: 'pacote', servicoId: 1, pacoteId: 70 },
        { tipo: 'avaliar', avaliacao },
        { tipo: 'cadastro', cliente: { ...mariana, cliente_ids_relacionados: [10, 12] } },
        { tipo: 'voltarParaServico' },
      );
      expect(enviar(avaliando)).toMatchObject({ cliente_id_admin: 10, cliente_pacote_id: 70 });
    });

    // No phone came with her, so the first digit typed contradicts nothing and the name stays.
    // When her record arrives, the unfinished "3" also stays instead of being replaced by the
    // registered phone.
    test('without a phone she keeps her name, and her record, when hers is typed', () => {
      const semFone = abrir({ origem: 'clientes', clienteTelefone: '', semCadastro: true });
      const digitando = seguir(semFone, { tipo: 'telefone', texto: '3', achados: [] });
      expect(digitando.nome).toBe('Mariana');
      const { cliente, telefone } = seguir(digitando, cadastro);
      expect({ cliente, telefone }).toEqual({ cliente: mariana, telefone: '3' });
    });
  });

  test('without identification nothing about her is asked or sent', () => {
    const estado = seguir(inicio, { tipo: 'naoIdentificado' });
    // Step 1 has to pass although name and phone are empty.
    expect(validarEtapa(1, estado, resumir(estado, dados))).toBeNull();
    expect(enviar(estado)).toMatchObject({
      nome: '',
      telefone: '',
      cliente_nao_identificado: true,
      notificar_cliente: false,
    });
    // The same event switches the mode off again. Notification comes back on, while the phone
    // stays empty.
    expect(seguir(estado, { tipo: 'naoIdentificado' })).toMatchObject({ notificar: true, telefone: '' });
  });
});

describe('day and time', () => {
  const hoje = montarDiaDisponivel(HOJE, ['08:00', '10:00', '10:30', '14:30']);
  const amanha = montarDiaDisponivel('2026-03-19', ['09:00', '14:30']);
  // `daData` is the answer for the day in the form, and `dias` the list of days among which
  // another may be proposed.
  const chegam = (estado: EstadoNovo, daData: typeof hoje, dias = [hoje, amanha]) =>
    seguir(estado, { tipo: 'horarios', daData, dias });
  // A result that ends in a space means a day without a chosen time.
  const em = (estado: EstadoNovo) => `${estado.data} ${estado.hora}`;

  test('the search proposes the first time still to come, and only while none is chosen', () => {
    // At 10:07 the slots of 08:00 and 10:00 are over, so 10:30 is proposed. In the next line the
    // answer for the day holds only 08:00, and 10:30 comes from the same day in `dias`. With
    // nothing free today, the first time of tomorrow is taken.
    expect(em(chegam(inicio, hoje))).toBe('2026-03-18 10:30');
    expect(em(chegam(inicio, montarDiaDisponivel(HOJE, ['08:00'])))).toBe('2026-03-18 10:30');
    expect(em(chegam(inicio, montarDiaDisponivel(HOJE, []), [amanha]))).toBe('2026-03-19 09:00');
    // The 14:30 already chosen stays, although 09:00 is free earlier on that day.
    expect(em(chegam(pronto, amanha, [hoje]))).toBe('2026-03-19 14:30');
    // A time that somebody else has taken meanwhile is not kept, nor replaced behind the user's back.
    expect(em(chegam(pronto, montarDiaDisponivel('2026-03-19', ['09:00'])))).toBe('2026-03-19 ');
  });

  const fichas = (duracoes: string): Evento => ({ tipo: 'fichas', duracoes, pendente: false });
  test.each<[string, Evento[]]>([
    ['late forms', [fichas('1:60'), fichas('1:90')]],
    ['another professional', [{ tipo: 'profissional', id: 5 }]],
  ])('once confirmed, a time that %s put in doubt is the one that comes back, or none', (_, eventos) => {
    // Moving on to step 4 confirms the proposed 10:30. After that it may not be swapped for just
    // the first free time: with 10:15 and 10:30 free it is 10:30 that returns, and with only 14:30
    // free the field stays empty.
    const proposta = seguir(chegam(inicio, hoje), { tipo: 'etapa', etapa: 4 }, ...eventos);
    expect(em(proposta)).toBe(`${HOJE} `);
    expect(em(chegam(proposta, montarDiaDisponivel(HOJE, ['10:15', '10:30'])))).toBe(`${HOJE} 10:30`);
    expect(em(chegam(proposta, montarDiaDisponivel(HOJE, ['14:30'])))).toBe(`${HOJE} `);
  });

  test('a time outside the hours of work stays as it was picked, and never comes back by itself', () => {
    // The third argument lists the times within the hours of work, so 08:00 and 19:00 are outside
    // them here.
    const dia = montarDiaDisponivel(HOJE, ['08:00', '17:00', '19:00'], ['17:00']);
    // Picks a time and checks that it survives the arrival of the list. Then it adds a service,
    // which clears the time, and lets the list arrive again to see what returns by itself.
    const volta = (hora: string) => {
      const escolhida = chegam(seguir(inicio, { tipo: 'hora', hora }), dia);
      expect(em(escolhida)).toBe(`${HOJE} ${hora}`);
      return em(chegam(seguir(escolhida, { tipo: 'servico', servico: barba }), dia));
    };
    // A visit that has taken place is entered as it was.
    expect(['08:00', '17:00', '19:00'].map(volta)).toEqual([`${HOJE} 08:00`, `${HOJE} 17:00`, `${HOJE} `]);
  });

  test('a day whose times have all passed gives way to the next', () => {
    const cedo = montarDiaDisponivel(HOJE, ['08:00']);
    // Unlike the case above with 08:00 alone, `dias` holds no later time for today either, so the
    // day itself moves.
    expect(em(chegam(inicio, cedo, [cedo, amanha]))).toBe('2026-03-19 09:00');
  });

  test('times outside the hours of work are there to be picked, never proposed', () => {
    // The empty third argument puts both times outside the hours of work. 19:00 is still to come,
    // but that isn't enough for it to be proposed.
    const cedo = montarDiaDisponivel(HOJE, ['08:00', '19:00'], []);
    expect(em(chegam(inicio, cedo, [cedo, amanha]))).toBe('2026-03-19 09:00');
    expect(em(seguir(inicio, { tipo: 'dia', dia: cedo }))).toBe(`${HOJE} `);
  });

  test('a day that the user picked is not moved', () => {
    // The default `dias` offers today and tomorrow, so the wizard could move the day but must not.
    // Picking the day alone leaves the time open; after a service is added, 09:00 is proposed on
    // that same day.
    const longe = seguir(inicio, { tipo: 'data', data: '2026-07-01' });
    expect(em(chegam(longe, montarDiaDisponivel('2026-07-01', ['09:00'])))).toBe('2026-07-01 ');
    const outroServico = seguir(longe, { tipo: 'servico', servico: corte });
    expect(em(chegam(outroServico, montarDiaDisponivel('2026-07-01', ['09:00'])))).toBe('2026-07-01 09:00');
    expect(em(chegam(outroServico, montarDiaDisponivel('2026-07-01', [])))).toBe('2026-07-01 ');
  });

  test('a past time switches the notification off, and only the user switches it on again', () => {
    const passado = seguir(pronto, { tipo: 'data', data: HOJE }, { tipo: 'hora', hora: '08:00' });
    expect(enviar(passado).notificar_cliente).toBe(false);
    // The new time lies ahead again, yet the switch stays off: turning it back on could send a
    // message that the user doesn't expect.
    const depois = seguir(passado, { tipo: 'hora', hora: '16:00' });
    expect(enviar(depois).notificar_cliente).toBe(false);
    expect(enviar(seguir(depois, { tipo: 'notificar' })).notificar_cliente).toBe(true);
  });

  const dois = '3333-4444 / (31) 99999-1234';
  // The columns are time, choice, phone, availability and text. 10:07 is exactly now, a margin of
  // 0, and counts as past; 10:08 doesn't. The first row also has a phone without area code, and
  // the last one has two phones, but both get the earlier message, which fixes the order of the
  // checks.
  test.each([
    ['10:07', false, '99999-1234', false, 'Horário retroativo'],
    ['10:08', true, '31999991234', true, 'agora, se o WhatsApp da empresa estiver conectado.'],
    ['10:08', true, '99999-1234', true, 'O telefone está sem DDD: a confirmação pode não chegar ao cliente.'],
    ['10:08', true, dois, true, 'Há mais de um telefone: deixe só um, ou a confirmação não chega'],
    ['10:08', false, dois, true, 'Nenhuma confirmação ou lembrete será enviado.'],
  ])('at %s, ticked: %s, for %s', (hora, notificar, telefone, disponivel, texto) => {
    const quando = { data: HOJE, hora, agora: AGORA };
    const previa = previaNotificacao({ naoIdentificado: false, telefone, notificar, ...quando });
    expect(previa).toEqual({ disponivel, texto: expect.stringContaining(texto) });
  });
});

describe('services', () => {
  // Changing the services clears the time, so `dois` has a professional but no time. Cases that
  // need a complete form set the time again.
  const dois = seguir(pronto, { tipo: 'servico', servico: barba }, { tipo: 'profissional', id: 4 });

  test('several add up; typed minutes are reserved where they are a time to reserve', () => {
    const minutos = (texto: string) =>
      enviar(seguir(dois, { tipo: 'tempoReservado', texto })).duracao_total_ajustada_minutos;
    // The two durations add up: 45 + 30 = 75.
    expect(enviar(dois)).toMatchObject({
      servico_id: 1,
      servicos_ids: [1, 2],
      duracao_total_ajustada_minutos: 75,
    });
    // A typed 60 replaces the sum, even though it is shorter. Empty, zero, too small and too large
    // entries fall back on the 75 minutes.
    expect(['60', '', '0', '4', '1500'].map(minutos)).toEqual([60, 75, 75, 75, 75]);
    // With one service and nothing typed there is no adjustment to send.
    expect(enviar(pronto).duracao_total_ajustada_minutos).toBeNull();
    const longo = seguir(dois, { tipo: 'tempoReservado', texto: '120' });
    // The search for free times has to use the typed duration too, or it would offer slots too
    // short for the 120 minutes.
    expect(resumir(longo, dados).pedidoHorarios?.duracaoMinutos).toBe(120);
  });

  test('a change of mind leaves nothing behind: neither of a series nor of reserved minutes', () => {
    // Choosing `mechas` twice adds and removes it, and the 200 minutes typed in between belonged
    // to a selection that no longer exists. The result has to equal `dois` in both the summary and
    // the request.
    const mudou = seguir(
      pronto,
      { tipo: 'recorrencia', ativa: true },
      regra({ modelo_valor: 'personalizado', totalContratado: '', ocorrencias: '5' }),
      { tipo: 'recorrencia', ativa: false },
      { tipo: 'servico', servico: barba },
      { tipo: 'tempoReservado', texto: '200' },
      { tipo: 'servico', servico: mechas },
      { tipo: 'servico', servico: mechas },
      { tipo: 'profissional', id: 4 },
    );
    expect(resumir(mudou, dados)).toEqual(resumir(dois, dados));
    expect(enviar(mudou)).toEqual(enviar(dois));
    expect(conferir(seguir(mudou, { tipo: 'hora', hora: '14:30' }))).toBe('');
  });

  test('only who performs every chosen service is offered; no list of services means all', () => {
    // `servicos` is an object here and not an array, which the cast hides from the type checker.
    // It can't be read as a restriction, so professional 6 counts as performing everything; 4
    // lacks service 2 and drops out.
    const estranha = { id: 6, servicos: {} as unknown as [] };
    const equipe = [{ id: 4, servicos_ids: [1] }, { id: 5, servicos_ids: [1, 2] }, estranha];
    expect(profissionaisDosServicos(equipe, [1, 2]).map(({ id }) => id)).toEqual([5, 6]);
  });

  test('the next one leads when the main one goes; the time and the professional go with it', () => {
    const resto = seguir(dois, { tipo: 'servico', servico: corte });
    expect(resto).toMatchObject({ servicos: [2], profissional: null, hora: '' });
  });

  // The combinations name their options in three ways: by `uid` ("tonico"), by bare id ("8") and
  // by a prefixed id ("opcao-9"). The first one's promotion ended the day before `HOJE` and its
  // final price is 0, so 200 applies. The second one's promotional price of 500 is above its final
  // 400, so 400 applies.
  const personalizacao: PersonalizacaoServico = {
    tipo_servico: 'personalizavel',
    sinal_tipo: 'nenhum',
    sinal_valor: null,
    grupos: [
      { uid: 'extra', obrigatorio: 0, selecao_multipla: 1, ordem_exibicao: 2, opcoes: [{ uid: 'tonico' }] },
      {
        uid: 'tamanho',
        ordem_exibicao: 1,
        opcoes: [
          { uid: 'curto', id: 8 },
          { uid: 'longo', id: 9 },
        ],
      },
    ],
    configuracoes: [
      {
        id: 1,
        opcoes_uids: ['8'],
        preco: 200,
        preco_final: 0,
        preco_promocional: 150,
        promocao_ativa_ate: '2026-03-17',
        duracao_minutos: 90,
      },
      {
        id: 2,
        opcoes_uids: ['tonico', 'opcao-9'],
        preco_final: 400,
        preco_promocional: 500,
        duracao_minutos: 120,
      },
    ],
  };
  // The groups come back sorted by `ordem_exibicao`, so the size is first although it is written
  // second above.
  const [tamanho, extra] = gruposVisiveis(personalizacao) as [
    ReturnType<typeof gruposVisiveis>[0],
    ReturnType<typeof gruposVisiveis>[0],
  ];

  test('the chosen options find their registered combination', () => {
    const com = (...eventos: Evento[]) =>
      resumir(seguir(inicio, { tipo: 'servico', servico: mechas }, ...eventos), { ...dados, personalizacao });
    // Its own price and minute are never summed: until the options are chosen, the lowest price counts.
    expect(com()).toMatchObject({ novoConfiguracaoValida: false, valorTotalNovo: 200, duracaoTotalNovo: 0 });
    // The extra group is optional, so the short size alone is a complete choice and matches
    // combination 1.
    const curto = com({ tipo: 'opcao', grupo: tamanho, token: 'curto' });
    expect(curto).toMatchObject({
      configuracaoEscolhidaNovo: { id: 1 },
      valorTotalNovo: 200,
      duracaoTotalNovo: 90,
    });
    const longo: Evento = { tipo: 'opcao', grupo: tamanho, token: 'longo' };
    // The long size is registered only together with "tonico". On its own it has no combination,
    // and nothing near it may be picked instead.
    expect(com(longo).configuracaoEscolhidaNovo).toBeNull();
    const completo = com(
      longo,
      { tipo: 'opcao', grupo: extra, token: 'tonico' },
      { tipo: 'profissional', id: 4 },
    );
    // The combination goes into the search for free times as well, because the duration depends on
    // it.
    expect(completo).toMatchObject({
      configuracaoEscolhidaNovo: { id: 2 },
      valorTotalNovo: 400,
      duracaoTotalNovo: 120,
      pedidoHorarios: { configuracaoId: 2, profissionalId: 4 },
    });
    // They are sent with the service that they belong to, which need not be the main one.
    const segundo = seguir(
      pronto,
      { tipo: 'servico', servico: mechas },
      { tipo: 'opcao', grupo: tamanho, token: 'curto' },
    );
    // `servico_configuracao_id` describes the main service, here the haircut without options, so
    // it stays null. The combination travels in the list under service 3.
    expect(enviar(segundo, { personalizacao })).toMatchObject({
      servico_id: 1,
      servico_configuracao_id: null,
      servicos_configuracoes: [{ servico_id: 3, servico_configuracao_id: 1 }],
    });
  });

  test('an evaluation books itself alone, and asks for no options', () => {
    // No duration is given, and 30 minutes are expected in the summary. The 40 is the evaluation's
    // own price and has nothing to do with the price of the service.
    const avaliacao = avaliacaoDoServico({
      servico_id: 3,
      servico_nome: 'Mechas',
      avaliacao_valor_efetivo: 40,
    });
    const estado = seguir(
      pronto,
      { tipo: 'autodeclarada', valor: true },
      { tipo: 'avaliar', avaliacao },
      { tipo: 'hora', hora: '09:00' },
    );
    const resumo = resumir(estado, { ...dados, personalizacao });
    expect(resumo).toMatchObject({
      servicoPersonalizavelNovo: null,
      novoConfiguracaoValida: true,
      valorTotalNovo: 40,
      duracaoTotalNovo: 30,
    });
    expect(validarEtapa(2, estado, resumo)).toBeNull();
    // The evaluated service takes the place of the haircut, and the declaration made before is
    // withdrawn: whoever books an evaluation isn't claiming to have had it.
    expect(enviar(estado)).toMatchObject({
      servico_id: 3,
      servicos_ids: [3],
      avaliacao_para_servico_id: 3,
      avaliacao_autodeclarada: false,
      cliente_id_admin: 10,
    });
    // Choosing the service itself ends the evaluation.
    expect(seguir(estado, { tipo: 'servico', servico: mechas }).avaliacaoPara).toBeNull();
  });

  test('the way back from an evaluation brings all that it put aside, as far as it still holds', () => {
    const antes = seguir(
      pronto,
      { tipo: 'servico', servico: mechas },
      { tipo: 'opcao', grupo: tamanho, token: 'curto' },
      { tipo: 'profissional', id: 4 },
      { tipo: 'pacote', servicoId: 1, pacoteId: 70 },
      { tipo: 'tempoReservado', texto: '200' },
    );
    const avaliando = seguir(antes, {
      tipo: 'avaliar',
      avaliacao: avaliacaoDoServico({ servico_id: 3, servico_nome: 'Mechas' }),
    });
    const voltar = (...eventos: Evento[]) => seguir(avaliando, ...eventos, { tipo: 'voltarParaServico' });
    const { servicos, opcoesEscolhidasNovo, tempoReservado, coberturas } = antes;
    expect(voltar()).toMatchObject({ servicos, opcoesEscolhidasNovo, tempoReservado, coberturas });
    // Professional 9 does the evaluation; whether she does the rest, nobody knows.
    expect(voltar({ tipo: 'profissional', id: 9 })).toMatchObject({ servicos, profissional: 4, coberturas });
    // The services don't depend on who the client is, but the package credits were Mariana's and
    // can't pay for Joana.
    expect(voltar({ tipo: 'cliente', cliente: joana })).toMatchObject({ servicos, coberturas: {} });
  });

  test('a validated form gives this client’s own price and duration, and earlier evaluations adjust it', () => {
    const item = (servico_id: number, mais: Partial<ItemElegibilidadeFicha>) =>
      ({
        servico_id,
        servico_nome: '',
        avaliacao_exigencia: 'obrigatoria',
        situacao: 'pendente',
        ...mais,
      }) as ItemElegibilidadeFicha;
    // The haircut takes its form's 150.005 and an addition of 10, which makes 160 in whole cents.
    // The beard costs 50 with 80 to take off, which stops at 0 instead of lowering the total to
    // 130. The form's 60 minutes and the beard's 30 make 90.
    const itens = [
      item(1, {
        situacao: 'validada',
        ficha: { id: 1, valor_estimado: 150.005, duracao_estimada_minutos: 60 },
        ajuste_avaliacao: { tipo: 'acrescimo', valor: 10 },
      }),
      item(2, { ajuste_avaliacao: { tipo: 'abatimento', valor: 80 } }),
    ];
    expect(resumir(dois, { ...dados, itens })).toMatchObject({ valorTotalNovo: 160, duracaoTotalNovo: 90 });
    // A customisable service is charged with its evaluation like any other, and a series with it once.
    const comOpcoes = seguir(
      inicio,
      { tipo: 'servico', servico: mechas },
      { tipo: 'opcao', grupo: tamanho, token: 'curto' },
      regra({ ativa: true, ocorrencias: '3' }),
    );
    // One visit costs 200 + 50 = 250. Three visits cost 3 × 200 + 50 = 650, since the evaluation
    // is charged once.
    const dasMechas = [item(3, { ajuste_avaliacao: { tipo: 'acrescimo', valor: 50 } })];
    expect(resumir(comOpcoes, { ...dados, personalizacao, itens: dasMechas })).toMatchObject({
      valorTotalNovo: 250,
      valorDaSerie: 650,
    });
    // What its form estimated isn't applied to it, and isn't said to be.
    const estimada = [item(3, { situacao: 'validada', ficha: itens[0]!.ficha })];
    // The second argument names the customisable service. Its estimate is blanked in the notices,
    // while the form itself stays; with null, in the next line, the items pass unchanged.
    expect(itensDosAvisos(estimada, 3)[0]?.ficha).toMatchObject({ id: 1, valor_estimado: null });
    expect(itensDosAvisos(estimada, null)).toEqual(estimada);
    // An expired form no longer sets anything, so the catalogue's 100 and 45 minutes count again.
    const vencida = [item(1, { situacao: 'vencida', ficha: itens[0]!.ficha })];
    expect(resumir(pronto, { ...dados, itens: vencida })).toMatchObject({
      valorTotalNovo: 100,
      duracaoTotalNovo: 45,
    });
  });
});

const emParte = { valor_contratado: 200, pagamento_status: 'parcial' };
// The two flags are whether the package pays now and whether it would once it is fully paid;
// without the second, it equals the first. Settling the debt helps only where nothing else is in
// the way: a used-up package, or one for another professional, stays out even though it is paid in
// part. The last day of validity still counts.
test.each<[string, Partial<PacoteDoCliente>, boolean, boolean?]>([
  [
    'on its last day, with one of its professionals',
    { data_validade: HOJE, profissionais: [{ id: 4 }] },
    true,
  ],
  ['cancelled', { status: 'cancelado' }, false],
  ['paid in part', emParte, false, true],
  ['expired', { data_validade: '2026-03-17' }, false],
  ['used up, and paid in part', { ...emParte, servicos: [{ servico_id: 1, disponivel: 0 }] }, false],
  ['of another professional, and paid in part', { ...emParte, profissionais: [{ id: 5 }] }, false],
])('a package pays for a booking, or will once it is paid: %s', (_caso, mais, paga, pagara = paga) => {
  expect(pacotesCompativeisServicoNovo([pacote(mais)], 1, 4, HOJE)).toHaveLength(paga ? 1 : 0);
  expect(creditoPorPagar([pacote(mais)], 1, 4, HOJE)).toBe(pagara);
});

test('package credits name the record they belong to, and wait for a professional whom they are for', () => {
  const estado = seguir(pronto, { tipo: 'pacote', servicoId: 1, pacoteId: 70 });
  const doOutro = [pacote({ _cliente_id_origem: 12 })];
  const corpo = montarPayloadBaseNovo(estado, resumir(estado, dados), { pacotes: doOutro, comCupom: false });
  // Mariana's chosen record is 10, but the credits belong to her record 12, so the booking has to
  // go out under 12.
  expect(corpo).toMatchObject({
    cliente_id_admin: 12,
    cliente_pacote_id: 70,
    coberturas_pacote: [{ servico_id: 1, cliente_pacote_id: 70, quantidade: 1 }],
  });
  const daAna = { ...dados, pacotes: [pacote({ profissionais: [{ id: 4 }] })] };
  const reservas = (...eventos: Evento[]) => resumir(seguir(estado, ...eventos), daAna).reservasPacoteNovo;
  // The package is for professional 4. With 5 it reserves nothing, yet the choice is remembered,
  // so returning to 4 brings the reservation back without choosing the package again.
  expect(reservas({ tipo: 'profissional', id: 5 })).toEqual([]);
  expect(reservas({ tipo: 'profissional', id: 5 }, { tipo: 'profissional', id: 4 })).toHaveLength(1);
  expect(reservas({ tipo: 'servico', servico: barba }, { tipo: 'profissional', id: 4 })).toHaveLength(1);

  // This package belongs to record 12 and the other one to record 10. A booking goes out under a
  // single `cliente_id_admin`, so it can't draw on both and has to be refused.
  const daBarba = { id: 71, servicos: [{ servico_id: 2, disponivel: 1 }], _cliente_id_origem: 12 };
  const pacotes = [pacote(), pacote(daBarba)];
  const dois = seguir(
    pronto,
    { tipo: 'servico', servico: barba },
    { tipo: 'profissional', id: 4 },
    { tipo: 'hora', hora: '09:00' },
    { tipo: 'pacote', servicoId: 1, pacoteId: 70 },
    { tipo: 'pacote', servicoId: 2, pacoteId: 71 },
  );
  const recusa = validarFormularioNovo(dois, resumir(dois, { ...dados, pacotes }), {
    slug: 's',
    token: 't',
    pacotes,
  });
  expect(recusa?.mensagem).toMatch(/cadastros relacionados diferentes/);
});

test('a late coupon or preview reply finds no place after a change', () => {
  const pedido = seguir(pronto, { tipo: 'cupom', texto: ' bem vindo10' });
  // The code is sent in capitals and without spaces, wherever they were typed.
  expect(enviar(pedido).cupom_codigo).toBe('BEMVINDO10');
  // The reply brings along the state that it was asked for, so the reducer can tell whether it
  // still applies to the present one.
  const resposta: Evento = { tipo: 'cupomConferido', pedido, resultado: { ok: true, texto: 'vale' } };
  // Notes have no bearing on a discount, so this change must not discard the reply.
  expect(seguir(pedido, { tipo: 'observacoes', texto: 'x' }, resposta).resultadoCupom?.ok).toBe(true);
  expect(seguir(pedido, { tipo: 'cupom', texto: 'OUTRO' }, resposta).resultadoCupom).toBeNull();
  expect(seguir(pedido, resposta, { tipo: 'cupom', texto: 'OUTRO' }).resultadoCupom).toBeNull();
  expect(seguir(pedido, { tipo: 'cliente', cliente: joana }, resposta).resultadoCupom).toBeNull();
  expect(seguir(pedido, { tipo: 'servico', servico: barba }, resposta).resultadoCupom).toBeNull();

  // What was promised leaves with what it was promised for, and not with the day, the time or the way of writing.
  const prometido = seguir(pedido, { ...resposta, codigo: 'BemVindo10' });
  // The reply may spell the code in its own way, and the field takes that spelling over. This must
  // not count as a change of coupon, which would discard the very result that came with it.
  expect(prometido.cupom).toBe('BemVindo10');
  const depois = (...eventos: Evento[]) => seguir(prometido, ...eventos).resultadoCupom?.ok ?? false;
  expect(depois({ tipo: 'data', data: '2026-03-20' }, { tipo: 'hora', hora: '16:00' })).toBe(true);
  expect(depois({ tipo: 'profissional', id: 5 })).toBe(true);
  expect(depois({ tipo: 'servico', servico: barba })).toBe(false);
  expect(depois({ tipo: 'pacote', servicoId: 1, pacoteId: 70 })).toBe(false);
  expect(depois({ tipo: 'telefone', texto: '31977776666', achados: [] })).toBe(false);
  expect(depois({ tipo: 'removerCliente' })).toBe(false);

  // A preview is tied to the version it was requested for. Renaming the plan leaves it valid,
  // while a new interval changes the dates and makes the reply obsolete.
  const previa: Evento = { tipo: 'previa', versao: pronto.versao, previa: { total_disponivel: 3 } };
  expect(seguir(pronto, { tipo: 'nomePlano', texto: 'x' }, previa).previa).toBeTruthy();
  expect(seguir(pronto, regra({ intervalo: '2' }), previa).previa).toBeNull();
});

describe('a series', () => {
  const serie = seguir(pronto, { tipo: 'recorrencia', ativa: true });

  // The last two columns are the credits used when paying per visit and when paying once. Without
  // a typed number, 12 visits take the 5 credits there are, but a single payment takes 1. A typed
  // 9 is cut to the 5 available, or to 2 where there are only two visits; a typed 3 stands.
  test.each([
    ['12', null, 5, 1],
    ['3', null, 3, 1],
    ['2', '9', 2, 2],
    ['12', '9', 5, 5],
    ['12', '3', 3, 3],
  ])('of %s visits with %s credits typed uses %i of the package’s 5, paid once %i', (...caso) => {
    const [ocorrencias, creditos, ...usados] = caso;
    // The order of the two ways of paying has to match that of the last two columns.
    const cobertas = (['por_atendimento', 'pagamento_unico'] as const).map((modelo_cobranca) =>
      seguir(
        serie,
        { tipo: 'pacote', servicoId: 1, pacoteId: 70 },
        regra({ ocorrencias, creditos, modelo_cobranca }),
      ),
    );
    expect(cobertas.map((coberta) => resumir(coberta, dados).creditosRecorrencia)).toEqual(usados);
  });

  const linha = (data: string, hora: string) => ({ id: data + hora, data, hora });

  // The series starts on 19 March 2026, a Thursday, hence weekday 4. Each row lists only the
  // fields that its events are about, since `toMatchObject` ignores the others. A fortnightly
  // series is sent as a weekly one with interval 2, and a monthly one takes its day from the date
  // and sends no weekdays.
  test.each<[string, Evento[], object]>([
    [
      'weekly',
      [],
      {
        tipo_recorrencia: 'semanal',
        dias_semana: [4],
        intervalo: 1,
        quantidade_ocorrencias: 12,
        dia_mes: null,
      },
    ],
    [
      'fortnightly',
      [regra({ frequencia: 'quinzenal' })],
      { tipo_recorrencia: 'semanal', intervalo: 2, dias_semana: [4] },
    ],
    [
      'monthly',
      [{ tipo: 'data', data: '2026-03-31' }, regra({ frequencia: 'mensal' })],
      { dia_mes: 31, dias_semana: [] },
    ],
    [
      'empty numbers',
      [regra({ ocorrencias: '', intervalo: '' })],
      { quantidade_ocorrencias: 12, intervalo: 1 },
    ],
    [
      'its own price',
      [regra({ modelo_valor: 'personalizado', totalContratado: ' 150,00 ' })],
      { valor_total_contratado: '150,00', data_vencimento: '2026-03-19' },
    ],
    [
      'a large price, without what only helps the eye',
      [regra({ modelo_valor: 'personalizado', totalContratado: 'R$ 1.500,00' })],
      { valor_total_contratado: '1500,00' },
    ],
    [
      'the price of the catalogue, whatever total was typed before',
      [regra({ modelo_valor: 'catalogo', totalContratado: '150,00' })],
      { valor_total_contratado: null },
    ],
  ])('%s', (_caso, eventos, esperado) => {
    expect(enviarSerie(seguir(serie, ...eventos))).toMatchObject({
      origem_agendamento: 'admin_recorrente',
      ...esperado,
    });
  });

  test('weekday and due date follow the first day until the user changes them', () => {
    const sexta: Evento = { tipo: 'data', data: '2026-03-20' };
    const unico = seguir(serie, regra({ modelo_cobranca: 'pagamento_unico' }), sexta);
    // 20 March is a Friday, weekday 5. Neither weekday nor due date was set by the user, so both
    // move along with the day.
    expect(enviarSerie(unico)).toMatchObject({ dias_semana: [5], data_vencimento: '2026-03-20' });
    expect(primeiroDaSerie(unico.recorrencia, unico)).toMatchObject({ data: '2026-03-20' });

    const proprios = seguir(serie, regra({ diasSemana: [1, 3], vencimento: '2026-03-25' }), sexta);
    expect(enviarSerie(proprios)).toMatchObject({ dias_semana: [1, 3] });
    // The start is a Friday, while the user chose weekdays 1 and 3, so the first visit isn't on
    // the day in the form and no first day is given.
    expect(primeiroDaSerie(proprios.recorrencia, proprios)).toBeNull();
    const datas = [linha('2026-04-02', '09:00'), linha('2026-03-30', '10:00')];
    const soltas = seguir(serie, regra({ frequencia: 'personalizada', personalizadas: datas }));
    // The earliest typed date counts, not the one that was typed first.
    expect(primeiroDaSerie(soltas.recorrencia, soltas)).toEqual({ data: '2026-03-30', hora: '10:00' });
  });

  test('more appointments than a series can have show as the most at once', () => {
    // The empty text stays empty, so the field can be cleared before a new number is typed.
    expect(['', '104', '200'].map(ateOMaximo)).toEqual(['', '104', '104']);
  });

  test('an empty number of appointments counts the twelve that it creates', () => {
    const vazia = seguir(serie, regra({ ocorrencias: '' }));
    // The two figures are compared with each other, so the number shown can't drift away from the
    // number ordered.
    expect(resumir(vazia, dados).ocorrencias).toBe(enviarSerie(vazia).quantidade_ocorrencias);
  });

  test('uses no more package credits than there are', () => {
    const usar = (creditos: string) => {
      const estado = seguir(serie, { tipo: 'pacote', servicoId: 1, pacoteId: 70 }, regra({ creditos }));
      return enviarSerie(estado).pacote_creditos_usar;
    };
    // A typed 9 is cut to the 5 credits of the package, an empty field sends 1, and 3 is sent as
    // it is. Without a package, in the next line, the number is 0.
    expect([usar('9'), usar(''), usar('3')]).toEqual([5, 1, 3]);
    expect(enviarSerie(serie).pacote_creditos_usar).toBe(0);
  });

  const personalizada = (...personalizadas: ReturnType<typeof linha>[]) =>
    conferir(seguir(serie, regra({ frequencia: 'personalizada', personalizadas })));
  const contratado = (totalContratado: string) =>
    conferir(seguir(serie, regra({ modelo_valor: 'personalizado', totalContratado })));

  test('typed dates, times and totals are refused rather than dropped', () => {
    const semDatas = 'Adicione ao menos uma data e horário personalizados.';
    expect(personalizada()).toBe(semDatas);
    // One date lacks its leading zeros, one doesn't exist in the calendar, and one has an hour
    // past the end of the day.
    const ilegiveis = [
      ['2026-3-1', '09:00'],
      ['2026-02-31', '09:00'],
      ['2026-03-20', '24:00'],
    ] as const;
    // A readable line stands beside the bad one. Skipping the bad line would still leave a series
    // to book, with one visit fewer than the user typed.
    for (const [data, hora] of ilegiveis)
      expect(personalizada(linha('2026-03-20', '09:00'), linha(data, hora))).toMatch(/^Confira as datas/);
    // A line left wholly empty was not filled in yet, so it is ignored rather than refused.
    expect(personalizada(linha('2026-03-20', '09:00'), linha('', ''))).toBe('');

    const semTotal = 'Informe o valor total contratado da recorrência.';
    expect(['', '0,00', '-5'].map(contratado)).toEqual([semTotal, semTotal, semTotal]);
    // "1.500" can be read as fifteen hundred or as one and a half, so the user has to check it.
    // "150.5" and "1.500,00" leave no such doubt.
    expect(contratado('1.500')).toMatch(/^Valor total contratado: confira/);
    expect(['150,00', '150.5', '1.500,00'].map(contratado)).toEqual(['', '', '']);
  });

  test('takes one service and no coupon', () => {
    expect(conferir(seguir(serie, { tipo: 'cupom', texto: 'X' }))).toMatch(/^Cupom de desconto não vale/);
    const dois = seguir(serie, { tipo: 'servico', servico: barba });
    // Adding the service cleared the time. It is put back here so that the refusal is about the
    // two services and not about a missing time.
    expect(validarEtapa(3, { ...dois, hora: '09:00' }, resumir(dois, dados))?.mensagem).toMatch(
      /somente um serviço/,
    );
  });
});

test('the refusal for want of an evaluation offers the one that is missing', () => {
  const recusa = (...itens: object[]) =>
    Object.assign(new ErroApi('Falta a avaliação.'), {
      code: 'AVALIACAO_OBRIGATORIA_PENDENTE',
      data: { avaliacao: { itens } },
    });
  // The effective price of 0 is a real price. It has to come out as 0 and not give way to the 90
  // in `avaliacao_valor`.
  const mechasPendente = {
    servico_id: 3,
    servico_nome: 'Mechas',
    servico_avaliacao_duracao: 20,
    avaliacao_valor_efetivo: 0,
    avaliacao_valor: 90,
  };
  // An error without the right code, or with another one, is no matter of evaluation and gives
  // null.
  expect(lerPendenciaAvaliacao(new ErroApi('x'), [])).toBeNull();
  expect(lerPendenciaAvaliacao(Object.assign(new ErroApi('x'), { code: 'HORARIO_OCUPADO' }), [])).toBeNull();
  expect(lerPendenciaAvaliacao(recusa(mechasPendente), [])).toEqual({
    titulo: 'Avaliação obrigatória pendente',
    mensagem: expect.stringContaining('Falta a avaliação.\n\nServiço: Mechas.\n\nSe a cliente'),
    avaliacao: { alvoId: 3, alvoNome: 'Mechas', duracao: 20, valor: 0, abater: false },
  });
  // With two evaluations missing there is no single one to offer, so the message comes without it.
  expect(lerPendenciaAvaliacao(recusa(mechasPendente, { servico_id: 1 }), [])?.avaliacao).toBeNull();
});

// A negative result is reported only while its form is valid. Once expired, it says as little
// about today as a form that was never filled in, and the general title is used.
test.each<[string, Partial<NonNullable<ItemElegibilidadeFicha['ultima_ficha']>>, string]>([
  ['no', { resultado: 'nao_recomendado' }, 'Última ficha: Não recomendado'],
  ['yes', { resultado: 'aprovado' }, 'Avaliação obrigatória pendente'],
  [
    'no, and has expired',
    { resultado: 'nao_recomendado', situacao: 'vencida' },
    'Avaliação obrigatória pendente',
  ],
])('whoever declares an evaluation is told what her last form says: %s', (_caso, ficha, titulo) => {
  const ultima_ficha = { id: 1, status: 'concluida', situacao: 'valida', ...ficha } as const;
  const pendente = { avaliacao_exigencia: 'obrigatoria', situacao: 'pendente', ultima_ficha };
  const recusa = (itens: object[]) =>
    Object.assign(new ErroApi('x'), {
      code: 'AVALIACAO_OBRIGATORIA_PENDENTE',
      data: { avaliacao: { itens } },
    });
  // The last form is read from the items in the refusal. Where the refusal lists none, as in the
  // next line, it comes from the items that the caller already holds.
  expect(lerPendenciaAvaliacao(recusa([pendente]), [])?.titulo).toBe(titulo);
  expect(lerPendenciaAvaliacao(recusa([]), [pendente as ItemElegibilidadeFicha])?.titulo).toBe(titulo);
});

describe('what a success says goes on', () => {
  const SEM_PAGAMENTO = /O pagamento ainda não foi registrado: procure o cliente em "Todos"/;
  const FALTAM = /As datas sem horário livre ficaram de fora: confira na agenda\./;
  const coberto: Evento = { tipo: 'pacote', servicoId: 1, pacoteId: 70 };
  const serie: Evento = { tipo: 'recorrencia', ativa: true };
  // The extra events run after day and time, so a series starts from the day given here.
  const em = (data: string, ...eventos: Evento[]) => {
    const estado = seguir(pronto, { tipo: 'data', data }, { tipo: 'hora', hora: '09:00' }, ...eventos);
    return { estado, resumo: resumir(estado, dados), hoje: HOJE };
  };

  // The middle column says whether the text has to warn that the payment isn't registered. It does
  // for past days, whether a single visit or a series paid per visit. It doesn't for earlier
  // today, for a visit paid with a credit, or for a series paid at once.
  test.each<[string, boolean, ReturnType<typeof em>]>([
    ['last week', true, em('2026-03-11')],
    ['earlier today', false, em(HOJE)],
    ['last week, on a package credit', false, em('2026-03-11', coberto)],
    ['since last week, paid at each visit', true, em('2026-03-11', serie)],
    [
      'since last week, paid at once',
      false,
      em('2026-03-11', serie, regra({ modelo_cobranca: 'pagamento_unico' })),
    ],
  ])('%s, where the money stands nowhere: %s', (_caso, falta, pedido) => {
    expect(SEM_PAGAMENTO.test(textoCriacao({}, pedido))).toBe(falta);
    expect(SEM_PAGAMENTO.test(textoRecorrencia({ total_criado: 12 }, pedido))).toBe(falta);
  });

  test('a series that lacks dates says so, unless its last day may have cut it', () => {
    const lacuna = (total_criado: number | undefined, mais = {}) =>
      FALTAM.test(textoRecorrencia({ total_criado }, em('2026-03-19', serie, regra(mais))));
    // The series orders 12 visits by default, so 11 created means that one is missing. Without a
    // number from the server nothing is claimed.
    expect([lacuna(11), lacuna(12), lacuna(undefined)]).toEqual([true, false, false]);
    // Weekly from 19 March, the twelfth visit would be on 4 June. An end on 30 May leaves 11, so
    // that number alone doesn't show that a day was full.
    expect(lacuna(11, { fim: '2026-05-30' })).toBe(false);
  });
});
