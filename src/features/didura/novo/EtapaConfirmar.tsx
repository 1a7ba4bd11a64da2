/*
 * Shows the finished booking for a last look and collects what is left to decide: the rule for a
 * series, a coupon, notes and the notification. The lines of the review are worked out from `novo`
 * on each render, so they follow changes that arrive while the step is open, such as forms read
 * late. Inputs send events to the shared state, and checking a coupon goes through `acoes`. An
 * hour lost on the way is looked for again by a component that draws nothing.
 */
import { StyleSheet, View } from 'react-native';

import { contar, plural } from '@/lib/texto';
import { textoAjusteAvaliacao } from '@/services/fichas';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { CampoCodigo } from '@/ui/campos/CampoCodigo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Marcador } from '@/ui/campos/Marcador';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { formatarDataBR, formatarHora, formatarMoeda } from '../formatos';
import { situacaoAvaliacao } from './avaliacao';
import { formatarTelefoneDiduraMobile } from './clientes';
import { previaNotificacao } from './notificacao';
import { pacotesCompativeisServicoNovo } from './pacotes';
import { primeiroDaSerie } from './recorrencia';
import { RegraComercial } from './RegraComercial';
import type { PropsEtapa } from './useAcoes';
import { useHorarios } from './useHorarios';
import type { Novo } from './useNovoAgendamento';

/** The whole booking once more, and how it is charged. */
export function EtapaConfirmar({ novo, acoes }: PropsEtapa) {
  const { contexto, estado, enviar } = novo;
  // The preview gives both the line under the checkbox and whether the box can be changed at all.
  const notificacao = previaNotificacao(estado);
  // The commercial rule belongs to a series and is left out for a single visit, and the coupon is
  // not offered to a user with the professional role.
  return (
    <View style={{ gap: 10 }}>
      <Revisao novo={novo} />
      {!estado.hora && <HoraDeNovo novo={novo} />}
      {estado.recorrencia.ativa && <RegraComercial novo={novo} acoes={acoes} />}
      {contexto.papel !== 'profissional' && <Cupom novo={novo} acoes={acoes} />}
      <Campo
        rotulo="Observações"
        dica="Observações opcionais"
        multilinha
        valor={estado.observacoes}
        aoMudar={(texto) => enviar({ tipo: 'observacoes', texto })}
      />
      <Cartao>
        <Marcador
          texto="Notificar cliente pelo WhatsApp"
          apoio={notificacao.texto}
          marcado={estado.notificar}
          desabilitado={!notificacao.disponivel}
          aoMudar={() => enviar({ tipo: 'notificar' })}
        />
      </Cartao>
    </View>
  );
}

/** The client's forms, read late, may make the visit longer: its time comes back where it is still free. */
function HoraDeNovo({ novo }: { novo: Novo }) {
  // Called for its effects, with the result unused. A hook can't stand under a condition, so the
  // condition is on this component instead: it is mounted while `estado.hora` is empty and goes
  // away once an hour is set.
  useHorarios(novo);
  return null;
}

/** A line without a label runs over the whole width. */
type Linha = [rotulo: string, valor: string];

/**
 * Gathers the review as plain label and value pairs, in the order in which they are shown, so that
 * `Revisao` only has to lay them out.
 */
function linhasRevisao({ contexto, estado, resumo, fichas, pacotes }: Novo): Linha[] {
  const { naoIdentificado, avaliacaoPara } = estado;
  const servicos = resumo.servicosSelecionadosNovo;
  const nomes = servicos.map(({ nome }) => nome).join(' + ');
  // When the visit is itself an evaluation, the service line already says so, and the separate
  // line about the evaluation is left out.
  const avaliacao = avaliacaoPara ? null : situacaoAvaliacao(fichas.itens, estado.autodeclarada);
  const profissional = contexto.profissionais.find(({ id }) => Number(id) === resumo.profissional);
  const creditos = resumo.reservasPacoteNovo.length;
  // Services that could be paid with a credit but have none reserved, listed to remind the admin
  // before booking. A fitting package must be found for today and also for the day of the visit.
  // Without a professional nothing can be matched, and an evaluation uses no credits, so both give
  // an empty list.
  const semUsar = servicos.filter(
    ({ id }) =>
      !avaliacaoPara &&
      resumo.profissional &&
      !resumo.reservasPacoteNovo.some((reserva) => reserva.servico_id === Number(id)) &&
      // One that ends before the visit, or began after it, isn't for it.
      [contexto.hoje, estado.data].every(
        (dia) =>
          pacotesCompativeisServicoNovo(pacotes.lista, Number(id), resumo.profissional!, dia).length > 0,
      ),
  );
  // The first date of a series can differ from the chosen one. Without a result, the line falls
  // back on the chosen date and hour and its label changes to "Série a partir de".
  const primeiro = primeiroDaSerie(estado.recorrencia, estado);
  // Rows that don't apply are null, which keeps the conditions next to their place in the order;
  // the filter at the end takes them out. With two of three services covered, the credits row
  // reads "2 serviços cobertos por pacote".
  const linhas: (Linha | null)[] = [
    ['Cliente', naoIdentificado ? 'Cliente não identificado' : estado.nome || 'Não informado'],
    naoIdentificado ? null : ['WhatsApp', formatarTelefoneDiduraMobile(estado.telefone)],
    ['Serviço', avaliacaoPara ? `Avaliação de ${avaliacaoPara.alvoNome}` : nomes || 'Não selecionado'],
    avaliacao ? ['Avaliação', avaliacao] : null,
    ...resumo.ajustes.map((ajuste): Linha => ['', textoAjusteAvaliacao(ajuste)]),
    servicos.length > 1 ? ['Tempo reservado', `${resumo.duracaoTotalNovo} min`] : null,
    ['Profissional', profissional?.nome || 'Não selecionado'],
    [
      primeiro ? 'Primeiro horário' : 'Série a partir de',
      `${formatarDataBR((primeiro ?? estado).data)} · ${formatarHora((primeiro ?? estado).hora)}`,
    ],
    ['Tipo', estado.recorrencia.ativa ? 'Diduramento recorrente' : 'Diduramento único'],
    creditos
      ? ['Créditos', `${contar(creditos, 'serviço')} ${plural(creditos, 'coberto')} por pacote`]
      : null,
    semUsar.length
      ? ['Pacote', `Há crédito para ${semUsar.map(({ nome }) => nome).join(' + ')}: escolha em “Atendimento”`]
      : null,
  ];
  return linhas.filter((linha) => linha !== null);
}

/**
 * The label is also the React key, so two labelled rows must never share one. Rows for adjustments
 * have an empty label and use their position instead.
 */
function Revisao({ novo }: { novo: Novo }) {
  return (
    <Cartao>
      {linhasRevisao(novo).map(([rotulo, valor], i) =>
        rotulo ? (
          <View key={rotulo} style={estilos.linha}>
            <Texto papel="apoio" style={estilos.rotulo}>
              {rotulo}
            </Texto>
            <Texto papel="corpo" peso={600} style={estilos.valor}>
              {valor}
            </Texto>
          </View>
        ) : (
          // Two services can be adjusted by the same words.
          <Texto key={i} papel="apoio" style={estilos.ajuste}>
            {valor}
          </Texto>
        ),
      )}
      <View style={estilos.total}>
        <Texto papel="rotulo">Valor do atendimento</Texto>
        <Texto papel="numero" encolher style={{ flex: 1, textAlign: 'right' }}>
          {formatarMoeda(novo.resumo.valorTotalNovo)}
        </Texto>
      </View>
    </Cartao>
  );
}

/**
 * Submitting from the keyboard does nothing while the code is empty. `void` drops the promise of
 * the check, whose outcome is read from `estado.resultadoCupom`. The button shows "..." and is
 * disabled while `acoes.conferindoCupom` is true.
 */
function Cupom({ novo: { estado, enviar }, acoes }: PropsEtapa) {
  // While this is empty no message is drawn; otherwise `ok` picks only the colour, and the words
  // come with the result.
  const { resultadoCupom } = estado;
  return (
    <Cartao>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <CampoCodigo
          nome="cupom"
          rotulo="Cupom de desconto (opcional)"
          dica="Ex.: BEMVINDO10"
          maxLength={40}
          valor={estado.cupom}
          aoMudar={(texto) => enviar({ tipo: 'cupom', texto })}
          onSubmitEditing={() => void (estado.cupom && acoes.aplicarCupomNovo())}
          style={{ flex: 1 }}
        />
        <Botao
          variante="pequeno"
          texto={acoes.conferindoCupom ? '...' : 'Aplicar'}
          desabilitado={acoes.conferindoCupom}
          aoTocar={() => void acoes.aplicarCupomNovo()}
        />
      </View>
      {resultadoCupom && (
        <Texto
          papel="apoio"
          peso={600}
          accessibilityRole="alert"
          cor={resultadoCupom.ok ? tons.verde.texto : cores.textoErro}
          style={{ marginTop: 8 }}
        >
          {resultadoCupom.texto}
        </Texto>
      )}
    </Cartao>
  );
}

/**
 * The fixed width of the labels lines up the values in one column, and `minWidth: 0` lets a long
 * value shrink and wrap inside its row.
 */
const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', gap: 12, paddingVertical: 5 },
  rotulo: { width: 108, lineHeight: 20 },
  valor: { flex: 1, minWidth: 0, color: cores.marinho },
  ajuste: { paddingVertical: 4 },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 8,
    paddingTop: 10,
    borderTopWidth: 1,
    borderColor: cores.linha,
  },
});
