/*
 * Shows the partners held in the owner context, narrowed by the search text, and opens two sheets
 * over them: one to create or edit a partner, one to set a new password. Editing reads the partner
 * again before the form opens; deleting asks first, sends, and then takes the row out of the
 * shared list. The list, its errors and its loading state belong to useDono, so this view keeps
 * just the search text, the two openings and the failure that was dismissed. Coming on show
 * triggers a reload, and the message over the list appears when that fails with partners already
 * there.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Lido } from '@/components/tela/useAcoesPainel';
import { contar } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import { excluirParceiroDono, listarParceirosDono, type Parceiro } from '@/services/dono/parceiros';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { useDono } from '../../contexto';
import { JanelaAba } from '../../JanelaAba';
import { TelaAbaLista } from '../../TelaAba';
import { useAcoesToast } from '../../useAcoesToast';
import type { PropsVisao } from '../../visoes';
import { CartaoParceiro } from './CartaoParceiro';
import { ParceiroFolha } from './ParceiroFolha';
import { procurarParceiros } from './rascunho';
import { SenhaParceiroFolha } from './SenhaParceiroFolha';

/** Who sells the platform to companies. */
export function Parceiros({ ativa, cabeca, visoes }: PropsVisao & { ativa: boolean }) {
  const { token, parceiros, parceirosLidosEm, recarregarParceiros, lerParceiros, trocarParceiros, ...dono } =
    useDono();
  const { erroParceiros, falhaParceirosEm: falhouEm } = dono;
  // Keeps the stamp of the failure that was closed, not a yes or no: closing the one stamped 7
  // hides it, as 7 equals 7, and the next, stamped 8, shows again. A plain flag would silence the
  // later ones too.
  const [falhaVista, setFalhaVista] = useState(0);
  const [busca, setBusca] = useState('');
  // Null is a value of its own here: it opens the empty form for a new partner, while a partner
  // that was just read opens it for editing.
  const formulario = useAbertura<Lido<Parceiro> | null>();
  const senha = useAbertura<Parceiro>();
  const { executar, abrirLido, qual } = useAcoesToast({
    recarregar: recarregarParceiros,
    carregadoEm: parceirosLidosEm,
  });
  // Reads the partners again each time the tab comes on show, and at mount if it already is. The
  // effect hangs on `ativa` alone: with the reload function among the dependencies, one that
  // changed identity after a load would set off the next load.
  useEffect(() => {
    if (ativa) void recarregarParceiros();
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [ativa]);

  // Takes just the id from the row and looks the partner up in a new read, so the form starts from
  // what is stored and not from what the list last showed. A partner deleted in the meantime gives
  // undefined, and a failed read rejects; both are left to abrirLido.
  const editar = ({ id }: Parceiro) =>
    void abrirLido(id, async () => (await lerParceiros()).find((lido) => lido.id === id), formulario.abrir);

  const excluir = ({ id, nome }: Parceiro) =>
    void executar(id, {
      confirmar: {
        titulo: `Excluir ${nome ?? ''}?`,
        mensagem:
          'As empresas dele passam a ser venda direta. Se ele tiver histórico de comissões, a exclusão é bloqueada e o certo é inativar.',
        textoCancelar: 'Cancelar',
        exclui: true,
      },
      // The deletion goes together with a check by id against a list read straight from the
      // service. That read doesn't pass through the context, so checking leaves the list on screen
      // as it is.
      chamar: () =>
        enviarUmaVez(
          () => excluirParceiroDono(token, id),
          conferirNaLista(id, () => listarParceirosDono(token)),
        ),
      // Passes a change instead of a finished list, so the result doesn't rest on `parceiros` as
      // this render saw it. An id that is already gone simply leaves the others in place.
      aoConcluir: () => trocarParceiros((lista) => lista.filter((parceiro) => parceiro.id !== id)),
      sucesso: (resposta) => {
        // The answer may come without a body, hence the `?.`. A count of 0 leaves out the second
        // sentence of the toast; any other count adds how many companies became direct sales.
        const livres = numeroSeguro(resposta?.empresas_desvinculadas);
        const virou = contar(livres, 'empresa virou', 'empresas viraram');
        return livres ? `Parceiro excluído. ${virou} venda direta.` : 'Parceiro excluído.';
      },
      falha: 'Erro ao excluir o parceiro.',
    });

  return (
    <>
      <TelaAbaLista
        {...cabeca}
        data={procurarParceiros(parceiros, busca)}
        keyExtractor={({ id }) => String(id)}
        aoAtualizar={recarregarParceiros}
        // Without a partner it stands in the list's place.
        mensagem={
          parceiros.length > 0 && erroParceiros && falhouEm !== falhaVista
            ? {
                chave: falhouEm,
                tipo: 'error',
                texto: erroParceiros,
                aoFechar: () => setFalhaVista(falhouEm),
                aoTentar: recarregarParceiros,
              }
            : null
        }
        cabecalho={
          <View style={estilos.cabecalho}>
            {visoes}
            <Pilha style={estilos.busca}>
              <Busca valor={busca} aoMudar={setBusca} dica="Buscar parceiro..." style={estilos.cheia} />
              <Botao
                variante="marinho"
                texto="Novo"
                icone="add"
                rotulo="Novo parceiro"
                aoTocar={() => formulario.abrir(null)}
                style={estilos.novo}
              />
            </Pilha>
          </View>
        }
        renderItem={({ item }) => (
          <CartaoParceiro
            parceiro={item}
            emCurso={qual(item.id)}
            aoEditar={editar}
            aoTrocarSenha={senha.abrir}
            aoExcluir={excluir}
          />
        )}
        ListEmptyComponent={<SemParceiros aoCadastrar={() => formulario.abrir(null)} />}
      />
      <JanelaAba de={formulario}>
        {(parceiro, janela) => <ParceiroFolha {...janela} parceiro={parceiro} />}
      </JanelaAba>
      <JanelaAba de={senha}>
        {(parceiro, janela) => <SenhaParceiroFolha {...janela} parceiro={parceiro} />}
      </JanelaAba>
    </>
  );
}

function SemParceiros({ aoCadastrar }: { aoCadastrar: () => void }) {
  const { parceiros, carregandoParceiros, erroParceiros, recarregarParceiros } = useDono();
  // Looks at the whole list and not at the filtered one. With 5 partners and a search that fits
  // none of them this is false, so the empty state shows even during a reload or after a failure.
  // With no partner held, loading is tested before the error, so a retry shows the skeleton and
  // not the old failure.
  const nadaLido = !parceiros.length;
  return (
    <Pilha>
      {nadaLido && carregandoParceiros ? (
        <EsqueletoLista itens={3} />
      ) : nadaLido && erroParceiros ? (
        <EstadoFalha texto={erroParceiros} aoTentar={() => void recarregarParceiros()} />
      ) : (
        <EstadoVazio
          icone="people-outline"
          titulo="Nenhum parceiro"
          texto="Cadastre quem vende a QAV Duzava."
          acao={{ texto: 'Novo parceiro', icone: 'add', aoTocar: aoCadastrar }}
        />
      )}
    </Pilha>
  );
}

const estilos = StyleSheet.create({
  cabecalho: { gap: 12, paddingTop: 8, paddingBottom: 12 },
  busca: { flexDirection: 'row', alignItems: 'center' },
  cheia: { flex: 1 },
  novo: { minHeight: 56 },
});
