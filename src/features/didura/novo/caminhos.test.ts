import { somenteDigitos } from '@/lib/telefone';
import type { Servico } from '@/services/admin/catalogo';

import { sorteio } from '../../../../local-service/nucleo/sorteio';
import { horarioPassou, montarDiaDisponivel } from '../disponibilidade';
import { indexarClientes } from './clientes';
import { limparNovoDiduramento, reduzir } from './estado';
import type { IdentidadeCliente } from './identidades';
import type { PacoteDoCliente } from './pacotes';
import { montarPayloadRecorrenciaNovo } from './payload';
import { resumir, type DadosNovo } from './resumo';
import type { EstadoNovo, Evento } from './tipos';

const AGORA = new Date(2026, 2, 18, 10, 7);
const DIAS = ['2026-03-18', '2026-03-19', '2026-03-20', '2026-03-21'];
const HORAS = ['09:00', '11:30', '14:00', '15:30'];
const PROFISSIONAIS = [4, 5];
const PACOTES = [70, 71];

const [mariana, joana, iris] = indexarClientes([
  { id: 10, nome: 'Mariana Alves', telefone: '31999991234' },
  { id: 11, nome: 'Joana Reis', telefone: '31988880000' },
  { id: 12, nome: 'Íris Melo', telefone: '' },
]).map(({ cliente }) => cliente) as [IdentidadeCliente, IdentidadeCliente, IdentidadeCliente];

const servicos: Servico[] = [1, 2, 3].map((id) => ({
  id,
  nome: `Serviço ${id}`,
  preco: 100,
  duracao_minutos: 30,
}));
const pacotes: PacoteDoCliente[] = PACOTES.map((id) => ({
  id,
  status: 'ativo',
  servicos: servicos.map((servico) => ({ servico_id: Number(servico.id), disponivel: 3 })),
  _cliente_id_origem: 10,
}));
const dados: DadosNovo = {
  contexto: { servicos, hoje: DIAS[0]!, papel: 'admin', profissionalId: 0 },
  personalizacao: null,
  pacotes,
  itens: [],
};

/** All that is sent, as a series too. */
const enviado = (estado: EstadoNovo) =>
  montarPayloadRecorrenciaNovo(estado, resumir(estado, dados), { pacotes, comCupom: true });

/** One way through the wizard: taps in any order, and answers that come when they come. */
function caminho(semente: number) {
  const sorte = sorteio(semente * 7919);
  const passos: string[] = [];
  /** The time that was picked or confirmed last, until another day is picked. */
  let escolhida = { data: '', hora: '' };
  let estado = limparNovoDiduramento({ agora: AGORA, data: DIAS[0]!, profissionalProprio: null });
  const enviar = (evento: Evento) => {
    passos.push(JSON.stringify(evento));
    estado = reduzir(estado, { ...evento, agora: AGORA });
  };

  enviar({ tipo: 'cliente', cliente: mariana });
  enviar({ tipo: 'recorrencia', ativa: true });

  /** Whoever is asked, and for how long, decides what is free. */
  const livres = (data: string) => {
    const vagas = sorteio(
      Number(data.slice(-2)) * 31 + estado.servicos.length * 7 + (estado.profissional ?? 0),
    );
    const horarios = HORAS.filter(() => vagas.chance(0.6));
    return montarDiaDisponivel(
      data,
      horarios,
      horarios.filter(() => vagas.chance(0.8)),
    );
  };
  const perguntavel = () => estado.servicos.length > 0 && estado.profissional !== null;
  const cabe = (hora: string) =>
    livres(estado.data).propostos!.includes(hora) || horarioPassou(estado.data, hora, AGORA);
  const responderHorarios = () => {
    const dias = DIAS.map(livres).filter(({ horarios }) => horarios.length);
    const { hora } = estado;
    if (perguntavel()) enviar({ tipo: 'horarios', daData: livres(estado.data), dias });
    if (!hora && estado.hora && !cabe(estado.hora))
      throw new Error(`Outside the hours of work by itself\n${passos.join('\n')}`);
  };

  const toques: (() => void)[] = [
    () => enviar({ tipo: 'servico', servico: sorte.um(servicos) }),
    () => enviar({ tipo: 'profissional', id: sorte.um(PROFISSIONAIS) }),
    () =>
      enviar({ tipo: 'pacote', servicoId: estado.servicos[0] ?? 1, pacoteId: sorte.um([null, ...PACOTES]) }),
    () =>
      enviar({
        tipo: 'regra',
        regra: { intervalo: String(sorte.numero(1, 4)), creditos: sorte.um(['1', '3']) },
      }),
    () => enviar({ tipo: 'tempoReservado', texto: sorte.um(['45', '90', null]) }),
    () => {
      const dia = livres(sorte.um(DIAS));
      if (!dia.horarios.length) return;
      if (dia.iso !== estado.data || !estado.hora) escolhida = { data: dia.iso, hora: '' };
      enviar({ tipo: 'dia', dia });
    },
    () => {
      const data = sorte.um(DIAS);
      if (data !== estado.data) escolhida = { data, hora: '' };
      enviar({ tipo: 'data', data });
    },
    () => {
      const { horarios } = livres(estado.data);
      if (!horarios.length || !perguntavel()) return;
      escolhida = { data: estado.data, hora: sorte.um(horarios) };
      enviar({ tipo: 'hora', hora: escolhida.hora });
    },
    // The client's evaluation forms tell how long the services take.
    () => enviar({ tipo: 'fichas', duracoes: sorte.um(['', '1:45', '1:90']), pendente: true }),
    () => {
      const alvoId = estado.servicos[0];
      const avaliacao = { alvoId: alvoId ?? 0, alvoNome: '', duracao: 30, valor: 0, abater: false };
      if (alvoId) enviar({ tipo: 'avaliar', avaliacao });
    },
    () => estado.avaliacaoPara && enviar({ tipo: 'voltarParaServico' }),
    () => {
      const etapa = sorte.um([3, 4] as const);
      if (etapa === 4 && estado.hora) escolhida = { data: estado.data, hora: estado.hora };
      enviar({ tipo: 'etapa', etapa });
    },
    responderHorarios,
    responderHorarios,
  ];
  for (let i = sorte.numero(4, 25); i > 0; i--) sorte.um(toques)();
  // Nobody confirms before the times are there.
  responderHorarios();
  const { hora } = escolhida;
  // One outside the hours of work is asked for again once it was in doubt.
  const esperadas = !livres(estado.data).horarios.includes(hora) ? [''] : cabe(hora) ? [hora] : [hora, ''];
  return { estado, escolhida, passos, esperadas, perguntavel: perguntavel() };
}

test('the time picked last is what is sent, or is asked for; choosing again what is chosen changes nothing', () => {
  for (let semente = 1; semente <= 3000; semente++) {
    const { estado, escolhida, passos, esperadas, perguntavel } = caminho(semente);
    const antes = enviado(estado);
    const falha = (oQue: string) => new Error(`${oQue}\n${passos.join('\n')}`);
    if (escolhida.data && antes.data_agendamento !== escolhida.data) throw falha('Another day is sent.');
    if (escolhida.hora && perguntavel && !esperadas.includes(antes.hora_agendamento))
      throw falha(`Not the time that was picked: ${antes.hora_agendamento}`);

    const { profissional, data, hora, coberturas, recorrencia } = estado;
    const deNovo: Evento[] = [
      { tipo: 'data', data },
      ...(profissional ? [{ tipo: 'profissional', id: profissional } as const] : []),
      ...(hora ? [{ tipo: 'hora', hora } as const] : []),
      ...(hora ? [{ tipo: 'dia', dia: montarDiaDisponivel(data, HORAS) } as const] : []),
      ...estado.servicos.map(
        (id) => ({ tipo: 'pacote', servicoId: id, pacoteId: coberturas[id] ?? null }) as const,
      ),
      { tipo: 'regra', regra: { frequencia: recorrencia.frequencia, intervalo: '1' } },
    ];
    for (const evento of deNovo) {
      const depois = enviado(reduzir(estado, { ...evento, agora: AGORA }));
      if (JSON.stringify(depois) !== JSON.stringify(antes))
        throw falha(`Changed by ${JSON.stringify(evento)}`);
    }
  }
});

const TELEFONES = [mariana.telefone, joana.telefone, '31977776666'];
const comTelefone = (telefone: string) => [mariana, joana].filter((cliente) => cliente.telefone === telefone);

test('a phone goes out only with whom it belongs to, and a list that comes late takes nothing that was decided', () => {
  for (let semente = 1; semente <= 3000; semente++) {
    const sorte = sorteio(semente * 7919);
    const passos: string[] = [];
    let estado = limparNovoDiduramento({ agora: AGORA, data: DIAS[0]!, profissionalProprio: null });
    /** Typed for nobody in particular: it may stand beside any name. */
    let digitado = '';
    const enviar = (evento: Evento) => {
      passos.push(JSON.stringify(evento));
      estado = reduzir(estado, { ...evento, agora: AGORA });
    };
    const toques: (() => void)[] = [
      () => enviar({ tipo: 'cliente', cliente: sorte.um([mariana, joana, iris]) }),
      () => enviar({ tipo: 'removerCliente' }),
      () => [1, 2].forEach(() => enviar({ tipo: 'naoIdentificado' })),
      () => enviar({ tipo: 'buscaCliente', texto: sorte.um(['', 'Bi', 'Mariana Alves']) }),
      () => enviar({ tipo: 'nome', texto: sorte.um(['Bianca', 'Mariana', '']) }),
      () => {
        const texto = sorte.um(TELEFONES);
        if (estado.cliente !== iris) digitado = texto;
        enviar({ tipo: 'telefone', texto, achados: sorte.um([[], comTelefone(texto)]) });
      },
      () => {
        const antes = estado;
        enviar({ tipo: 'clientesLidos', achados: comTelefone(somenteDigitos(estado.telefone)) });
        if (estado.cliente === antes.cliente) return;
        if (antes.cliente || antes.dispensada || antes.nome === 'Bianca')
          throw falha('Chosen by a late list');
      },
    ];
    const falha = (oQue: string) => new Error(`${oQue}\n${passos.join('\n')}`);
    for (let i = sorte.numero(2, 12); i > 0; i--) {
      sorte.um(toques)();
      const { telefone, cliente_id_admin: id } = enviado(estado);
      if (!telefone || telefone === digitado || telefone === estado.cliente?.telefone) continue;
      if (id !== iris.id) throw falha(`Somebody else’s phone: ${telefone}`);
    }
  }
});
