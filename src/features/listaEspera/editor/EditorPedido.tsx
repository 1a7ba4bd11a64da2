/*
 * Edits one request in a full-screen form, either new or already in the queue. A reducer holds the
 * fields, and the choices, dates and texts all change it by sending actions. Saving first checks
 * the form, then builds the payload for adding or editing and runs it through the shared acoes,
 * which report back by closing the window or by setting the error. Whether the request is new
 * decides which fields appear: client search, phone, notice and the limit on dates are only for
 * new ones.
 */
import { useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIdNovo, type Lido } from '@/components/tela/useAcoesPainel';
import { BuscaCliente } from '@/components/clientes/BuscaCliente';
import { useClientesBusca } from '@/components/clientes/useClientesBusca';
import { contar } from '@/lib/texto';
import { useHoje } from '@/lib/useHoje';
import type { Cliente } from '@/services/admin/clientes';
import {
  editarPedidoListaEspera,
  incluirNaListaEspera,
  PERIODOS_LISTA_ESPERA,
  telefoneBR,
  type PedidoListaEspera,
} from '@/services/listaEspera';
import { Campo } from '@/ui/campos/Campo';
import { CampoData } from '@/ui/campos/CampoData';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips } from '@/ui/escolhas/Chips';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Texto } from '@/ui/Texto';
import { useFaltas } from '@/ui/campos/useFaltas';

import { idEdicao, type DadosListaEspera, type ListaEspera } from '../useListaEspera';
import { EscolhasDoPedido } from './EscolhasDoPedido';
import {
  formularioDoPedido,
  formularioNovo,
  payloadEdicao,
  payloadNovo,
  problemaDoPedido,
  reduzir,
  ultimoDia,
} from './formulario';
import { useConfiguracoes } from './useConfiguracoes';

interface Props extends PropsJanela {
  /** Null for a new request. */
  pedido: Lido<PedidoListaEspera> | null;
  acesso: { slug: string; token: string };
  dados: DadosListaEspera;
  /**
   * Shared with the screen, so that a save started here also shows as busy on the request's card.
   */
  acoes: ListaEspera['acoes'];
}

/**
 * The cast widens the value to a plain string. Built once, as the periods don't change while the
 * app runs.
 */
const PERIODOS = PERIODOS_LISTA_ESPERA.map(({ value, label }) => ({ valor: value as string, texto: label }));

/** Puts a client into the queue, or changes what somebody waits for. */
export function EditorPedido({ pedido, acesso, dados, acoes, ...janela }: Props) {
  const hoje = useHoje();
  // The initial form is built only on the first render. A later reading of the queue therefore
  // doesn't overwrite what somebody has typed.
  const [formulario, enviar] = useReducer(reduzir, null, () =>
    pedido ? formularioDoPedido(pedido, hoje) : formularioNovo(hoje, dados.config, dados.servicos ?? []),
  );
  // Holds the failure of a save; what is missing in the form is kept apart in faltas. When both
  // exist, this one is shown.
  const [erro, setErro] = useState('');
  const faltas = useFaltas();
  // Decided by the form's id, the same value that picks the call in salvar, so title, fields and
  // request agree.
  const novo = !formulario.id;
  const servico = dados.servicos?.find(({ id }) => id === formulario.servicoId);
  // Gets no service when editing, as the configuration chosen here goes only into the payload of a
  // new request.
  const configuracoes = useConfiguracoes(acesso, novo ? servico : undefined);
  // The first one stands until another is chosen.
  const configuracaoId = formulario.configuracaoId ?? (Number(configuracoes.lista[0]?.id) || null);

  const { slug, token } = acesso;
  // Called even when editing, because a hook may not depend on a condition.
  const daAbertura = useIdNovo('pedido');
  // An existing request uses the same key as its edit key on the card. A new one has no id yet and
  // takes the one made for this opening.
  const chave = pedido ? idEdicao(pedido) : daAbertura;
  function salvar() {
    // Clears the last failure first; otherwise it would hide what faltas has to say about this
    // attempt.
    setErro('');
    // A problem found in the form ends the save here, before anything is sent.
    if (faltas.apontar(problemaDoPedido(formulario))) return;
    void acoes.executar(chave, {
      // configuracaoId is put in by hand because the form holds null until somebody chooses: if
      // the first configuration has id 4 and was left standing, the form has null but 4 must be
      // sent.
      chamar: () =>
        formulario.id
          ? editarPedidoListaEspera(slug, token, formulario.id, payloadEdicao(formulario))
          : incluirNaListaEspera(slug, token, payloadNovo({ ...formulario, configuracaoId })),
      aoConcluir: janela.aoFechar,
      // The response's own message comes first; the fixed text steps in when it is missing or
      // empty.
      sucesso: (resposta) => resposta?.message || 'Pedido salvo.',
      falha: 'Não foi possível salvar.',
      aoFalhar: setErro,
      registro: formulario.nome,
      conferirEm: novo ? 'a fila' : undefined,
    });
  }

  // Saving waits while the configurations load, since until then the one to send isn't known. The
  // end date can't be set before the start, or before today while the start is empty. The upper
  // limit on dates applies only to new requests, so an older one can keep a date beyond it.
  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="LISTA DE ESPERA"
      titulo={novo ? 'Incluir cliente' : 'Editar pedido'}
      textoSalvar={novo ? 'Incluir na fila' : 'Salvar alterações'}
      aoSalvar={salvar}
      salvando={acoes.ocupado(chave)}
      salvarDesabilitado={configuracoes.campo === 'carregando'}
      erro={erro || faltas.mensagem}
      faltas={faltas}
    >
      <Cartao style={estilos.grupo}>
        {novo && (
          <BuscaDoCliente acesso={acesso} aoEscolher={(cliente) => enviar({ tipo: 'cliente', cliente })} />
        )}
        <Campo
          nome="nome"
          rotulo="Nome"
          valor={formulario.nome}
          aoMudar={(nome) => enviar({ tipo: 'nome', nome })}
          autoCapitalize="words"
          maxLength={150}
        />
        {novo && (
          <Campo
            nome="telefone"
            rotulo="WhatsApp"
            valor={formulario.telefone}
            aoMudar={(telefone) => enviar({ tipo: 'telefone', telefone })}
            dica="(31) 99999-9999"
            keyboardType="phone-pad"
          />
        )}
      </Cartao>
      <Cartao style={estilos.grupo}>
        <EscolhasDoPedido
          formulario={{ ...formulario, configuracaoId }}
          enviar={enviar}
          dados={dados}
          configuracoes={configuracoes}
          pedido={pedido}
        />
      </Cartao>
      <Cartao style={estilos.grupo}>
        <View style={estilos.datas}>
          <CampoData
            nome="inicio"
            rotulo="A partir de"
            valor={formulario.dataInicio}
            aoMudar={(dia) => enviar({ tipo: 'inicio', dia })}
            minimo={hoje}
            maximo={novo ? ultimoDia(hoje, dados.config) : undefined}
            style={estilos.data}
          />
          <CampoData
            nome="fim"
            rotulo="Até"
            valor={formulario.dataFim}
            aoMudar={(dia) => enviar({ tipo: 'fim', dia })}
            minimo={formulario.dataInicio || hoje}
            maximo={novo ? ultimoDia(hoje, dados.config) : undefined}
            style={estilos.data}
          />
        </View>
        <Texto papel="rotulo">Período</Texto>
        <Chips
          repartem
          margem={0}
          opcoes={PERIODOS}
          escolhido={formulario.periodo}
          aoEscolher={(periodo) => enviar({ tipo: 'campos', campos: { periodo } })}
        />
        <Campo
          rotulo="Observação (opcional)"
          valor={formulario.observacao}
          aoMudar={(observacao) => enviar({ tipo: 'campos', campos: { observacao } })}
          dica="Ex.: prefere depois das 17h"
          maxLength={200}
        />
        {novo && (
          <LinhaInterruptor
            titulo="Avisar pelo WhatsApp"
            apoio="Envia a confirmação de entrada na fila."
            ligado={formulario.notificar}
            aoMudar={(notificar) => enviar({ tipo: 'campos', campos: { notificar } })}
          />
        )}
      </Cartao>
    </EditorTelaCheia>
  );
}

interface BuscaProps {
  acesso: { slug: string; token: string };
  /**
   * Hands over the whole client; the form's reducer picks what it needs.
   */
  aoEscolher: (cliente: Cliente) => void;
}

/**
 * The search text stays in here and not in the form: it only helps to fill in the fields, and a
 * client can be entered without it.
 */
function BuscaDoCliente({ acesso, aoEscolher }: BuscaProps) {
  const fonte = useClientesBusca(acesso, 8);
  const [busca, setBusca] = useState('');
  // True from choosing a client until the text is changed again. It keeps the results closed, as
  // the chosen name now in the field would otherwise bring them back.
  const [escolhido, setEscolhido] = useState(false);
  return (
    <BuscaCliente
      fonte={fonte}
      valor={busca}
      aoMudar={(texto) => {
        setBusca(texto);
        // Typing again means looking for somebody else, so the results may open.
        setEscolhido(false);
      }}
      aoEscolher={(cliente) => {
        setBusca(cliente.nome ?? '');
        setEscolhido(true);
        aoEscolher(cliente);
      }}
      semResultados={escolhido}
      rotulo="Buscar cliente cadastrado (opcional)"
      dica="Nome ou telefone"
      vazio="Nenhum cliente encontrado."
      contato={contatoDoCliente}
      google={({ google_id, google_conectado }) => Boolean(google_id || google_conectado)}
      contatoLongo
    />
  );
}

/**
 * Builds the line under a client's name in the results, with the phone and, where records are
 * linked, how many there are.
 */
function contatoDoCliente(cliente: Cliente): string {
  // The main phone goes first and the other one is the fallback; if neither gives a text, the line
  // says so instead of staying blank.
  const telefone = telefoneBR(cliente.telefone_principal || cliente.telefone) || 'Sem telefone';
  // Takes the first count that isn't zero: with no usable number and three related ids it is 3,
  // and with neither it is 1, the client's own record.
  const registros = Number(cliente.registros_relacionados) || cliente.cliente_ids_relacionados?.length || 1;
  // A single record is the normal case and adds nothing to the phone.
  return registros > 1
    ? `${telefone} · ${contar(registros, 'cadastro relacionado', 'cadastros relacionados')}`
    : telefone;
}

const estilos = StyleSheet.create({
  grupo: { gap: 10 },
  // One below the other where a date would be cut.
  datas: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  data: { flexGrow: 1, flexBasis: 150 },
});
