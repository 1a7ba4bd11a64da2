import { View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';

interface Props {
  texto: string;
  relendo: boolean;
  aoReler: () => void;
}

/** What is shown was read before the last change: why, and how to bring it up to date. */
export function FaltaReler({ texto, relendo, aoReler }: Props) {
  return (
    <View style={{ gap: 8 }}>
      <FaixaMensagem tipo="error" texto={texto} />
      <Botao
        variante="pequeno"
        icone="refresh"
        texto="Tentar novamente"
        ocupado={relendo}
        aoTocar={aoReler}
      />
    </View>
  );
}
