import type { RespostaCampanha } from '@/services/admin/campanhas';
import type { TipoMensagem } from '@/ui/tema';

interface Resumo {
  selecionados: number;
  comTelefone: number;
  semTelefone: number;
}

/** The last word before messages go out that nobody can take back. */
export const perguntaEnvio = ({ selecionados, comTelefone, semTelefone }: Resumo, mensagem: string) => ({
  tipo: 'info' as const,
  icone: 'send' as const,
  titulo: 'Confirmar envio',
  mensagem: [
    `Você está prestes a adicionar esta campanha à fila para ${selecionados} cliente(s).`,
    [
      `Com telefone: ${comTelefone}`,
      `Sem telefone aparente: ${semTelefone}`,
      `Caracteres da mensagem: ${mensagem.trim().length}`,
    ].join('\n'),
    'As mensagens serão enviadas aos poucos para proteger a conexão do WhatsApp.',
  ].join('\n\n'),
  textoConfirmar: 'Adicionar à fila',
  textoCancelar: 'Revisar',
});

/** An answer that says so itself: nobody gets the campaign. */
export function conferirEnvio(resposta: RespostaCampanha): RespostaCampanha {
  if (Number(resposta.total_enviados ?? NaN) === 0) {
    throw new Error('Nenhuma mensagem foi adicionada à fila.');
  }
  return resposta;
}

export function relatoEnvio({ total_enviados, total_erros }: RespostaCampanha) {
  const enviados = Number(total_enviados) || 0;
  const erros = Number(total_erros) || 0;
  const relato: { tipo: TipoMensagem; titulo: string; mensagem: string } = erros
    ? {
        tipo: 'warning',
        titulo: 'Campanha adicionada à fila com avisos',
        mensagem: `Adicionadas à fila: ${enviados}\nFalhas: ${erros}\n\nAlguns clientes podem estar com telefone inválido ou indisponível.`,
      }
    : {
        tipo: 'success',
        titulo: 'Campanha adicionada à fila',
        mensagem: `${enviados} mensagem(ns) adicionada(s) à fila do WhatsApp.`,
      };
  return relato;
}
