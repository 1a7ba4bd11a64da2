/*
 * Renders the header of the forms screen from the screen's shared state, with a short count of
 * active models and of services that ask for a form.
 */
import { contar, plural } from '@/lib/texto';
import { Hero } from '@/ui/Hero';

import { indicadores } from './listas';
import type { TelaFichas } from './useTelaFichas';

export function HeroFichas({ tela, aoVoltar }: { tela: TelaFichas; aoVoltar: () => void }) {
  const { modelos, exigencias, fichas } = tela.listas;
  const { modelosAtivos, servicosComFicha } = indicadores(modelos, exigencias, fichas);
  // Noun and adjective take the same count, so they agree in number. While a refresh runs, this
  // text gives way to the refresh notice.
  const ativos = `${contar(modelosAtivos, 'modelo')} ${plural(modelosAtivos, 'ativo')}`;
  return (
    <Hero
      selo="FICHAS"
      iconeSelo="clipboard"
      titulo="Fichas de Avaliação"
      status={
        tela.atualizando
          ? 'Atualizando fichas...'
          : `${ativos} · ${contar(servicosComFicha, 'serviço')} com ficha`
      }
      iconeStatus={tela.atualizando ? 'sync' : 'checkmark-circle'}
      ladrilhos={['petalas', 'clinica', 'espelho']}
      aoVoltar={aoVoltar}
      rotuloVoltar="Voltar para o painel"
      aoAtualizar={tela.onRefresh}
      rotuloAtualizar="Atualizar fichas"
      atualizando={tela.atualizando}
    />
  );
}
