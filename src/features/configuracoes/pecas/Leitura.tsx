import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTentarDeNovo, type Tentavel } from '@/components/tela/useTentarDeNovo';
import { emVozAlta } from '@/ui/base/plataforma';
import { Botao } from '@/ui/teclas/Botao';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  registro: {
    dados: object | null;
    erro: string | null;
    carregando: boolean;
    consulta: Tentavel;
  };
  /** "Carregando horários..." */
  espera: string;
  children?: ReactNode;
}

/** A card's content once its record is there; until then that it is on its way, or failed and can be tried again. */
export function Leitura({ registro, espera, children }: Props) {
  // What is unsaved in a section is the page's.
  const tentarDeNovo = useTentarDeNovo({ semPerda: true });
  if (registro.dados) return children;
  return (
    <View style={estilos.linha} {...emVozAlta}>
      {registro.erro && !registro.carregando ? (
        <>
          <Texto papel="apoio" cor={cores.textoErro} style={estilos.texto}>
            {registro.erro}
          </Texto>
          <Botao
            variante="pequeno"
            icone="refresh"
            texto="Tentar novamente"
            aoTocar={() => void tentarDeNovo(registro.consulta)}
          />
        </>
      ) : (
        <>
          <Rodinha tamanho={22} />
          <Texto papel="apoio">{espera}</Texto>
        </>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: { minHeight: 56, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  texto: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
});
