/*
 * Edits the company's review settings: which kinds of review are offered, whether they are asked
 * for, how often and with what message. Values come from config.avaliacao and each control sends
 * back only the field it changed, so nothing is held here and nothing is sent from here. Saving
 * belongs to the editor around the section. The day count is edited as text and becomes a number
 * only when the settings are built for sending.
 */
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Campo } from '@/ui/campos/Campo';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Nota } from '@/ui/pagina/Nota';

import { noLimite } from '../pecas/noLimite';
import type { PropsSecao } from '../useConfiguracoes';
import { MAXIMO_DIAS, MENSAGEM_PADRAO } from './avaliacao';

/** How clients are asked for a review when an appointment is concluded. */
export function SecaoAvaliacoes({ config }: PropsSecao) {
  // mudar takes a partial, and a change to one switch may move another: the QAV and Google
  // switches are tied to solicitar_apos_conclusao in useAvaliacao. Go through mudar rather than
  // writing a field directly, or that tie is lost.
  const { dados, mudar } = config.avaliacao;
  if (!dados) return null;
  // The link field is mounted only while the Google switch is on, but its text lives in dados, so
  // switching off and on again brings the same link back. The day field may be left empty while
  // typing: montarAvaliacao turns a blank into 60 when the settings are sent.
  return (
    <>
      <CabecaPetala
        icone="star-outline"
        tom="rosa"
        sobretitulo="Reputação"
        titulo="Avaliações dos clientes"
        apoio="Configure o pedido de avaliação enviado na conclusão do atendimento."
      />
      {dados.migration_pendente && (
        <Nota
          tipo="warning"
          texto="A migration de avaliações ainda não foi aplicada no servidor. As opções ficam desativadas até a atualização do banco."
        />
      )}
      <Cartao style={{ gap: 8 }}>
        <LinhaInterruptor
          titulo="Avaliação QAV"
          apoio="Permite avaliar empresa, serviço e profissional em uma página da QAV Duzava."
          ligado={dados.avaliacao_qav_ativa}
          aoMudar={(avaliacao_qav_ativa) => mudar({ avaliacao_qav_ativa })}
        />
        <LinhaInterruptor
          titulo="Avaliação no Google"
          apoio="Inclui a opção de direcionar o cliente ao perfil da empresa no Google."
          ligado={dados.avaliacao_google_ativa}
          aoMudar={(avaliacao_google_ativa) => mudar({ avaliacao_google_ativa })}
        />
        {dados.avaliacao_google_ativa && (
          <Campo
            rotulo="Link de avaliação do Google"
            nome="link_avaliacao_google"
            dica="https://g.page/r/suaempresa/review"
            valor={dados.link_avaliacao_google}
            aoMudar={(link_avaliacao_google) => mudar({ link_avaliacao_google })}
            keyboardType="url"
            autoCapitalize="none"
            autoCorrect={false}
          />
        )}
        <LinhaInterruptor
          titulo="Perguntar ao concluir atendimento"
          apoio="Na etapa de revisão, o profissional escolhe se deseja incluir QAV, Google ou não solicitar."
          ligado={dados.solicitar_apos_conclusao}
          aoMudar={(solicitar_apos_conclusao) => mudar({ solicitar_apos_conclusao })}
        />
        <LinhaInterruptor
          titulo="Exibir avaliações QAV na landing"
          apoio="Libera avaliações públicas para a seção de reputação da página profissional."
          ligado={dados.exibir_avaliacoes_landing}
          aoMudar={(exibir_avaliacoes_landing) => mudar({ exibir_avaliacoes_landing })}
        />
      </Cartao>
      <Cartao style={{ gap: 8 }}>
        <CampoNumero
          zero="1"
          rotulo="Intervalo entre solicitações ao mesmo cliente"
          dica="60"
          sufixo="dias"
          ajuda="Dias mínimos antes de enviar uma nova solicitação do mesmo tipo ao mesmo cliente."
          valor={dados.dias_entre_solicitacoes}
          aoMudar={(texto) => mudar({ dias_entre_solicitacoes: noLimite(texto, MAXIMO_DIAS) })}
        />
        <Campo
          rotulo="Mensagem antes do link"
          dica={MENSAGEM_PADRAO}
          multilinha
          valor={dados.mensagem_avaliacao}
          aoMudar={(mensagem_avaliacao) => mudar({ mensagem_avaliacao })}
          maxLength={2000}
        />
      </Cartao>
    </>
  );
}
