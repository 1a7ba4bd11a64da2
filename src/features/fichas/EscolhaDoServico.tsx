/*
 * Shows one bottom sheet for two different choices, depending on which field is being chosen. The
 * options come from the active models or from the other active services, and a tap closes the
 * sheet and reports a partial requirement holding only the changed field. The sheet saves nothing
 * itself.
 */
import { useState } from 'react';

import type { ConfiguracaoFichaServico, ExigenciaServico, ModeloFicha } from '@/services/fichas';
import { Botao } from '@/ui/teclas/Botao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Folha } from '@/ui/janelas/Folha';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';

/**
 * Both names are keys of ExigenciaServico: they index the current value and name the field in the
 * reported change.
 */
export type CampoServico = 'ficha_modelo_id' | 'servico_avaliacao_id';

interface Props {
  /** The field being chosen; none closes the sheet. */
  campo: CampoServico | null;
  item: ConfiguracaoFichaServico;
  valor: ExigenciaServico;
  exigencias: readonly ConfiguracaoFichaServico[];
  modelos: readonly ModeloFicha[];
  aoEscolher: (campos: Partial<ExigenciaServico>) => void;
  aoFechar: () => void;
}

/** The sheet that chooses a service's form model, or the service whose time and price its evaluation takes. */
export function EscolhaDoServico({ campo, item, valor, exigencias, modelos, aoEscolher, aoFechar }: Props) {
  // While the sheet leaves, it shows what it showed.
  const [mostrado, setMostrado] = useState<CampoServico>('ficha_modelo_id');
  // Setting state while rendering makes React render again at once with the new field; the
  // comparison keeps that from looping. When `campo` turns null, `mostrado` stays, so title and
  // rows don't switch during the closing.
  if (campo && campo !== mostrado) setMostrado(campo);
  // Only the service list has a row with a null id, so a model can be swapped here but not
  // cleared. The service being configured is left out of its own list.
  const opcoes: { id: number | null; titulo: string; apoio?: string }[] =
    mostrado === 'ficha_modelo_id'
      ? modelos
          .filter((modelo) => modelo.ativo)
          .map(({ id, nome, total_perguntas = 0 }) => ({
            id,
            titulo: nome,
            apoio: `${total_perguntas} perguntas`,
          }))
      : [
          { id: null, titulo: 'Usar o do modelo' },
          ...exigencias
            .filter((outro) => outro.ativo && outro.servico_id !== item.servico_id)
            .map(({ servico_id, servico_nome, duracao_minutos }) => ({
              id: servico_id,
              titulo: servico_nome,
              // A customisable service has no time of its own, and is kept with a minute.
              apoio: Number(duracao_minutos) > 1 ? `${duracao_minutos} min` : undefined,
            })),
        ];
  return (
    <Folha
      visivel={campo !== null}
      sobretitulo={item.servico_nome}
      titulo={mostrado === 'ficha_modelo_id' ? 'Modelo de ficha' : 'Serviço de avaliação'}
      aoFechar={aoFechar}
      semPerda
      alturaLista={420}
      rodape={<Botao variante="secundario" texto="Fechar" aoTocar={aoFechar} />}
    >
      {opcoes.map(({ id, titulo, apoio }) => (
        <LinhaOpcao
          key={String(id)}
          titulo={titulo}
          apoio={apoio}
          escolhido={id === (valor[mostrado] ?? null)}
          aoTocar={() => {
            aoFechar();
            // Tapping the row already chosen reports nothing. An undefined value counts as null
            // here, matching the mark on the row.
            if (id !== (valor[mostrado] ?? null)) aoEscolher({ [mostrado]: id });
          }}
        />
      ))}
      {opcoes.length === 0 && (
        <EstadoVazio
          icone="clipboard-outline"
          titulo="Nenhum modelo ativo"
          texto="Crie ou ative um modelo primeiro."
        />
      )}
    </Folha>
  );
}
