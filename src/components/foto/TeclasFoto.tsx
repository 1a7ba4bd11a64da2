import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { useMexidaQuando } from '@/ui/base/janelas';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import type { Foto } from './useFoto';

export interface PropsTeclasFoto {
  foto: Foto;
  /** What the picture is of: the keys say it to the screen reader. */
  rotulo: string;
  textoEscolher: string;
  /** With a picture there. Left out: the same text. */
  textoTrocar?: string;
  /** While it is prepared or sent. Left out: the text stays, with the busy mark beside it. */
  textoOcupada?: string;
  /** Adds the red key, read out with this text. */
  textoRemover?: string;
  /** In place of emptying the field at once, as where the server has to remove the picture. */
  aoRemover?: () => void;
  /** Null for none, where the room is short. */
  icone?: NomeIcone | null;
  /** Something else of the form is busy. */
  desabilitado?: boolean;
  /** Further keys in the row. */
  children?: ReactNode;
}

/** Pick, replace, remove; after a failed upload, the way to try again. */
export function TeclasFoto({
  foto,
  rotulo,
  textoEscolher,
  textoTrocar = textoEscolher,
  textoOcupada,
  textoRemover,
  aoRemover,
  icone = 'image-outline',
  desabilitado = false,
  children,
}: PropsTeclasFoto) {
  const texto = foto.fonte ? textoTrocar : textoEscolher;
  const parada = desabilitado || foto.ocupado;
  useMexidaQuando(foto.ocupado || foto.pendente);
  return (
    <View style={estilos.teclas}>
      <View style={estilos.linha}>
        <Botao
          variante="pequeno"
          icone={icone ?? undefined}
          texto={texto}
          textoOcupado={textoOcupada}
          rotulo={`${texto}: ${rotulo}`}
          ocupado={foto.ocupado}
          desabilitado={desabilitado}
          aoTocar={() => void foto.escolher()}
          style={estilos.escolher}
        />
        {children}
        {textoRemover && foto.fonte !== '' && (
          <Toque
            rotulo={`${textoRemover}: ${rotulo}`}
            desabilitado={parada}
            onPress={aoRemover ?? (() => void foto.remover())}
            style={[estilos.remover, parada && estilos.parada]}
          >
            <Icone nome="trash-outline" tamanho={22} cor={cores.textoErro} />
          </Toque>
        )}
      </View>
      {foto.situacao === 'falhou' && (
        <View style={estilos.falha}>
          <Texto papel="apoio" cor={cores.textoErro} style={estilos.textoFalha}>
            A foto não foi enviada.
          </Texto>
          <Botao
            variante="link"
            texto="Tentar de novo"
            rotulo={`Tentar de novo: ${rotulo}`}
            desabilitado={desabilitado}
            aoTocar={() => void foto.tentarDeNovo()}
            style={estilos.deNovo}
          />
        </View>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  teclas: { flexShrink: 1 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  escolher: { flex: 1, minWidth: 0 },
  remover: {
    width: 48,
    height: 48,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tons.vermelho.palido,
  },
  parada: { opacity: 0.45 },
  falha: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  textoFalha: { flexShrink: 1, marginTop: 4 },
  deNovo: { marginLeft: -6 },
});
