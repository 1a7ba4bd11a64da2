import { ligado, normalizarIdsNumericos } from '@/lib/valores';
import type { ConfiguracaoVendaSite } from '@/services/valePresente';

import { lerQuantia } from '../quantias';

export interface FormularioSite {
  site_ativo: boolean;
  titulo: string;
  subtitulo: string;
  /** As typed: the service splits it. */
  valores: string;
  permitir_valor_livre: boolean;
  valor_minimo: string;
  valor_maximo: string;
  permitir_servicos: boolean;
  servicos_ids: number[];
  validade_meses: string;
}

/** What was cleared stays cleared; only what was never saved gets a proposal. */
function limiteNoCampo(
  config: ConfiguracaoVendaSite | null,
  campo: 'valor_minimo' | 'valor_maximo',
  proposta: number,
) {
  const valor = config && campo in config ? config[campo] : proposta;
  return Number(valor) ? Number(valor).toFixed(2).replace('.', ',') : '';
}

export function formularioDoSite(config: ConfiguracaoVendaSite | null): FormularioSite {
  const valores = config?.valores ?? [50, 100, 150, 200];
  return {
    site_ativo: ligado(config?.site_ativo),
    titulo: config?.titulo || 'Presenteie quem você ama',
    subtitulo: config?.subtitulo ?? '',
    valores: Array.isArray(valores)
      ? valores.map((valor) => String(valor).replace('.', ',')).join(', ')
      : String(valores),
    permitir_valor_livre: config ? ligado(config.permitir_valor_livre) : true,
    valor_minimo: limiteNoCampo(config, 'valor_minimo', 30),
    valor_maximo: limiteNoCampo(config, 'valor_maximo', 1000),
    permitir_servicos: config ? ligado(config.permitir_servicos) : true,
    servicos_ids: normalizarIdsNumericos(config?.servicos_ids),
    validade_meses: String(config?.validade_meses ?? 12),
  };
}

export function problemaDoSite({ permitir_valor_livre, valor_minimo, valor_maximo }: FormularioSite): string {
  if (!permitir_valor_livre) return '';
  if (Number.isNaN(lerQuantia(valor_minimo))) return 'Valor mínimo inválido.';
  return Number.isNaN(lerQuantia(valor_maximo)) ? 'Valor máximo inválido.' : '';
}

export const payloadSite = (formulario: FormularioSite): ConfiguracaoVendaSite => ({
  ...formulario,
  valor_minimo: lerQuantia(formulario.valor_minimo) || null,
  valor_maximo: lerQuantia(formulario.valor_maximo) || null,
  validade_meses: Number(formulario.validade_meses) || 0,
});
