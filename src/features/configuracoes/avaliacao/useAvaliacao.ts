/*
 * Joins the review settings' reading, editing and saving into one object. useRegistro holds the
 * data, mudar edits it, and participar makes it a part of the shared save, checked by
 * conferirAvaliacao before montarAvaliacao shapes what is sent.
 */
import { useLigaJunto } from '@/lib/useLigaJunto';
import {
  atualizarConfiguracaoAvaliacaoEmpresaAdminMobile,
  buscarConfiguracaoAvaliacaoEmpresaAdminMobile,
} from '@/services/admin/empresa';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

import { participar } from '../salvar';
import { useRegistro } from '../useRegistro';
import { conferirAvaliacao, lerAvaliacao, montarAvaliacao, type Avaliacao } from './avaliacao';

/** How clients are asked for a review. */
export function useAvaliacao(acesso: AcessoPainel | null) {
  const registro = useRegistro({
    nome: 'avaliacao',
    acesso,
    falha: 'Não foi possível carregar a configuração de avaliações.',
    aviso: 'Não foi possível carregar configuração de avaliações:',
    ler: async (slug, token) =>
      lerAvaliacao(await buscarConfiguracaoAvaliacaoEmpresaAdminMobile(slug, token)),
  });
  // The two kinds of review are given as 0 or 1, and the question is the field tied to them. Each
  // change is weighed with the current data and the stored copy.
  const comPergunta = useLigaJunto<Avaliacao>('solicitar_apos_conclusao', (dados) => [
    Number(dados.avaliacao_qav_ativa),
    Number(dados.avaliacao_google_ativa),
  ]);
  return {
    registro,
    /** A review that is switched on is asked for as well. */
    mudar: (campos: Partial<Avaliacao>) =>
      registro.mudar((dados) => comPergunta(dados, campos, registro.guardado())),
    parte: participar(registro, {
      secoes: ['avaliacoes'],
      conferir: conferirAvaliacao,
      // Needs acesso to be set: the assertions don't check it, and a null would throw here.
      enviar: (avaliacao) =>
        atualizarConfiguracaoAvaliacaoEmpresaAdminMobile(
          acesso!.slug,
          acesso!.token,
          montarAvaliacao(avaliacao),
        ),
    }),
  };
}
