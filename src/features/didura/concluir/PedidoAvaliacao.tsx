/*
 * Lets the user choose whether the conclusion message asks the client for a review.
 * opcoesAvaliacao turns the company's settings into a list of choices; the card draws that list,
 * takes the mark from solicitacaoAvaliacao and sends each tap back as an event. An empty list
 * means no card.
 */
import { View } from 'react-native';

import type { ConfiguracaoAvaliacao } from '@/services/admin/empresa';
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';

import { recebeMensagens } from '../mensagens';
import type { SolicitacaoAvaliacao } from './estado';
import type { Conclusao } from './useConclusao';

interface Opcao {
  valor: SolicitacaoAvaliacao;
  titulo: string;
  texto: string;
}

/**
 * Settings given as true, 1 or '1' all count as on; 0, null, undefined and text such as 'true'
 * count as off.
 */
const ligado = (valor: unknown) => valor === true || Number(valor) === 1;

/** The ways in which the client can be asked for a review; none when the company asks for none. */
export function opcoesAvaliacao(configuracao: ConfiguracaoAvaliacao): Opcao[] {
  const qav = ligado(configuracao.avaliacao_qav_ativa);
  // The Google switch alone isn't enough: without a link there is nowhere to send the client.
  const google = ligado(configuracao.avaliacao_google_ativa) && Boolean(configuracao.link_avaliacao_google);
  // 'nenhuma' is never offered alone, since a question with one answer asks nothing.
  if (!ligado(configuracao.solicitar_apos_conclusao) || !(qav || google)) return [];
  const opcoes: (Opcao | false)[] = [
    {
      valor: 'nenhuma',
      titulo: 'Não solicitar agora',
      texto: 'Conclui normalmente sem acrescentar link de avaliação.',
    },
    qav && {
      valor: 'qav',
      titulo: 'Avaliação QAV',
      texto: 'Empresa, serviço e profissional em uma página da QAV Duzava.',
    },
    google && {
      valor: 'google',
      titulo: 'Avaliação no Google',
      texto: 'A QAV registra o acesso e redireciona o cliente ao link configurado.',
    },
  ];
  return opcoes.filter((opcao) => opcao !== false);
}

export function PedidoAvaliacao({ conclusao: { contexto, estado, enviar } }: { conclusao: Conclusao }) {
  const opcoes = opcoesAvaliacao(contexto.configuracaoAvaliacao);
  // The request travels inside the client's message, so a booking for which recebeMensagens is
  // false gets no card.
  if (!opcoes.length || !recebeMensagens(estado.agendamentoConclusao)) return null;
  return (
    <Cartao
      titulo="Avaliação do atendimento"
      apoio="Deseja incluir um pedido de avaliação na mensagem de conclusão enviada ao cliente?"
    >
      <View accessibilityRole="radiogroup" style={{ marginHorizontal: -6 }}>
        {opcoes.map(({ valor, titulo, texto }) => (
          <LinhaOpcao
            key={valor}
            titulo={titulo}
            apoio={texto}
            escolhido={valor === estado.solicitacaoAvaliacao}
            aoTocar={() => enviar({ tipo: 'solicitacao', solicitacao: valor })}
          />
        ))}
      </View>
    </Cartao>
  );
}
