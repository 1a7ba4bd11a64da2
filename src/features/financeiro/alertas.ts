import { dialogos } from '@/ui/dialogos';
import type { TipoMensagem } from '@/ui/tema';

const SOBRETITULOS: Record<TipoMensagem, string> = {
  success: 'Tudo certo',
  error: 'Atenção necessária',
  warning: 'Aviso',
  info: 'Aviso',
};

/** How this area words what it reports. */
export const alerta = (titulo: string, mensagem: string, tipo: TipoMensagem = 'info') => ({
  tipo,
  titulo,
  mensagem,
  sobretitulo: SOBRETITULOS[tipo],
  textoBotao: 'Entendi',
});

export const abrirAlertaFinanceiro = (titulo: string, mensagem: string, tipo?: TipoMensagem) =>
  void dialogos.avisar(alerta(titulo, mensagem, tipo));
