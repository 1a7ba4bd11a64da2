/*
 * Draws the card in which the logo and the cover are chosen, recropped or removed. Each picture
 * gets its own useImagemEmpresa state, so sending or removing one leaves the other as it is, yet
 * both write into the same company record through config. CampoImagem gets that state together
 * with the labels and the crop.
 */
import { StyleSheet, View } from 'react-native';

import { CampoImagem } from '@/components/foto/CampoImagem';
import { Cartao } from '@/ui/pagina/Cartao';
import { cores } from '@/ui/tema';

import type { PropsSecao } from '../useConfiguracoes';
import { useImagemEmpresa } from './useImagemEmpresa';

const TEXTOS = {
  textoEscolher: 'Escolher',
  textoTrocar: 'Recortar / trocar',
  textoRemover: 'Remover imagem',
} as const;

/** Logo and cover, each in the crop in which clients see it. */
export function Imagens({ config }: PropsSecao) {
  const logo = useImagemEmpresa(config, 'logo');
  // Its 5:2 crop is the ratio at which Palco draws the cover, 1600 / 640 = 2.5: change the two
  // together.
  const capa = useImagemEmpresa(config, 'capa');
  return (
    <Cartao titulo="Identidade da tela">
      <CampoImagem
        {...TEXTOS}
        foto={logo.foto}
        aoRemover={logo.remover}
        rotulo="Logo"
        medidas="900 × 900 px · proporção 1:1"
        dica="O crop abaixo representa o enquadramento usado na tela."
        proporcao={[1, 1]}
        largura={88}
      />
      <View style={estilos.divisa} />
      <CampoImagem
        {...TEXTOS}
        foto={capa.foto}
        aoRemover={capa.remover}
        rotulo="Capa"
        medidas="1600 × 640 px · proporção 5:2"
        dica="Fundo do topo da página de agendamento. Deixe o principal no centro: no celular as laterais são cortadas."
        proporcao={[5, 2]}
      />
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  divisa: { height: 1, backgroundColor: cores.linha, marginTop: 14, marginBottom: 12 },
});
