import { lerDataHora } from '@/lib/datas';

import type { EstadoNovo } from './tipos';

/** Whether the client can be told by WhatsApp about this booking, and what she will get. */
export function previaNotificacao({
  naoIdentificado,
  data,
  hora,
  agora,
  notificar,
}: Pick<EstadoNovo, 'naoIdentificado' | 'data' | 'hora' | 'agora' | 'notificar'>): {
  disponivel: boolean;
  texto: string;
} {
  if (naoIdentificado) {
    return {
      disponivel: false,
      texto: 'Cliente não identificado. Nenhuma confirmação ou lembrete será enviado.',
    };
  }
  if (!data || !hora) {
    return { disponivel: true, texto: 'Escolha data e hora para definir se haverá confirmação e lembrete.' };
  }
  const antecedencia = (lerDataHora(`${data} ${hora.slice(0, 5)}:00`)?.getTime() ?? 0) - agora.getTime();
  if (antecedencia <= 0) {
    return { disponivel: false, texto: 'Horário retroativo. Nenhuma confirmação ou lembrete será enviado.' };
  }
  if (!notificar) return { disponivel: true, texto: 'Nenhuma confirmação ou lembrete será enviado.' };
  return {
    disponivel: true,
    texto:
      'Será enviada a confirmação agora, se o WhatsApp da empresa estiver conectado. Os lembretes seguem as configurações da empresa.',
  };
}
