/*
 * Loads the company's record and the lines of business, and returns both with the part through
 * which the record is checked and saved. The record goes through useRegistro and the list through
 * a query of its own, so either can fail without the other. Checking and sending both use the list
 * as it stands at that render, which is empty until the query has data.
 */
import { useQuery } from '@tanstack/react-query';

import { textoFalha } from '@/lib/falhas';
import {
  atualizarConfiguracoesEmpresaAdminMobile,
  buscarConfiguracoesEmpresaAdminMobile,
} from '@/services/admin/empresa';
import { buscarSegmentosEmpresasMobile, type SegmentoEmpresa } from '@/services/configuracoes';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';
import { identidade } from '@/services/session';
import { useSessao } from '@/services/sessao/useSessao';

import { useImagensACaminho } from '../marca/useImagensACaminho';
import { participar } from '../salvar';
import { useRegistro } from '../useRegistro';
import { conferirEmpresa, lerEmpresa, montarEmpresa, segmentoDa } from './empresa';

/**
 * One array shared by all renders, so the fallback keeps its identity while there is no list.
 */
const SEM_SEGMENTOS: SegmentoEmpresa[] = [];
const FALHA = 'Erro ao carregar configurações.';

/** The company's own record, with the lines of business that it can choose from. */
export function useEmpresa(acesso: AcessoPainel | null) {
  const registro = useRegistro({
    nome: 'empresa',
    acesso,
    falha: FALHA,
    // A deposit must never go to one person's key in another's name.
    juntos: ['pix_tipo_chave', 'pix_chave', 'pix_favorecido', 'pix_banco'],
    ler: async (slug, token) => {
      const lido = await buscarConfiguracoesEmpresaAdminMobile(slug, token);
      // The addresses of both pictures are there even where the reply brought no record.
      if (Object.keys(lido).every((campo) => campo === 'logo_url' || campo === 'capa_url')) {
        // `every` is also true for an object without fields, so an empty reply fails here instead
        // of being read as a blank record.
        throw new Error(FALHA);
      }
      return lerEmpresa(lido);
    },
  });
  const imagens = useImagensACaminho();
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  const consultaSegmentos = useQuery({
    queryKey: ['configuracoes', 'segmentos', identidade(useSessao())],
    enabled: acesso !== null,
    // The `!` on the access relies on `enabled` above, which holds the query back while there is
    // none.
    queryFn: async () => {
      try {
        return await buscarSegmentosEmpresasMobile(acesso!.slug, acesso!.token);
      } catch (falha) {
        console.warn('Erro ao carregar segmentos da empresa:', textoFalha(falha));
        // Logged, then thrown again: the query has to see the failure for consultaSegmentos to
        // report it.
        throw falha;
      }
    },
  });
  const segmentos = consultaSegmentos.data ?? SEM_SEGMENTOS;
  return {
    registro,
    imagens,
    /** The one shown and saved. */
    segmento: registro.dados && segmentoDa(registro.dados, segmentos),
    segmentos,
    consultaSegmentos,
    parte: participar(registro, {
      aguardar: imagens.aguardar,
      conferir: (empresa) => conferirEmpresa(empresa, segmentos),
      enviar: (empresa) =>
        atualizarConfiguracoesEmpresaAdminMobile(
          acesso!.slug,
          acesso!.token,
          montarEmpresa(empresa, segmentos),
        ),
    }),
  };
}
