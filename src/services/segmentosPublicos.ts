import type { SegmentoEmpresa } from './cadastro';
import { criarModuloApi } from './nucleo/moduloApi';
import { comoRegistros } from './nucleo/respostas';

const { tentar, pedir } = criarModuloApi({
  mensagens: ['error', 'message'],
  reserva: 'Não foi possível carregar os segmentos.',
  campos: [],
});

/** Where the site lists the lines of business; the second is asked where the first one fails. */
export const URLS_SEGMENTOS_PUBLICOS = ['/api/publico/segmentos', '/api/publico/empresas/segmentos'] as const;

const ler = (caminho: string) =>
  tentar(async () => {
    const corpo = await pedir<{ segmentos?: unknown }>({
      caminho,
      cabecalhos: { Accept: 'application/json' },
    });
    return comoRegistros<SegmentoEmpresa>(Array.isArray(corpo.segmentos) ? corpo.segmentos : corpo);
  });

/** The lines of business that a company can be registered under, by name. */
export async function buscarSegmentosPublicos(): Promise<SegmentoEmpresa[]> {
  const [primeira, segunda] = URLS_SEGMENTOS_PUBLICOS;
  const lista = await ler(primeira).catch(() => ler(segunda));
  return lista
    .map(({ nome, slug, ...resto }) => ({ ...resto, nome: nome?.trim() ?? '', slug: slug?.trim() ?? '' }))
    .filter(({ id, nome, slug }) => Number(id) && nome && slug)
    .sort((a, b) => a.nome.localeCompare(b.nome, 'pt-BR'));
}
