/*
 * Takes a written message through a chain of checks and, after the owner's yes, asks the service
 * to queue it. The text must not be blank, the audience must be confirmed afresh and hold a valid
 * number, and WhatsApp must not be known as disconnected. The first check that fails ends the
 * attempt, mostly with a toast or an offer to connect.
 */
import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { comoLista, numeroSeguro } from '@/lib/valores';
import { programarEnvioDono, type PublicoEnvio } from '@/services/dono/mensagens';
import type { ErroDono } from '@/services/dono/chamada';
import { dialogos } from '@/ui/dialogos/dialogos';

import { useDono, whatsappDesconectado } from '../../contexto';
import { useAcoesToast } from '../../useAcoesToast';
import { envioDe, perguntaEnvio, programadas, type Composicao } from './composicao';

const FALHA = 'Erro ao programar o envio.';
const erro = (texto: string) => dialogos.toast({ tipo: 'error', texto });

interface Envio {
  composicao: Composicao;
  mensagem: string;
  /**
   * Null means the answer no longer fits what is on screen, and a rejection means the count
   * failed; neither gets as far as the question.
   */
  conferir: () => Promise<PublicoEnvio | null>;
  /** With the new send, where the answer names it. */
  aoEnviar: (id?: number) => void;
}

/** Queues a message: asked first, with the numbers of exactly what is sent. */
export function useEnvio() {
  const { token, whatsapp, irPara, resumoLidoEm, recarregarResumo, tratarSessaoExpirada } = useDono();

  const { executar, ocupado } = useAcoesToast({ recarregar: recarregarResumo, carregadoEm: resumoLidoEm });

  // Reached before the question, when the connection is already known to be down, and after it,
  // when the service refuses for that reason. Accepting only opens the WhatsApp page: the send
  // isn't resumed.
  async function oferecerConexao(mensagem: string) {
    const conectar = await dialogos.confirmar({
      titulo: 'WhatsApp desconectado',
      mensagem,
      icone: 'logo-whatsapp',
      textoConfirmar: 'Conectar',
      textoCancelar: 'Cancelar',
    });
    if (conectar) irPara({ aba: 'mais', abrir: 'whatsapp' });
  }

  const [enviar, enviando] = useAcaoUnica(async ({ composicao, mensagem, conferir, aoEnviar }: Envio) => {
    if (!mensagem.trim()) return erro('Escreva a mensagem.');
    let publico: PublicoEnvio | null;
    try {
      publico = await conferir();
    } catch (falha) {
      // A true result means the expired session has been dealt with, so a toast would be a second
      // message about it.
      if (!tratarSessaoExpirada(falha)) erro(textoFalha(falha, FALHA));
      return;
    }
    // Another message or audience by now: the question would be about neither.
    if (!publico) return;
    const { validos, sem_whatsapp } = publico;
    if (!numeroSeguro(validos)) return erro('Nenhuma empresa do público tem WhatsApp válido.');
    if (whatsappDesconectado(whatsapp)) {
      return oferecerConexao('Conecte o WhatsApp da plataforma para enviar pelo sistema.');
    }
    await executar('envio', {
      confirmar: {
        ...perguntaEnvio(composicao, numeroSeguro(validos), comoLista(sem_whatsapp).length),
        icone: 'paper-plane',
        tipo: 'info',
        textoConfirmar: 'Enviar',
        textoCancelar: 'Cancelar',
      },
      // Uses the composition and text this call was given, so what is queued is what the question
      // described.
      chamar: () => programarEnvioDono(token, envioDe(composicao, mensagem)),
      aoConcluir: ({ envio }) => aoEnviar(envio?.id),
      // The service counts again as it queues, so its total comes first and the count from the
      // question is only the fallback.
      sucesso: ({ envio }) => programadas(numeroSeguro(envio?.total ?? validos)),
      falha: FALHA,
      aoFalhar: (texto, falha) => {
        if ((falha as ErroDono).code === 'WHATSAPP_DESCONECTADO') void oferecerConexao(texto);
        else erro(texto);
      },
      conferirEm: 'o histórico de envios',
      livre: true,
    });
  });
  /** `programando`: the question was answered, and the message is on its way. */
  return { enviar, enviando, programando: ocupado('envio') };
}
