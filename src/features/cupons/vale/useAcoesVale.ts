import { comSalvo } from '@/components/tela/naLista';
import { abrirLink } from '@/lib/device/links';
import { linkWhatsapp } from '@/lib/telefone';
import { moedaCupom } from '@/services/cupons';
import { enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import {
  cancelarVale,
  confirmarPagamentoVale,
  detalharVale,
  textoWhatsVale,
  type ValePresente,
} from '@/services/valePresente';
import { dialogos } from '@/ui/dialogos/dialogos';

import type { TelaCupons } from '../useCupons';
import { nomeNoVale, telefoneParaEnvio } from './regras';

/** What can be done with a gift card, from its row and from its statement. */
export function useAcoesVale({ slug, token, acoes, carga }: TelaCupons, aoEncerrar: (id: number) => void) {
  const pedido = (vale: ValePresente) => ({
    comprador: nomeNoVale(vale.comprador_nome) || 'cliente',
    valor: moedaCupom(vale.valor_inicial),
  });
  /** Whether the card itself shows by now that it was done. */
  const conferir = (id: number, como: (situacao: unknown) => boolean | undefined) => async () => {
    const { vale } = await detalharVale(slug, token, id);
    return vale && como(vale.situacao);
  };
  /** The page can do without its gift cards: a reload that fails for them alone would offer the same again. */
  const mostrar = (id: number, situacao: string) =>
    carga.trocar((antes) => ({ ...antes, vales: antes.vales && comSalvo(antes.vales, id, { situacao }) }));
  const encerrar = (id: number) => {
    mostrar(id, 'cancelado');
    aoEncerrar(id);
  };
  const cancelado = (situacao: unknown) => situacao === 'cancelado';
  /** Once paid it may have been used up already. */
  const pago = (situacao: unknown) => (situacao === 'aguardando' ? false : situacao === 'ativo' || undefined);
  return {
    /** Gives whether the payment was confirmed. */
    confirmar(vale: ValePresente): Promise<boolean> {
      const { comprador, valor } = pedido(vale);
      return acoes.executar(`vale-${vale.id}`, {
        nome: 'confirmar',
        confirmar: {
          titulo: 'Confirmar pagamento',
          mensagem: `Confirmar o recebimento do Pix de ${valor} de ${comprador}?\n\nA venda entra no Financeiro e o código é enviado ao comprador pelo WhatsApp.`,
          tipo: 'success',
        },
        chamar: () =>
          enviarUmaVez(() => confirmarPagamentoVale(slug, token, vale.id, 'pix'), conferir(vale.id, pago)),
        aoConcluir: () => mostrar(vale.id, 'ativo'),
        sucesso: (resposta) => resposta?.message || 'Pagamento confirmado.',
        falha: { titulo: 'Confirmar pagamento', mensagem: 'Erro ao confirmar o pagamento.' },
        // Its statement is read for itself, without waiting for the page.
        livre: true,
      });
    },
    recusar(vale: ValePresente) {
      const { comprador, valor } = pedido(vale);
      void acoes.executar(`vale-${vale.id}`, {
        nome: 'recusar',
        confirmar: {
          titulo: 'Recusar pedido',
          mensagem: `Recusar o pedido de ${comprador} (${valor})? Use quando o Pix não foi recebido.`,
          textoConfirmar: 'Recusar',
          perigo: true,
        },
        chamar: async () => {
          // To the service a refusal is a cancellation: of a card that was paid meanwhile it takes the sale back.
          const atual = (await detalharVale(slug, token, vale.id)).vale?.situacao;
          if (!atual) throw new Error();
          if (cancelado(atual)) return undefined;
          if (atual !== 'aguardando') throw new Error('Este pedido já foi confirmado.');
          return enviarUmaVez(
            () => cancelarVale(slug, token, vale.id, 'Pagamento não recebido.'),
            conferir(vale.id, cancelado),
          );
        },
        aoConcluir: () => encerrar(vale.id),
        sucesso: 'Pedido recusado.',
        falha: { titulo: 'Recusar pedido', mensagem: 'Erro ao recusar.' },
      });
    },
    cancelar(vale: ValePresente) {
      void acoes.executar(`vale-${vale.id}`, {
        nome: 'cancelar',
        confirmar: {
          titulo: 'Cancelar venda',
          mensagem: `Cancelar a venda do vale ${vale.codigo_exibicao ?? ''} (${moedaCupom(vale.valor_inicial)})? O valor sai do Financeiro.`,
          textoConfirmar: 'Cancelar venda',
          perigo: true,
        },
        chamar: () =>
          enviarUmaVez(
            () => cancelarVale(slug, token, vale.id, 'Cancelado pelo APP'),
            conferir(vale.id, cancelado),
          ),
        aoConcluir: () => encerrar(vale.id),
        sucesso: (resposta) => resposta?.message || 'Venda cancelada.',
        falha: { titulo: 'Cancelar venda', mensagem: 'Erro ao cancelar.' },
      });
    },
    async enviarWhatsapp(vale: ValePresente) {
      const conversa = linkWhatsapp(telefoneParaEnvio(vale), textoWhatsVale(vale), { escolher: true });
      if (!(await abrirLink(conversa))) {
        dialogos.toast({ tipo: 'error', texto: 'Não foi possível abrir o WhatsApp.' });
      }
    },
    emCurso: (id: number) => acoes.qual(`vale-${id}`),
  };
}

export type UsoDoVale = ReturnType<typeof useAcoesVale>;
