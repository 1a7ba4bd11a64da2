/*
 * Shows the service's picture with keys to choose, change or remove it. It keeps no state: what
 * appears follows the foto object, and the keys call that object's own methods. Without a picture,
 * the preview and the remove key go away and the text says that the company's logo will be used.
 */
import { StyleSheet, View } from 'react-native';

import { PreviaFoto } from '@/components/foto/PreviaFoto';
import type { Foto } from '@/components/foto/useFoto';
import { Botao } from '@/ui/teclas/Botao';
import { petala } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  foto: Foto;
  /**
   * Blocks both keys, so the picture can't be changed while the save is running.
   */
  salvando: boolean;
}

/** The service's own picture. It is sent with the save. */
export function FotoServico({ foto, salvando }: Props) {
  // The choose key's wording follows pendente instead, so a picture can show beside "Escolher foto
  // da galeria".
  const temFoto = foto.fonte !== '';
  // The key is busy whenever foto.ocupado is set, but the sending text belongs to this state
  // alone.
  const enviando = foto.situacao === 'enviando';
  return (
    <View style={{ gap: 8 }}>
      <Texto papel="subrotulo">Foto do serviço</Texto>
      <View style={estilos.linha}>
        {temFoto && (
          <PreviaFoto
            fonte={foto.fonte}
            rotulo="Foto do serviço"
            ocupado={foto.ocupado}
            vazia={null}
            style={estilos.previa}
          />
        )}
        <View style={estilos.textos}>
          <Texto papel="rotulo">{temFoto ? 'Foto selecionada' : 'Nenhuma foto própria selecionada'}</Texto>
          <Texto papel="apoio">
            {temFoto
              ? 'Imagem pronta para o catálogo.'
              : 'Ao salvar, a logo da empresa será gravada automaticamente como imagem do serviço.'}
          </Texto>
        </View>
      </View>
      <Botao
        variante="secundario"
        icone="image-outline"
        texto={foto.pendente ? 'Trocar foto selecionada' : 'Escolher foto da galeria'}
        textoOcupado={enviando ? 'Enviando foto...' : undefined}
        ocupado={foto.ocupado}
        desabilitado={salvando}
        aoTocar={() => void foto.escolher()}
      />
      {temFoto && (
        <Botao
          variante="perigo"
          icone="trash-outline"
          texto="Remover foto própria"
          desabilitado={salvando || foto.ocupado}
          aoTocar={() => void foto.remover()}
        />
      )}
    </View>
  );
}

/**
 * petala takes the same 64 as the width and height, so a new size has to change all three.
 */
const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  previa: { width: 64, height: 64, ...petala(64) },
  textos: { flex: 1, minWidth: 0 },
});
