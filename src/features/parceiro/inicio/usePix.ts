import { useAcoesPainel, type Lido } from '@/components/tela/useAcoesPainel';
import { textoFalha } from '@/lib/falhas';
import { enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import {
  buscarPixParceiroMobile,
  salvarPixParceiroMobile,
  type DadosPix,
  type Parceiro,
} from '@/services/parceiro';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';

import type { CargaParceiro } from '../useCargaParceiro';

const PIX = 'pix';

/** Where the partner is paid: read from the service before it can be edited, so that nothing else is saved over it. */
export function usePix(carga: CargaParceiro, aoLer: (parceiro: Lido<Parceiro>) => void) {
  const token = carga.acesso?.token ?? '';
  const acoes = useAcoesPainel(carga);

  const abrirModalPix = () =>
    acoes.abrirLido(
      PIX,
      async () => (await buscarPixParceiroMobile(token)).parceiro ?? carga.dados?.parceiro ?? {},
      aoLer,
      { falha: { titulo: 'Erro', mensagem: 'Erro ao carregar dados Pix.' } },
    );

  /** Tells whether it was saved. */
  async function salvarPix(pix: DadosPix): Promise<boolean> {
    const daSessao = marcarSessao();
    try {
      await enviarUmaVez(
        () => salvarPixParceiroMobile(token, pix),
        async () => {
          const { parceiro } = await buscarPixParceiroMobile(token);
          return (
            parceiro &&
            Object.entries(pix).every(([campo, valor]) => (parceiro[campo as keyof DadosPix] ?? '') === valor)
          );
        },
        { ateSaber: true },
      );
    } catch (falha) {
      const mensagem = textoFalha(falha, 'Erro ao salvar dados Pix.');
      if (daSessao()) void dialogos.avisar({ tipo: 'error', titulo: 'Erro', mensagem });
      return false;
    }
    if (daSessao()) {
      // A reload that fails doesn't leave the old key there as the place where the money goes.
      carga.trocar((dados) => ({ ...dados, parceiro: { ...dados.parceiro, ...pix } }));
      void carga.recarregar();
      void dialogos.avisar({
        tipo: 'success',
        titulo: 'Pronto',
        mensagem: 'Dados Pix salvos com sucesso. Valem para as próximas solicitações.',
      });
    }
    return true;
  }

  return { abrir: () => void abrirModalPix(), abrindo: acoes.ocupado(PIX), salvarPix };
}
