import { View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import type { NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { espaco } from '@/ui/tema';

interface Acao {
  texto: string;
  icone: NomeIcone;
  ocupado?: boolean;
  aoTocar: () => void;
}

/** What is done most, in one row; the first is the lead. */
export function AcoesEquipe({ acoes }: { acoes: readonly Acao[] }) {
  const estreita = useEstreita();
  return (
    <View style={{ flexDirection: 'row', gap: estreita ? 6 : 8, paddingHorizontal: espaco.tela }}>
      {acoes.map((acao, i) => (
        <Botao
          key={acao.texto}
          {...acao}
          variante={i === 0 ? 'primario' : 'secundario'}
          compacto
          aoLado={i > 0}
          // On a narrow phone the longest name needs more than a third.
          style={estreita ? { flexGrow: 1, flexShrink: 1 } : { flex: 1 }}
        />
      ))}
    </View>
  );
}
