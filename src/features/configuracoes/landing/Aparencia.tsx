/*
 * Lets the user pick a ready-made look and then refine its style and colours. The edited theme
 * belongs to the parent: each choice goes up through `aoMudar` as the fields that change, and
 * comes back in `tema`. Picking a look may first ask whether the user's own texts are to be
 * replaced, and that answer is the only thing about the theme kept here. One colour picker serves
 * the whole palette and is told at opening which field it is for.
 */
import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';

import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Cartao } from '@/ui/pagina/Cartao';
import { useEstreita } from '@/ui/larguras';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, petala } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { sanitizarCorHex } from '../cores';
import { SeletorCor, type EscolhaCor } from '../pecas/SeletorCor';
import { CartoesTema } from './CartoesTema';
import { Escolhas } from './Escolhas';
import { PALETA, ROTULOS_CORES_LANDING } from './opcoes';
import { aplicarTemaSegmento, temTextoProprio, type CoresDiduramento, type TemaEditado } from './tema';

interface Props {
  /**
   * Null also leaves out the pill beside the title, so that no state is claimed too early.
   */
  tema: TemaEditado;
  /** Null: not known. */
  publicada: boolean | null;
  coresDiduramento: CoresDiduramento;
  /**
   * Takes only the fields that change; the parent has to merge them into the theme.
   */
  aoMudar: (campos: Partial<TemaEditado>) => void;
}

/**
 * Three answers, kept apart by the caller: true replaces the texts, false keeps them, null gives
 * up the change of look altogether.
 */
const TROCAR_TEXTOS = {
  tipo: 'warning',
  titulo: 'Trocar também os textos da página?',
  mensagem: 'Os textos que você escreveu dão lugar aos textos prontos deste modelo.',
  opcoes: [
    { valor: true, texto: 'Trocar textos', tom: 'warning' },
    { valor: false, texto: 'Manter os meus' },
  ],
  // The system's back leaves the look as it was too.
  aoVoltar: null,
} as const;

/** A ready-made look to begin with, and its colours one by one. */
export function Aparencia({ tema, publicada, coresDiduramento, aoMudar }: Props) {
  const seletor = useAbertura<EscolhaCor>();
  // Sets the palette's columns: a basis of 45% puts two keys in a row on a narrow screen, 30% puts
  // three in a row elsewhere. The keys grow to fill what is left.
  const estreita = useEstreita();
  // Whoever has kept their texts once tries the looks without being asked again.
  const [mantemTextos, setMantemTextos] = useState(false);
  const [escolherTema] = useAcaoUnica(async (id: string) => {
    // Tapping the look in use must change nothing, or it would put the look's own colours over
    // those refined since.
    if (id === tema.tema_base) return;
    // Without texts of their own the user isn't asked and the look's texts come in. With them, the
    // question comes up unless they were kept before, in which case this is false at once.
    const trocaTextos =
      !temTextoProprio(tema) || (!mantemTextos && (await dialogos.perguntar<boolean | null>(TROCAR_TEXTOS)));
    // Has to come before the next test, which would take null for "keep my texts" and remember it.
    if (trocaTextos === null) return;
    if (!trocaTextos) setMantemTextos(true);
    // Animates the next change of layout, so it must stand before the call that causes one.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    aoMudar(aplicarTemaSegmento(id, trocaTextos));
  });
  return (
    <Cartao
      titulo="Tema e aparência"
      apoio="Comece com um modelo pronto e refine o visual em poucos toques."
      aoLado={
        publicada === null ? null : (
          <Pilula
            texto={publicada ? 'Ativa' : 'Pausada'}
            icone={publicada ? 'checkmark-circle' : 'pause-circle'}
            tom={publicada ? 'verde' : undefined}
            style={estilos.pilula}
          />
        )
      }
    >
      <View style={estilos.corpo}>
        <CartoesTema escolhido={tema.tema_base} aoEscolher={(id) => void escolherTema(id)} />
        <Escolhas campo="estilo_visual" tema={tema} aoMudar={aoMudar} />
        <View style={estilos.grupo}>
          <Texto papel="subrotulo">Paleta da página</Texto>
          <View style={estilos.paleta}>
            {PALETA.map(({ campo, label, reserva }) => {
              // Only these two fields have a colour to inherit; the others go straight to the
              // palette's own reserve.
              const doDiduramento =
                campo === 'cor_primaria' || campo === 'cor_secundaria'
                  ? coresDiduramento?.[campo]
                  : undefined;
              // Tried from the inside out: the theme's colour, then the inherited one, then the
              // reserve. The swatch thus has a colour even where the field is empty.
              const cor = sanitizarCorHex(tema[campo], sanitizarCorHex(doDiduramento, reserva));
              return (
                <Toque
                  key={campo}
                  rotulo={`Alterar ${label}`}
                  onPress={() =>
                    seletor.abrir({
                      sobretitulo: 'Landing page',
                      titulo: ROTULOS_CORES_LANDING[campo],
                      cor: tema[campo] || doDiduramento,
                      padrao: '#2563eb',
                      // `campo` is the one of the key that was tapped, so the shared picker
                      // changes that field alone.
                      aoEscolher: (nova) => aoMudar({ [campo]: nova }),
                    })
                  }
                  style={[estilos.tecla, { flexBasis: estreita ? '45%' : '30%' }]}
                >
                  <View style={[estilos.cor, { backgroundColor: cor }]} />
                  <Texto papel="pilula" cor={cores.marinho} encolher style={estilos.nome}>
                    {label}
                  </Texto>
                </Toque>
              );
            })}
          </View>
        </View>
      </View>
      <SeletorCor de={seletor} />
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  pilula: { alignSelf: 'flex-start' },
  corpo: { gap: 12 },
  grupo: { gap: 6 },
  paleta: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tecla: {
    flexGrow: 1,
    minWidth: 0,
    height: 48,
    borderWidth: 1,
    borderColor: cores.linhaCampo,
    borderRadius: 16,
    paddingLeft: 8,
    paddingRight: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
  },
  cor: { width: 26, height: 26, borderWidth: 1, borderColor: cores.vidroEscuro, ...petala(26) },
  nome: { flexShrink: 1 },
});
