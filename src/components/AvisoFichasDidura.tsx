/*
 * Turns the eligibility of a booking's services into notice cards: one when the booking is itself
 * an evaluation, and one for each service, worded by whether its form is valid or still wanting.
 * Nothing is kept here: the parent passes in the items and hears of each tap through the
 * callbacks, so the self-declared tick moves only when the parent changes autodeclarada. The item
 * cards receive all the props along with their item, and Aviso gives the cards a common frame,
 * coloured by tone.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import {
  dataBRFicha,
  moedaFicha,
  resultadoContrario,
  textoAjusteAvaliacao,
  type ItemElegibilidadeFicha,
} from '@/services/fichas';
import { Botao } from '@/ui/teclas/Botao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import type { NomeIcone } from '@/ui/Icone';
import { Marcador } from '@/ui/campos/Marcador';
import { Petala } from '@/ui/Petala';
import { Rodinha } from '@/ui/Rodinha';
import { cores, raios, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Avaliacao {
  alvoNome: string;
  /** Minutes. */
  duracao: number;
  valor: number;
  /**
   * Only adds the sentence about deducting what was paid; no amount is worked out here.
   */
  abater: boolean;
}

interface Props {
  itens: readonly ItemElegibilidadeFicha[];
  carregando: boolean;
  /**
   * Null means that no client is chosen: the text then asks for one, and the button that registers
   * an evaluation now is left out.
   */
  clienteId: number | null;
  /**
   * Matters only while clienteId is empty, where it tells a client who can't be identified from
   * one not yet selected.
   */
  clienteNaoIdentificado: boolean;
  /** The booking is this evaluation appointment. */
  avaliacaoPara: Avaliacao | null;
  /**
   * One answer for the whole booking: with two mandatory services pending, both cards show the
   * same tick.
   */
  autodeclarada: boolean;
  onAlternarAutodeclarada: (autodeclarada: boolean) => void;
  onVerFicha: (fichaId: number) => void;
  onRegistrarAgora: (servicoId: number) => void;
  onDidurarComoAvaliacao: (item: ItemElegibilidadeFicha) => void;
  onVoltarParaServico: () => void;
}

/** "1h 30min", "1h", "45 min" */
function duracaoTexto(minutos: number): string {
  const horas = Math.floor(minutos / 60);
  const resto = minutos % 60;
  if (!horas) return `${resto} min`;
  return resto ? `${horas}h ${resto}min` : `${horas}h`;
}

/**
 * Takes unknown values, as numbers or as text. A missing, zero or unreadable duration counts as 30
 * minutes, and a value that isn't above zero as free: custo(null, 0) gives "30 min · grátis".
 */
const custo = (duracao: unknown, valor: unknown) =>
  `${duracaoTexto(Number(duracao) || 30)} · ${Number(valor) > 0 ? moedaFicha(valor) : 'grátis'}`;

/** What a booking's services still need of evaluation forms, and the ways to get it. */
export function AvisoFichasDidura(props: Props) {
  const { itens, carregando, avaliacaoPara, onVoltarParaServico } = props;
  // During a first load the waiting line is shown; when items are already there, they stay in view
  // while new ones load.
  if (!avaliacaoPara && !itens.length && !carregando) return null;
  return (
    <View style={{ gap: 8 }}>
      {avaliacaoPara && (
        <Aviso
          tom="ciano"
          icone="sparkles"
          titulo={`Didurando: Avaliação de ${avaliacaoPara.alvoNome}`}
          etiqueta={custo(avaliacaoPara.duracao, avaliacaoPara.valor)}
        >
          <Texto papel="apoio" cor={cores.apoioForte}>
            {`Este horário entra na agenda como avaliação, não como o serviço. Na conclusão, o profissional preenche a ficha e, em seguida, agenda ${avaliacaoPara.alvoNome} (na hora ou em outro dia).${
              avaliacaoPara.abater
                ? ' O valor pago na avaliação é abatido quando o serviço for concluído.'
                : ''
            }`}
          </Texto>
          <Botao variante="pequeno" texto="Voltar para o serviço" aoTocar={onVoltarParaServico} />
        </Aviso>
      )}
      {carregando && !itens.length && (
        <View style={{ minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 }}>
          <Rodinha tamanho={18} />
          <Texto papel="apoio">Verificando fichas de avaliação...</Texto>
        </View>
      )}
      {itens.map((item) =>
        item.situacao === 'validada' && item.ficha ? (
          <AvaliacaoValida key={item.servico_id} item={item} {...props} />
        ) : (
          <AvaliacaoPendente key={item.servico_id} item={item} {...props} />
        ),
      )}
    </View>
  );
}

type PropsItem = Props & { item: ItemElegibilidadeFicha };

function AvaliacaoValida({ item, avaliacaoPara, onVerFicha }: PropsItem) {
  // The list chooses this card only when item.ficha is there, which the type can't tell; the "!"
  // rests on that check.
  const ficha = item.ficha!;
  const valor = Number(ficha.valor_estimado) || 0;
  const duracao = Number(ficha.duracao_estimada_minutos) || 0;
  // A part that is missing or zero drops out: no value and 90 minutes leave just "1h 30min", and
  // with neither the whole line is left out.
  const estimativa = [valor > 0 && moedaFicha(valor), duracao > 0 && duracaoTexto(duracao)].filter(Boolean);
  const validade = ficha.valida_ate ? `válida até ${dataBRFicha(ficha.valida_ate)}` : 'sem vencimento';
  return (
    <Aviso tom="verde" icone="checkmark" titulo="Avaliação válida" etiqueta={item.servico_nome}>
      <Texto papel="apoio" cor={cores.apoioForte}>
        {`${ficha.modelo_nome} · realizada em ${dataBRFicha(ficha.realizada_em)} · ${validade}`}
      </Texto>
      {estimativa.length > 0 && (
        <Texto papel="apoio" peso={600} cor={cores.apoioForte}>
          {`Valor e duração desta cliente aplicados ao serviço: ${estimativa.join(' · ')}`}
        </Texto>
      )}
      {!avaliacaoPara && item.ajuste_avaliacao && (
        <Texto papel="apoio" cor={cores.apoioForte}>
          {textoAjusteAvaliacao(item.ajuste_avaliacao)}
        </Texto>
      )}
      <Botao variante="pequeno" texto="Ver ficha" aoTocar={() => onVerFicha(ficha.id)} />
    </Aviso>
  );
}

/**
 * The first case that fits gives the sentence, so the order counts. The client comes first,
 * because without one a missing form says nothing; a draft comes before expiry and result.
 */
function situacaoTexto(item: ItemElegibilidadeFicha, clienteId: number | null, naoIdentificado: boolean) {
  if (!clienteId) {
    return naoIdentificado
      ? 'Cliente não identificado: não é possível localizar fichas.'
      : 'Selecione o cliente para localizar as fichas.';
  }
  const ultima = item.ultima_ficha;
  if (!ultima) return 'Nenhuma ficha encontrada para esta cliente.';
  if (ultima.status === 'rascunho') return 'Existe uma ficha em preenchimento para este serviço.';
  if (ultima.situacao === 'vencida') return `A última ficha venceu em ${dataBRFicha(ultima.valida_ate)}.`;
  // An adverse result is named only for a form that is neither a draft nor expired; without one,
  // the general sentence remains.
  const contrario = resultadoContrario(item);
  return contrario ? `Última ficha: ${contrario}.` : 'Nenhuma ficha aprovada encontrada.';
}

function AvaliacaoPendente({ item, clienteId, clienteNaoIdentificado, ...props }: PropsItem) {
  // Any value other than "obrigatoria" is shown as a recommendation: blue, and without the
  // self-declaration tick.
  const obrigatoria = item.avaliacao_exigencia === 'obrigatoria';
  const ultima = item.ultima_ficha;
  // A draft is to be continued, not doubled: its button reads "Continuar ficha", and the one that
  // registers a new evaluation is hidden.
  const emRascunho = ultima?.status === 'rascunho';
  // Without a validity in days the declaration has no time limit: 180 gives "nos últimos 180
  // dias", while 0 or nothing gives "anteriormente".
  const dias = Number(item.modelo_validade_dias) || 0;
  const periodo = dias > 0 ? `nos últimos ${dias} dias` : 'anteriormente';
  // Decides only the weight and colour of the text. situacaoTexto chooses the words by its own
  // order, so an expired form with an adverse result reads as expired, in bold and in the error
  // colour.
  const contrario = clienteId && resultadoContrario(item);
  const modelo = item.modelo_nome ? ` Modelo: ${item.modelo_nome}.` : '';
  return (
    <Aviso
      tom={obrigatoria ? 'ambar' : 'azul'}
      icone={obrigatoria ? 'alert' : 'information'}
      titulo={obrigatoria ? 'Avaliação obrigatória' : 'Avaliação recomendada'}
      etiqueta={item.servico_nome}
    >
      <Texto
        papel="apoio"
        peso={contrario ? 700 : undefined}
        cor={contrario ? cores.textoErro : cores.apoioForte}
      >
        {situacaoTexto(item, clienteId, clienteNaoIdentificado) + modelo}
      </Texto>
      {obrigatoria && (
        <Marcador
          texto={`Cliente declara que já fez esta avaliação aqui ${periodo} (fica registrado como autodeclarada)`}
          marcado={props.autodeclarada}
          aoMudar={props.onAlternarAutodeclarada}
        />
      )}
      {ultima && (
        <Botao
          variante="pequeno"
          texto={emRascunho ? 'Continuar ficha' : 'Ver última ficha'}
          aoTocar={() => props.onVerFicha(ultima.id)}
        />
      )}
      {clienteId && !emRascunho ? (
        <Botao
          variante="marinho"
          icone="clipboard-outline"
          texto="Registrar avaliação agora"
          aoTocar={() => props.onRegistrarAgora(item.servico_id)}
        />
      ) : null}
      <Botao
        variante="pequeno"
        texto={`Didurar como avaliação · ${custo(item.avaliacao_duracao_efetiva, item.avaliacao_valor_efetivo)}`}
        aoTocar={() => props.onDidurarComoAvaliacao(item)}
      />
    </Aviso>
  );
}

interface PropsAviso {
  tom: Tom;
  icone: NomeIcone;
  titulo: string;
  etiqueta: string;
  children: ReactNode;
}

function Aviso({ tom, icone, titulo, etiqueta, children }: PropsAviso) {
  // The tone supplies the card's background and border as well as the petal's two colours, so a
  // caller picks one name and the parts stay matched.
  const cor = tons[tom];
  return (
    <View
      style={{
        backgroundColor: cor.palido,
        borderWidth: 1,
        borderColor: cor.linha,
        borderRadius: raios.cartao,
        padding: 14,
        gap: 8,
      }}
    >
      <View style={{ flexDirection: 'row', gap: 10 }}>
        <Petala icone={icone} tamanho={40} fundo={cor.fundo} cor={cor.forte} />
        <View style={{ flex: 1, minWidth: 0, gap: 4 }}>
          <Texto papel="tituloCartao" titulo>
            {titulo}
          </Texto>
          <Etiqueta texto={etiqueta} tom={tom} style={{ alignSelf: 'flex-start', maxWidth: '100%' }} />
        </View>
      </View>
      {children}
    </View>
  );
}
