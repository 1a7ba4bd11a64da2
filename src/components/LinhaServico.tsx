import type { ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { Servico } from '@/services/admin/catalogo';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { LinhaSelecao } from '@/ui/escolhas/LinhaSelecao';

import { FotoRegistro } from './FotoRegistro';

interface Props {
  servico: Pick<Servico, 'nome' | 'foto_url'>;
  detalhe: string;
  escolhido: boolean;
  /** Empty and ticked: a plus that becomes a tick, or a box. */
  caixa?: boolean;
  /** The one that names the appointment. */
  principal?: boolean;
  iniciais?: ComponentProps<typeof FotoRegistro>['iniciais'];
  aoTocar: () => void;
  aoEncostar?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A service among those that can be ticked. */
export function LinhaServico({ servico, detalhe, escolhido, caixa, principal, iniciais, ...resto }: Props) {
  return (
    <LinhaSelecao
      varias
      titulo={servico.nome ?? ''}
      apoio={detalhe || undefined}
      antes={<FotoRegistro registro={servico} tipo="servico" ativo={escolhido} iniciais={iniciais} />}
      etiqueta={principal && <Etiqueta texto="Principal" tom="petroleo" />}
      escolhido={escolhido}
      marca={caixa ? 'caixa' : 'mais'}
      {...resto}
    />
  );
}
