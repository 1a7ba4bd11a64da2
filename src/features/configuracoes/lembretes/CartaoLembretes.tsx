/*
 * Shows the reminder rules as a switch, a list of rows and a button that adds one, all held in the
 * record passed in. Rows keep no state: each edit comes back as changed fields and is merged into
 * the row with the same id. The form parts are named "lembretes" for the list and by row id inside
 * it, the same names conferirLembretes puts in its refusals, so they have to change together.
 * Switching reminders off dims the rows and locks their fields but keeps them in the record.
 */
import { View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { dialogos } from '@/ui/dialogos/dialogos';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Nota } from '@/ui/pagina/Nota';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Texto } from '@/ui/Texto';

import { Leitura } from '../pecas/Leitura';
import type { Configuracoes } from '../useConfiguracoes';
import { novoLembreteUi, type LembreteUi } from './lembretes';
import { LinhaLembrete } from './LinhaLembrete';

/** When clients are reminded of their appointment. */
export function CartaoLembretes({ registro }: { registro: Configuracoes['lembretes'] }) {
  // List edits hand mudar a function, so they start from the rows it passes in and not from those
  // of this render; the switch sets a single field and needs no earlier value.
  const { dados, mudar } = registro;
  // Keeps the list from becoming empty: with two rows one goes, with one row the list stays as it
  // is and a dialog points to the switch instead. conferirLembretes would refuse an empty list
  // even with reminders off.
  const remover = (linha: LembreteUi) => {
    if (dados && dados.linhas.length > 1) {
      // Matches by id, not by position or content, since two rows may hold the same amount and
      // unit.
      mudar(({ linhas }) => ({ linhas: linhas.filter(({ id }) => id !== linha.id) }));
      return;
    }
    void dialogos.avisar({
      tipo: 'warning',
      titulo: 'Mantenha uma regra',
      mensagem:
        'Deixe pelo menos um lembrete cadastrado. Se não quiser enviar lembretes, desative a opção Enviar lembretes.',
    });
  };
  // A new row starts from 60 minutes, which novoLembreteUi turns into "1" and "horas".
  return (
    <Cartao titulo="Lembretes de agendamento" style={{ gap: 8 }}>
      <Leitura registro={registro} espera="Carregando...">
        {dados && (
          <>
            <LinhaInterruptor
              sobretitulo="WhatsApp"
              titulo="Enviar lembretes aos clientes"
              apoio="Defina quando o cliente deve ser lembrado antes do horário marcado."
              ligado={dados.ativos}
              aoMudar={(ativos) => mudar({ ativos })}
            />
            {dados.migracaoPendente && (
              <Nota
                tipo="warning"
                texto="A configuração de lembretes ainda não está disponível no servidor. O comportamento histórico permanece até a atualização do backend."
              />
            )}
            <ParteFormulario nome="lembretes" valor={dados.linhas} folga={4}>
              <View style={{ gap: 8 }}>
                {dados.linhas.map((linha, i) => (
                  <LinhaLembrete
                    key={linha.id}
                    numero={i + 1}
                    lembrete={linha}
                    desabilitado={!dados.ativos}
                    aoMudar={(campos) =>
                      mudar(({ linhas }) => ({
                        linhas: linhas.map((outra) =>
                          outra.id === linha.id ? { ...outra, ...campos } : outra,
                        ),
                      }))
                    }
                    aoRemover={() => remover(linha)}
                  />
                ))}
              </View>
            </ParteFormulario>
            <Botao
              variante="pequeno"
              icone="add"
              texto="Adicionar lembrete"
              desabilitado={!dados.ativos}
              aoTocar={() => mudar(({ linhas }) => ({ linhas: [...linhas, novoLembreteUi(60)] }))}
            />
            <Texto papel="apoio">
              Os lembretes usam as mesmas regras do WEB. Se um horário de envio já tiver passado, ele é
              ignorado automaticamente.
            </Texto>
          </>
        )}
      </Leitura>
    </Cartao>
  );
}
