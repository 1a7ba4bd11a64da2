import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { NiviAvatar } from '@/components/NiviAvatar';
import { useTeclado } from '@/lib/device/teclado';
import type { StatusOnboarding } from '@/services/onboarding';
import { useEtapaFalada } from '@/ui/base/useEtapaFalada';
import { Icone } from '@/ui/Icone';
import { Pente } from '@/ui/Pente';
import { Rodinha } from '@/ui/Rodinha';
import { cores, espaco, petala, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { ChipEtapa } from './ChipEtapa';
import { ETAPAS_ONBOARDING } from './etapas';
import type { Assistente } from './useAssistente';

/** More teeth than this would be too fine to count. */
const DENTES = 12;

const NOMES = ETAPAS_ONBOARDING.map(({ titulo }) => titulo);

/** Who is speaking, how far the company has come, and the way to every step. */
export function Cabecalho({ nivi }: { nivi: Assistente }) {
  const insets = useSafeAreaInsets();
  useEtapaFalada(NOMES, nivi.passo);
  const teclado = useTeclado();
  const { height } = useWindowDimensions();
  // A small phone needs the room for what is typed.
  const recolhido = teclado.visivel && height < 760;
  return (
    <View style={[estilos.cabeca, { paddingTop: insets.top + 4 }]}>
      <View style={estilos.linha}>
        <NiviAvatar tamanho={44} />
        <View style={estilos.textos}>
          <Texto papel="tituloSecao" titulo style={{ lineHeight: 22 }}>
            Nivi
          </Texto>
          <Texto papel="apoio" linhas={2}>
            Sua assistente QAV Duzava
          </Texto>
        </View>
        <Toque rotulo="Continuar depois" onPress={() => void nivi.fechar()} style={estilos.depois}>
          <Texto papel="subrotulo" cor={cores.marinho} style={estilos.textoDepois}>
            {'Continuar\ndepois'}
          </Texto>
          {nivi.esperandoSair ? <Rodinha tamanho={20} /> : <Icone nome="close" tamanho={20} />}
        </Toque>
      </View>
      {recolhido ? (
        <View style={{ height: 10 }} />
      ) : (
        <>
          <Progresso progresso={nivi.status.progresso} />
          <Trilha nivi={nivi} />
        </>
      )}
    </View>
  );
}

function Progresso({ progresso: { percentual, feitos, total } }: Pick<StatusOnboarding, 'progresso'>) {
  return (
    <View style={estilos.progresso}>
      <Pente
        valor={percentual / 100}
        dentes={total > 0 && total <= DENTES ? total : DENTES}
        altura={8}
        rotulo="Progresso"
        style={estilos.pente}
      />
      <Texto papel="pilula" peso={700} cor={cores.destaque}>
        {`${feitos}/${total}`}
      </Texto>
    </View>
  );
}

/** Between two steps. */
const ENTRE = 8;

/** The steps in a row that keeps the current one in the middle. */
function Trilha({ nivi: { status, passo, irPara } }: { nivi: Assistente }) {
  const rolagem = useRef<ScrollView>(null);
  const larguras = useRef<number[]>(ETAPAS_ONBOARDING.map(() => 0));
  const { width: janela } = useWindowDimensions();
  const centrar = (indice: number, animated: boolean) => {
    const ate = larguras.current.slice(0, indice + 1);
    if (ate.includes(0)) return;
    const meio = ate.reduce((x, largura) => x + largura + ENTRE, espaco.tela) - ENTRE - ate[indice]! / 2;
    rolagem.current?.scrollTo({ x: Math.max(0, meio - janela / 2), animated });
  };
  const atual = useRef(centrar);
  useEffect(() => {
    atual.current = centrar;
  });
  useEffect(() => atual.current(passo, true), [passo]);
  return (
    <ScrollView
      ref={rolagem}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0 }}
      contentContainerStyle={estilos.trilha}
    >
      {ETAPAS_ONBOARDING.map((etapa, i) => (
        <View
          key={etapa.id}
          onLayout={({ nativeEvent: { layout } }) => {
            // A chip before the current one that is done loses its mark, and moves all that follow.
            const nova = !larguras.current[i];
            larguras.current[i] = layout.width;
            centrar(passo, !nova);
          }}
        >
          <ChipEtapa status={status} indice={i} atual={i === passo} aoTocar={() => irPara(i)} />
        </View>
      ))}
    </ScrollView>
  );
}

const estilos = StyleSheet.create({
  cabeca: {
    backgroundColor: cores.cartao,
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
    borderBottomWidth: 1,
    borderColor: cores.linha,
    overflow: 'hidden',
  },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: espaco.tela },
  textos: { flex: 1, minWidth: 0 },
  depois: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: 14,
    paddingRight: 10,
    backgroundColor: cores.quieto,
    ...petala(44, 'baixoEsquerda'),
  },
  textoDepois: { lineHeight: 16 },
  progresso: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingTop: 8,
    paddingHorizontal: espaco.tela,
  },
  pente: { flex: 1 },
  trilha: { gap: ENTRE, paddingTop: 10, paddingBottom: 12, paddingHorizontal: espaco.tela },
});
