/*
 * Draws a person's latest visits as a timeline, or the state that stands in for it. The parent
 * hands over the visits, the two flags and the retry, and nothing is fetched here. Each visit's
 * status is turned by `statusHistorico` into a label, a tone and whether its value was lost, and
 * these decide the colours of its row.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import type { AtendimentoCliente } from '@/services/clientes';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';
import { Rodinha } from '@/ui/Rodinha';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { statusHistorico, textoQuando } from './textos';

interface Props {
  historico: readonly AtendimentoCliente[];
  /**
   * True during a retry as well as the first load, so visits already shown give way to the
   * spinner.
   */
  carregandoHistorico: boolean;
  falhou: boolean;
  tentarDeNovo: () => void;
}

/**
 * The order of the cases matters: loading first, then failure, then visits. An empty list means
 * "no visits yet" only once the first two are ruled out, since the list is also empty while
 * loading or after a failed first load.
 */
export function Historico({ historico, carregandoHistorico, falhou, tentarDeNovo }: Props) {
  return (
    <View>
      <TituloSecao
        sobretitulo="HISTÓRICO"
        titulo="Últimos atendimentos"
        apoio="Até 20 registros mais recentes desta pessoa."
        style={{ paddingTop: 16 }}
      />
      <Pilha>
        {carregandoHistorico ? (
          <View style={estilos.carregando}>
            <Rodinha />
            <Texto papel="apoio">Carregando histórico...</Texto>
          </View>
        ) : falhou ? (
          <EstadoFalha titulo="Histórico indisponível" texto="" aoTentar={tentarDeNovo} />
        ) : historico.length > 0 ? (
          <Cartao style={estilos.cartao}>
            {historico.map((atendimento, i) => (
              <Atendimento
                key={atendimento.id}
                atendimento={atendimento}
                primeiro={i === 0}
                ultimo={i === historico.length - 1}
              />
            ))}
          </Cartao>
        ) : (
          <EstadoVazio
            icone="time-outline"
            titulo="Nenhum atendimento ainda"
            texto="Quando este cliente for atendido, o histórico aparecerá aqui."
          />
        )}
      </Pilha>
    </View>
  );
}

interface PropsAtendimento {
  atendimento: AtendimentoCliente;
  /**
   * With a single visit both `primeiro` and `ultimo` are true, and both rail adjustments apply.
   */
  primeiro: boolean;
  ultimo: boolean;
}

/** One visit on the rail, which runs from the first dot to the last. */
function Atendimento({ atendimento, primeiro, ultimo }: PropsAtendimento) {
  // For "cancelado" this gives "Cancelado", the red tone and `perdido`, so the value is drawn
  // lighter and muted.
  const { texto, tom, perdido } = statusHistorico(atendimento.status);
  const cor = tons[tom];
  // A row's dot starts 16 down: 10 of row padding plus 6 of its own margin. The first rail begins
  // there and the last one ends there, with `bottom` cleared so that `height` decides. For a lone
  // visit the rail spans 16 to 32, hidden by the dot (16 to 28) and its 4-wide ring.
  return (
    <View style={estilos.linha}>
      <View style={[estilos.trilho, primeiro && { top: 16 }, ultimo && { bottom: undefined, height: 16 }]} />
      <View style={[estilos.ponto, { backgroundColor: cor.forte }]} />
      <View style={{ flex: 1, minWidth: 0 }}>
        <View style={estilos.par}>
          <Texto papel="rotulo" peso={700} style={{ flex: 1, lineHeight: 24 }}>
            {textoQuando(atendimento)}
          </Texto>
          <View style={[estilos.status, { backgroundColor: cor.palido, borderColor: cor.linha }]}>
            <Texto papel="tecla" peso={700} cor={tom === 'vermelho' ? cores.textoErro : cor.texto}>
              {texto}
            </Texto>
          </View>
        </View>
        <View style={[estilos.par, { marginTop: 2 }]}>
          <Texto papel="apoio" style={{ flex: 1 }}>
            {atendimento.servico_nome || 'Serviço não informado'}
          </Texto>
          <Texto papel="rotulo" peso={perdido ? 600 : 700} cor={perdido ? cores.apoio : undefined}>
            {formatarMoeda(atendimento.valor_servico)}
          </Texto>
        </View>
      </View>
    </View>
  );
}

/**
 * The measures depend on each other. The rail is 2 wide at left 5, so its centre is at 6, the
 * middle of the 12-wide dot. Changing the row padding or the dot's margin also means changing the
 * 16s in `Atendimento`.
 */
const estilos = StyleSheet.create({
  carregando: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, padding: 20 },
  cartao: { paddingVertical: 4 },
  linha: { flexDirection: 'row', gap: 12, paddingVertical: 10 },
  trilho: { position: 'absolute', left: 5, top: 0, bottom: 0, width: 2, backgroundColor: cores.linha },
  ponto: {
    width: 12,
    height: 12,
    borderRadius: 6,
    marginTop: 6,
    boxShadow: `0px 0px 0px 4px ${cores.cartao}`,
  },
  par: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  status: {
    height: 24,
    justifyContent: 'center',
    paddingHorizontal: 7,
    borderRadius: 8,
    borderWidth: 1,
  },
});
