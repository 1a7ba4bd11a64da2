/*
 * Shows the chosen security question in a field and opens a sheet of radio rows to change it. The
 * choice belongs to the caller: `valor` comes in and `onChange` goes out, and only whether the
 * sheet is open is kept here. A tap on a row reports its id and closes the sheet; closing it by
 * other means reports nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PERGUNTAS_SEGURANCA, type PerguntaSeguranca } from '@/services/recuperarSenha';
import { Folha } from '@/ui/janelas/Folha';
import { Icone } from '@/ui/Icone';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

type Props = {
  /** The id of the chosen question. */
  valor: number | null;
  onChange: (id: number) => void;
  /**
   * Ids must be distinct: they are the row keys, and with a duplicate both rows would be marked
   * while the field showed the first one's text.
   */
  perguntas?: readonly PerguntaSeguranca[];
  /**
   * Only seen: while nothing is chosen, the field's label for screen readers is a fixed text.
   */
  placeholder?: string;
};

/** A field that picks one security question from a list. */
export function PerguntaSegurancaPicker({
  valor,
  onChange,
  perguntas = PERGUNTAS_SEGURANCA,
  placeholder = 'Escolha uma pergunta',
}: Props) {
  const [aberta, setAberta] = useState(false);
  // An id that isn't in `perguntas` counts as no choice: the field shows the placeholder and no
  // row is marked.
  const escolhida = perguntas.find((pergunta) => pergunta.id === valor);
  const fechar = () => setAberta(false);
  return (
    <>
      <Toque
        rotulo={escolhida ? `Pergunta de segurança: ${escolhida.texto}` : 'Escolher pergunta de segurança'}
        onPress={() => setAberta(true)}
        style={estilos.campo}
      >
        <Icone nome="shield-checkmark-outline" tamanho={22} cor={cores.destaque} />
        <Texto
          papel="corpo"
          peso={escolhida ? 500 : 400}
          cor={escolhida ? undefined : cores.sutil}
          style={estilos.texto}
        >
          {escolhida?.texto ?? placeholder}
        </Texto>
        <Icone nome="chevron-down" tamanho={20} cor={cores.destaque} />
      </Toque>
      <Folha visivel={aberta} aoFechar={fechar} titulo="Pergunta de segurança" alturaLista={420} semPerda>
        <View accessibilityRole="radiogroup" accessibilityLabel="Pergunta de segurança">
          {perguntas.map(({ id, texto }) => (
            <LinhaOpcao
              key={id}
              titulo={texto}
              escolhido={id === valor}
              antes={
                <Icone
                  nome={id === valor ? 'radio-button-on' : 'radio-button-off'}
                  tamanho={24}
                  cor={id === valor ? cores.iconeEscolhido : cores.linhaCampo}
                />
              }
              depois={<View />}
              aoTocar={() => {
                // Also called for the row that is already chosen, so the caller may get the same
                // id again.
                onChange(id);
                fechar();
              }}
            />
          ))}
        </View>
      </Folha>
    </>
  );
}

const estilos = StyleSheet.create({
  campo: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    paddingVertical: 7,
    borderWidth: 1,
    borderColor: cores.linhaCampo,
    borderRadius: raios.campo,
    backgroundColor: cores.cartao,
  },
  texto: { flex: 1 },
});
