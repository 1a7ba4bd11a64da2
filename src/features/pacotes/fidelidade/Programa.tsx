/*
 * Edits how clients earn points: the programme's switch, name and description, the scoring mode,
 * and the points per service when that mode is chosen. The draft belongs to the programa object
 * passed in; inputs send it partial changes and the page redraws from the result. Nothing is
 * stored until the save key calls programa.salvar. The services are the page's list rows, and the
 * rest of the form is its header.
 */
import { memo, useDeferredValue, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import type { Servico } from '@/services/admin/catalogo';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { Campo } from '@/ui/campos/Campo';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { LinhaSelecao } from '@/ui/escolhas/LinhaSelecao';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { Rodape } from '@/ui/pagina/Rodape';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { ComFaltas } from '@/ui/campos/useFaltas';

import { INICIAIS, contem } from '../conversoes';
import { PaginaLista } from '../Pagina';
import { Passos } from '../Passos';
import { pontosDoServico, pontosParaTodos, type RascunhoPrograma } from './rascunhoPrograma';
import type { PropsFidelidade } from './useAcoesFidelidade';
import type { EdicaoPrograma } from './usePrograma';

interface Props extends PropsFidelidade {
  /**
   * Holds the draft, its change functions, the validation messages and the save state, so edits do
   * not depend on this component staying mounted.
   */
  programa: EdicaoPrograma;
  introducao: ReactNode;
}

/**
 * The constant assertion keeps each modo a literal type instead of a plain string. The same two
 * literals are compared further down, so a renamed mode must change there too.
 */
const MODOS = [
  {
    modo: 'fixo_atendimento',
    selo: '1',
    titulo: 'Fixo por atendimento',
    texto: 'Cada atendimento concluído recebe a mesma pontuação.',
  },
  {
    modo: 'por_servico',
    selo: '∑',
    titulo: 'Conforme os serviços',
    texto: 'Soma os pontos dos serviços efetivamente realizados.',
  },
] as const;

/** How the company's clients earn points. */
export function Programa({ tela, dados, programa, introducao }: Props) {
  // Only the search text is local. It narrows the rows shown and never touches the draft.
  const [busca, setBusca] = useState('');
  const procurada = useDeferredValue(busca);
  const { rascunho, mudar } = programa;
  // Turns on the service rows, the search field and the two bulk keys together.
  const porServico = rascunho.modo === 'por_servico';
  const { servicos } = dados;
  // An empty message means there is nothing to show, and the strip above the save key is then left
  // out.
  const falta = programa.faltas.mensagem;
  return (
    <PaginaLista
      tela={tela}
      dados={dados}
      data={
        porServico
          ? servicos.filter(({ nome, categoria_nome }) => contem([nome, categoria_nome], procurada))
          : []
      }
      keyExtractor={({ id }) => String(id)}
      cabecalho={
        <>
          {introducao}
          <Pilha>
            <ComFaltas de={programa.faltas}>
              <Configuracao rascunho={rascunho} mudar={mudar} />
            </ComFaltas>
            <Pontuacao rascunho={rascunho} mudar={mudar} />
            {porServico && (
              <>
                <Busca valor={busca} aoMudar={setBusca} dica="Buscar serviço ou categoria" />
                <View style={estilos.teclas}>
                  <Botao
                    variante="pequeno"
                    texto="Todos = 1 ponto"
                    aoTocar={() => mudar({ porServico: pontosParaTodos(servicos, 1) })}
                    style={estilos.tecla}
                  />
                  <Botao
                    variante="pequeno"
                    texto="Zerar todos"
                    aoTocar={() => mudar({ porServico: pontosParaTodos(servicos, 0) })}
                    style={estilos.tecla}
                  />
                </View>
              </>
            )}
          </Pilha>
        </>
      }
      rodape={
        <Rodape
          folha
          acima={falta !== '' && <FaixaMensagem tipo="error" texto={falta} style={estilos.falta} />}
        >
          <Botao
            texto="Salvar programa"
            icone="checkmark"
            ocupado={programa.salvando}
            aoTocar={programa.salvar}
            style={{ flex: 1 }}
          />
        </Rodape>
      }
      renderItem={({ item }) => (
        <LinhaPontos servico={item} pontos={pontosDoServico(rascunho, item.id)} aoMudar={programa.pontuar} />
      )}
    />
  );
}

/** One tap changes one row of a list that can be long. */
const LinhaPontos = memo(function LinhaPontos({
  servico,
  pontos,
  aoMudar,
}: {
  servico: Servico;
  pontos: number;
  /**
   * Takes the service id so that one function can serve all rows. An arrow made per row would be
   * new on each render and defeat memo; for the same reason the function passed in must keep its
   * identity between renders.
   */
  aoMudar: (servicoId: number, pontos: number) => void;
}) {
  return (
    <Cartao elevado style={estilos.servico}>
      <FotoRegistro registro={servico} tipo="servico" tamanho={42} iniciais={INICIAIS} />
      <View style={estilos.tecla}>
        <Texto papel="rotulo">{servico.nome}</Texto>
        <Texto papel="apoio" linhas={1}>
          {servico.categoria_nome || 'Sem categoria'}
        </Texto>
      </View>
      <Passos
        valor={pontos}
        minimo={0}
        rotulo={`pontos de ${servico.nome ?? 'serviço'}`}
        aoMudar={(novos) => aoMudar(Number(servico.id), novos)}
      />
    </Cartao>
  );
});

/**
 * What both form cards need: the draft to read and the function that changes it.
 */
type PropsGrupo = Pick<EdicaoPrograma, 'mudar'> & { rascunho: RascunhoPrograma };

/**
 * Fully controlled: each input shows the draft and sends back just its own field, as in { nome }.
 * Typing therefore has no effect unless mudar updates the draft. The caller wraps this card in
 * ComFaltas.
 */
function Configuracao({ rascunho, mudar }: PropsGrupo) {
  return (
    <Cartao style={{ gap: 10 }}>
      <LinhaInterruptor
        sobretitulo="CONFIGURAÇÃO"
        titulo="Programa de fidelidade"
        apoio="Ative quando estiver pronto para começar a pontuar."
        ligado={rascunho.ativo}
        aoMudar={(ativo) => mudar({ ativo })}
      />
      <Campo
        nome="nome"
        rotulo="Nome do programa"
        valor={rascunho.nome}
        aoMudar={(nome) => mudar({ nome })}
        dica="Programa de Fidelidade"
      />
      <Campo
        multilinha
        rotulo="Descrição"
        valor={rascunho.descricao}
        aoMudar={(descricao) => mudar({ descricao })}
        dica="Volte, acumule pontos e ganhe benefícios."
      />
    </Cartao>
  );
}

/**
 * Choosing a mode sends only modo, so it carries no new points. The field for points per visit is
 * mounted only in fixed mode; in the other mode the points are set on the service rows instead.
 */
function Pontuacao({ rascunho, mudar }: PropsGrupo) {
  return (
    <Cartao
      sobretitulo="PONTUAÇÃO"
      titulo="Como os pontos são calculados?"
      apoio="O gatilho continua sendo a conclusão do atendimento."
      style={{ gap: 4 }}
    >
      <View accessibilityRole="radiogroup" accessibilityLabel="Como os pontos são calculados?">
        {MODOS.map(({ modo, selo, titulo, texto }) => {
          // Compared with the draft, not the stored programme, so the mark moves before saving.
          const escolhido = modo === rascunho.modo;
          return (
            <LinhaSelecao
              key={modo}
              titulo={titulo}
              apoio={texto}
              antes={
                <Petala fundo={escolhido ? cores.cartao : cores.proximoPasso}>
                  <Texto papel="tituloSecao">{selo}</Texto>
                </Petala>
              }
              escolhido={escolhido}
              aoTocar={() => mudar({ modo })}
            />
          );
        })}
      </View>
      {rascunho.modo === 'fixo_atendimento' && (
        <CampoNumero
          zero="1"
          rotulo="Pontos por atendimento concluído"
          valor={rascunho.pontos}
          aoMudar={(pontos) => mudar({ pontos })}
          dica="1"
          style={{ marginTop: 6 }}
        />
      )}
    </Cartao>
  );
}

/**
 * tecla serves twice: it splits the width evenly between the bulk keys, and gives a service's
 * texts the room left between photo and stepper.
 */
const estilos = StyleSheet.create({
  falta: { marginBottom: 10 },
  teclas: { flexDirection: 'row', gap: 8 },
  tecla: { flex: 1, minWidth: 0 },
  servico: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
