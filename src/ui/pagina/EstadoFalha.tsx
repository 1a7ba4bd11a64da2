/*
 * Fills `EstadoVazio` with the wording, icon and red look of a failed load, and turns the retry
 * callback into its button.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { EstadoVazio } from './EstadoVazio';
import type { NomeIcone } from '../Icone';

type Props = {
  titulo?: string;
  texto?: string;
  icone?: NomeIcone;
  aoTentar?: () => void;
  tentando?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A load that failed, with the way to try again. */
export function EstadoFalha({
  titulo = 'Não foi possível carregar',
  texto = 'Verifique sua conexão com a internet e tente novamente.',
  icone = 'cloud-offline-outline',
  aoTentar,
  tentando,
  style,
}: Props) {
  // Without `aoTentar` the action is undefined and no button appears; `tentando` reaches the
  // button as `ocupado`.
  return (
    <EstadoVazio
      falha
      titulo={titulo}
      texto={texto}
      icone={icone}
      acao={aoTentar && { texto: 'Tentar novamente', icone: 'refresh', aoTocar: aoTentar, ocupado: tentando }}
      style={style}
    />
  );
}
