/*
 * Draws a slim header with an optional key on each side, up to three lines of text in the middle,
 * and two decorative tiles that give way as the status gets longer. The length of the status and
 * the width of the screen decide together which tiles remain and in which form the status is set.
 * It keeps no state: busy marks and actions come from the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Ladrilho } from '@/ui/desenhos/Ladrilho';
import { Gradiente } from '@/ui/Gradiente';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, espaco, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

/**
 * Only the title is required. A key is drawn when its action is given, so leaving out `aoVoltar`
 * or `aoAtualizar` removes that key.
 */
type Props = {
  titulo: string;
  selo?: string;
  iconeSelo?: NomeIcone;
  status?: string;
  /**
   * Drawn only beside a status of up to 34 characters; the long form leaves it out to gain width.
   */
  iconeStatus?: NomeIcone;
  aoVoltar?: () => void;
  /** Where the left key leads somewhere else: out of the account, to the panel. */
  iconeVoltar?: NomeIcone;
  rotuloVoltar?: string;
  /**
   * Shows the left key as busy, as `atualizando` does for the refresh key.
   */
  voltando?: boolean;
  aoAtualizar?: () => void;
  rotuloAtualizar?: string;
  atualizando?: boolean;
};

/**
 * A longer status line takes the room of the comb, and on narrow phones a still longer one that of the scissors too. One
 * that names a search takes all there is, and a second line where it needs one.
 */
const STATUS_CURTO = 22;
/**
 * Counts on narrow phones alone: with 28 characters the scissors go there, but stay on a wider
 * screen.
 */
const STATUS_LONGO = 27;
/**
 * Beyond this both tiles go at any width, and the status may run over two lines.
 */
const STATUS_INTEIRO = 34;

/** The slim hero of screens that need their height: the agenda. */
export function HeroFino({
  titulo,
  selo,
  iconeSelo,
  status,
  iconeStatus,
  aoVoltar,
  iconeVoltar = 'chevron-back',
  rotuloVoltar = 'Voltar',
  voltando,
  aoAtualizar,
  rotuloAtualizar = 'Atualizar',
  atualizando,
}: Props) {
  const insets = useSafeAreaInsets();
  const estreita = useEstreita();
  // A missing status counts as 0, which leaves room for the tiles. "Atualizando agenda..." has 21
  // characters, so on a wider screen the comb stays too.
  const letras = status?.length ?? 0;
  // At 25 characters the comb is gone and the scissors stay at either width; at 30 they stay on
  // wider screens alone; at 35 neither is drawn.
  const longo = letras > STATUS_INTEIRO;
  // Text scaling is capped at 1 or 1.1 on the badge, the title and the long status, since the hero
  // has little height to give.
  return (
    <View style={estilos.hero}>
      <Gradiente tipo="hero" style={[estilos.fundo, { top: -insets.top }]} />
      {aoVoltar && (
        <Tecla
          rotulo={rotuloVoltar}
          icone={iconeVoltar}
          fundo={cores.cartao}
          ocupado={voltando}
          aoTocar={aoVoltar}
          style={estilos.tecla}
        />
      )}
      <View style={estilos.textos}>
        {selo ? (
          <View style={estilos.linha}>
            {iconeSelo && <Icone nome={iconeSelo} tamanho={13} cor={cores.destaqueHero} />}
            <Texto
              papel="sobretitulo"
              cor={cores.destaqueHero}
              linhas={1}
              maxFontSizeMultiplier={1.1}
              style={estilos.selo}
            >
              {selo}
            </Texto>
          </View>
        ) : null}
        <Texto papel="tituloTelaFino" titulo encolher maxFontSizeMultiplier={1.1}>
          {titulo}
        </Texto>
        {longo ? (
          <Texto
            papel="dica"
            peso={500}
            cor={cores.apoioHero}
            linhas={2}
            maxFontSizeMultiplier={1}
            style={estilos.statusLongo}
          >
            {status}
          </Texto>
        ) : status ? (
          <View style={estilos.linha}>
            {iconeStatus && <Icone nome={iconeStatus} tamanho={15} cor={cores.destaque} />}
            <Texto papel="apoio" peso={500} cor={cores.apoioHero} encolher style={estilos.status}>
              {status}
            </Texto>
          </View>
        ) : null}
      </View>
      <View style={estilos.ladrilhos}>
        {!estreita && letras <= STATUS_CURTO && <Ladrilho nome="pente" />}
        {!longo && (!estreita || letras <= STATUS_LONGO) && <Ladrilho nome="tesoura" />}
        {aoAtualizar && (
          <Tecla
            rotulo={rotuloAtualizar}
            icone="refresh"
            canto="baixoEsquerda"
            fundo={cores.cartao}
            ocupado={atualizando}
            aoTocar={aoAtualizar}
          />
        )}
      </View>
    </View>
  );
}

/**
 * `fundo` has no `top` here: it depends on the device's safe area and is added while drawing. The
 * texts' `minWidth: 0` lets them shrink between the keys.
 */
const estilos = StyleSheet.create({
  hero: {
    minHeight: 72,
    paddingTop: 2,
    paddingHorizontal: espaco.tela,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    overflow: 'hidden',
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
  },
  fundo: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  tecla: { marginTop: 4 },
  textos: { flex: 1, minWidth: 0 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  selo: { lineHeight: 14, flexShrink: 1 },
  status: { lineHeight: 16, flexShrink: 1 },
  statusLongo: { lineHeight: 13 },
  ladrilhos: { flexDirection: 'row', gap: 4, marginTop: 4, marginLeft: -4 },
});
