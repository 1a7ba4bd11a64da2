import { Alert } from 'react-native';

export interface BotaoAlerta {
  texto: string;
  aoTocar?: () => void;
  estilo?: 'padrao' | 'cancelar' | 'destrutivo';
}

const ESTILOS = { padrao: 'default', cancelar: 'cancel', destrutivo: 'destructive' } as const;

/** The system's alert, with at most three buttons. The back action counts as the "cancelar" button. */
export function alertar(titulo: string, mensagem?: string, botoes: BotaoAlerta[] = [{ texto: 'OK' }]): void {
  const cancelar = botoes.find((botao) => botao.estilo === 'cancelar');
  Alert.alert(
    titulo,
    mensagem,
    botoes.map(({ texto, aoTocar, estilo = 'padrao' }) => ({
      text: texto,
      onPress: aoTocar,
      style: ESTILOS[estilo],
    })),
    { cancelable: botoes.length === 1 || cancelar !== undefined, onDismiss: cancelar?.aoTocar },
  );
}
