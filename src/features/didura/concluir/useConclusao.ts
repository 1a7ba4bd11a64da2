import { useReducer, useState } from 'react';

import { comoLista } from '@/lib/valores';
import { cartaoComRegra, somarPagamentos } from '@/components/pagamento/pagamentos';
import { hojeLocal } from '@/lib/datas';
import { textoFalha } from '@/lib/falhas';
import { comPonto } from '@/lib/texto';
import type { Diduramento } from '@/services/admin/agenda';
import { foiRecusada } from '@/services/nucleo/moduloApi';
import { consultarValePorCodigo } from '@/services/valePresente';
import { dialogos } from '@/ui/dialogos/dialogos';
import { useFaltas } from '@/ui/campos/useFaltas';

import type { ContextoDidura } from '../contexto';
import { ehAvaliacao, nomeServicoAvaliado } from '../fichas';
import { abrirModalConclusao, lerValorConclusao, reduzir, type EtapaConclusao } from './estado';
import { idResgate, servicoGratis } from './fidelidade';
import { somarServicos, valorizarServicos } from './servicosRealizados';
import { useBeneficios, useCreditosAvaliacao, useFichaConclusao, usePacotesCliente } from './useConsultas';
import { conferirPagamento, conferirServicos, type Aviso } from './validacao';
import { calcularValores, creditoAbatido } from './valores';

/** What the steps of the conclusion read and do. */
export type Conclusao = ReturnType<typeof useConclusao>;

export interface PropsEtapa {
  conclusao: Conclusao;
  /** Moves the step up by so many points. */
  rolar: (pontos: number) => void;
}

/** Joins what the wizard holds, what the server tells meanwhile, and what follows from both. */
export function useConclusao(contexto: ContextoDidura, agendamento: Diduramento) {
  const [abertura] = useState(() => Date.now());
  const [estado, enviar] = useReducer(reduzir, null, () =>
    abrirModalConclusao(
      { agendamentoConclusao: agendamento, servicos: comoLista(contexto.servicos), hoje: hojeLocal() },
      abertura,
    ),
  );

  const valorConclusao = lerValorConclusao(estado);
  const fidelidade = useBeneficios(contexto, estado, valorConclusao);
  const { creditos, carregandoCreditos, falhouCreditos, consultarCreditos } = useCreditosAvaliacao(
    contexto,
    estado,
  );
  const pacotes = usePacotesCliente(contexto, estado);
  const { fichaConclusao, carregarFichaConclusao } = useFichaConclusao(contexto, estado);

  const ofertados = fidelidade.beneficiosFidelidadeConclusao;
  // What was offered for the services as they were holds no more for one that has been taken out.
  const deAntes = fidelidade.carregandoFidelidade || fidelidade.falhouFidelidade;
  const foiTirado = (id: number) => deAntes && id > 0 && !estado.servicosRealizados.includes(id);
  const escolhidos = ofertados.filter(
    (item) => estado.resgatesSelecionados.includes(idResgate(item)) && !foiTirado(servicoGratis(item)),
  );
  const credito = creditoAbatido(creditos, estado.creditoEscolhido);

  const servicos = valorizarServicos(estado, estado.servicosRealizados);
  const valores = calcularValores({
    agendamento: estado.agendamentoConclusao,
    papel: contexto.papel,
    valorConclusao,
    subtotalServicos: somarServicos(estado, servicos),
    servicos,
    beneficios: escolhidos,
    credito,
    vale: estado.valeConclusao.vale,
    valorDesejado: estado.valeConclusao.valorDesejado,
  });

  // A benefit that is no longer offered isn't chosen any more, even when it comes back. For nothing none is offered: the
  // value may be about to be typed anew.
  const idsOfertados = new Set(ofertados.map(idResgate));
  const oferta = valorConclusao > 0 && !fidelidade.carregandoFidelidade;
  if (oferta && estado.resgatesSelecionados.some((id) => !idsOfertados.has(id))) {
    enviar({ tipo: 'resgates', ids: estado.resgatesSelecionados.filter((id) => idsOfertados.has(id)) });
  }
  // The rows follow the balance only from the second step on: a value that is being typed passes through 0,
  // and would take a split payment with it.
  if (estado.etapaConclusao > 1 && estado.saldoSincronizado !== valores.saldoAPagar) {
    enviar({ tipo: 'saldo', saldoAPagar: valores.saldoAPagar });
  }

  const faltas = useFaltas();
  /** Tells what a check gave back; once its dialog has gone, the part that it is about is marked and in view. */
  const apontar = (aviso: Aviso | null) =>
    faltas.apontar(aviso, ({ titulo, mensagem }) => dialogos.avisar({ tipo: 'warning', titulo, mensagem }));
  const conferencia = {
    estado,
    valores,
    papel: contexto.papel,
    ficha: fichaConclusao.ficha,
    fichaFalhou: fichaConclusao.falhou,
  };

  return {
    contexto,
    estado,
    enviar,
    servicos,
    pacotes,
    valores,
    somas: somarPagamentos(estado.pagamentosConclusao, valores.saldoAPagar),
    cartao: cartaoComRegra(estado.pagamentosConclusao, comoLista(contexto.regrasPagamento)),
    fidelidade,
    beneficiosEscolhidos: escolhidos,
    /** Those of them that lower what the client pays. */
    beneficios: valores.beneficiosUsados,
    creditosAvaliacaoConclusao: creditos,
    credito,
    falhouCreditos,
    carregandoCreditos,
    consultarCreditos,
    fichaConclusao,
    carregarFichaConclusao,
    conferencia,
    faltas,
    apontar,
    avaliado: ehAvaliacao(agendamento)
      ? nomeServicoAvaliado(agendamento, comoLista(contexto.servicosCatalogo), contexto.exigenciasFicha)
      : null,
    /** What a discount that is part of the balance still waits for; null when everything is known. */
    espera: carregandoCreditos
      ? { texto: 'Consultando avaliações já pagas por esta cliente...', repetir: consultarCreditos }
      : estado.valeConclusao.carregando
        ? { texto: 'Consultando o vale-presente...' }
        : estado.resgatesSelecionados.length > 0 && fidelidade.carregandoFidelidade
          ? { texto: 'Consultando benefícios deste cliente...' }
          : null,

    removerServico: (id: number) => enviar({ tipo: 'servico', id }),

    /** One step on, when nothing stands against it. */
    avancarEtapaConclusao() {
      const [conferir, etapa] =
        estado.etapaConclusao === 1 ? [conferirServicos, 2 as const] : [conferirPagamento, 3 as const];
      if (!apontar(conferir(conferencia))) enviar({ tipo: 'etapa', etapa });
    },
    irPara: (etapa: EtapaConclusao) => enviar({ tipo: 'etapa', etapa }),

    /** Looks the gift card up: by a code that was typed, or again, as somebody may have used it since. */
    async aplicarValeConclusao() {
      const { vale: deAntes } = estado.valeConclusao;
      const codigo = estado.valeConclusao.codigo.trim();
      if (!codigo) return enviar({ tipo: 'valeErro', erro: 'Informe o código do vale-presente.' });
      const naoEncontrado = 'Vale-presente não encontrado.';
      // Gift cards' codes begin with VP: another one may be a coupon's.
      const doCupom = codigo.startsWith('VP') ? '' : ' Cupom de desconto só entra ao criar o agendamento.';
      enviar({ tipo: 'valeBuscando' });
      try {
        const vale = (await consultarValePorCodigo(contexto.slug, contexto.token, codigo))?.vale ?? null;
        enviar({ tipo: 'valeRespondido', codigo, vale, erro: vale ? '' : naoEncontrado + doCupom });
      } catch (falha) {
        const erro = textoFalha(falha, naoEncontrado);
        // Where nobody can say what is left of it, one that was found before stays.
        const recusado = foiRecusada(falha);
        enviar({
          tipo: 'valeRespondido',
          codigo,
          vale: recusado ? null : deAntes,
          erro: recusado ? comPonto(erro) + doCupom : erro,
        });
      }
    },

    /** Opens a form of this appointment, or a new one; what the client's form says is read again after. */
    abrirFichaConclusao(fichaId: number | null) {
      contexto.abrirFicha(
        fichaId
          ? { tipo: 'abrir', fichaId }
          : {
              tipo: 'nova',
              clienteId: Number(agendamento.cliente_id),
              clienteNome: agendamento.cliente_nome ?? '',
              servicoId: Number(agendamento.avaliacao_para_servico_id) || null,
              agendamentoId: agendamento.id,
              profissionalId: estado.profissionalRealizadoId ?? (Number(agendamento.profissional_id) || null),
            },
        carregarFichaConclusao,
      );
    },
  };
}
