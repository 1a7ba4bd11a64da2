import { textoFalha } from '@/lib/falhas';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { comoLista } from '@/lib/valores';
import { programarEnvioDono, type PublicoEnvio } from '@/services/dono/mensagens';
import { ErroDono } from '@/services/dono/chamada';
import { dialogos } from '@/ui/dialogos';

import { useDono, whatsappConectado } from '../../contexto';
import { num } from '../../formatos';
import { envioDe, perguntaEnvio, programadas, type Composicao } from './composicao';

const erro = (texto: string) => dialogos.toast({ tipo: 'error', texto });

interface Envio {
  composicao: Composicao;
  mensagem: string;
  conferir: () => Promise<PublicoEnvio | null>;
  /** With the new send; without one where its reply was lost and only the history can tell. */
  aoEnviar: (id?: number) => void;
}

/** Queues a message: asked first, with the numbers of exactly what is sent. */
export function useEnvio() {
  const { token, whatsapp, irPara, recarregarResumo, tratarSessaoExpirada } = useDono();

  async function oferecerConexao(mensagem: string) {
    const conectar = await dialogos.confirmar({
      ...{ titulo: 'WhatsApp desconectado', mensagem, icone: 'logo-whatsapp' },
      ...{ textoConfirmar: 'Conectar', textoCancelar: 'Cancelar' },
    });
    if (conectar) irPara({ aba: 'mais', abrir: 'whatsapp' });
  }

  return useAcaoUnica(async ({ composicao, mensagem, conferir, aoEnviar }: Envio) => {
    if (!mensagem.trim()) return erro('Escreva a mensagem.');
    let chamou = false;
    try {
      const publico = await conferir();
      // Another message or audience by now: the question would be about neither.
      if (!publico) return;
      const { validos, sem_whatsapp } = publico;
      if (!num(validos)) return erro('Nenhuma empresa do público tem WhatsApp válido.');
      // Where that isn't known yet, the server has the word.
      if (whatsapp && !whatsappConectado(whatsapp)) {
        return await oferecerConexao('Conecte o WhatsApp da plataforma para enviar pelo sistema.');
      }
      const confirmado = await dialogos.confirmar({
        ...perguntaEnvio(composicao.tipo, num(validos), comoLista(sem_whatsapp).length),
        ...{ icone: 'paper-plane', tipo: 'info', textoConfirmar: 'Enviar', textoCancelar: 'Cancelar' },
      });
      if (!confirmado) return;
      chamou = true;
      const { envio } = await programarEnvioDono(token, envioDe(composicao, mensagem));
      dialogos.toast({ tipo: 'success', texto: programadas(num(envio?.total)) });
      void recarregarResumo();
      aoEnviar(envio?.id);
    } catch (falha) {
      if (tratarSessaoExpirada(falha)) return;
      const { status, code } = falha as ErroDono;
      const texto = textoFalha(falha, 'Erro ao programar o envio.');
      if (code === 'WHATSAPP_DESCONECTADO') return await oferecerConexao(texto);
      erro(texto);
      // Without an answer the messages may be on their way all the same.
      if (chamou && !status) aoEnviar();
    }
  });
}
