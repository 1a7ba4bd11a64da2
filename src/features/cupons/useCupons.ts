import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { copiarTexto } from '@/lib/device/areaTransferencia';
import { dispensavel } from '@/lib/falhas';
import { comoLista, ligado } from '@/lib/valores';
import { listarServicosAdminMobile, type Servico } from '@/services/admin/catalogo';
import { listarCupons, type Cupom, type ResumoCupons } from '@/services/cupons';
import {
  listarVales,
  obterConfigVendaSite,
  type ResumoVales,
  type ValePresente,
} from '@/services/valePresente';

export type Aba = 'cupons' | 'vales';

export type VendaSite = Awaited<ReturnType<typeof obterConfigVendaSite>>;

export interface DadosCupons {
  cupons: Cupom[];
  resumoCupons: ResumoCupons;
  /** Null until they were read once. */
  vales: ValePresente[] | null;
  resumoVales: ResumoVales;
  vendaSite: VendaSite | null;
  /** Null: they couldn't be read. */
  servicos: Servico[] | null;
  /** The gift cards are those of an earlier load. */
  valesVelhos: boolean;
}

/** Both tabs in one load. Only the coupons are essential; whatever else fails keeps what was read before. */
export function useCupons() {
  const carga = useCargaPainel({
    chave: ['cupons'],
    carregar: async ({ slug, token }, antes: DadosCupons | undefined): Promise<DadosCupons> => {
      const [cupons, vales, servicos, vendaSite] = await Promise.all([
        listarCupons(slug, token),
        dispensavel(listarVales(slug, token), null, 'Não foi possível carregar os vales-presente:'),
        dispensavel(
          listarServicosAdminMobile(slug, token).then((lista) => lista.filter(({ ativo }) => ligado(ativo))),
          antes?.servicos ?? null,
        ),
        dispensavel(obterConfigVendaSite(slug, token), antes?.vendaSite ?? null),
      ]);
      return {
        cupons: cupons.cupons,
        resumoCupons: cupons.resumo ?? {},
        vales: vales ? comoLista(vales.vales) : (antes?.vales ?? null),
        resumoVales: (vales ? vales.resumo : antes?.resumoVales) ?? {},
        vendaSite,
        servicos,
        valesVelhos: vales === null,
      };
    },
    falha: 'Erro ao carregar os cupons.',
  });
  const acoes = useAcoesPainel(carga);
  const { slug = '', token = '' } = carga.acesso ?? {};
  return {
    carga,
    acoes,
    slug,
    token,
    /** `dizer` where the strip lies below something that is open. */
    copiarTexto: (codigo: string, dizer: (texto: string) => void = carga.avisar) =>
      copiarTexto(codigo).then(
        () => dizer(`Código ${codigo} copiado.`),
        // It can still be read off the message.
        () => dizer(`Código: ${codigo}`),
      ),
  };
}

export type TelaCupons = ReturnType<typeof useCupons>;
