/*
 * Lists absences as cards with their dates, hours, reason and status, or shows an empty state when
 * there are none. It keeps no state of its own: taps hand the whole record back to the caller, and
 * `emCurso` tells which action is running on it. The wording of dates and hours comes from the
 * helpers for absences, which also cope with missing values.
 */
import { View } from 'react-native';

import { ligado } from '@/lib/valores';
import type { BloqueioProfissional } from '@/services/admin/jornadas';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { horasDoBloqueio, tituloDoBloqueio } from './excecoes';

interface Props {
  /**
   * Drawn in the order given, inactive ones included. Sorting or filtering has to happen before
   * the list gets here.
   */
  bloqueios: readonly BloqueioProfissional[];
  /** The action under way on an absence. */
  emCurso: (id: string) => string | undefined;
  /**
   * Receives the stored record. The editor works on a draft of another type, so the caller has to
   * convert it before opening the form.
   */
  aoEditar: (bloqueio: BloqueioProfissional) => void;
  /**
   * Called straight from the tap. No confirmation is asked here, so a question before deleting has
   * to come from the caller.
   */
  aoExcluir: (bloqueio: BloqueioProfissional) => void;
}

export function PainelBloqueios({ bloqueios, emCurso, aoEditar, aoExcluir }: Props) {
  return (
    <View>
      <TituloSecao
        sobretitulo="Exceções"
        titulo="Bloqueios cadastrados"
        apoio="Visualize, edite ou remova períodos de indisponibilidade."
      />
      <Pilha>
        {bloqueios.length === 0 && (
          <EstadoVazio icone="calendar-outline" titulo="Nenhum bloqueio cadastrado para este profissional." />
        )}
        {bloqueios.map((bloqueio) => {
          // The stored flag is read through `ligado`, and this one result sets the colour of the
          // icon, the text of the pill and its tone, so the three cannot disagree.
          const ativo = ligado(bloqueio.ativo);
          const tom = tons[ativo ? 'vermelho' : 'cinza'];
          // The key must be spelled exactly as where the action is started, or the card would not
          // notice it. Any running action disables both buttons, and the matching one also shows
          // as busy: with 'excluir', delete is busy and edit is merely disabled. As the key holds
          // the id, other cards stay usable.
          const fazendo = emCurso(`bloqueio-${bloqueio.id}`);
          return (
            <Cartao key={bloqueio.id} elevado style={{ gap: 8 }}>
              <View style={{ flexDirection: 'row', alignItems: 'center', gap: 10 }}>
                <Petala icone="ban-outline" fundo={tom.fundo} cor={tom.texto} />
                <View style={{ flex: 1, minWidth: 0 }}>
                  <Texto papel="tituloCartao" encolher>
                    {tituloDoBloqueio(bloqueio)}
                  </Texto>
                  <Texto papel="apoio">{horasDoBloqueio(bloqueio)}</Texto>
                </View>
                <Pilula texto={ativo ? 'Ativo' : 'Inativo'} tom={ativo ? 'vermelho' : undefined} />
              </View>
              {bloqueio.motivo ? (
                <View style={{ flexDirection: 'row', gap: 6 }}>
                  <Icone nome="document-text-outline" tamanho={16} cor={cores.apoio} />
                  <Texto papel="apoio" linhas={2} style={{ flex: 1 }}>
                    {bloqueio.motivo}
                  </Texto>
                </View>
              ) : null}
              <View style={{ flexDirection: 'row', gap: 6 }}>
                <TeclaCartao
                  texto="Editar"
                  icone="create-outline"
                  ocupado={fazendo === 'editar'}
                  desabilitado={fazendo !== undefined}
                  aoTocar={() => aoEditar(bloqueio)}
                />
                <TeclaCartao
                  texto="Excluir"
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
      </Pilha>
    </View>
  );
}
