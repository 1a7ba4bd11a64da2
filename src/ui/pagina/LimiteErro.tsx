/*
 * Stands between a screen and React's error handling: while nothing has failed the children pass
 * through, and after a render error a full-height card with a retry takes their place. `falhou`
 * decides between the two; React sets it, and the card's key clears it. Errors from event handlers
 * or promises don't get here, as React boundaries don't catch them.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EstadoFalha } from './EstadoFalha';
import { cores } from '../tema';

type Props = {
  children: ReactNode;
  aoFalhar?: (erro: unknown) => void;
};

/** Keeps a fault in one screen from taking down the app. */
export class LimiteErro extends Component<Props, { falhou: boolean }> {
  override state = { falhou: false };

  /**
   * Runs while React renders, so it must stay free of side effects; reporting waits for
   * `componentDidCatch`.
   */
  static getDerivedStateFromError() {
    return { falhou: true };
  }

  override componentDidCatch(erro: unknown) {
    this.props.aoFalhar?.(erro);
  }

  /**
   * The failed children were unmounted, so they mount anew with fresh state. If they throw again,
   * the card comes back.
   */
  private tentar = () => this.setState({ falhou: false });

  override render() {
    if (!this.state.falhou) return this.props.children;
    return <TelaFalha aoTentar={this.tentar} />;
  }
}

/** The same card for the router's own error boundary. */
export function TelaFalha({ aoTentar }: { aoTentar: () => void }) {
  return (
    <View style={estilos.tela}>
      <EstadoFalha
        icone="alert-circle-outline"
        titulo="Algo deu errado nesta tela"
        texto="Tente novamente. Se o problema continuar, feche o aplicativo e abra de novo."
        aoTentar={aoTentar}
      />
    </View>
  );
}

const estilos = StyleSheet.create({
  tela: { flex: 1, justifyContent: 'center', padding: 16, backgroundColor: cores.fundo },
});
