import { alertar } from '@/lib/device/alertas';
import { abrirLink, abrirNavegador } from '@/lib/device/links';
import { textoFalha } from '@/lib/falhas';

interface Links {
  visualizar?: string | null;
  baixar?: string | null;
}
type Acao = 'baixar' | 'visualizar';

async function abrir(buscarLinks: () => Promise<Links>, acao: Acao): Promise<void> {
  try {
    const links = await buscarLinks();
    const link = acao === 'baixar' ? links?.baixar : links?.visualizar;
    if (!link) throw new Error('O servidor não devolveu o link do comprovante.');
    if (acao === 'visualizar') await abrirNavegador(link);
    else if (!(await abrirLink(link))) throw new Error();
  } catch (falha) {
    alertar('Não foi possível abrir o comprovante', textoFalha(falha, 'Tente novamente em instantes.'));
  }
}

const perguntarAcao = () =>
  new Promise<Acao | null>((responder) =>
    alertar('Comprovante do pagamento', 'O que você quer fazer?', [
      { texto: 'Cancelar', estilo: 'cancelar', aoTocar: () => responder(null) },
      { texto: 'Baixar', aoTocar: () => responder('baixar') },
      { texto: 'Visualizar', aoTocar: () => responder('visualizar') },
    ]),
  );

/**
 * Opens the receipt of a payment. Its links are made for one use: they are asked for once it is known what for.
 * Without an action the user is asked. Ends once it is open, or won't be; never rejects.
 */
export async function abrirComprovante(buscarLinks: () => Promise<Links>, acao?: Acao): Promise<void> {
  const escolhida = acao ?? (await perguntarAcao());
  if (escolhida) await abrir(buscarLinks, escolhida);
}
