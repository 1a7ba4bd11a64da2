import { hojeLocal } from '@/lib/datas';
import { lerDinheiro } from '@/lib/dinheiro';
import type { CategoriaServico, Servico, ServicoPayload } from '@/services/admin/catalogo';
import { lerFimPromocao, precoConfiguracao } from '@/services/precoServico';

import { numeroDoCampo } from '../inteiros';
import { enviarConfiguracoes } from './configuracoes';
import { enviarGrupos } from './grupos';
import { lerValorSinal, type RascunhoServico } from './rascunho';

/** A stored end that can't be read goes back as it stands: without one the promotion would run for ever. */
const enviarFimPromocao = (texto: string) => (lerFimPromocao(texto) ?? texto.trim()) || null;

/** The service as it is saved, over the stored one. A customisable one has its prices in its configurations. */
export function montarServico(
  rascunho: RascunhoServico,
  fotoUrl: string,
  guardado: Servico | null = null,
): ServicoPayload {
  const personalizavel = rascunho.tipo === 'personalizavel';
  return {
    categoria_id: rascunho.categoria,
    foto_url: fotoUrl,
    nome: rascunho.nome.trim(),
    descricao: rascunho.descricao.trim(),
    tipo_servico: rascunho.tipo,
    preco: personalizavel ? 0 : (lerDinheiro(rascunho.preco) ?? 0),
    preco_promocional: personalizavel ? null : lerDinheiro(rascunho.precoPromocional),
    promocao_ativa_ate: personalizavel ? null : enviarFimPromocao(rascunho.promocaoAte),
    duracao_minutos: personalizavel ? 1 : numeroDoCampo(rascunho.duracao, guardado?.duracao_minutos),
    sinal_tipo: rascunho.sinalTipo,
    sinal_valor: rascunho.sinalTipo === 'nenhum' ? null : lerValorSinal(rascunho),
    ordem_exibicao: numeroDoCampo(rascunho.ordem, guardado?.ordem_exibicao),
    destaque: rascunho.destaque,
    profissionais_ids: [...rascunho.profissionais],
    ativo: rascunho.ativo,
    personalizacao: personalizavel
      ? { grupos: enviarGrupos(rascunho.grupos), configuracoes: enviarConfiguracoes(rascunho.configuracoes) }
      : null,
  };
}

/** What was saved, as the list shows it. */
export const comoListado = (
  { personalizacao, ...salvo }: ServicoPayload,
  { categorias }: { categorias: readonly CategoriaServico[] },
): Partial<Servico> => ({
  ...salvo,
  categoria_nome: categorias.find(({ id }) => Number(id) === Number(salvo.categoria_id))?.nome,
  // Written anew from the ids.
  profissionais_nomes: null,
  ...(personalizacao && {
    configuracoes_count: personalizacao.configuracoes.length,
    preco_a_partir_de: Math.min(
      ...personalizacao.configuracoes
        .filter(({ ativo }) => ativo)
        .map((configuracao) => precoConfiguracao(configuracao, hojeLocal())),
    ),
  }),
});
