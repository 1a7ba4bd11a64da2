/*
 * Asks for the name of a new category in a dialog. The name, the busy flag and the faults belong
 * to the owner, and typing and saving go back to it through callbacks; the direction changes
 * nothing but the message.
 */
import { Campo } from '@/ui/campos/Campo';
import { Dialogo } from '@/ui/base/Dialogo';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { ComFaltas, type Faltas } from '@/ui/campos/useFaltas';

interface Props extends PropsJanela {
  /** Which entries it is for. */
  direcao: 'entrada' | 'saida';
  nome: string;
  aoMudar: (nome: string) => void;
  aoSalvar: () => void;
  salvando: boolean;
  faltas: Faltas;
}

export function DialogoCategoria({ direcao, nome, aoMudar, aoSalvar, salvando, faltas, ...janela }: Props) {
  // Just these three window props go on to the dialog; others in janela are not forwarded. While a
  // save runs the dialog gets no close handler and Cancelar is disabled, so neither way out calls
  // aoFechar before the save ends.
  const { visivel, aoFechar, aoSumir } = janela;
  return (
    <Dialogo
      visivel={visivel}
      semPerda
      icone="pricetag"
      titulo="Nova categoria"
      mensagem={
        direcao === 'entrada'
          ? 'Ela ficará disponível para entradas e contas a receber.'
          : 'Ela ficará disponível para saídas e contas a pagar.'
      }
      aoPedirFechar={salvando ? undefined : aoFechar}
      aoSumir={aoSumir}
      acoes={[
        {
          texto: 'Salvar',
          tom: 'info',
          aoTocar: aoSalvar,
          ocupado: salvando,
          textoOcupada: 'Salvando...',
        },
        { texto: 'Cancelar', aoTocar: aoFechar, desabilitado: salvando },
      ]}
    >
      <ComFaltas de={faltas}>
        <Campo
          nome="nome"
          rotulo="Nome da categoria"
          dica="Ex.: Aluguel, tráfego pago, estoque"
          valor={nome}
          aoMudar={aoMudar}
          autoFocus
          style={{ marginTop: 12 }}
        />
      </ComFaltas>
    </Dialogo>
  );
}
