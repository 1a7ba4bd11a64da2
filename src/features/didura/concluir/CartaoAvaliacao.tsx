/*
 * Shows the card of an evaluation appointment: the state of its form, and the choice of charging
 * the evaluation now or together with the service it was made for. Ficha turns the query's state
 * into one of four views and opens the form through the conclusion object. CobrarJunto appears
 * when there is an amount to charge and no deposit paid, and textoCobranca words the consequence
 * of the choice. The card holds no state of its own: what it shows comes from the conclusion
 * object, and changes go back through it.
 */
import { View } from 'react-native';

import { seloResultado } from '@/services/fichas';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Marcador } from '@/ui/campos/Marcador';
import { Nota } from '@/ui/pagina/Nota';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { formatarMoeda, obterSinalPagoDiduramentoMobile } from '../formatos';
import { valorBase } from './servicosRealizados';
import type { Conclusao } from './useConclusao';
import { FICHA_FALHOU } from './validacao';

interface Props {
  conclusao: Conclusao;
  /** The name of the service that the client was evaluated for. */
  avaliado: string;
}

/** An evaluation appointment is concluded only with its form finalised. */
export function CartaoAvaliacao({ conclusao, avaliado }: Props) {
  return (
    <Cartao>
      <Texto papel="tituloCartao" titulo>{`✦ Avaliação de ${avaliado}`}</Texto>
      <Texto papel="apoio" style={{ marginTop: 2 }}>
        {`Este atendimento é a avaliação, não o serviço. Preencha a ficha para concluir; depois você agenda ${avaliado}, agora mesmo ou em outro dia.`}
      </Texto>
      <Ficha conclusao={conclusao} />
      <CobrarJunto conclusao={conclusao} avaliado={avaliado} />
    </Cartao>
  );
}

function Ficha({ conclusao }: Pick<Props, 'conclusao'>) {
  const { carregando, ficha, falhou } = conclusao.fichaConclusao;
  // A null id is passed when there is no form yet; otherwise the existing one is opened, finished
  // or not.
  const abrir = () => conclusao.abrirFichaConclusao(ficha?.id ?? null);
  // Loading is tested first, so while a query runs neither an earlier failure nor an earlier form
  // is on screen.
  if (carregando) {
    return (
      <Texto papel="apoio" peso={600} style={{ marginTop: 10 }}>
        Consultando a ficha...
      </Texto>
    );
  }
  // Must come before the tests on the form: after a failed query an absent form would otherwise be
  // announced as not filled in.
  if (falhou) {
    return (
      <Nota
        tipo="warning"
        texto={FICHA_FALHOU}
        acao={{
          texto: 'Consultar novamente',
          icone: 'refresh',
          aoTocar: conclusao.carregarFichaConclusao,
        }}
        style={{ marginTop: 10 }}
      />
    );
  }
  if (ficha?.status === 'concluida') {
    // The result may have no label; the filter below then drops it together with its separator.
    const resultado = seloResultado(ficha.resultado)?.texto;
    return (
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 }}>
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="rotulo" cor={cores.iconeEscolhido}>
            Ficha finalizada
          </Texto>
          <Texto papel="apoio">{[ficha.modelo_nome, resultado].filter(Boolean).join(' · ')}</Texto>
        </View>
        <Botao variante="link" texto="Ver ficha" aoTocar={abrir} />
      </View>
    );
  }
  // What is left is either no form or one that isn't finalised, and the texts below tell the two
  // apart.
  return (
    <View style={{ gap: 8, marginTop: 10 }}>
      <Texto papel="apoio" peso={600} cor={cores.apoioForte}>
        {ficha ? 'A ficha foi iniciada, mas ainda não foi finalizada.' : 'A ficha ainda não foi preenchida.'}
      </Texto>
      <Botao
        variante="pequeno"
        icone="document-text-outline"
        texto={ficha ? 'Continuar ficha de avaliação' : 'Preencher ficha de avaliação'}
        aoTocar={abrir}
      />
    </View>
  );
}

/** `abate` is null where nobody knows whether it is deducted. */
function textoCobranca(junto: boolean, abate: boolean | null, valor: string, avaliado: string): string {
  // With the deduction unknown, the text tells just what happens now and promises nothing about
  // the later appointment.
  if (abate === null) return junto ? 'Nada é cobrado agora.' : `Cobra ${valor} agora.`;
  if (junto) {
    return abate
      ? `Nada é cobrado agora. Como este modelo abate a avaliação, os ${valor} não entram: a cliente paga só ${avaliado}.`
      : `Nada é cobrado agora. Os ${valor} da avaliação serão somados ao agendamento de ${avaliado}; no encerramento você ainda pode ajustar o valor.`;
  }
  return abate
    ? `Cobra ${valor} agora. Esse valor já sai abatido do agendamento de ${avaliado}.`
    : `Cobra ${valor} agora. ${avaliado} será cobrado à parte, com o valor normal.`;
}

function CobrarJunto({ conclusao: { contexto, estado, valores, enviar }, avaliado }: Props) {
  const agendamento = estado.agendamentoConclusao;
  const valor = valorBase(estado);
  // A paid deposit removes the choice altogether, as does an evaluation with nothing to charge.
  if (valor <= 0 || obterSinalPagoDiduramentoMobile(agendamento) > 0) return null;
  const alvo = Number(agendamento.avaliacao_para_servico_id);
  const { exigenciasFicha: exigencias } = contexto;
  // Both ids go through Number, so '7' and 7 match. If the list was read but has no entry for this
  // service, the evaluation counts as not deducted.
  const exigencia = exigencias.find((item) => Number(item.servico_id) === alvo);
  // They name every service: without any, they weren't read.
  const abate = exigencias.length ? Boolean(exigencia?.avaliacao_abater) : null;
  // Decides which amount the text quotes: the full base value when charged later with the service,
  // the balance still to pay when charged now. With a base of 100 and a balance of 80, the texts
  // say 100 and 80 respectively.
  const junto = estado.cobrarAvaliacaoJunto;
  return (
    <View style={{ marginTop: 8, paddingTop: 4, borderTopWidth: 1, borderColor: cores.linha }}>
      <Marcador
        texto="Cobrar junto com o serviço"
        marcado={junto}
        aoMudar={() => enviar({ tipo: 'cobrarJunto' })}
      />
      <Texto papel="apoio">
        {textoCobranca(junto, abate, formatarMoeda(junto ? valor : valores.saldoAPagar), avaliado)}
      </Texto>
    </View>
  );
}
