import type { Falta } from '@/lib/falta';
import { dialogos } from '@/ui/dialogos/dialogos';
import type { TipoMensagem } from '@/ui/tema';

const SOBRETITULOS: Record<TipoMensagem, string> = {
  success: 'Tudo certo',
  error: 'Atenção necessária',
  warning: 'Aviso',
  info: 'Aviso',
};

/** How this area words what it reports. The dialog stays until it is closed. */
export const dizer = (tipo: TipoMensagem, titulo: string, mensagem?: string) =>
  dialogos.avisar({ tipo, titulo, mensagem, sobretitulo: SOBRETITULOS[tipo], textoBotao: 'Entendi' });

export const abrirAlertaFinanceiro = (titulo: string, mensagem: string, tipo: TipoMensagem = 'info') =>
  void dizer(tipo, titulo, mensagem);

/** For `useFaltas`: the field is shown once this has gone. */
export const avisarFalta = ({ mensagem }: Falta) => dizer('warning', 'Atenção', mensagem);
