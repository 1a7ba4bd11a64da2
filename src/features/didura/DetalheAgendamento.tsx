/*
 * Shows one appointment in a window: a head with hour, client and status, then rows of details,
 * then what can be done with it. All of it is drawn from the props, with no state of its own.
 * Touches go back to the caller through `acoes`, mostly with the whole appointment as argument.
 * The footer's keys depend on the appointment still being open, while the WhatsApp key stands in
 * the body and is there for a closed one too.
 */
import { StyleSheet, View } from 'react-native';

import { formatarTelefone } from '@/lib/telefone';
import type { Diduramento } from '@/services/admin/agenda';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import type { NomeIcone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaTela } from '@/ui/janelas/JanelaTela';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { Petala } from '@/ui/Petala';
import { Rodape } from '@/ui/pagina/Rodape';
import { cores, petala } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { StatusAgendamento, aparenciaStatus } from './StatusAgendamento';
import { TeclasAgendamento, type AcoesAgendamento, type TeclaQueAbre } from './TeclasAgendamento';
import { agendamentoFechado, agendamentoTemPersonalizacaoMobile } from './agendamento';
import { formatarHora, formatarMoeda } from './formatos';

/**
 * The window's own props come in beside those of the appointment, and are parted again at the top
 * of the component.
 */
interface Props extends PropsJanela {
  agendamento: Diduramento;
  /** The day in full, or its date. */
  data: string;
  /**
   * Shown as given: the loyalty discount has a row of its own and is not taken off here.
   */
  valor: number;
  /** A professional needn't be told that the appointment is his. */
  mostraProfissional: boolean;
  /**
   * Shared by the footer's keys, the personalisation row and the WhatsApp key.
   */
  acoes: AcoesAgendamento;
  /**
   * Passed on as it is to the footer's keys; nothing else in the window reacts to it.
   */
  ocupado: boolean | TeclaQueAbre;
}

export function DetalheAgendamento(props: Props) {
  // What is left in `janela` goes to `JanelaTela` as the window's props. A new prop of this
  // component has to be named here, or it ends up among them.
  const { agendamento, data, valor, mostraProfissional, acoes, ocupado, ...janela } = props;
  // The block behind the hour takes its colours from the status, like the badge beside it.
  const tom = aparenciaStatus(agendamento.status).cores;
  // Number() turns null into 0 and text that is no number into NaN, which `|| 0` makes 0 as well.
  // So "12.50" gives 12.5 and a loyalty row, while null or "12,50" gives 0 and no row.
  const desconto = Number(agendamento.fidelidade_valor_desconto) || 0;
  // The notes are tested with a ternary so that an empty string becomes null, not a bare string
  // among the children: React Native wants text inside a Text.
  return (
    <JanelaTela
      janela={janela}
      sobretitulo="Diduramento"
      titulo={agendamento.cliente_nome || 'Cliente'}
      rodape={
        !agendamentoFechado(agendamento) && (
          <Rodape folha>
            <View style={estilos.teclas}>
              <TeclasAgendamento agendamento={agendamento} acoes={acoes} destaque ocupado={ocupado} />
            </View>
          </Rodape>
        )
      }
    >
      <Cartao elevado>
        <View style={estilos.cabeca}>
          <View style={[estilos.horario, { backgroundColor: tom.fundo }]}>
            <Texto papel="horaCartao" cor={tom.texto} maxFontSizeMultiplier={1}>
              {formatarHora(agendamento.hora_agendamento)}
            </Texto>
          </View>
          <View style={estilos.textos}>
            <Texto papel="nome">{agendamento.cliente_nome || 'Cliente não informado'}</Texto>
            <Texto papel="apoio">{data}</Texto>
            <StatusAgendamento status={agendamento.status} />
          </View>
        </View>
      </Cartao>

      <Cartao style={estilos.linhas}>
        <LinhaDetalhe
          icone="call-outline"
          rotulo="Telefone"
          valor={formatarTelefone(agendamento.cliente_telefone, { vazio: 'Sem telefone' })}
        />
        <LinhaDetalhe
          icone="cut-outline"
          rotulo="Serviço"
          valor={agendamento.servico_nome || 'Serviço não informado'}
        />
        {mostraProfissional && (
          <LinhaDetalhe
            icone="person-outline"
            rotulo="Profissional"
            valor={agendamento.profissional_nome || 'Sem profissional'}
          />
        )}
        <LinhaDetalhe icone="cash-outline" rotulo="Valor" valor={formatarMoeda(valor)} />
        {desconto > 0 && (
          <LinhaDetalhe
            icone="gift-outline"
            rotulo="Fidelidade"
            valor={`${agendamento.fidelidade_recompensa_nome || 'Benefício utilizado'} · -${formatarMoeda(desconto)}`}
          />
        )}
      </Cartao>

      {agendamentoTemPersonalizacaoMobile(agendamento) && (
        <Cartao style={estilos.opcao}>
          <LinhaOpcao
            icone="options-outline"
            titulo="Ver personalização contratada"
            apoio="Confira configuração, opções, valor e duração congelados."
            aoTocar={() => acoes.verPersonalizacao(agendamento)}
          />
        </Cartao>
      )}

      {agendamento.observacoes ? (
        <Cartao sobretitulo="Observações">
          <Texto papel="corpo" peso={400}>
            {agendamento.observacoes}
          </Texto>
        </Cartao>
      ) : null}

      <Botao
        variante="secundario"
        icone="logo-whatsapp"
        texto="Chamar no WhatsApp"
        aoTocar={() => acoes.abrirWhatsapp(agendamento)}
      />
    </JanelaTela>
  );
}

/**
 * One icon, label and value. The callers put a fallback text where a name or phone is missing, so
 * such a row still appears.
 */
function LinhaDetalhe({ icone, rotulo, valor }: { icone: NomeIcone; rotulo: string; valor: string }) {
  // An empty value takes the label and icon away with it, so no row is left half filled.
  if (!valor) return null;
  // `accessible` makes the row one element for a screen reader, which says label and value
  // together instead of stopping at each.
  return (
    <View accessible accessibilityLabel={`${rotulo}: ${valor}`} style={estilos.linha}>
      <Petala icone={icone} tamanho={36} fundo={cores.quieto} cor={cores.marinho} />
      <View style={estilos.textos}>
        <Texto papel="rotuloCampo">{rotulo}</Texto>
        <Texto papel="botao">{valor}</Texto>
      </View>
    </View>
  );
}

/**
 * In `horario` the petal's shape is spread first, so the sizes written after it win. `minHeight`
 * lets the block grow.
 */
const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', gap: 12 },
  horario: { ...petala(55), width: 94, minHeight: 74, alignItems: 'center', justifyContent: 'center' },
  textos: { flex: 1, minWidth: 0 },
  teclas: { flex: 1, marginTop: -8 },
  linhas: { gap: 10 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  opcao: { padding: 4 },
});
