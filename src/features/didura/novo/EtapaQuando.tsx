/*
 * Draws the booking step in which date, hour and repetition are set. `EtapaQuando` calls
 * `useHorarios` once for the free days and times and hands the result to `Disponibilidade`, which
 * offers them for tapping. Dates and hours go through `enviar` into the shared `estado` and come
 * back from there as the chosen values. The repetition switch goes through `acoes` instead, and
 * opens `RegraRecorrencia` in the same card. Until the lists have settled, both cards ignore
 * touches.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AVista } from '@/ui/pagina/AVista';
import { CampoData } from '@/ui/campos/CampoData';
import { CampoEscolha } from '@/ui/campos/CampoEscolha';
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Rodinha } from '@/ui/Rodinha';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useAssentado } from '@/ui/teclas/useAssentado';
import { GradeVagas } from '@/ui/escolhas/Vaga';

import { formatarDataBR } from '../formatos';
import { DiasLivres, SemDias } from '../DiasLivres';
import { RegraRecorrencia } from './RegraRecorrencia';
import type { PropsEtapa } from './useAcoes';
import { useHorarios } from './useHorarios';
import type { Novo } from './useNovoAgendamento';

/** When it happens, and whether it repeats. */
export function EtapaQuando({ novo, acoes }: PropsEtapa) {
  const { estado, enviar } = novo;
  // Counts how often repetition was switched on, not whether it is on. Off and on again takes it
  // from 1 to 2, so `AVista` gets a new `quando` that second time too.
  const [ligadas, setLigadas] = useState(0);
  // The key made from this holds counts alone: a reply that brings other times, but just as many,
  // leaves it as it was.
  const livres = useHorarios(novo);
  // They come late, and to where what stands below was.
  const assentados = useAssentado(
    `${livres.dias.length} ${livres.horarios.length} ${livres.propostos?.length}`,
  );
  return (
    <View style={{ gap: 10 }}>
      <View style={{ flexDirection: 'row', gap: 8 }}>
        <CampoData
          rotulo="Data"
          iconeAntes
          dica="Selecionar data"
          valor={estado.data}
          aoMudar={(data) => enviar({ tipo: 'data', data })}
          style={{ flex: 1 }}
        />
        <CampoEscolha
          nome="hora"
          rotulo="Hora"
          icone="time-outline"
          iconeAntes
          dica="Selecione"
          texto={estado.hora}
          style={{ flex: 1 }}
        />
      </View>
      <Disponibilidade novo={novo} livres={livres} assentados={assentados} />
      <Cartao style={[estilos.serie, !assentados && estilos.parado]}>
        <LinhaInterruptor
          sobretitulo="TIPO DE DIDURA"
          titulo="Este horário se repete?"
          apoio="Escolha atendimento único ou crie uma agenda recorrente."
          ligado={estado.recorrencia.ativa}
          aoMudar={(ativa) => {
            acoes.ligarRecorrencia(ativa);
            // Switching off leaves the count alone, as the rule is unmounted then and there is
            // nothing to bring into view.
            if (ativa) setLigadas(ligadas + 1);
          }}
        />
        {estado.recorrencia.ativa && (
          <AVista quando={ligadas}>
            <RegraRecorrencia novo={novo} />
          </AVista>
        )}
      </Cartao>
    </View>
  );
}

interface PropsDisponibilidade {
  novo: Novo;
  /**
   * Handed down and not fetched again, so the card shows the very lists whose lengths decide
   * `assentados`.
   */
  livres: ReturnType<typeof useHorarios>;
  assentados: boolean;
}

function Disponibilidade({ novo, livres, assentados }: PropsDisponibilidade) {
  const { contexto, estado, enviar, resumo } = novo;
  const { dias, horarios, buscandoDias, buscandoHorarios, carregando, calculados } = livres;
  // Today's earlier hours are there to enter what has taken place: nobody may be working then.
  const daJornada = (estado.data === contexto.hoje && livres.propostos) || horarios;
  // Empty whenever `daJornada` is `horarios` itself. Today, with `propostos` 14:00 and 15:00 and
  // `horarios` 09:00, 14:00 and 15:00, 09:00 is left for the second grid. An empty `propostos`
  // array is truthy too: the first grid then gives way to its message and all the times land in
  // the second.
  const outros = horarios.filter((hora) => !daJornada.includes(hora));
  // Shared by both grids, which also mark the same `estado.hora`, so together they act as one
  // choice.
  const escolher = (hora: string) => enviar({ tipo: 'hora', hora });
  return (
    <Cartao
      style={!assentados && estilos.parado}
      sobretitulo="DISPONIBILIDADE"
      titulo="Próximos dias com horário"
      aoLado={carregando && <Rodinha />}
    >
      {dias.length > 0 ? (
        <DiasLivres dias={dias} escolhido={estado.data} aoEscolher={(dia) => enviar({ tipo: 'dia', dia })} />
      ) : (
        <SemDias
          texto={
            buscandoDias
              ? 'Buscando os próximos dias livres em até 90 dias...'
              : 'Nenhum dia com horário livre foi encontrado nos próximos 90 dias.'
          }
        />
      )}
      {calculados && (
        <Texto papel="apoio" cor={tons.ambar.texto} accessibilityRole="alert" style={{ marginTop: 10 }}>
          A consulta ao servidor falhou em parte. Os horários exibidos foram calculados pela agenda carregada
          e o backend ainda revalidará ao salvar.
        </Texto>
      )}
      <Texto papel="rotulo" cor={cores.marinho} style={estilos.tituloHorarios}>
        {`Horários livres em ${formatarDataBR(estado.data)}`}
      </Texto>
      {daJornada.length > 0 ? (
        <GradeVagas opcoes={daJornada} escolhido={estado.hora} aoEscolher={escolher} />
      ) : (
        <Texto papel="apoio" style={estilos.semHorarios}>
          {!resumo.pedidoHorarios
            ? 'Selecione serviço e profissional na etapa anterior.'
            : buscandoHorarios
              ? 'Buscando os horários livres...'
              : 'Nenhum horário disponível para essa combinação.'}
        </Texto>
      )}
      {outros.length > 0 && (
        <>
          <Texto papel="rotulo" cor={cores.marinho} style={estilos.tituloHorarios}>
            Outros horários: confira a jornada
          </Texto>
          <GradeVagas opcoes={outros} escolhido={estado.hora} aoEscolher={escolher} />
        </>
      )}
    </Cartao>
  );
}

/**
 * `parado` goes on a whole card, which takes touches away from everything inside it as well.
 */
const estilos = StyleSheet.create({
  parado: { pointerEvents: 'none' },
  serie: { paddingTop: 12 },
  tituloHorarios: { marginTop: 12, marginBottom: 8 },
  // As high as one row of times.
  semHorarios: { minHeight: 44 },
});
