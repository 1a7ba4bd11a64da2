/*
 * Carries out what the user asks of a WhatsApp connection: a pairing code, a QR code or a
 * disconnection. The state lives in the Conexao passed in; the functions here call the service,
 * write the result into that state and then start or stop its poll. Code and QR requests go
 * through one runner that holds the busy flag, while disconnecting handles the flag itself because
 * it also shows dialogs and reloads the status. Each reply has to be taken in before its code or
 * image is stored, since a waiting period found in it empties both.
 */
import { textoFalha } from '@/lib/falhas';
import { ligado } from '@/lib/valores';
import {
  buscarQrCodeWhatsappMobile,
  buscarStatusWhatsappMobile,
  conectarWhatsappMobile,
  desconectarWhatsappMobile,
  type RespostaWhatsapp,
} from '@/services/configuracoes';
import { gerarCodigoPareamentoWhatsappMobile } from '@/services/configuracoesPairing';
import { enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';

import type { Conexao, EstadoConexao } from './conexao';
import { estadoDe, type StatusConexaoWhatsapp } from './regras';

/** Runs one action at a time; whatever fails in it becomes the section's message. */
async function executar(
  conexao: Conexao,
  ocupado: NonNullable<EstadoConexao['ocupado']>,
  reserva: string,
  acao: () => Promise<void>,
) {
  // A second tap while something runs is dropped without a message, so two requests never write to
  // the same state at once.
  if (conexao.ler().ocupado) return;
  conexao.mudar({ ocupado });
  try {
    await acao();
  } catch (falha) {
    // A failure whose text names a waiting period starts the countdown and leaves no message;
    // otherwise the failure's text or reserva is shown.
    conexao.receberFalha(falha, reserva);
  } finally {
    conexao.mudar({ ocupado: null });
  }
}

/** What a reply tells of the connection. Reads that began before it are older than it is. */
function receberResposta(conexao: Conexao, resposta: RespostaWhatsapp) {
  // A status read still on its way gets a lower number than this and is discarded on arrival, so
  // it can't undo what the reply says.
  conexao.ignorarAnteriores();
  conexao.sincronizarCooldownWhatsapp(resposta);
  const { status } = resposta;
  // status may also be plain text such as 'ok', which says nothing of the connection and must not
  // replace the stored record.
  if (status && typeof status === 'object') conexao.mudar({ status: status as StatusConexaoWhatsapp });
}

export async function gerarCodigoPareamentoWhatsapp(conexao: Conexao, digitado: string) {
  if (conexao.ler().restante > 0) return;
  const numero = digitado.trim();
  // One digit is enough to pass here; formatting stays in the number as it was typed.
  if (!/\d/.test(numero)) {
    void dialogos.avisar({
      tipo: 'warning',
      titulo: 'Número obrigatório',
      mensagem: 'Informe o WhatsApp da empresa com DDD.',
    });
    return;
  }
  await executar(conexao, 'codigo', 'Erro ao gerar código de conexão do WhatsApp.', async () => {
    conexao.mudar({ codigo: '', mensagem: 'Preparando código de conexão do WhatsApp...' });
    const resposta = await gerarCodigoPareamentoWhatsappMobile(conexao.slug, conexao.token, numero);
    receberResposta(conexao, resposta);
    if (ligado(resposta.ja_conectado) || estadoDe(resposta) === 'conectado') {
      return conexao.mudar({ codigo: '', mensagem: 'WhatsApp já está conectado.' });
    }
    // The code may come under any of three names; the first that isn't empty is taken.
    const codigo = resposta.pairing_code || resposta.codigo_pareamento || resposta.pairingCode;
    if (!codigo) {
      return conexao.mudar({
        mensagem: 'O servidor não retornou o código de pareamento. Use o QR Code ou tente novamente.',
      });
    }
    conexao.mudar({
      codigo,
      mensagem: 'Código gerado. Digite-o no WhatsApp para concluir a conexão.',
    });
    conexao.acompanharConexaoWhatsapp();
  });
}

export const gerarQrCodeWhatsapp = async (conexao: Conexao) => {
  if (conexao.ler().restante > 0) return;
  await executar(conexao, 'qr', 'Erro ao gerar QR Code.', async () => {
    conexao.mudar({ mensagem: 'Buscando QR Code...' });
    const resposta = await buscarQrCodeWhatsappMobile(conexao.slug, conexao.token);
    receberResposta(conexao, resposta);
    // Returned inside the runner, so 'qr' stays the busy action until the connection attempt has
    // finished too.
    if (!resposta.qr_image) return conectarWhatsapp(conexao);
    conexao.mudar({ qr: resposta.qr_image, mensagem: 'Escaneie o QR Code para conectar.' });
    conexao.acompanharConexaoWhatsapp();
  });
};

/** The service has no QR code yet: it begins a connection, which brings one sooner or later. */
async function conectarWhatsapp(conexao: Conexao) {
  // The QR reply may have just begun a wait: with 60 seconds in it, restante is already 60 here.
  // No connection is tried then, and 'Buscando QR Code...' is taken away.
  if (conexao.ler().restante > 0) return conexao.mudar({ mensagem: '' });
  conexao.mudar({ mensagem: 'Iniciando conexão do WhatsApp...' });
  let resposta: RespostaWhatsapp;
  try {
    resposta = await conectarWhatsappMobile(conexao.slug, conexao.token);
  } catch (falha) {
    // Caught here so that the fallback text speaks of starting the connection, not of the QR code.
    return conexao.receberFalha(falha, 'Erro ao iniciar WhatsApp.');
  }
  receberResposta(conexao, resposta);
  const { qr_image, status } = resposta;
  if (status && typeof status === 'object' && estadoDe(status) === 'conectado') {
    return conexao.mudar({ qr: '', codigo: '', mensagem: 'WhatsApp já está conectado.' });
  }
  conexao.mudar(
    qr_image
      ? { qr: qr_image, mensagem: 'Escaneie o QR Code para conectar.' }
      : { mensagem: 'Preparando conexão do WhatsApp...' },
  );
  // Needed even without an image: the poll fetches one once the status says that a QR code is
  // ready or awaited.
  conexao.acompanharConexaoWhatsapp();
}

export async function confirmarDesconectarWhatsapp(conexao: Conexao) {
  const sim = await dialogos.confirmar({
    titulo: 'Desconectar WhatsApp',
    mensagem:
      'Ao desconectar, os lembretes e mensagens automáticas deixarão de ser enviados por este número.',
    textoConfirmar: 'Desconectar',
    textoCancelar: 'Voltar',
    perigo: true,
  });
  // Checked after the dialog, because another action may have begun while it was open.
  if (!sim || conexao.ler().ocupado) return;
  const daSessao = marcarSessao();
  conexao.mudar({ ocupado: 'desconectar', mensagem: 'Desconectando WhatsApp...' });
  try {
    // The second function answers true for 'desconectado' and undefined for any other state, never
    // false.
    await enviarUmaVez(
      () => desconectarWhatsappMobile(conexao.slug, conexao.token),
      async () =>
        estadoDe(await buscarStatusWhatsappMobile(conexao.slug, conexao.token)) === 'desconectado' ||
        undefined,
      { ateSaber: true },
    );
    // The poll and older reads are cut off before the reload; either could still report the
    // connection that has just ended.
    conexao.pararAcompanhamentoWhatsapp();
    conexao.ignorarAnteriores();
    conexao.semEspera();
    conexao.mudar({ qr: '', codigo: '', mensagem: 'WhatsApp desconectado com sucesso.' });
    await conexao.carregarStatusWhatsapp();
    if (daSessao()) {
      void dialogos.avisar({
        tipo: 'success',
        titulo: 'WhatsApp desconectado',
        mensagem: 'A conexão foi encerrada com sucesso.',
      });
    }
  } catch (falha) {
    const mensagem = textoFalha(falha, 'Erro ao desconectar WhatsApp.');
    if (daSessao()) void dialogos.avisar({ tipo: 'error', titulo: 'Erro ao desconectar', mensagem });
    await conexao.carregarStatusWhatsapp();
    // Set again after the reload, whose reading may have written its own text, such as 'WhatsApp
    // conectado com sucesso.' when the number is still connected.
    conexao.mudar({ mensagem });
  } finally {
    conexao.mudar({ ocupado: null });
  }
}
