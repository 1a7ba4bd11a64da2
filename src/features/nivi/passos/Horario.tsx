import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { mascararHora } from '@/lib/datas';
import { Campo } from '@/ui/campos/Campo';
import { Interruptor } from '@/ui/campos/Interruptor';
import { useTextoGrande } from '@/ui/larguras';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { AVista } from '@/ui/pagina/AVista';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { B, Fala } from '../Fala';
import { campoDoDia, NOMES_DIAS, ORDEM_DIAS, type DiaHorario } from '../horario';
import type { useHorario } from '../useFormularios';
import { CartaoPasso } from './pecas';

export function Horario({ formulario }: { formulario: ReturnType<typeof useHorario> }) {
  const { rascunho, mudar } = formulario;
  const { dias, almoco } = rascunho;
  const textoGrande = useTextoGrande();
  const [ligou, setLigou] = useState(false);
  const mudarDia = (dia: number, mudanca: Partial<DiaHorario>) =>
    mudar((antes) => ({ ...antes, dias: antes.dias.map((d, i) => (i === dia ? { ...d, ...mudanca } : d)) }));
  const mudarAlmoco = (mudanca: Partial<typeof almoco>) =>
    mudar((antes) => ({ ...antes, almoco: { ...antes.almoco, ...mudanca } }));
  return (
    <>
      <Fala>
        Agora me conta <B>quando você atende</B>. Já deixei um horário comum preenchido; é só ajustar. Os
        profissionais usam esse horário como base.
      </Fala>
      <CartaoPasso
        titulo="Horário de funcionamento"
        apoio="Ligue os dias em que abre e ajuste os horários (HH:MM)."
      >
        {ORDEM_DIAS.map((dia) => {
          const { aberto, inicio, fim } = dias[dia]!;
          const nome: string = NOMES_DIAS[dia];
          return (
            <ParteFormulario key={dia} nome={campoDoDia(dia)} valor={dias[dia]} folga={4}>
              <View style={[estilos.linha, !aberto && estilos.fechado]}>
                <Interruptor
                  rotulo={nome}
                  ligado={aberto}
                  aoMudar={(ligado) => mudarDia(dia, { aberto: ligado })}
                />
                <Texto papel="rotulo" encolher style={estilos.nome}>
                  {textoGrande ? nome.slice(0, 3) : nome}
                </Texto>
                {aberto ? (
                  <>
                    <Hora
                      rotulo={`${nome} abre`}
                      valor={inicio}
                      aoMudar={(hora) => mudarDia(dia, { inicio: hora })}
                    />
                    <Texto papel="apoio">até</Texto>
                    <Hora
                      rotulo={`${nome} fecha`}
                      valor={fim}
                      aoMudar={(hora) => mudarDia(dia, { fim: hora })}
                    />
                  </>
                ) : (
                  <Texto papel="apoio">Fechado</Texto>
                )}
              </View>
            </ParteFormulario>
          );
        })}
        <ParteFormulario nome="almoco" valor={almoco} folga={4} style={estilos.almoco}>
          <View style={estilos.linha}>
            <Interruptor
              rotulo="Fecho para almoço"
              ligado={almoco.ativo}
              aoMudar={(ativo) => {
                mudarAlmoco({ ativo });
                setLigou(ativo);
              }}
            />
            <Texto papel="rotulo" style={estilos.nome}>
              Fecho para almoço
            </Texto>
          </View>
          {almoco.ativo && (
            <AVista quando={ligou} style={estilos.linha}>
              <Texto papel="apoio">das</Texto>
              <Hora
                rotulo="Início do almoço"
                valor={almoco.inicio}
                aoMudar={(inicio) => mudarAlmoco({ inicio })}
              />
              <Texto papel="apoio">às</Texto>
              <Hora rotulo="Fim do almoço" valor={almoco.fim} aoMudar={(fim) => mudarAlmoco({ fim })} />
            </AVista>
          )}
        </ParteFormulario>
      </CartaoPasso>
    </>
  );
}

interface PropsHora {
  rotulo: string;
  valor: string;
  aoMudar: (hora: string) => void;
}

/** Typed in four digits; the whole time is chosen at a tap, so that typing replaces it. */
const Hora = ({ rotulo, valor, aoMudar }: PropsHora) => (
  <Campo
    compacto
    rotulo={rotulo}
    valor={valor}
    aoMudar={(texto) => aoMudar(mascararHora(texto))}
    keyboardType="number-pad"
    selectTextOnFocus
    style={estilos.hora}
  />
);

const estilos = StyleSheet.create({
  linha: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 6 },
  fechado: {
    marginHorizontal: -6,
    paddingLeft: 6,
    paddingRight: 12,
    borderRadius: 16,
    backgroundColor: cores.fundo,
  },
  nome: { flex: 1, minWidth: 0, marginLeft: 2 },
  hora: { width: 72 },
  almoco: { borderTopWidth: 1, borderColor: cores.linha, paddingTop: 4 },
});
