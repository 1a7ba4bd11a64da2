/*
 * Shows the opening step, where the form's model, the service and the evaluating professional are
 * chosen before the questions. Failed lists and an empty model list each replace the whole step
 * with their own message. Otherwise each choice is dispatched as an 'escolher' action carrying
 * just the field that changed, and the new estado comes back through uso to redraw the selections
 * and the model's summary. The choices therefore live in the shared state, not in this component.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { contar } from '@/lib/texto';
import type { AberturaFicha } from '@/services/fichas';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { Nota } from '@/ui/pagina/Nota';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { Selecao } from './pecas';
import { segueOpcoes, servicosOferecidos, textoFotosModelo, textoValidadeModelo } from './regras';
import type { ProfissionalFicha, ServicoFicha } from './tipos';
import type { FichaEmUso } from './useFichaAvaliacao';

/**
 * Wording for the summary line. The service list above it uses longer texts for the same keys and
 * leaves nenhuma blank there, so a new exigency needs an entry in both maps.
 */
const EXIGENCIAS = { obrigatoria: 'Obrigatória', recomendada: 'Recomendada', nenhuma: 'Não exige' } as const;

interface Props {
  uso: FichaEmUso;
  abertura: AberturaFicha;
  /**
   * Everyone who may be offered; the component narrows the list itself in professional mode.
   */
  profissionais: readonly ProfissionalFicha[];
  /** In their place, where they couldn't be read. */
  faltaEquipe: ReactNode;
  /**
   * Used just to ask segueOpcoes whether the chosen service follows its options, which decides if
   * the advice about value and duration appears.
   */
  servicosCatalogo: readonly ServicoFicha[];
}

/**
 * The order of the early returns matters: a failed load may also leave modelos empty, and testing
 * that first would tell the user to create a model when a retry is what is needed.
 */
export function EtapaInicio({ uso, abertura, profissionais, faltaEquipe, servicosCatalogo }: Props) {
  const { estado, dispatch, modoProfissional, profissionalLogado } = uso;
  const { modelos, configServicos, modeloSelecionado, servicoSelecionado, avaliadorSelecionado } = estado;

  // The retry reads the lists again through uso, and uso.salvando doubles as its busy flag.
  if (estado.listasFalharam) {
    return (
      <EstadoFalha
        titulo="Não foi possível abrir a ficha."
        aoTentar={() => void uso.relerListas()}
        tentando={uso.salvando}
      />
    );
  }
  // The advice depends on who is looking: a professional is sent to the administrator, anyone else
  // is told to create the model.
  if (!modelos.length) {
    return (
      <EstadoVazio
        icone="document-text-outline"
        titulo="Nenhum modelo de ficha ativo"
        texto={
          modoProfissional
            ? 'Peça ao administrador para criar um modelo de ficha.'
            : 'Crie um modelo em "Fichas de avaliação" para começar.'
        }
      />
    );
  }

  // In professional mode the list shrinks to the logged-in person; otherwise everyone stays.
  // Number() lets a text id match: with profissionalLogado at 7, an id of '7' becomes 7 and is
  // kept. A null profissionalLogado matches nobody, because Number() never yields null, and the
  // card then shows faltaEquipe or, if that is empty, the text about no active professional.
  const avaliadores = profissionais.filter(
    ({ id }) => !modoProfissional || Number(id) === profissionalLogado,
  );
  // Undefined while nothing valid is selected, and the summary card is then not drawn.
  const modelo = modelos.find(({ id }) => id === modeloSelecionado);
  // Looked up in the full configServicos, not in the list servicosOferecidos returns. Without an
  // entry for the selected service, the service rule line is left out.
  const config = configServicos.find(({ servico_id }) => servico_id === servicoSelecionado);
  return (
    <>
      <Cartao titulo="Como será esta avaliação">
        <Rotulo>Modelo da ficha</Rotulo>
        <ParteFormulario nome="modelo" valor={modeloSelecionado} folga={6}>
          <Selecao
            // The service may bring another one: the list opens anew at it.
            key={servicoSelecionado}
            opcoes={modelos.map(({ id, nome, total_perguntas = 0 }) => ({
              id,
              rotulo: nome,
              detalhe: contar(total_perguntas, 'pergunta'),
            }))}
            valor={modeloSelecionado}
            onChange={(id) => dispatch({ tipo: 'escolher', escolhas: { modeloSelecionado: id } })}
          />
        </ParteFormulario>
        <Rotulo>Serviço avaliado</Rotulo>
        <Selecao<number | null>
          opcoes={[
            { id: null, rotulo: 'Sem serviço específico' },
            ...servicosOferecidos(configServicos, abertura).map((item) => ({
              id: item.servico_id,
              rotulo: item.servico_nome,
              detalhe: {
                obrigatoria: 'Avaliação obrigatória',
                recomendada: 'Avaliação recomendada',
                nenhuma: '',
              }[item.avaliacao_exigencia],
            })),
          ]}
          valor={servicoSelecionado}
          onChange={(id) => dispatch({ tipo: 'escolher', escolhas: { servicoSelecionado: id } })}
        />
        <Texto papel="apoio" style={{ marginTop: 8 }}>
          A ficha só libera o agendamento do serviço escolhido aqui.
        </Texto>
        <Rotulo>Profissional que avalia</Rotulo>
        {avaliadores.length > 0 ? (
          <ParteFormulario nome="avaliador" valor={avaliadorSelecionado} folga={6}>
            <Selecao
              opcoes={avaliadores.map(({ id, nome }) => ({ id: Number(id), rotulo: nome }))}
              valor={avaliadorSelecionado}
              onChange={(id) => dispatch({ tipo: 'escolher', escolhas: { avaliadorSelecionado: id } })}
            />
          </ParteFormulario>
        ) : (
          faltaEquipe || <Texto papel="apoio">Nenhum profissional ativo disponível.</Texto>
        )}
        {abertura.tipo === 'nova' && abertura.agendamentoId ? (
          <View style={{ marginTop: 12 }}>
            <Nota
              tipo="neutra"
              icone="calendar-outline"
              texto="A ficha ficará vinculada a este agendamento."
            />
          </View>
        ) : null}
      </Cartao>

      {modelo && (
        <Cartao titulo="Resumo do modelo">
          <LinhaValor rotulo="Perguntas" valor={String(modelo.total_perguntas ?? 0)} />
          <LinhaValor rotulo="Validade" valor={textoValidadeModelo(modelo)} />
          <LinhaValor rotulo="Fotos" valor={textoFotosModelo(modelo)} />
          {config && <LinhaValor rotulo="Regra do serviço" valor={EXIGENCIAS[config.avaliacao_exigencia]} />}
          <View style={{ gap: 8, marginTop: 12 }}>
            {modelo.descricao ? <Texto papel="apoio">{modelo.descricao}</Texto> : null}
            {servicoSelecionado && !segueOpcoes(servicosCatalogo, servicoSelecionado) ? (
              <Nota
                tipo="neutra"
                icone="bulb-outline"
                texto="No resultado, informe o valor e a duração estimados: eles serão usados automaticamente nos próximos agendamentos deste serviço para esta cliente."
              />
            ) : null}
          </View>
        </Cartao>
      )}
    </>
  );
}

/**
 * Heading over each group of options. It takes a plain string as its child, so the text can't be
 * mixed with other elements.
 */
function Rotulo({ children }: { children: string }) {
  return (
    <Texto papel="subrotulo" cor={cores.apoioForte} style={{ marginTop: 12, marginBottom: 6 }}>
      {children}
    </Texto>
  );
}
