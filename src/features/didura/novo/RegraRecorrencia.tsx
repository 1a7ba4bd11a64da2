import { StyleSheet, View } from 'react-native';

import { DIAS_SEMANA, DIAS_SEMANA_CURTOS, mascararHora } from '@/lib/datas';
import { escolherData } from '@/lib/device/seletorData';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { CampoData } from '@/ui/campos/CampoData';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Chip } from '@/ui/escolhas/Chips';
import { Icone } from '@/ui/Icone';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { useEstreita } from '@/ui/larguras';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import {
  adicionarOcorrenciaPersonalizada,
  ateOMaximo,
  diasDaSerie,
  FREQUENCIAS,
  type OcorrenciaPersonalizada,
  type Recorrencia,
} from './recorrencia';
import type { Novo } from './useNovoAgendamento';

/** How the appointment repeats. */
export function RegraRecorrencia({ novo: { estado, enviar } }: { novo: Novo }) {
  const { recorrencia } = estado;
  const mudar = (regra: Partial<Recorrencia>) => enviar({ tipo: 'regra', regra });
  const quinzenal = recorrencia.frequencia === 'quinzenal';
  return (
    <View style={estilos.painel}>
      <Texto papel="rotulo">Frequência</Texto>
      {[FREQUENCIAS.slice(0, 2), FREQUENCIAS.slice(2)].map((par) => (
        <View key={par[0]!.valor} style={estilos.linha}>
          {par.map(({ valor, texto }) => (
            <Chip
              key={valor}
              texto={texto}
              escolhido={recorrencia.frequencia === valor}
              aoTocar={() => mudar({ frequencia: valor, intervalo: valor === 'quinzenal' ? '2' : '1' })}
              style={estilos.frequencia}
            />
          ))}
        </View>
      ))}
      {recorrencia.frequencia === 'personalizada' ? (
        <ParteFormulario nome="datas" valor={recorrencia.personalizadas} folga={6}>
          <DatasPersonalizadas
            linhas={recorrencia.personalizadas}
            aoMudar={(personalizadas) => mudar({ personalizadas })}
            aoAdicionar={() =>
              mudar({
                personalizadas: adicionarOcorrenciaPersonalizada(
                  recorrencia.personalizadas,
                  estado,
                  new Date(),
                ),
              })
            }
          />
        </ParteFormulario>
      ) : (
        <>
          <LadoALado>
            <CampoNumero
              zero="1"
              rotulo="Repetir a cada"
              valor={quinzenal ? '2' : recorrencia.intervalo}
              desabilitado={quinzenal}
              dica="1"
              aoMudar={(intervalo) => mudar({ intervalo })}
              style={{ flex: 1 }}
            />
            <CampoNumero
              zero="1"
              rotulo="Nº atendimentos"
              valor={recorrencia.ocorrencias}
              dica="12"
              aoMudar={(texto) => mudar({ ocorrencias: ateOMaximo(texto) })}
              style={{ flex: 1 }}
            />
          </LadoALado>
          {recorrencia.frequencia !== 'mensal' && (
            <DiasSemana
              escolhidos={diasDaSerie(recorrencia, estado.data)}
              aoMudar={(diasSemana) => mudar({ diasSemana })}
            />
          )}
          <CampoData
            rotulo="Encerrar até (opcional)"
            dica="Sem data de encerramento"
            rotuloLimpar="Limpar data de encerramento"
            limpavel
            minimo={estado.data}
            valor={recorrencia.fim}
            aoMudar={(fim) => mudar({ fim })}
          />
        </>
      )}
    </View>
  );
}

function DiasSemana({
  escolhidos,
  aoMudar,
}: {
  escolhidos: readonly number[];
  aoMudar: (dias: number[]) => void;
}) {
  // Seven keys side by side would be too narrow for a finger.
  const estreita = useEstreita();
  return (
    <View style={{ gap: 8 }}>
      <Texto papel="rotulo">Dias da semana</Texto>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 4 }}>
        {DIAS_SEMANA_CURTOS.map((nome, dia) => {
          const marcado = escolhidos.includes(dia);
          return (
            <Toque
              key={nome}
              papel="checkbox"
              rotulo={DIAS_SEMANA[dia]}
              marcado={marcado}
              onPress={() =>
                aoMudar(
                  marcado
                    ? escolhidos.filter((outro) => outro !== dia)
                    : [...escolhidos, dia].sort((a, b) => a - b),
                )
              }
              style={[estilos.dia, estreita && estilos.largo, marcado && estilos.marcado]}
            >
              <Texto papel="pilula" cor={marcado ? cores.marinho : cores.apoio} maxFontSizeMultiplier={1}>
                {nome[0]!.toUpperCase() + nome.slice(1)}
              </Texto>
            </Toque>
          );
        })}
      </View>
    </View>
  );
}

interface PropsDatas {
  linhas: readonly OcorrenciaPersonalizada[];
  aoMudar: (linhas: OcorrenciaPersonalizada[]) => void;
  aoAdicionar: () => void;
}

function DatasPersonalizadas({ linhas, aoMudar, aoAdicionar }: PropsDatas) {
  const trocar = (id: string, mudanca: Partial<OcorrenciaPersonalizada>) =>
    aoMudar(linhas.map((linha) => (linha.id === id ? { ...linha, ...mudanca } : linha)));
  return (
    <View style={{ gap: 8 }}>
      <Texto papel="rotulo">Datas personalizadas</Texto>
      <Texto papel="apoio">Só estas datas são marcadas: inclua a primeira.</Texto>
      {linhas.map(({ id, data, hora }) => (
        <View key={id} style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
          <Campo
            compacto
            rotulo="Data"
            dica="AAAA-MM-DD"
            keyboardType="numeric"
            valor={data}
            aoMudar={(texto) => trocar(id, { data: texto })}
            depois={
              <Toque
                rotulo="Escolher no calendário"
                onPress={async () => {
                  const dia = await escolherData({ valor: data });
                  if (dia) trocar(id, { data: dia });
                }}
                style={estilos.calendario}
              >
                <Icone nome="calendar-outline" tamanho={20} cor={cores.destaque} />
              </Toque>
            }
            style={{ flex: 1.9 }}
          />
          <Campo
            compacto
            rotulo="Hora"
            dica="HH:MM"
            keyboardType="number-pad"
            valor={hora}
            aoMudar={(texto) => trocar(id, { hora: mascararHora(texto) })}
            style={{ flex: 1 }}
          />
          <Tecla
            rotulo="Remover data"
            icone="close"
            canto="baixoEsquerda"
            aoTocar={() => aoMudar(linhas.filter((linha) => linha.id !== id))}
          />
        </View>
      ))}
      <Botao variante="pequeno" texto="Adicionar data" icone="add" aoTocar={aoAdicionar} />
    </View>
  );
}

const estilos = StyleSheet.create({
  painel: { gap: 10, marginTop: 14 },
  linha: { flexDirection: 'row', gap: 8 },
  frequencia: { flex: 1, paddingLeft: 6, paddingRight: 6 },
  dia: {
    flex: 1,
    minHeight: 44,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    backgroundColor: cores.cartao,
    alignItems: 'center',
    justifyContent: 'center',
  },
  largo: { flexBasis: '22%' },
  marcado: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  calendario: { width: 32, height: 40, alignItems: 'center', justifyContent: 'center', marginRight: -8 },
});
