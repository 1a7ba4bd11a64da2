/*
 * Draws the entry types as a radio group of cards, with the draft's type marked and the types that
 * podeTrocarTipo refuses disabled. It keeps no selection of its own: a press hands the type to the
 * owner, and the mark moves once the owner passes a changed draft back.
 */
import { StyleSheet, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { podeTrocarTipo, type RascunhoLancamento } from '../modelo/lancamento';
import { TIPOS_LANCAMENTO, type TipoLancamento } from '../modelo/tabelas';

interface Props {
  rascunho: RascunhoLancamento;
  /**
   * May be called with the type that is already chosen, so the owner has to cope with a repeat.
   */
  aoEscolher: (tipo: TipoLancamento) => void;
}

/** Whether money moved or will move, and which way. A record being changed keeps to its own table. */
export function CartoesTipo({ rascunho, aoEscolher }: Props) {
  return (
    <View accessibilityRole="radiogroup" style={estilos.grade}>
      {TIPOS_LANCAMENTO.map(({ valor, label, subtitulo, icon, tom }) => {
        const escolhido = valor === rascunho.tipoLancamento;
        // Asked with the whole draft, since the answer can depend on the record being edited. A
        // refused card stays visible, faded to 0.4.
        const pode = podeTrocarTipo(rascunho, valor);
        const cor = tons[tom];
        return (
          <Toque
            key={valor}
            papel="radio"
            rotulo={`${label}, ${subtitulo}`}
            marcado={escolhido}
            desabilitado={!pode}
            onPress={() => aoEscolher(valor)}
            style={[
              estilos.cartao,
              escolhido && { backgroundColor: cor.palido, borderColor: cor.forte },
              !pode && estilos.fora,
            ]}
          >
            <View style={estilos.cabeca}>
              <Petala icone={icon} tamanho={28} tamanhoIcone={17} fundo={cor.fundo} cor={cor.forte} />
              <Texto
                papel="rotulo"
                peso={700}
                cor={escolhido ? cor.texto : undefined}
                encolher
                style={estilos.nome}
              >
                {label}
              </Texto>
              {escolhido && <Icone nome="checkmark-circle" tamanho={20} cor={cor.forte} />}
            </View>
            <Texto papel="dica" cor={escolhido ? cores.apoioForte : undefined}>
              {subtitulo}
            </Texto>
          </Toque>
        );
      })}
    </View>
  );
}

/**
 * A basis of 45% with growth puts two cards on a line where the 8 point gap fits in the spare 10%;
 * three would need 135%. A last card left alone grows to the full width. The border is 2 wide
 * whether chosen or not, so choosing changes colours without moving the layout.
 */
const estilos = StyleSheet.create({
  grade: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cartao: {
    flexGrow: 1,
    flexBasis: '45%',
    minHeight: 64,
    borderRadius: raios.campo,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
    paddingVertical: 8,
    paddingHorizontal: 10,
    gap: 4,
  },
  fora: { opacity: 0.4 },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  nome: { flex: 1 },
});
