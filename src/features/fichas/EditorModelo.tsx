/*
 * Full-screen form for creating or editing an evaluation form model. The whole draft lives in one
 * reducer, editarRascunho, and the two field cards and the question cards hold no copy of it: they
 * receive the draft and send edits back. Saving checks the draft first, then turns it into a
 * payload and hands the request to the screen's shared actions, which report the outcome through
 * callbacks. Faults found by the check and failures of the request share the editor's single error
 * message.
 */
import { useReducer, useState } from 'react';
import { View } from 'react-native';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { lerDinheiro } from '@/lib/dinheiro';
import { comEsseNome, contar } from '@/lib/texto';
import { salvarModeloFicha, type FotosModo } from '@/services/fichas';
import { Campo } from '@/ui/campos/Campo';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chip } from '@/ui/escolhas/Chips';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Nota } from '@/ui/pagina/Nota';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { useFaltas } from '@/ui/campos/useFaltas';

import { CartaoPergunta } from './CartaoPergunta';
import {
  editarRascunho,
  explicacaoAvaliacao,
  payloadModelo,
  problemaDoRascunho,
  type EdicaoModelo,
  type RascunhoModelo,
} from './rascunhoModelo';
import { CATALOGO_TIPOS_PERGUNTA } from './tiposPergunta';
import type { TelaFichas } from './useTelaFichas';

interface Props extends PropsJanela {
  /**
   * Read only when the editor mounts, because useReducer ignores later values of its initial
   * argument; showing another model needs a fresh mount.
   */
  inicial: RascunhoModelo;
  tela: TelaFichas;
}

export function EditorModelo({ inicial, tela: { sessao, acoes, carga }, ...janela }: Props) {
  // The reducer is a plain function from draft and edit to a new draft, so the rules that tie
  // fields together live there and not in the inputs.
  const [rascunho, editar] = useReducer(editarRascunho, inicial);
  const faltas = useFaltas();
  // The text of a failed request, kept apart from faults.mensagem, which comes from the check of
  // the fields.
  const [mensagem, setMensagem] = useState('');
  // Holds the uid of the question whose menu is open, so at most one menu is open at a time.
  // Moving a question leaves its menu tied to it, as the uid doesn't change with the position.
  const [menuAberto, setMenuAberto] = useState<string | null>(null);
  const { id, perguntas } = rascunho;
  const novo = useIdNovo('modelo');
  // The key under which the action runs and its busy state is read. A model not saved yet has no
  // id, so it takes the generated one; both uses must go on sharing this value or the save button
  // won't show that it is busy.
  const chave = id ?? novo;
  const salvando = acoes.ocupado(chave);

  // Runs the save in a fixed order: session, old message, check, request. Without a session it
  // does nothing at all.
  function salvarModelo() {
    if (!sessao) return;
    // The error shown is `mensagem || faltas.mensagem`, so an old request failure left in place
    // would hide a fault found by the check below.
    setMensagem('');
    // A draft with a fault stops here and no request is sent. The fault carries the name of its
    // field, which has to match the `nome` given to that input.
    if (faltas.apontar(problemaDoRascunho(rascunho))) return;
    // The promise is not awaited; closing the editor and showing a failure happen through
    // aoConcluir and aoFalhar.
    void acoes.executar(chave, {
      // A null id goes through as it is, and the payload is built from the draft as it stood in
      // the render whose button was pressed.
      chamar: () => salvarModeloFicha(sessao, id, payloadModelo(rascunho)),
      aoConcluir: janela.aoFechar,
      // Only an active one can be chosen there.
      sucesso:
        id || !rascunho.ativo
          ? 'Modelo salvo.'
          : 'Modelo salvo. Escolha em "Serviços" quais pedem esta ficha.',
      falha: 'Não foi possível salvar o modelo.',
      aoFalhar: setMensagem,
      registro: rascunho.nome,
      conferirEm: id ? undefined : 'a lista de modelos',
      // Passed as a function, so the names are compared when the action asks for it and not on
      // every save.
      parecidos: () => comEsseNome(carga.dados?.modelos, rascunho.nome),
    });
  }

  // Question cards are keyed by uid and not by index, so a card's own state follows its question
  // when it is moved. The "perguntas" part wraps the adding card because that is where the fault
  // for an empty list points.
  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="Fichas de avaliação"
      titulo={id ? `Editar ${rascunho.nome || 'modelo'}` : 'Novo modelo'}
      umaLinha
      textoSalvar="Salvar modelo"
      aoSalvar={salvarModelo}
      salvando={salvando}
      textoCancelar="Cancelar"
      erro={mensagem || faltas.mensagem}
      faltas={faltas}
    >
      <Informacoes rascunho={rascunho} editar={editar} />
      <TempoEValor rascunho={rascunho} editar={editar} />
      <TituloSecao
        recuo={false}
        sobretitulo="PERGUNTAS"
        titulo={contar(perguntas.length, 'pergunta')}
        apoio="Reordene pelas setas. Fichas já preenchidas guardam a própria cópia."
        style={{ paddingBottom: 0 }}
      />
      {perguntas.map((pergunta, i) => (
        <CartaoPergunta
          key={pergunta.uid}
          pergunta={pergunta}
          posicao={i}
          total={perguntas.length}
          menuAberto={menuAberto === pergunta.uid}
          setMenuAberto={setMenuAberto}
          editar={editar}
        />
      ))}
      {perguntas.length === 0 && (
        <EstadoVazio
          icone="help-circle-outline"
          titulo="Nenhuma pergunta"
          texto="Adicione a primeira pergunta abaixo."
        />
      )}
      <ParteFormulario nome="perguntas" valor={perguntas.length}>
        <Cartao sobretitulo="ADICIONAR" titulo="Nova pergunta">
          <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
            {CATALOGO_TIPOS_PERGUNTA.map(({ tipo, nome, icone }) => (
              <Chip
                key={tipo}
                texto={nome}
                icone={icone}
                rotulo={`Adicionar pergunta: ${nome}`}
                aoTocar={() => editar({ tipo: 'acrescentar', pergunta: tipo })}
              />
            ))}
          </View>
        </Cartao>
      </ParteFormulario>
    </EditorTelaCheia>
  );
}

/**
 * What both field cards need: the whole draft to read from and the reducer's dispatch to write
 * with.
 */
interface GrupoProps {
  rascunho: RascunhoModelo;
  editar: (edicao: EdicaoModelo) => void;
}

/**
 * The array's order is the order of the segments. Only "obrigatoria" brings up the field for the
 * minimum number of photos.
 */
const FOTOS: readonly { valor: FotosModo; texto: string }[] = [
  { valor: 'nao', texto: 'Não usa' },
  { valor: 'opcional', texto: 'Opcionais' },
  { valor: 'obrigatoria', texto: 'Obrigatórias' },
];

/**
 * Each input sends just its own field, and the reducer lays it over the draft. The names "nome"
 * and "fotosMinimo" are the ones problemaDoRascunho uses for its faults.
 */
function Informacoes({ rascunho, editar }: GrupoProps) {
  // The type is taken from the edit itself, which leaves out `id` and `perguntas`, so neither can
  // be overwritten from a field.
  const mudar = (campos: Extract<EdicaoModelo, { tipo: 'campos' }>['campos']) =>
    editar({ tipo: 'campos', campos });
  // The minimum is shown only while photos are required, but its text stays in the draft when the
  // mode changes, so switching back brings the typed number again.
  return (
    <Cartao sobretitulo="MODELO" titulo="Informações da ficha" style={{ gap: 10 }}>
      <Campo
        nome="nome"
        rotulo="Nome da ficha"
        valor={rascunho.nome}
        aoMudar={(nome) => mudar({ nome })}
        dica="Ex.: Avaliação para Mechas"
        maxLength={160}
      />
      <Campo
        multilinha
        rotulo="Descrição (opcional)"
        valor={rascunho.descricao}
        aoMudar={(descricao) => mudar({ descricao })}
        dica="Para que serve esta ficha"
        maxLength={2000}
      />
      <CampoNumero
        rotulo="Validade (dias)"
        valor={rascunho.validade}
        // No days are no expiry, as the hint says.
        zero=""
        aoMudar={(validade) => mudar({ validade })}
        dica="Vazio = sem vencimento"
      />
      <View style={{ gap: 6 }}>
        <Texto papel="subrotulo">Fotos</Texto>
        <Segmentos
          opcoes={FOTOS}
          escolhido={rascunho.fotosModo}
          aoEscolher={(fotosModo) => mudar({ fotosModo })}
        />
      </View>
      {rascunho.fotosModo === 'obrigatoria' && (
        <CampoNumero
          nome="fotosMinimo"
          zero="1"
          rotulo="Mínimo de fotos"
          valor={rascunho.fotosMinimo}
          aoMudar={(fotosMinimo) => mudar({ fotosMinimo })}
        />
      )}
      <Campo
        multilinha
        rotulo="Observações gerais (aparecem no preenchimento)"
        valor={rascunho.observacoes}
        aoMudar={(observacoes) => mudar({ observacoes })}
        maxLength={4000}
      />
      <LinhaInterruptor
        titulo="Modelo ativo"
        apoio="Modelos inativos não aparecem para novas fichas."
        ligado={rascunho.ativo}
        aoMudar={(ativo) => mudar({ ativo })}
      />
    </Cartao>
  );
}

/**
 * The names "duracao" and "valor" are those of the faults, not of the draft's fields avDuracao and
 * avValor; renaming one side alone would part a fault from its input.
 */
function TempoEValor({ rascunho, editar }: GrupoProps) {
  const mudar = (campos: Extract<EdicaoModelo, { tipo: 'campos' }>['campos']) =>
    editar({ tipo: 'campos', campos });
  // The switch is disabled only when the price reads as exactly 0. An empty price leaves it
  // usable, since the evaluation service's price then applies and can be deducted. Typing a zero
  // also turns the switch off in the reducer.
  return (
    <Cartao
      sobretitulo="ATENDIMENTO DE AVALIAÇÃO"
      titulo="Tempo e valor"
      apoio="Usados quando a cliente agenda a própria avaliação. Vazio = do serviço de avaliação."
      style={{ gap: 10 }}
    >
      <LadoALado>
        <CampoNumero
          nome="duracao"
          rotulo="Duração (min)"
          valor={rascunho.avDuracao}
          aoMudar={(avDuracao) => mudar({ avDuracao })}
          dica="Ex.: 20"
          style={{ flex: 1 }}
        />
        <CampoDinheiro
          nome="valor"
          rotulo="Valor (R$)"
          prefixo=""
          valor={rascunho.avValor}
          aoMudar={(avValor) => mudar({ avValor })}
          dica="0 = gratuita"
          style={{ flex: 1 }}
        />
      </LadoALado>
      <LinhaInterruptor
        titulo="Abater no serviço"
        apoio="O valor pago na avaliação sai do valor do serviço."
        ligado={rascunho.avAbater}
        desabilitado={lerDinheiro(rascunho.avValor) === 0}
        aoMudar={(avAbater) => mudar({ avAbater })}
      />
      <Nota tipo="neutra" icone="information-circle-outline" texto={explicacaoAvaliacao(rascunho)} />
    </Cartao>
  );
}
