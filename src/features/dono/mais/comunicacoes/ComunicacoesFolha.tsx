/*
 * Lists the communications with a search and two filters, and carries out what the cards ask for.
 * A single load feeds the count, the filtered list and the empty state. `agir` runs each action
 * under the communication's id, and `qual` gives the card of that id the name of what is under
 * way. The form opens in a window of its own, with a communication read anew or with null for a
 * new one, and reloads the list through `carga.recarregar`.
 */
import { StyleSheet, View } from 'react-native';

import type { Lido } from '@/components/tela/useAcoesPainel';
import { contar } from '@/lib/texto';
import { comSalvo, lerDaLista } from '@/components/tela/naLista';
import { ligado } from '@/lib/valores';
import {
  alterarStatusComunicacaoDono,
  excluirComunicacaoDono,
  listarComunicacoesDono,
  reexibirComunicacaoDono,
  type ComunicacaoDono,
} from '@/services/dono/conteudo';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { Chips } from '@/ui/escolhas/Chips';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaLista } from '@/ui/janelas/JanelaLista';
import { Pilha } from '@/ui/pagina/Pilha';
import { Rodape } from '@/ui/pagina/Rodape';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { useDono } from '../../contexto';
import { EstadoLista, mensagemDaLista } from '../../EstadoLista';
import { JanelaAba } from '../../JanelaAba';
import { useAcoesToast } from '../../useAcoesToast';
import { useCargaDono } from '../../useCargaDono';
import { useLembrado } from '../../useLembrado';
import { CartaoComunicacao, type AcaoComunicacao } from './CartaoComunicacao';
import { ComunicacaoFormFolha } from './ComunicacaoFormFolha';
import { filtrarComunicacoes, situacaoComunicacao, TODOS } from './regras';

const TIPOS = [
  { valor: TODOS, texto: 'Todos os tipos' },
  { valor: 'atualizacao', texto: 'Atualizações' },
  { valor: 'anuncio', texto: 'Anúncios' },
];
const SITUACOES = [
  { valor: TODOS, texto: 'Todas' },
  { valor: 'ativos', texto: 'No ar' },
  { valor: 'agendados', texto: 'Diduradas' },
  { valor: 'inativos', texto: 'Inativas' },
  { valor: 'expirados', texto: 'Expiradas' },
];

/** What the companies are told in their panels. */
export function ComunicacoesFolha(janela: PropsJanela) {
  const { token } = useDono();
  const carga = useCargaDono({
    chave: ['dono-comunicacoes'],
    falha: 'Erro ao carregar comunicações.',
    // Uses the token handed to the loader, not the one captured by this render.
    carregar: (atual) => listarComunicacoesDono(atual),
  });
  // The search and the chips each write the whole object back with their own part changed, which
  // is what keeps the other two filters in place.
  const [filtros, setFiltros] = useLembrado('comunicacoes', { busca: '', tipo: TODOS, situacao: TODOS });
  // Null is a value to open with: it stands for a new communication, not for a closed form.
  const formulario = useAbertura<Lido<ComunicacaoDono> | null>();
  const { executar, abrirLido, qual } = useAcoesToast(carga);
  // One moment for the whole render: the count, the filter and the cards can't disagree about a
  // notice that starts or expires in between. It moves on with the next render.
  const agora = new Date();
  const lista = carga.dados ?? [];
  // Counted over the whole list that was loaded, so the filters don't change the number in the
  // heading.
  const noAr = lista.filter((c) => situacaoComunicacao(c, agora) === 'ativos').length;

  const agir = (acao: AcaoComunicacao, comunicacao: ComunicacaoDono) => {
    const { id, titulo } = comunicacao;
    const ativa = ligado(comunicacao.ativo);
    const falha = 'Não foi possível concluir.';
    // Reads the whole list from the service again. Editing picks its communication from it, and
    // the checks of status and deletion look there for the outcome.
    const ler = () => listarComunicacoesDono(token);
    if (acao === 'editar') {
      // The form gets the communication as just read, since the card's copy may be old and saving
      // would write its old values back. The list read for this also replaces the loaded one.
      return void abrirLido(
        id,
        () => lerDaLista(id, ler, (lida) => carga.trocar(() => lida)),
        formulario.abrir,
      );
    }
    if (acao === 'status') {
      return void executar(id, {
        nome: acao,
        // Sends the wanted state, not a toggle, so a repeat can't turn it back. The check looks
        // for a changed state: with `ativa` true, a row now read as off gives false !== true, so
        // the change has arrived.
        chamar: () =>
          enviarUmaVez(
            () => alterarStatusComunicacaoDono(token, id, !ativa),
            conferirNaLista(id, ler, (atual) => ligado(atual.ativo) !== ativa),
          ),
        // Just `ativo` is replaced in the loaded list. The situation is worked out from it on the
        // next render, so a notice switched off leaves the "No ar" filter at once.
        aoConcluir: () => carga.trocar((antes) => comSalvo(antes, id, { ativo: !ativa })),
        sucesso: ativa ? 'Comunicação desativada.' : 'Comunicação ativada.',
        falha,
      });
    }
    if (acao === 'reexibir') {
      return void executar(id, {
        nome: acao,
        confirmar: {
          titulo: 'Exibir de novo para todos?',
          mensagem: 'Quem já viu volta a ver esta comunicação na próxima abertura.',
          textoConfirmar: 'Reexibir',
          textoCancelar: 'Cancelar',
        },
        chamar: () => reexibirComunicacaoDono(token, id),
        sucesso: 'A comunicação vai aparecer de novo.',
        falha,
      });
    }
    // Reached by 'excluir' alone, because the branches above all return. A new action without a
    // branch of its own would end up here, in the deletion.
    void executar(id, {
      nome: acao,
      confirmar: {
        titulo: 'Excluir comunicação?',
        mensagem: titulo || undefined,
        textoCancelar: 'Cancelar',
        exclui: true,
      },
      // A deleted communication has no row left to compare, so no test of its state is passed,
      // unlike in the change of status.
      chamar: () => enviarUmaVez(() => excluirComunicacaoDono(token, id), conferirNaLista(id, ler)),
      sucesso: 'Comunicação excluída.',
      falha,
    });
  };

  // The empty state waits for `carga.dados`, so a list that hasn't loaded isn't announced as
  // having no communications. It also appears when the filters leave nothing over.
  return (
    <>
      <JanelaLista
        janela={janela}
        titulo="Comunicações"
        apoio={
          lista.length
            ? `${contar(lista.length, 'publicação', 'publicações')} · ${noAr} no ar`
            : 'Novidades e anúncios para as empresas.'
        }
        data={filtrarComunicacoes(lista, filtros, agora)}
        keyExtractor={({ id }) => String(id)}
        aoAtualizar={carga.atualizar}
        mensagem={mensagemDaLista(carga)}
        ListHeaderComponent={
          <View style={estilos.cabecalho}>
            <Pilha>
              <Busca
                valor={filtros.busca}
                aoMudar={(busca) => setFiltros({ ...filtros, busca })}
                dica="Buscar título, conteúdo, empresa..."
              />
            </Pilha>
            <Chips
              opcoes={TIPOS}
              escolhido={filtros.tipo}
              aoEscolher={(tipo) => setFiltros({ ...filtros, tipo })}
            />
            <Chips
              opcoes={SITUACOES}
              escolhido={filtros.situacao}
              aoEscolher={(situacao) => setFiltros({ ...filtros, situacao })}
            />
            <EstadoLista carga={carga} linhas={3} />
          </View>
        }
        renderItem={({ item }) => (
          <CartaoComunicacao
            comunicacao={item}
            situacao={situacaoComunicacao(item, agora)}
            emCurso={qual(item.id)}
            aoAgir={agir}
          />
        )}
        ListEmptyComponent={
          carga.dados ? (
            <Pilha>
              <EstadoVazio
                icone="megaphone-outline"
                titulo="Nenhuma comunicação"
                texto="Publique novidades do sistema ou anúncios para as empresas."
              />
            </Pilha>
          ) : null
        }
        rodape={
          <Rodape folha>
            <Botao
              texto="Nova comunicação"
              icone="add"
              aoTocar={() => formulario.abrir(null)}
              style={estilos.cheia}
            />
          </Rodape>
        }
      />
      <JanelaAba de={formulario}>
        {(comunicacao, propria) => (
          <ComunicacaoFormFolha {...propria} comunicacao={comunicacao} aoSalvar={carga.recarregar} />
        )}
      </JanelaAba>
    </>
  );
}

const estilos = StyleSheet.create({
  cabecalho: { gap: 10, paddingVertical: 12 },
  cheia: { flex: 1 },
});
