import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Ladrilho, type NomeLadrilho } from '../desenhos/Ladrilho';
import { LadrilhosHero } from '../desenhos/LadrilhosHero';
import { Gradiente } from '../Gradiente';
import { Icone, type NomeIcone } from '../Icone';
import { useEstreita } from '../larguras';
import { cores, espaco, raios } from '../tema';
import { Tecla } from '../teclas/Tecla';
import { Texto } from '../Texto';

type Props = {
  titulo: string;
  /** Not the app's own words: a long one takes two lines, as it would be too small on one. */
  tituloLivre?: boolean;
  /** The line below the title. */
  status?: string;
  corStatus?: string;
  iconeStatus?: NomeIcone;
  corIconeStatus?: string;
  /** The white badge beside the back key; on a screen without that key, plain small capitals. */
  selo?: string;
  iconeSelo?: NomeIcone;
  aoVoltar?: () => void;
  /** Read out for the back key, where "Voltar" alone doesn't tell. */
  rotuloVoltar?: string;
  aoAtualizar?: () => void;
  rotuloAtualizar?: string;
  atualizando?: boolean;
  /**
   * The area's own: one above, one or two beside the title, where a long one leaves room for one. Without a
   * refresh key pale tiles take their place.
   */
  ladrilhos?: readonly [NomeLadrilho, NomeLadrilho, NomeLadrilho?];
};

export function Hero({
  titulo,
  tituloLivre = false,
  status,
  corStatus = cores.apoioHero,
  iconeStatus,
  corIconeStatus = cores.destaque,
  selo,
  iconeSelo,
  aoVoltar,
  rotuloVoltar = 'Voltar',
  aoAtualizar,
  rotuloAtualizar = 'Atualizar',
  atualizando,
  ladrilhos = ['listras', 'pente', 'espelho'],
}: Props) {
  const insets = useSafeAreaInsets();
  // On a narrow phone a long badge or title needs the room of what is beside it.
  const estreita = useEstreita();
  const seloApertado = estreita && (selo?.length ?? 0) > 16;
  const tituloApertado = estreita && titulo.length > 20;
  const emDuasLinhas = tituloLivre && titulo.length > 20;
  return (
    <View style={[estilos.hero, emDuasLinhas && estilos.maisAlto]}>
      <Gradiente tipo="hero" style={[estilos.fundo, { top: -insets.top }]} />
      {!aoAtualizar && <LadrilhosHero />}
      <View style={estilos.linha}>
        {aoVoltar && (
          <Tecla rotulo={rotuloVoltar} icone="chevron-back" fundo={cores.cartao} aoTocar={aoVoltar} />
        )}
        {selo ? (
          <View style={aoVoltar ? estilos.selo : estilos.sobretitulo}>
            {iconeSelo && !seloApertado && (
              <Icone
                nome={iconeSelo}
                tamanho={14}
                cor={aoVoltar ? cores.iconeEscolhido : cores.destaqueHero}
              />
            )}
            <Texto
              papel="sobretitulo"
              cor={aoVoltar ? cores.marinho : cores.destaqueHero}
              linhas={1}
              maxFontSizeMultiplier={1}
              style={estilos.encolhe}
            >
              {selo}
            </Texto>
          </View>
        ) : null}
        <View style={estilos.meio} />
        {aoAtualizar && (
          <>
            {!seloApertado && <Ladrilho nome={ladrilhos[0]} />}
            <Tecla
              rotulo={rotuloAtualizar}
              icone="refresh"
              canto="baixoEsquerda"
              fundo={cores.cartao}
              ocupado={atualizando}
              aoTocar={aoAtualizar}
              style={estilos.ultimo}
            />
          </>
        )}
      </View>
      <View style={estilos.linhaTitulo}>
        <View style={estilos.textos}>
          <Texto
            papel={emDuasLinhas ? 'tituloTelaFino' : 'tituloTela'}
            titulo
            encolher={!emDuasLinhas}
            linhas={2}
            maxFontSizeMultiplier={1.1}
            style={estilos.titulo}
          >
            {titulo}
          </Texto>
          {status ? (
            <View style={estilos.status}>
              {iconeStatus && <Icone nome={iconeStatus} tamanho={16} cor={corIconeStatus} />}
              <Texto
                papel="apoio"
                peso={500}
                cor={corStatus}
                encolher
                maxFontSizeMultiplier={1.1}
                style={estilos.textoStatus}
              >
                {status}
              </Texto>
            </View>
          ) : null}
        </View>
        {aoAtualizar && (
          <>
            <Ladrilho nome={ladrilhos[1]} />
            {ladrilhos[2] && !tituloApertado && (
              <View style={estilos.ultimo}>
                <Ladrilho nome={ladrilhos[2]} />
              </View>
            )}
          </>
        )}
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  hero: {
    minHeight: 104,
    paddingTop: 4,
    paddingBottom: 8,
    paddingHorizontal: espaco.tela,
    overflow: 'hidden',
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
  },
  maisAlto: { minHeight: 132 },
  fundo: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  linha: { flexDirection: 'row', alignItems: 'center', height: 44 },
  linhaTitulo: { flexDirection: 'row', marginTop: 4 },
  meio: { flex: 1, minWidth: 8 },
  ultimo: { marginLeft: 4 },
  encolhe: { flexShrink: 1 },
  selo: {
    flexShrink: 1,
    height: 28,
    marginLeft: 10,
    paddingLeft: 8,
    paddingRight: 12,
    borderRadius: 14,
    backgroundColor: cores.cartao,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  sobretitulo: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  textos: { flex: 1, minWidth: 0, paddingRight: 8 },
  // Room for accents and descenders, which would be cut off.
  titulo: { paddingVertical: 4, marginVertical: -4 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  textoStatus: { lineHeight: 16, flexShrink: 1 },
});
