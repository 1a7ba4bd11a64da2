/*
 * Lists the login pictures and carries out what the owner does with them. `useCargaDono` holds the
 * list, the cards send their actions to `agir`, and each action runs under the record's id, which
 * lets `qual` tell a card about its own progress. Editing first reads the record again and then
 * opens the form, while the footer button opens the same form with null for a new art. Saving
 * there reloads the list.
 */
import { StyleSheet, View } from 'react-native';

import type { Lido } from '@/components/tela/useAcoesPainel';
import { comSalvo, lerDaLista } from '@/components/tela/naLista';
import { ligado } from '@/lib/valores';
import {
  alterarStatusDestaqueDono,
  excluirDestaqueDono,
  listarDestaquesDono,
  type DestaqueLogin,
} from '@/services/dono/conteudo';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { Botao } from '@/ui/teclas/Botao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Figura } from '@/ui/pagina/Figura';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaLista } from '@/ui/janelas/JanelaLista';
import { Nota } from '@/ui/pagina/Nota';
import { Pilha } from '@/ui/pagina/Pilha';
import { Rodape } from '@/ui/pagina/Rodape';
import { cores } from '@/ui/tema';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { useDono } from '../../contexto';
import { EstadoLista, mensagemDaLista } from '../../EstadoLista';
import { JanelaAba } from '../../JanelaAba';
import { useAcoesToast } from '../../useAcoesToast';
import { useCargaDono } from '../../useCargaDono';
import { CartaoDestaque, type AcaoDestaque } from './CartaoDestaque';
import { DestaqueFormFolha } from './DestaqueFormFolha';
import { LUGARES_ORIGINAIS } from './regras';

/** The pictures that show right after a login. */
export function DestaquesFolha(janela: PropsJanela) {
  const { token } = useDono();
  const carga = useCargaDono({
    chave: ['dono-destaques'],
    falha: 'Erro ao carregar os destaques.',
    carregar: (atual) => listarDestaquesDono(atual),
  });
  // Null is a real value here: it opens the form for a new art, and is not the closed state.
  const formulario = useAbertura<Lido<DestaqueLogin> | null>();
  const { executar, abrirLido, qual } = useAcoesToast(carga);
  // An empty array can mean "not loaded" or "none", so code that must tell them apart tests
  // `carga.dados` instead.
  const artes = carga.dados ?? [];

  const agir = (acao: AcaoDestaque, arte: DestaqueLogin) => {
    const { id, slot_original } = arte;
    // Read once from the card's record, so the value sent, the check and the change to the list
    // all start from the same state.
    const ativa = ligado(arte.ativo);
    const falha = 'Não foi possível concluir.';
    // Reads the list from the server, not from the loaded data. Editing and both checks below
    // depend on that.
    const ler = () => listarDestaquesDono(token);
    if (acao === 'editar') {
      // The form opens with the record as just read, not with the one on the card. The list that
      // came with it replaces the loaded one, so the cards show the same reading.
      return void abrirLido(
        id,
        () => lerDaLista(id, ler, (lida) => carga.trocar(() => lida)),
        formulario.abrir,
      );
    }
    if (acao === 'status') {
      return void executar(id, {
        nome: acao,
        // The second argument confirms the change from a new reading of the list. For an active
        // art, `!ativa` sends false, and the check holds once the record reads as inactive.
        chamar: () =>
          enviarUmaVez(
            () => alterarStatusDestaqueDono(token, id, !ativa),
            conferirNaLista(id, ler, (atual) => ligado(atual.ativo) !== ativa),
          ),
        // Writes the new flag into the loaded list under this id. The card's pill, its button
        // label and the figures in the header all derive from it.
        aoConcluir: () => carga.trocar((antes) => comSalvo(antes, id, { ativo: !ativa })),
        sucesso: ativa ? 'Destaque desativado.' : 'Destaque ativado.',
        falha,
      });
    }
    // Whatever isn't 'editar' or 'status' ends up here and deletes, so a new `AcaoDestaque` needs
    // its own branch above. The message about the original returning appears only for an art that
    // holds one of the original places.
    void executar(id, {
      nome: acao,
      confirmar: {
        titulo: 'Excluir destaque?',
        mensagem: slot_original ? 'A arte original do APP volta a aparecer.' : undefined,
        textoCancelar: 'Cancelar',
        exclui: true,
      },
      // The check goes by id alone; a deleted record has no field left to compare.
      chamar: () => enviarUmaVez(() => excluirDestaqueDono(token, id), conferirNaLista(id, ler)),
      sucesso: 'Destaque excluído.',
      falha,
    });
  };

  // Gives a dash until the list is loaded, as an unloaded list would wrongly read as "Arte
  // original". An art has to be active to count: one with slot 'gestao' and `ativo` 0 leaves that
  // place as "Arte original".
  const arteDo = (slot: string) => {
    if (!carga.dados) return '—';
    const propria = artes.some((arte) => arte.slot_original === slot && ligado(arte.ativo));
    return propria ? 'Personalizada' : 'Arte original';
  };
  // The empty message also waits for `carga.dados`, so it isn't shown while loading or after a
  // first load that failed.
  return (
    <>
      <JanelaLista
        janela={janela}
        titulo="Destaques do login"
        apoio="Artes do APP exibidas logo após o login."
        data={artes}
        keyExtractor={({ id }) => String(id)}
        aoAtualizar={carga.atualizar}
        mensagem={mensagemDaLista(carga)}
        ListHeaderComponent={
          <View style={estilos.cabecalho}>
            <Pilha>
              <Nota
                tipo="info"
                icone="information-circle-outline"
                titulo="Como funciona"
                texto="As duas artes originais (Duzava e Gestão) ficam dentro do APP. Uma arte com “substituir” toma o lugar da original enquanto estiver ativa; as demais entram como campanhas extras antes delas."
              />
              <View style={estilos.originais}>
                {LUGARES_ORIGINAIS.map(({ slot, nome }) => (
                  <Figura key={slot} rotulo={nome} valor={arteDo(slot)} style={estilos.original} />
                ))}
              </View>
            </Pilha>
            <EstadoLista carga={carga} linhas={2} />
          </View>
        }
        renderItem={({ item }) => <CartaoDestaque arte={item} emCurso={qual(item.id)} aoAgir={agir} />}
        ListEmptyComponent={
          carga.dados ? (
            <Pilha>
              <EstadoVazio
                icone="images-outline"
                titulo="Só as artes originais"
                texto="Crie uma campanha sazonal ou personalize uma das artes."
              />
            </Pilha>
          ) : null
        }
        rodape={
          <Rodape folha>
            <Botao
              texto="Nova arte"
              icone="add"
              aoTocar={() => formulario.abrir(null)}
              style={estilos.cheia}
            />
          </Rodape>
        }
      />
      <JanelaAba de={formulario}>
        {(arte, propria) => <DestaqueFormFolha {...propria} arte={arte} aoSalvar={carga.recarregar} />}
      </JanelaAba>
    </>
  );
}

const estilos = StyleSheet.create({
  cabecalho: { gap: 10, paddingVertical: 12 },
  originais: { flexDirection: 'row', gap: 8 },
  original: { flex: 1, backgroundColor: cores.cartao },
  cheia: { flex: 1 },
});
