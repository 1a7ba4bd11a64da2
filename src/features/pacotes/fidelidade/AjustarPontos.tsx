/*
 * A sheet that adds or removes a client's points by hand. The draft belongs to the caller and each
 * edit returns a whole new draft through aoMudar, so what was typed outlives the sheet. Confirming
 * checks the draft first, then hands it to acoes.salvarAjuste, and the outcome comes back through
 * the callbacks of useMensagemDialogo.
 */
import { View } from 'react-native';

import type { ClienteFidelidade } from '@/services/admin/fidelidade';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { useFaltas } from '@/ui/campos/useFaltas';

import { useMensagemDialogo } from '../dialogo';
import { lerPontos, problemaDoAjuste, textoPontosDisponiveis } from './pontos';
import { idDaConta, type AcoesFidelidade } from './useAcoesFidelidade';

/** An adjustment, as typed. */
export interface RascunhoAjuste {
  tipo: 'credito' | 'debito';
  /**
   * Stays text while it is edited; lerPontos turns it into the value that is sent only on
   * confirming.
   */
  pontos: string;
  motivo: string;
}

export const AJUSTE_VAZIO: RascunhoAjuste = { tipo: 'credito', pontos: '', motivo: '' };

const TIPOS = [
  { valor: 'credito', texto: 'Adicionar' },
  { valor: 'debito', texto: 'Remover' },
] as const;

interface Props {
  janela: PropsJanela;
  acoes: AcoesFidelidade;
  cliente: ClienteFidelidade;
  saldo: number;
  ajuste: RascunhoAjuste;
  aoMudar: (ajuste: RascunhoAjuste) => void;
}

/** Adds or removes points by hand, with the reason on record. */
export function AjustarPontos({ janela, acoes, cliente, saldo, ajuste, aoMudar }: Props) {
  const { mensagem, dizer, retorno } = useMensagemDialogo(janela, (texto) =>
    acoes.avisarFalha(texto, cliente),
  );
  const faltas = useFaltas();
  // The message of a failed write comes before that of the form check; an empty one lets the other
  // through.
  const erro = mensagem || faltas.mensagem;
  const ocupado = acoes.ocupado(idDaConta(cliente.id));

  function confirmar() {
    // Cleared before the check, or an old write failure would go on hiding what the check has to
    // say.
    dizer('');
    if (faltas.apontar(problemaDoAjuste(ajuste.pontos, ajuste.motivo))) return;
    const { tipo, pontos, motivo } = ajuste;
    void acoes.salvarAjuste(
      cliente,
      { tipo, pontos: lerPontos(pontos), observacao: motivo.trim() },
      {
        ...retorno,
        // Placed after the spread so that it replaces the plain closing. The draft is emptied only
        // on success, so after a failure the same text can be sent again.
        aoConcluir: () => {
          aoMudar(AJUSTE_VAZIO);
          retorno.aoConcluir();
        },
      },
    );
  }

  return (
    <Folha
      {...janela}
      guardaTexto
      semPerda
      salvando={ocupado}
      sobretitulo="AUDITORIA"
      titulo="Ajustar pontos"
      apoio={`${cliente.nome ?? ''} · ${textoPontosDisponiveis(saldo)}`}
      faltas={faltas}
      rodape={
        <>
          {erro !== '' && <FaixaMensagem tipo="error" texto={erro} />}
          <Botao texto="Confirmar ajuste" icone="checkmark" ocupado={ocupado} aoTocar={confirmar} />
        </>
      }
    >
      <View style={{ gap: 10, paddingTop: 6 }}>
        <Segmentos
          opcoes={TIPOS}
          escolhido={ajuste.tipo}
          aoEscolher={(tipo) => aoMudar({ ...ajuste, tipo })}
        />
        <Campo
          nome="pontos"
          keyboardType="number-pad"
          rotulo="Pontos *"
          valor={ajuste.pontos}
          aoMudar={(pontos) => aoMudar({ ...ajuste, pontos })}
        />
        <Campo
          multilinha
          nome="motivo"
          rotulo="Motivo *"
          valor={ajuste.motivo}
          aoMudar={(motivo) => aoMudar({ ...ajuste, motivo })}
          dica="Obrigatório para auditoria"
        />
      </View>
    </Folha>
  );
}
