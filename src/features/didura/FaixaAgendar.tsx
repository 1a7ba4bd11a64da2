/*
 * Draws the strip that starts a manual booking: a title, one key and a line of help below. The
 * wording follows the user's role, and the layout follows two measures, a narrow screen and large
 * text. Touching the key calls `aoAgendar`; the strip itself opens nothing.
 */
import { StyleSheet, View } from 'react-native';

import { Icone } from '@/ui/Icone';
import { useEstreita, useTextoGrande } from '@/ui/larguras';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';
import { cores, espaco } from '@/ui/tema';

interface Props {
  /**
   * Changes the title and the help text; layout and action are the same for both roles.
   */
  ehProfissional: boolean;
  aoAgendar: () => void;
}

/** The way into a manual booking. */
export function FaixaAgendar({ ehProfissional, aoAgendar }: Props) {
  // Narrow and large can both hold at once. In the key's style list the later entry wins, so its
  // width is then 'auto' and not 154, while the smaller paddings of the narrow form stay.
  const estreita = useEstreita();
  const grande = useTextoGrande();
  // With large text the row becomes a column. The texts then drop `flex: 1`, which would act on
  // the height there instead of taking the width left beside the key.
  return (
    <View style={estilos.faixa}>
      <View style={[estilos.linha, grande && estilos.empilhada]}>
        <View style={!grande && estilos.textos}>
          <Texto papel="sobretitulo">CADASTRO MANUAL</Texto>
          <Texto papel="tituloCartao" titulo style={estreita && estilos.tituloEstreito}>
            {ehProfissional ? 'Didurar cliente' : 'Diduramento rápido'}
          </Texto>
        </View>
        <Toque
          rotulo="Criar agendamento manual"
          onPress={aoAgendar}
          style={[estilos.tecla, estreita && estilos.teclaEstreita, grande && estilos.teclaLarga]}
        >
          <Icone nome="calendar" tamanho={20} cor={cores.iconeEscolhido} />
          <Texto
            papel="subrotulo"
            cor={cores.marinho}
            style={[estilos.textoTecla, estreita && estilos.textoEstreito]}
          >
            Criar agendamento manual
          </Texto>
        </Toque>
      </View>
      <Texto papel="dica" style={estilos.apoio}>
        {ehProfissional
          ? 'Crie um atendimento diretamente na sua agenda usando apenas os serviços que você realiza.'
          : 'Localize o cliente, escolha os serviços e use as mesmas regras da Duzava WEB.'}
      </Texto>
    </View>
  );
}

/**
 * The strip has 12 of padding on the left and 7 on the right. The wide key's margin of -5 brings
 * its left blank to 7 as well, so it sits evenly once it fills the strip.
 */
const estilos = StyleSheet.create({
  faixa: {
    marginTop: 8,
    marginHorizontal: espaco.tela,
    paddingTop: 7,
    paddingRight: 7,
    paddingBottom: 8,
    paddingLeft: 12,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
  },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  empilhada: { flexDirection: 'column', alignItems: 'stretch', gap: 6 },
  textos: { flex: 1, minWidth: 0 },
  tituloEstreito: { fontSize: 15 },
  tecla: {
    width: 174,
    minHeight: 44,
    paddingLeft: 12,
    paddingRight: 10,
    borderRadius: 15,
    borderBottomLeftRadius: 5,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: cores.proximoPasso,
  },
  teclaEstreita: { width: 154, paddingLeft: 8, paddingRight: 8, gap: 6 },
  teclaLarga: { width: 'auto', marginLeft: -5, borderBottomLeftRadius: 15 },
  textoTecla: { flex: 1, lineHeight: 16 },
  textoEstreito: { fontSize: 13 },
  apoio: { marginTop: 4, paddingRight: 5 },
});
