import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import type { Falta } from '@/lib/falta';
import { textoFalha } from '@/lib/falhas';
import { digitosTelefone, somenteDigitos } from '@/lib/telefone';
import { comEsseNome, contar, plural } from '@/lib/texto';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { alternar } from '@/lib/valores';
import type { Diduramento, RespostaCriacao, RespostaRecorrencia } from '@/services/admin/agenda';
import type { Servico } from '@/services/admin/catalogo';
import { moedaCupom, previaCupomDidura } from '@/services/cupons';
import { foiRecusada } from '@/services/nucleo/moduloApi';
import { ehPersonalizavel } from '@/services/precoServico';
import { dialogos } from '@/ui/dialogos/dialogos';
import { useFaltas } from '@/ui/campos/useFaltas';

import { chaveStatus, diaDiduramento } from '../agendamento';
import { formatarDataBR, formatarHora, formatarMoeda } from '../formatos';
import { lerPendenciaAvaliacao, type AvaliacaoPara, type PendenciaAvaliacao } from './avaliacao';
import { chamadasDe } from './chamadas';
import { acharNoHistorico, clientesDoTelefone, indexarClientes } from './clientes';
import { PACOTES_FALHARAM } from './CreditosCliente';
import { telefoneEhDela } from './estadoCliente';
import type { IdentidadeCliente } from './identidades';
import { obterCreditoDisponivelPacoteNovo, pacotesCompativeisServicoNovo } from './pacotes';
import { montarPayloadBaseNovo, montarPayloadRecorrenciaNovo } from './payload';
import { profissionaisDosServicos } from './servicos';
import type { Etapa } from './tipos';
import { chaveHorarios } from './useDiasLivres';
import type { Novo } from './useNovoAgendamento';
import { SO_UM_SERVICO, validarEtapa, validarFormularioNovo } from './validacao';

export function textoCriacao({ agendamento, pacote, cupom }: RespostaCriacao): string {
  const sinal = Number(agendamento?.sinal_valor_calculado || 0);
  const usouPacote =
    pacote?.reservado || pacote?.utilizado || Number(agendamento?.pacote_utilizado || 0) === 1;
  return [
    'O agendamento manual foi criado com sucesso.',
    cupom &&
      `${['Cupom', cupom.codigo].filter(Boolean).join(' ')}: desconto de ${formatarMoeda(cupom.desconto)}.`,
    sinal > 0 ? `Sinal previsto: ${formatarMoeda(sinal)}.` : usouPacote && 'Crédito do pacote reservado.',
  ]
    .filter(Boolean)
    .join(' ');
}

/** How many appointments a series has got, where the reply tells. */
const totalCriado = ({ ocorrencias_criadas, total_criado, total }: RespostaRecorrencia) =>
  Array.isArray(ocorrencias_criadas) ? ocorrencias_criadas.length : (total_criado ?? total);

export function textoRecorrencia(resposta: RespostaRecorrencia): string {
  const criados = Number(totalCriado(resposta) || 0);
  const foram = plural(criados, 'foi criado', 'foram criados');
  return `${criados || 'Os'} ${plural(criados, 'atendimento')} ${foram} com sucesso.`;
}

const RESERVA = 'reserva';
const PACOTES_A_CAMINHO = 'Os pacotes deste cliente ainda estão sendo consultados.';
const CREDITOS_USADOS =
  'O pacote não tem mais os créditos escolhidos. Confira como o atendimento será lançado.';
const semCredito = (porque: string) => ({
  titulo: 'Continuar sem crédito?',
  mensagem: `${porque} Um serviço já pago em pacote pode ser cobrado de novo.`,
  textoConfirmar: 'Continuar sem crédito',
});

/** What the wizard does beyond its own state: calls, checks and dialogs. */
export function useAcoes(novo: Novo, esconder: () => void) {
  const { contexto, estado, enviar, resumo } = novo;
  const { slug, token, papel } = contexto;
  const chamadas = chamadasDe(papel);
  const consultas = useQueryClient();
  const pacotes = novo.pacotes.lista;
  const opcoesCorpo = { pacotes, comCupom: papel !== 'profissional' };

  const avisar = (titulo: string, mensagem: string) => dialogos.avisar({ tipo: 'warning', titulo, mensagem });

  const faltas = useFaltas();
  async function irEtapaNovo(etapa: Etapa) {
    const falta = etapa > estado.etapa ? validarEtapa(estado.etapa, estado, resumo) : null;
    if (faltas.apontar(falta, ({ mensagem }) => avisar('Revise esta etapa', mensagem))) return;
    const { falhou, carregando } = novo.pacotes;
    const porque = falhou ? PACOTES_FALHARAM : carregando ? PACOTES_A_CAMINHO : '';
    const cobraria =
      !estado.avaliacaoPara && resumo.reservasPacoteNovo.length < resumo.servicosSelecionadosNovo.length;
    if (
      estado.etapa === 2 &&
      etapa > 2 &&
      porque &&
      cobraria &&
      !(await dialogos.confirmar(semCredito(porque)))
    )
      return;
    enviar({ tipo: 'etapa', etapa });
  }

  async function buscarClienteHistoricoPorTelefoneNovo(telefone: string) {
    try {
      const agendamentos = await consultas.fetchQuery({
        queryKey: ['novoDiduramento', estado.abertura, 'historico', { slug, token, papel }],
        queryFn: () => chamadas.listarDiduramentos(slug, token),
        staleTime: 60_000,
      });
      // Nobody is called unknown by a register that couldn't be read.
      const nenhum = contexto.estadoClientes === 'lidos' ? null : 'o cadastro de clientes';
      enviar({ tipo: 'historico', telefone, achado: acharNoHistorico(agendamentos, telefone) ?? nenhum });
    } catch {
      enviar({ tipo: 'historico', telefone, achado: 'o histórico' });
    }
  }

  const { estadoClientes } = contexto;
  /** Looks a whole phone up: among the clients, and once these are known in the history too. */
  function procurarTelefone(texto: string, dizer: (achados: readonly IdentidadeCliente[]) => void) {
    const telefone = digitosTelefone(texto);
    const procura = telefone.length >= 10 && !telefoneEhDela(estado);
    const achados = procura ? clientesDoTelefone(indexarClientes(contexto.clientes), telefone) : [];
    dizer(achados);
    if (procura && !achados.length && estadoClientes !== 'lendo')
      void buscarClienteHistoricoPorTelefoneNovo(telefone);
  }
  const aoAlterarTelefoneNovo = (texto: string) =>
    procurarTelefone(texto, (achados) => enviar({ tipo: 'telefone', texto, achados }));

  // A phone typed before the newest clients were there is looked up once they are.
  const procurarDeNovo = useEffectEvent(() => {
    const { telefone, cliente, entregue, naoIdentificado } = estado;
    if (telefone && !cliente && !entregue && !naoIdentificado)
      procurarTelefone(telefone, (achados) => enviar({ tipo: 'clientesLidos', achados }));
  });
  useEffect(() => {
    if (estadoClientes !== 'lendo') procurarDeNovo();
  }, [estadoClientes]);

  function tocarServico(servico: Servico) {
    const escolhido = estado.servicos.includes(Number(servico.id));
    if (!escolhido && estado.avaliacaoPara) {
      void avisar(
        'Agendamento de avaliação',
        `Este horário é só para a avaliação de ${estado.avaliacaoPara.alvoNome}. Para incluir outros serviços, toque em “Voltar para o serviço”.`,
      );
      return;
    }
    const { servicoPersonalizavelNovo: personalizavel } = resumo;
    if (!escolhido && personalizavel && ehPersonalizavel(servico)) {
      void avisar(
        'Serviço personalizável',
        `Este atendimento já possui o serviço personalizável ${personalizavel.nome}. Nesta versão, use apenas um serviço personalizável por atendimento.`,
      );
      return;
    }
    enviar({ tipo: 'servico', servico });
    const { profissional } = estado;
    const servicos = alternar(estado.servicos, Number(servico.id));
    const faz = profissionaisDosServicos(contexto.profissionais, servicos);
    // She stays while she performs them all.
    if (profissional && faz.some(({ id }) => Number(id) === profissional))
      enviar({ tipo: 'profissional', id: profissional });
  }

  function ligarRecorrencia(ativa: boolean) {
    if (ativa && resumo.servicosSelecionadosNovo.length > 1) void avisar('Recorrência', SO_UM_SERVICO);
    else enviar({ tipo: 'recorrencia', ativa });
  }

  const [aplicarCupomNovo, conferindoCupom] = useAcaoUnica(async () => {
    const responder = (ok: boolean, texto: string, codigo?: string) =>
      enviar({ tipo: 'cupomConferido', pedido: estado, codigo, resultado: { ok, texto } });
    if (!estado.cupom) return responder(false, 'Digite o código do cupom.');
    if (!resumo.servicosSelecionadosNovo.length)
      return responder(false, 'Escolha o serviço antes de aplicar o cupom.');
    try {
      const previa = await previaCupomDidura(slug, token, {
        codigo: estado.cupom,
        cliente_id: estado.naoIdentificado ? null : resumo.clienteId,
        telefone: estado.naoIdentificado ? '' : somenteDigitos(estado.telefone),
        servicos: resumo.servicosSelecionadosNovo.map(({ id }) => ({
          servico_id: Number(id),
          servico_configuracao_id:
            id === resumo.servicoPersonalizavelNovo?.id
              ? Number(resumo.configuracaoEscolhidaNovo?.id) || null
              : null,
          coberto: resumo.reservasPacoteNovo.some((reserva) => reserva.servico_id === Number(id)),
        })),
      });
      const codigo = previa.cupom?.codigo || estado.cupom;
      const efeito = `desconto de ${moedaCupom(previa.desconto)} · total estimado ${moedaCupom(previa.valor_final)}`;
      responder(true, `${codigo} (${previa.rotulo}): ${efeito}. Aplicado ao criar o agendamento.`, codigo);
    } catch (erro) {
      responder(false, textoFalha(erro, 'Cupom inválido.'));
    }
  });

  const conferir = () => validarFormularioNovo(estado, resumo, { slug, token, pacotes });
  const pedirRevisao = ({ mensagem }: Falta) => avisar('Revise o agendamento', mensagem);
  const formularioCompleto = () => !faltas.apontar(conferir(), pedirRevisao);

  const [validarRecorrenciaNovo, validando] = useAcaoUnica(async () => {
    if (!formularioCompleto()) return;
    const { versao } = estado;
    try {
      const corpo = montarPayloadRecorrenciaNovo(estado, resumo, opcoesCorpo);
      enviar({ tipo: 'previa', versao, previa: await chamadas.previsualizar(slug, token, corpo) });
    } catch (erro) {
      enviar({ tipo: 'previa', versao, previa: null });
      const mensagem = textoFalha(erro, 'Revise a regra de recorrência.');
      void dialogos.avisar({ tipo: 'error', titulo: 'Não foi possível validar', mensagem });
    }
  });

  /** Sends the booking; gives what tells of its success, which is put into words once the call is over. */
  async function criar(autodeclarada: boolean) {
    const falta = conferir();
    if (falta) throw new Error(falta.mensagem);
    // A credit was given up behind the question: nobody has seen yet how the service is charged.
    if (estado.etapa !== 4) throw new Error('Confira como o atendimento será lançado.');
    const declarada = autodeclarada ? { avaliacao_autodeclarada: true } : {};
    if (estado.recorrencia.ativa) {
      const corpo = { ...montarPayloadRecorrenciaNovo(estado, resumo, opcoesCorpo), ...declarada };
      const resposta = (await chamadas.criarRecorrencia(slug, token, corpo)) ?? {};
      const criados = totalCriado(resposta) ?? null;
      if (criados !== null && Number(criados) === 0) throw new Error('Nenhum atendimento foi criado.');
      return () => ({ titulo: 'Recorrência criada', mensagem: textoRecorrencia(resposta) });
    }
    const corpo = { ...montarPayloadBaseNovo(estado, resumo, opcoesCorpo), ...declarada };
    const resposta = await chamadas.criar(slug, token, corpo);
    return () => ({ titulo: 'Diduramento criado', mensagem: textoCriacao(resposta ?? {}) });
  }

  const { data } = estado;
  /** The days that a booking was tried on: neither the agenda's nor the chosen one need be among them. */
  const tentados = ['novoDiduramento', estado.abertura, 'tentados'];
  const doDia = {
    queryKey: [...tentados, { slug, token, papel, data }],
    queryFn: () => chamadas.listarDiduramentos(slug, token, data),
  };
  /** A booking whose answer got lost may stand in the agenda by now, and its time be taken by it. */
  function jaNaAgenda() {
    const lidos = consultas
      .getQueriesData<Diduramento[]>({ queryKey: tentados })
      .flatMap(([, lista]) => lista ?? []);
    const daData = contexto.agendamentosDia.filter((item) => diaDiduramento(item) === data);
    const marcados = (lidos.length ? lidos : daData).filter((item) => chaveStatus(item) !== 'cancelado');
    return comEsseNome(
      marcados.map((item) => ({ ...item, nome: item.cliente_nome })),
      estado.nome,
      (item) => `${formatarDataBR(diaDiduramento(item))} às ${formatarHora(item.hora_agendamento)}`,
    );
  }

  const reservas = useAcoesPainel({ recarregar: contexto.recarregar, avisar: () => undefined });

  /** Whom it was tried for: her name may be completed by the next try. Beside the same phone that is the same booking. */
  const tentada = useRef({ telefone: '', nome: '' });
  /** A late answer may change the booking while a question stands before it: what is sent is what shows by then. */
  const atual = useRef({ criar, salvar: executarSalvarNovoDiduramento, estado });
  useEffect(() => {
    atual.current = { criar, salvar: executarSalvarNovoDiduramento, estado };
  });
  const aberto = useRef(true);
  useEffect(() => {
    aberto.current = true;
    return () => {
      aberto.current = false;
    };
  }, []);
  /** Gives up the chosen credits that somebody has used meanwhile, and leads back to where others can be chosen. */
  async function conferirCreditos() {
    const { reservasPacoteNovo: enviadas, profissional, creditosRecorrencia } = resumo;
    const agora = enviadas.length && (await novo.pacotes.lerAgora());
    if (!agora || !aberto.current) return;
    const { etapa, coberturas } = atual.current.estado;
    // A series takes several: with fewer left, more of its visits would be charged.
    const quantos = Math.max(1, creditosRecorrencia);
    const gastas = enviadas.filter(
      ({ servico_id: id, cliente_pacote_id: pacoteId }) =>
        coberturas[id] === pacoteId &&
        !pacotesCompativeisServicoNovo(agora, id, profissional!, contexto.hoje).some(
          (pacote) =>
            Number(pacote.id) === pacoteId && obterCreditoDisponivelPacoteNovo(pacote, id) >= quantos,
        ),
    );
    if (!gastas.length) return;
    for (const { servico_id: servicoId } of gastas) enviar({ tipo: 'pacote', servicoId, pacoteId: null });
    // Whoever has gone back there by now, or further, isn't moved, but told.
    if (etapa > 2) enviar({ tipo: 'etapa', etapa: 2 });
    faltas.apontar({ campo: 'pacote', mensagem: CREDITOS_USADOS }, etapa > 2 ? undefined : pedirRevisao);
  }
  async function executarSalvarNovoDiduramento(autodeclarada = false): Promise<void> {
    if (!formularioCompleto()) return;
    const telefone = digitosTelefone(estado.telefone);
    if (telefone !== tentada.current.telefone) tentada.current = { telefone, nome: estado.nome };
    const titulo = 'Erro ao criar agendamento';
    await reservas.executar(RESERVA, {
      chamar: () => atual.current.criar(autodeclarada),
      aoConcluir: esconder,
      sucesso: (relatar) => relatar(),
      falha: { titulo, mensagem: 'Não foi possível criar o agendamento.' },
      aoFalhar: (mensagem, falha) => {
        if (tratarPendenciaAvaliacaoCriacao(falha)) return;
        if (foiRecusada(falha)) void conferirCreditos();
        // The time may be taken by now, perhaps by this very booking.
        void consultas.resetQueries({ queryKey: chaveHorarios(estado.abertura) });
        void consultas.prefetchQuery(doDia);
        void dialogos.avisar({ tipo: 'error', titulo, mensagem });
      },
      registro: tentada.current.nome,
      conferirEm: 'a agenda',
      parecidos: jaNaAgenda,
    });
  }

  /** Takes over a refusal for want of an evaluation; gives false for every other failure. */
  function tratarPendenciaAvaliacaoCriacao(erro: unknown): boolean {
    const pendencia = lerPendenciaAvaliacao(erro);
    if (pendencia) void oferecerSaidas(pendencia);
    return pendencia !== null;
  }

  async function oferecerSaidas({ mensagem, avaliacao }: PendenciaAvaliacao): Promise<void> {
    const saida = await dialogos.perguntar<'voltar' | 'autodeclarar' | AvaliacaoPara>({
      tipo: 'warning',
      titulo: 'Avaliação obrigatória pendente',
      mensagem,
      opcoes: [
        { valor: 'autodeclarar', texto: 'Cliente já fez: autodeclarar e agendar', tom: 'warning' },
        ...(avaliacao
          ? [
              {
                valor: avaliacao,
                texto: `Didurar como avaliação de ${avaliacao.alvoNome}`,
                tom: 'info' as const,
              },
            ]
          : []),
        { valor: 'voltar', texto: 'Voltar' },
      ],
      aoVoltar: 'voltar',
    });
    if (saida === 'voltar') return;
    if (saida !== 'autodeclarar') return enviar({ tipo: 'avaliar', avaliacao: saida, etapa: 3 });
    enviar({ tipo: 'autodeclarada', valor: true });
    return atual.current.salvar(true);
  }

  return {
    faltas,
    irPara: irEtapaNovo,
    aoAlterarTelefoneNovo,
    tocarServico,
    ligarRecorrencia,
    aplicarCupomNovo,
    conferindoCupom,
    validarRecorrenciaNovo,
    validando,
    executarSalvarNovoDiduramento,
    salvando: reservas.ocupado(RESERVA),
  };
}

/** What every step gets. */
export interface PropsEtapa {
  novo: Novo;
  acoes: ReturnType<typeof useAcoes>;
}

export function textoCriar({ estado, resumo }: Novo): string {
  if (estado.recorrencia.ativa) return 'Criar agendamento recorrente';
  const creditos = resumo.reservasPacoteNovo.length;
  return creditos ? `Criar usando ${contar(creditos, 'crédito')}` : 'Criar agendamento';
}
