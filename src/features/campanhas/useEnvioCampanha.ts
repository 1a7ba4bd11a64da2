import { useRef } from 'react';

import {
  enviarCampanhaAdminMobile,
  listarCampanhasHistoricoAdminMobile,
  type CampanhaEnviada,
  type NovaCampanha,
  type RespostaCampanha,
} from '@/services/admin/campanhas';
import { semResposta } from '@/services/enviarUmaVez';

type Texto = Pick<CampanhaEnviada, 'nome' | 'mensagem'>;
const mesmoTexto = (uma: Texto, outra: Texto) => uma.nome === outra.nome && uma.mensagem === outra.mensagem;

/**
 * Sends a campaign once. Without an answer nobody knows whether 200 messages are on their way: the history does. An
 * entry that wasn't there before the first try, with this name and this text, is this campaign; while the history
 * can't be read, nothing is sent again.
 */
export function useEnvioCampanha(acesso: { slug: string; token: string } | null) {
  const { slug = '', token = '' } = acesso ?? {};
  /** The campaign whose answer never came, and what the history held before it. */
  const incerta = useRef<{ nova: NovaCampanha; antes: ReadonlySet<number> } | null>(null);

  return async function enviar(
    nova: NovaCampanha,
    historico: readonly CampanhaEnviada[],
  ): Promise<RespostaCampanha> {
    const repetida = incerta.current && mesmoTexto(incerta.current.nova, nova) ? incerta.current : null;
    const antes = repetida?.antes ?? new Set(historico.map(({ id }) => id));
    const procurar = async () => {
      const lista = await listarCampanhasHistoricoAdminMobile(slug, token);
      return lista.find((campanha) => !antes.has(campanha.id) && mesmoTexto(campanha, nova));
    };
    let enviada: RespostaCampanha | undefined = repetida ? await procurar() : undefined;
    try {
      enviada ??= await enviarCampanhaAdminMobile(slug, token, nova);
    } catch (falha) {
      if (!semResposta(falha)) throw falha;
      incerta.current = { nova, antes };
      enviada = await procurar().catch(() => undefined);
      if (!enviada) throw falha;
    }
    incerta.current = null;
    return enviada;
  };
}
