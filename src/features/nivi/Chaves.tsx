import { View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { useEstreita } from '@/ui/larguras';
import { Rodape } from '@/ui/pagina/Rodape';
import { useAssentado } from '@/ui/teclas/useAssentado';

import { itemEssencial, rotuloContinuar } from './etapas';
import type { Assistente } from './useAssistente';

const TIPOS = { erro: 'error', ok: 'success', '': 'neutra' } as const;

/** What was said last, and the keys that lead on, back and past a step. */
export function Chaves({ nivi, aoContinuar }: { nivi: Assistente; aoContinuar: () => Promise<unknown> }) {
  const { status, etapa, passo, mensagem, ocupado, executar, salvarEstado, irPara, avancar } = nivi;
  const estreita = useEstreita();
  // The same keys do something else on every step.
  const assentadas = useAssentado(passo);
  const pulavel = (etapa === 'empresa' || etapa === 'horario') && !itemEssencial(status, etapa)?.feito;
  const pular = () =>
    executar(async () => {
      await salvarEstado({ pular: etapa });
      avancar();
    });
  return (
    <Rodape
      acima={
        mensagem && (
          <FaixaMensagem
            tipo={TIPOS[mensagem.tipo]}
            texto={mensagem.texto}
            style={{ marginTop: 4, marginBottom: 12 }}
          />
        )
      }
    >
      <View
        style={{
          flex: 1,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 10,
          pointerEvents: assentadas ? 'auto' : 'none',
        }}
      >
        {passo > 0 && (
          <Botao
            variante="secundario"
            aoLado
            texto="Voltar"
            desabilitado={ocupado}
            aoTocar={() => irPara(passo - 1)}
            style={{ width: 88 }}
          />
        )}
        {pulavel && <Botao variante="link" texto="Pular" desabilitado={ocupado} aoTocar={pular} />}
        <Botao
          texto={rotuloContinuar(status, etapa)}
          textoOcupado=""
          iconeDepois={estreita ? undefined : 'arrow-forward'}
          ocupado={ocupado}
          desabilitado={etapa === 'no_ar' && !status.pronto}
          aoTocar={() => void executar(aoContinuar)}
          style={{ flex: 1 }}
        />
      </View>
    </Rodape>
  );
}
