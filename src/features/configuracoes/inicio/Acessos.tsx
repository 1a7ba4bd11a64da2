/*
 * Draws a grid of four shortcuts into sections of the settings, each with a short value under its
 * name. The values come from records that config already holds; they are put into one list, and a
 * single loop draws the keys and opens the chosen section through config.abrir. Nothing is fetched
 * or saved here, so a count follows its record as soon as that changes.
 */
import { StyleSheet, View } from 'react-native';

import { contar } from '@/lib/texto';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Petala } from '@/ui/Petala';
import { cores, espaco, raios, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { NOMES_REDES } from '../empresa/redes';
import type { ChaveSecao } from '../secao';
import type { PropsSecao } from '../useConfiguracoes';
import { COMODIDADES } from '../tabelas';
import { TituloInicio } from './TituloInicio';

interface Acesso {
  /**
   * Also the React key of the shortcut, so two entries can't share a section.
   */
  secao: ChaveSecao;
  icone: NomeIcone;
  tom: Tom;
  nome: string;
  /**
   * Shown under the name and joined to it in the key's label, so it has to make sense when read
   * aloud after the name.
   */
  valor: string;
}

/** What is changed now and then: photos, amenities, profiles, links. */
export function Acessos({ config }: PropsSecao) {
  // While this is missing, amenities and profiles show a dash. A record with nothing set is
  // counted as 0 instead, which keeps "none" apart from "not known".
  const empresa = config.empresa.registro.dados;
  // On a narrow screen the arrow is left out, which gives its width to the texts.
  const estreita = useEstreita();
  // An empty list still counts as read: it is truthy, so it goes to contar with 0 and not to the
  // dash.
  const fotos = config.landing.fotos.dados?.lista;
  // The counts come from what is filled in: with instagram and tiktok set and the other two
  // networks empty, the filter keeps 2.
  const acessos: Acesso[] = [
    {
      secao: 'galeria',
      icone: 'images-outline',
      tom: 'azul',
      nome: 'Galeria',
      valor: fotos ? contar(fotos.length, 'foto') : '—',
    },
    {
      secao: 'comodidades',
      icone: 'cafe-outline',
      tom: 'petroleo',
      nome: 'Comodidades',
      valor: empresa ? contar(COMODIDADES.filter(({ key }) => empresa[key]).length, 'ativa') : '—',
    },
    {
      secao: 'redes',
      icone: 'at-outline',
      tom: 'rosa',
      nome: 'Redes sociais',
      valor: empresa ? contar(NOMES_REDES.filter((rede) => empresa[rede]).length, 'link') : '—',
    },
    {
      secao: 'compartilhamento',
      icone: 'share-social-outline',
      tom: 'violeta',
      nome: 'Compartilhar',
      valor: 'Página / Duzava',
    },
  ];
  return (
    <View>
      <TituloInicio titulo="Acessos rápidos" apoio="Conteúdo e divulgação" />
      <View style={estilos.grade}>
        {acessos.map(({ secao, icone, tom, nome, valor }) => (
          <Toque
            key={secao}
            rotulo={`${nome}, ${valor}`}
            onPress={() => config.abrir(secao)}
            style={estilos.acesso}
          >
            <Petala icone={icone} tamanho={36} fundo={tons[tom].fundo} cor={tons[tom].forte} />
            <View style={estilos.textos}>
              <Texto papel="rotulo" peso={700} encolher style={estilos.nome}>
                {nome}
              </Texto>
              <Texto papel="rotuloCampo" peso={400} encolher>
                {valor}
              </Texto>
            </View>
            {!estreita && <Icone nome="chevron-forward" tamanho={16} cor={cores.sutil} />}
          </Toque>
        ))}
      </View>
    </View>
  );
}

/**
 * A basis of 45% lets two shortcuts fit in a row but not three, and growing fills what the gap
 * leaves over.
 */
const estilos = StyleSheet.create({
  grade: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: espaco.tela },
  acesso: {
    flexGrow: 1,
    flexBasis: '45%',
    minWidth: 0,
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 10,
    paddingRight: 8,
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.indicador,
  },
  textos: { flex: 1, minWidth: 0 },
  nome: { lineHeight: 18 },
});
