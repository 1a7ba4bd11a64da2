/*
 * Decides whether a booking can announce itself to the client and which sentence the form shows.
 * The checks run from what rules a message out to what may merely hinder it: no identified client,
 * no day or time yet, a time already past, the user's own choice, then the phone. A phone problem
 * only warns and leaves the option available.
 */
import { lerDataHora } from '@/lib/datas';
import { falhaDoTelefone } from '@/lib/telefone';

import type { EstadoNovo } from './tipos';

const FALHAS = {
  'sem DDD': 'O telefone está sem DDD: a confirmação pode não chegar ao cliente.',
  'mais de um': 'Há mais de um telefone: deixe só um, ou a confirmação não chega ao cliente.',
};

/** Whether the client can be told by WhatsApp about this booking, and what she will get. */
export function previaNotificacao({
  naoIdentificado,
  telefone,
  data,
  hora,
  agora,
  notificar,
}: Pick<EstadoNovo, 'naoIdentificado' | 'telefone' | 'data' | 'hora' | 'agora' | 'notificar'>): {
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
  // An unreadable date counts as time 0 and so as past. At exactly the current minute and second
  // the margin is 0, which is past too.
  const antecedencia = (lerDataHora(`${data} ${hora.slice(0, 5)}:00`)?.getTime() ?? 0) - agora.getTime();
  if (antecedencia <= 0) {
    return { disponivel: false, texto: 'Horário retroativo. Nenhuma confirmação ou lembrete será enviado.' };
  }
  if (!notificar) return { disponivel: true, texto: 'Nenhuma confirmação ou lembrete será enviado.' };
  const falha = falhaDoTelefone(telefone);
  if (falha) return { disponivel: true, texto: FALHAS[falha] };
  return {
    disponivel: true,
    texto: 'Será enviada a confirmação agora, se o WhatsApp da empresa estiver conectado.',
  };
}
