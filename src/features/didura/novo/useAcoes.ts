import { textoFalha } from '@/lib/falhas';
import { somenteDigitos } from '@/lib/telefone';
import { contar } from '@/lib/texto';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { alternar } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import { moedaCupom, previaCupomDidura } from '@/services/cupons';
import { ehPersonalizavel } from '@/services/precoServico';
import { dialogos } from '@/ui/dialogos/dialogos';
import { useFaltas } from '@/ui/campos/useFaltas';

import { clientesDoTelefone, indexarClientes } from './clientes';
import { PACOTES_FALHARAM } from './CreditosCliente';
import { cadastroDeOutra, clienteDigitado } from './estadoCliente';
import { profissionaisDosServicos } from './servicos';
import type { Etapa } from './tipos';
import type { Novo } from './useNovoAgendamento';
import { useProcurarTelefone } from './useProcurarTelefone';
import { useSalvarNovo } from './useSalvarNovo';
import { SO_UM_SERVICO, validarEtapa } from './validacao';

const PACOTES_A_CAMINHO = 'Os pacotes deste cliente ainda estão sendo consultados.';
const semCredito = (porque: string) => ({
  titulo: 'Continuar sem crédito?',
  mensagem: `${porque} Um serviço já pago em pacote pode ser cobrado de novo.`,
  textoConfirmar: 'Continuar sem crédito',
});

/** What the wizard does beyond its own state: calls, checks and dialogs. */
export function useAcoes(novo: Novo, esconder: () => void) {
  const { contexto, estado, enviar, resumo } = novo;
  const { slug, token } = contexto;

  const avisar = (titulo: string, mensagem: string) => dialogos.avisar({ tipo: 'warning', titulo, mensagem });

  const faltas = useFaltas();
  async function irEtapaNovo(etapa: Etapa) {
    const falta = etapa > estado.etapa ? validarEtapa(estado.etapa, estado, resumo) : null;
    if (faltas.apontar(falta, ({ mensagem }) => avisar('Revise esta etapa', mensagem))) return;
    if (estado.etapa === 1 && etapa > 1) {
      const doTelefone = clientesDoTelefone(indexarClientes(contexto.clientes), estado.telefone);
      const digitado = clienteDigitado(estado, doTelefone);
      if (digitado) enviar({ tipo: 'clienteDigitado', cliente: digitado });
      else if (cadastroDeOutra(estado) && !(await usaCadastroDeOutra())) return;
    }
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

  /** The chosen record isn't of whom the name says: true when it is meant all the same. */
  async function usaCadastroDeOutra(): Promise<boolean> {
    const dela = cadastroDeOutra(estado);
    const resposta = await dialogos.perguntar<'outra' | 'usar' | 'voltar'>({
      tipo: 'warning',
      titulo: `${estado.nome.trim()} é outra pessoa?`,
      mensagem: `O cadastro escolhido é de ${dela}: os créditos, as fichas e o histórico são de lá.`,
      opcoes: [
        { valor: 'outra', texto: 'É outra pessoa', tom: 'warning' },
        { valor: 'usar', texto: `Usar o cadastro de ${dela}`, tom: 'info' },
        { valor: 'voltar', texto: 'Voltar' },
      ],
      aoVoltar: 'voltar',
    });
    if (resposta === 'outra') enviar({ tipo: 'removerCliente' });
    if (resposta === 'usar') enviar({ tipo: 'nomeConfirmado' });
    return resposta === 'usar';
  }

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
      // They are worked out for the service, not for its evaluation.
      const efeito = estado.avaliacaoPara
        ? ''
        : `: desconto de ${moedaCupom(previa.desconto)} · total estimado ${moedaCupom(previa.valor_final)}`;
      responder(true, `${codigo} (${previa.rotulo})${efeito}. Aplicado ao criar o agendamento.`, codigo);
    } catch (erro) {
      responder(false, textoFalha(erro, 'Cupom inválido.'));
    }
  });

  return {
    faltas,
    irPara: irEtapaNovo,
    aoAlterarTelefoneNovo: useProcurarTelefone(novo),
    tocarServico,
    ligarRecorrencia,
    aplicarCupomNovo,
    conferindoCupom,
    ...useSalvarNovo(novo, faltas, esconder),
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
