/*
 * Draws one professional's absences as cards, taken from the team data already read and narrowed
 * by `bloqueiosDe`. A missing list shows a failure notice whose retry runs `carga.atualizar`; a
 * stale list is still drawn, under a warning; the empty notice appears only when the list is both
 * empty and fresh. Editing and deleting are handed to the caller, which also answers through
 * `emCurso` what is under way on each card.
 */
import { StyleSheet, View } from 'react-native';

import { FaltaReler } from '@/components/tela/FaltaReler';
import { ligado } from '@/lib/valores';
import type { BloqueioProfissional } from '@/services/admin/jornadas';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Quantidade } from '@/ui/base/Quantidade';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { bloqueiosDe, periodoDoBloqueio } from './bloqueios';
import { FotoEquipe } from './FotoEquipe';
import type { Equipe, TelaEquipe } from './useEquipe';

/**
 * Of the screen's state only `carga` is taken: its `atualizar` is the retry, and its `carregando`
 * marks that retry as running.
 */
interface Props extends Pick<TelaEquipe, 'carga'> {
  equipe: Equipe;
  /**
   * Null, like 0, lists everybody's absences, because `bloqueiosDe` filters only for a truthy id.
   */
  profissionalId: number | null;
  /** The action under way on an absence. */
  emCurso: (bloqueio: BloqueioProfissional) => string | undefined;
  aoEditar: (bloqueio: BloqueioProfissional) => void;
  aoExcluir: (bloqueio: BloqueioProfissional) => void;
}

/** The professional's absences, past ones included. */
export function ListaBloqueios({ carga, equipe, profissionalId, emCurso, aoEditar, aoExcluir }: Props) {
  // A missing list stays falsy here and is not turned into `[]`; otherwise a failed reading would
  // be shown as "no absences".
  const bloqueios = equipe.bloqueios && bloqueiosDe(equipe.bloqueios, profissionalId);
  return (
    <View style={estilos.lista}>
      <TituloSecao
        recuo={false}
        sobretitulo="Histórico operacional"
        titulo="Bloqueios cadastrados"
        aoLado={bloqueios && <Quantidade texto={bloqueios.length} />}
        style={estilos.titulo}
      />
      {!bloqueios && (
        <EstadoFalha
          titulo="Bloqueios não carregados"
          aoTentar={() => void carga.atualizar()}
          tentando={carga.carregando}
        />
      )}
      {bloqueios && equipe.bloqueiosVelhos && (
        <FaltaReler texto="Esta lista pode não mostrar os últimos bloqueios." de={['profissionais']} />
      )}
      {bloqueios?.length === 0 && !equipe.bloqueiosVelhos && (
        <EstadoVazio icone="calendar-outline" titulo="Nenhum bloqueio para este profissional." />
      )}
      {bloqueios?.map((bloqueio) => {
        // `Number` on both sides lets "3" match 3. Nobody is found when the person is not in the
        // team's list: the card then shows the name stored with the absence, or 'Profissional',
        // and the photo gets no logo.
        const dele = equipe.profissionais.find((p) => Number(p.id) === Number(bloqueio.profissional_id));
        const ativo = ligado(bloqueio.ativo);
        // One answer serves both keys: 'editar' or 'excluir' marks its own key as busy, and any
        // value but undefined disables both, so an absence is not edited while it is being
        // deleted.
        const fazendo = emCurso(bloqueio);
        return (
          <Cartao key={bloqueio.id} elevado style={!ativo && estilos.inativo}>
            <View style={estilos.linha}>
              <View style={!ativo && estilos.apagada}>
                <FotoEquipe profissional={dele} logo={dele ? equipe.logo : ''} tamanho={44} />
              </View>
              <View style={estilos.textos}>
                <Texto papel="tituloCartao" cor={ativo ? undefined : cores.textoDesligado}>
                  {bloqueio.motivo || 'Indisponibilidade'}
                </Texto>
                <Texto papel="apoio" cor={cores.apoioForte}>
                  {periodoDoBloqueio(bloqueio)}
                </Texto>
                <Texto papel="apoio">
                  {`${dele?.nome || bloqueio.profissional_nome || 'Profissional'} · ${ativo ? 'Ativo' : 'Inativo'}`}
                </Texto>
              </View>
              <TeclaCartao
                soIcone
                texto="Editar bloqueio"
                icone="create-outline"
                ocupado={fazendo === 'editar'}
                desabilitado={fazendo !== undefined}
                aoTocar={() => aoEditar(bloqueio)}
              />
              <TeclaCartao
                soIcone
                texto="Excluir bloqueio"
                icone="trash-outline"
                cor={cores.textoErro}
                ocupado={fazendo === 'excluir'}
                desabilitado={fazendo !== undefined}
                aoTocar={() => aoExcluir(bloqueio)}
              />
            </View>
          </Cartao>
        );
      })}
    </View>
  );
}

const estilos = StyleSheet.create({
  lista: { gap: 8 },
  titulo: { paddingBottom: 0 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  inativo: { backgroundColor: cores.fundo, boxShadow: 'none' },
  apagada: { opacity: 0.5 },
});
