/*
 * Draws one appointment of the agenda as a card: time, client, status, service, contact, extras
 * and the keys to act on it. It keeps no data of its own; what it shows is derived from the
 * appointment at each drawing, and each press goes back through acoes with that same appointment.
 * Pressing the card anywhere outside its inner keys opens the details, as the plus key does. The
 * card is memoised, so its speed in a long list rests on the parent passing props whose identity
 * holds.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Diduramento } from '@/services/admin/agenda';
import type { Servico } from '@/services/admin/catalogo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Pilula } from '@/ui/pagina/Pilula';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';
import { cores, petala, raios } from '@/ui/tema';
import { useToqueInteiro } from '@/ui/teclas/useToqueInteiro';

import { StatusAgendamento, aparenciaStatus } from './StatusAgendamento';
import { TeclasAgendamento, type AcoesAgendamento, type TeclaQueAbre } from './TeclasAgendamento';
import {
  agendamentoTemPersonalizacaoMobile,
  obterSnapshotPersonalizacaoMobile,
  valorBaseDiduramento,
} from './agendamento';
import { diaMesDoCartao, formatarTelefoneDiduraMobile, pilulasDoCartao, rotuloServico } from './cartao';
import { linhaAvaliacao } from './fichas';
import { formatarHora, formatarMoeda } from './formatos';

/**
 * Props are compared by identity in memo: an appointment changed in place would not be drawn
 * again, so a change must arrive as a new object.
 */
interface Props {
  agendamento: Diduramento;
  dataDidura: string;
  /**
   * Used to work out the reference price; a new array with the same services still redraws the
   * card.
   */
  servicos: readonly Servico[];
  /** Services tied to evaluation forms; null for a role without forms. */
  servicosFichas: ReadonlySet<number> | null;
  acoes: AcoesAgendamento;
  /**
   * Marks the next appointment, which gets the ring on the card and the highlighted keys.
   */
  proximo: boolean;
  /**
   * True holds the card as a whole, the name of a key tells which one is at work, and 'parado'
   * stands for a card left from another day with no reading under way. The card itself only passes
   * it on to TeclasAgendamento.
   */
  ocupado: boolean | TeclaQueAbre | 'parado';
  /** The evaluation form was asked for and is on its way. */
  abrindoFicha: boolean;
}

/**
 * The arrow functions made in here don't harm the memo, since they are created only when the card
 * is drawn anyway.
 */
function CartaoAgendamentoSemMemo(props: Props) {
  const { agendamento, dataDidura, servicos, servicosFichas, acoes, proximo, ocupado } = props;
  const estreita = useEstreita();
  // Wraps the press on the whole card, while the plus key calls acoes.verDetalhe directly. The key
  // also gives screen readers a way to the details, as the outer Pressable is not accessible.
  const verDetalhe = useToqueInteiro(() => acoes.verDetalhe(agendamento));
  // The status colours tint the time block too, so both follow aparenciaStatus.
  const tom = aparenciaStatus(agendamento.status).cores;
  const servico = rotuloServico(agendamento, obterSnapshotPersonalizacaoMobile(agendamento));
  const telefone = formatarTelefoneDiduraMobile(agendamento.cliente_telefone);
  // Built once and placed in one of two spots: under the texts on a wide screen, or below the
  // whole head on a narrow one, where it gets the card's full width. Without a phone only the
  // reference price remains.
  const contato = (
    <View style={[estilos.pilulas, estreita ? estilos.abaixo : estilos.contato]}>
      {telefone !== '' && (
        <Pilula
          texto={telefone}
          icone="logo-whatsapp"
          corIcone={cores.whatsapp}
          rotulo={`WhatsApp de ${agendamento.cliente_nome || 'cliente'}: ${telefone}`}
          aoTocar={() => acoes.abrirWhatsapp(agendamento)}
        />
      )}
      <Pilula texto={`REF. ${formatarMoeda(valorBaseDiduramento(agendamento, servicos))}`} />
    </View>
  );

  return (
    // Not one element to the screen reader: the keys inside would be out of its reach.
    <Pressable accessible={false} tabIndex={-1} onPress={verDetalhe}>
      <Cartao aro={proximo} elevado style={proximo ? undefined : estilos.cartao}>
        <View style={estilos.cabeca}>
          <View style={[estilos.horario, { backgroundColor: tom.fundo }]}>
            <Texto papel="horaCartao" cor={tom.texto} maxFontSizeMultiplier={1}>
              {formatarHora(agendamento.hora_agendamento)}
            </Texto>
            <Texto papel="pilula" cor={tom.texto} style={estilos.dia}>
              {diaMesDoCartao(agendamento, dataDidura)}
            </Texto>
          </View>
          <View style={estilos.textos}>
            <View style={estilos.linhaNome}>
              <Texto papel="nome" linhas={2} style={estilos.nome}>
                {agendamento.cliente_nome || 'Cliente não informado'}
              </Texto>
              <Toque
                rotulo="Ver detalhes do agendamento"
                altura={28}
                onPress={() => acoes.verDetalhe(agendamento)}
                style={estilos.mais}
              >
                <Icone nome="add" tamanho={20} />
              </Toque>
            </View>
            <StatusAgendamento status={agendamento.status} />
            <Texto papel="apoio" linhas={2}>
              {agendamento.profissional_nome ? `${servico}\u00a0· ${agendamento.profissional_nome}` : servico}
            </Texto>
            {!estreita && contato}
          </View>
        </View>
        {estreita && contato}
        <Extras
          agendamento={agendamento}
          servicosFichas={servicosFichas}
          acoes={acoes}
          abrindoFicha={props.abrindoFicha}
        />
        {agendamento.observacoes ? (
          <Texto papel="apoio" linhas={2} style={estilos.observacoes}>
            {agendamento.observacoes}
          </Texto>
        ) : null}
        <TeclasAgendamento agendamento={agendamento} acoes={acoes} destaque={proximo} ocupado={ocupado} />
      </Cartao>
    </Pressable>
  );
}

/** What only some appointments have: packages, deposit, payment, customisation, evaluation. */
function Extras({
  agendamento,
  servicosFichas,
  acoes,
  abrindoFicha,
}: Pick<Props, 'agendamento' | 'servicosFichas' | 'acoes' | 'abrindoFicha'>) {
  // The three sources are worked out before drawing, so that a card with none of them returns
  // null. An empty View would still add its 8 points of top margin.
  const pilulas = pilulasDoCartao(agendamento);
  const personalizado = agendamentoTemPersonalizacaoMobile(agendamento);
  // Null for a role without forms, which leaves out the evaluation row whatever the appointment
  // holds.
  const avaliacao = servicosFichas && linhaAvaliacao(agendamento, servicosFichas);
  if (!pilulas.length && !personalizado && !avaliacao) return null;
  // Packages, payment and customisation share a row, and the evaluation has its own. A pill
  // without tom keeps the default look; otherwise 'pago' is green and any other value amber. While
  // the form is on its way only the icon changes: the pill can still be pressed.
  return (
    <View style={estilos.extras}>
      {(pilulas.length > 0 || personalizado) && (
        <View style={estilos.pilulas}>
          {pilulas.map(({ chave, texto, tom }) => (
            <Pilula key={chave} texto={texto} tom={tom && (tom === 'pago' ? 'verde' : 'ambar')} />
          ))}
          {personalizado && (
            <Pilula
              contorno
              icone="options-outline"
              texto="Ver personalização"
              aoTocar={() => acoes.verPersonalizacao(agendamento)}
            />
          )}
        </View>
      )}
      {avaliacao && (
        <View style={estilos.pilulas}>
          {avaliacao.selo && (
            <View style={[estilos.selo, { backgroundColor: avaliacao.selo.fundo }]}>
              <Texto papel="pilula" cor={avaliacao.selo.cor}>
                {avaliacao.selo.texto}
              </Texto>
            </View>
          )}
          {avaliacao.acao && (
            <Pilula
              contorno
              icone={abrindoFicha ? 'hourglass-outline' : 'clipboard-outline'}
              texto={avaliacao.acao}
              aoTocar={() => acoes.abrirFicha(agendamento)}
            />
          )}
        </View>
      )}
    </View>
  );
}

/** A reload keeps the identity of what has not changed: only a card with news is drawn again. */
export const CartaoAgendamento = memo(CartaoAgendamentoSemMemo);

/**
 * The plus key is 28 high, but its margins of -2 and -4 make it count as 22 in the row, so it
 * stretches a one-line name less. Its size must agree with the altura given to Toque. The minWidth
 * of 0 lets the text column shrink beside the fixed time block instead of being pushed out by a
 * long name.
 */
const estilos = StyleSheet.create({
  cartao: { padding: 12 },
  cabeca: { flexDirection: 'row', gap: 12 },
  horario: {
    ...petala(55),
    width: 94,
    minHeight: 74,
    paddingLeft: 7,
    paddingBottom: 2,
    justifyContent: 'center',
  },
  dia: { paddingLeft: 1 },
  textos: { flex: 1, minWidth: 0 },
  linhaNome: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  nome: { flex: 1 },
  mais: {
    ...petala(28),
    width: 28,
    height: 28,
    marginTop: -2,
    marginBottom: -4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.quieto,
  },
  pilulas: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
  contato: { marginTop: 6 },
  abaixo: { marginTop: 8 },
  extras: { marginTop: 8, gap: 4 },
  selo: { minHeight: 28, borderRadius: raios.pilula, paddingHorizontal: 8, justifyContent: 'center' },
  observacoes: { marginTop: 8 },
});
