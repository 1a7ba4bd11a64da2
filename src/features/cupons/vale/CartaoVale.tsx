/*
 * Draws one gift card in two sizes from the same data, with grande picking the large face over the
 * small one. The amount comes from valor_inicial, so spending from the card never changes what is
 * printed here; the balance is shown by the callers. The card's state alters only the colours, the
 * flowers and the shadow, and a narrow screen alters only the large face. Font scaling is held at
 * 1 throughout because both faces have fixed heights.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import flor from '@assets/vale-flor.webp';
import flores from '@assets/vale-flores.webp';
import { moedaCupom } from '@/services/cupons';
import type { ValePresente } from '@/services/valePresente';
import { Icone } from '@/ui/Icone';
import { Imagem } from '@/ui/Imagem';
import { useEstreita } from '@/ui/larguras';
import { cores, gradientesVale, sombras } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { nomeNoVale } from './regras';

/** The gift card as it would lie in the hand: the amount sold, and its code. */
export function CartaoVale({ v, grande = false }: { v: ValePresente; grande?: boolean }) {
  // Read for both sizes, as a hook has to run on every render, though only the large face uses the
  // answer.
  const estreita = useEstreita();
  // Whatever isn't 'ativo', an order still waiting for payment included, gets the inactive
  // gradient and flowers at 0.35 opacity, and no shadow.
  const ativo = v.situacao === 'ativo';
  // Relies on moedaCupom putting a no-break space between sign and amount: "R$ 150,00" gives "R$"
  // and "150,00", so the large face can print the sign smaller. A plain space here would not match
  // it.
  const [sinal, quantia] = moedaCupom(v.valor_inicial).split('\u00a0');
  // False on the small face and possibly an empty string on the large one; the next line turns
  // both into no suffix. "Ana" on the large face gives "VALE-PRESENTE · ANA".
  const presenteado = grande && nomeNoVale(v.presenteado_nome).toUpperCase();
  const nome = presenteado ? ` · ${presenteado}` : '';
  return (
    <LinearGradient
      colors={ativo ? gradientesVale.ativo : gradientesVale.inativo}
      start={{ x: 0, y: 0.1 }}
      end={{ x: 1, y: 0.9 }}
      style={[
        grande ? estilos.grande : estilos.pequeno,
        grande && estreita && estilos.baixo,
        grande && ativo && sombras.vale,
      ]}
    >
      <Imagem
        source={grande ? flores : flor}
        contentFit="contain"
        contentPosition="bottom right"
        style={[estilos.flores, !ativo && estilos.apagadas]}
      />
      <View style={grande ? estilos.dentroGrande : estilos.dentro}>
        <View style={estilos.linha}>
          <Texto
            papel={grande ? 'status' : 'tecla'}
            peso={700}
            cor={cores.branco}
            linhas={grande ? 2 : 1}
            maxFontSizeMultiplier={1}
            style={estilos.cresce}
          >
            {`VALE-PRESENTE${nome}`}
          </Texto>
          <Icone nome="gift-outline" tamanho={grande ? 24 : 16} cor={cores.branco} />
        </View>
        <View style={[estilos.meio, grande && estilos.metade]}>
          {grande ? (
            <Texto
              papel={estreita ? 'quantiaValeEstreita' : 'quantiaVale'}
              cor={cores.branco}
              encolher
              maxFontSizeMultiplier={1}
            >
              <Texto papel="tituloSecao" cor={cores.branco} maxFontSizeMultiplier={1}>
                {`${sinal} `}
              </Texto>
              {quantia}
            </Texto>
          ) : (
            <Texto papel="tituloSecao" cor={cores.branco} encolher maxFontSizeMultiplier={1}>
              {moedaCupom(v.valor_inicial)}
            </Texto>
          )}
        </View>
        <View
          style={[
            estilos.codigo,
            grande ? estilos.codigoGrande : estilos.codigoPequeno,
            grande && estreita && estilos.codigoEstreito,
          ]}
        >
          <Texto
            papel={grande ? (estreita ? 'nome' : 'codigoVale') : 'tecla'}
            peso={700}
            cor={cores.branco}
            encolher
            maxFontSizeMultiplier={1}
            selectable={grande}
          >
            {v.codigo_exibicao ?? ''}
          </Texto>
        </View>
      </View>
    </LinearGradient>
  );
}

/**
 * Later entries of a style array win, so baixo and codigoEstreito must follow the large styles
 * they trim: the height goes from 232 to 208, the code's width limit from 66% to 60%. On the small
 * face, 88 less 16 of padding and 22 for the code leaves 50 for heading and amount.
 */
const estilos = StyleSheet.create({
  grande: { height: 232, borderRadius: 28, borderBottomRightRadius: 10, overflow: 'hidden' },
  baixo: { height: 208 },
  pequeno: { width: 136, height: 88, borderRadius: 16, borderBottomRightRadius: 6, overflow: 'hidden' },
  flores: { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0 },
  apagadas: { opacity: 0.35 },
  dentroGrande: { flex: 1, padding: 20 },
  dentro: { flex: 1, paddingHorizontal: 9, paddingVertical: 8 },
  linha: { flexDirection: 'row', alignItems: 'flex-start', gap: 6 },
  cresce: { flex: 1, letterSpacing: 0.4 },
  meio: { flex: 1, justifyContent: 'center' },
  metade: { width: '60%' },
  codigo: {
    alignSelf: 'flex-start',
    borderStyle: 'dashed',
    borderColor: cores.branco,
    justifyContent: 'center',
  },
  codigoGrande: { height: 44, maxWidth: '66%', borderWidth: 1.5, borderRadius: 14, paddingHorizontal: 14 },
  codigoEstreito: { maxWidth: '60%', paddingHorizontal: 10 },
  codigoPequeno: { height: 22, maxWidth: '100%', borderWidth: 1, borderRadius: 7, paddingHorizontal: 5 },
});
