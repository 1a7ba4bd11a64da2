/*
 * Shows the stored weekday entries as a read-only list, each with its hours or a note that there
 * is no shift. The rows come straight from `jornadas` in the order given, with no defaults filled
 * in. A weekday without an entry therefore has no row here, while `expedienteDe` would give it the
 * hours of a common week.
 */
import { View } from 'react-native';

import { ligado } from '@/lib/valores';
import type { JornadaProfissional } from '@/services/admin/jornadas';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Icone } from '@/ui/Icone';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { DIAS_SEMANA } from '../semana';

/**
 * Drops the seconds, so '08:00:00' reads '08:00'. A null or undefined time becomes '--:--' instead
 * of the word "null".
 */
const hora = (valor: unknown) => String(valor ?? '').slice(0, 5) || '--:--';

/** The hours as they are stored. */
export function ResumoSemanal({ jornadas }: { jornadas: readonly JornadaProfissional[] }) {
  // An entry whose weekday is not in DIAS_SEMANA, say 9, still gets its row and is labelled 'Dia
  // inválido'.
  return (
    <View>
      <TituloSecao
        sobretitulo="Jornadas cadastradas"
        titulo="Resumo semanal"
        apoio="Veja como a jornada atual está salva para este profissional."
      />
      <Pilha>
        {jornadas.length === 0 ? (
          <EstadoVazio icone="time-outline" titulo="Nenhuma jornada cadastrada para este profissional." />
        ) : (
          <Cartao style={{ paddingVertical: 4 }}>
            {jornadas.map((jornada, i) => {
              // Decides whether the hours are shown at all: an inactive entry reads 'Sem
              // expediente' even when times are stored with it.
              const ativo = ligado(jornada.ativo);
              return (
                <View
                  // A day that was just saved has no id yet, and a number in its place could be another's.
                  key={i}
                  style={{ minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 10 }}
                >
                  <Icone
                    nome={ativo ? 'checkmark-circle' : 'close-circle'}
                    cor={ativo ? tons.verde.forte : cores.sutil}
                  />
                  <View style={{ flex: 1, minWidth: 0 }}>
                    <Texto papel="rotulo">
                      {DIAS_SEMANA[Number(jornada.dia_semana)]?.nome ?? 'Dia inválido'}
                    </Texto>
                    <Texto papel="apoio">
                      {ativo ? `${hora(jornada.hora_inicio)} às ${hora(jornada.hora_fim)}` : 'Sem expediente'}
                    </Texto>
                  </View>
                  <Pilula texto={ativo ? 'Ativo' : 'Inativo'} tom={ativo ? 'verde' : undefined} />
                </View>
              );
            })}
          </Cartao>
        )}
      </Pilha>
    </View>
  );
}
