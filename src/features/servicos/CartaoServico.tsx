/*
 * Draws one catalogue card: photo, name, price, marks, who performs the service and the month's
 * figures, with keys to edit and delete below. The price is worked out first, because whether it
 * has a former value decides the promotion mark. The card changes nothing itself: each tap goes to
 * `aoAgir` with the action and the service, and the action under way comes back as `emCurso` to
 * set the keys.
 */
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { ligado } from '@/lib/valores';
import type { Servico } from '@/services/admin/catalogo';
import { ehPersonalizavel } from '@/services/precoServico';
import { Cartao } from '@/ui/pagina/Cartao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Foto } from '@/ui/Foto';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import {
  exigeSinal,
  medida,
  mesDoServico,
  nomeDaCategoria,
  precoMostrado,
  textoConfiguracoes,
} from './servico';

/**
 * The two keys compare `emCurso` with 'editar' and 'excluir', so a renamed action must also be
 * renamed there. Since `emCurso` is a plain string, the compiler would not notice a mismatch.
 */
export type AcaoServico = 'ver' | 'editar' | 'excluir';

/**
 * The card is memoised with a shallow comparison of these props, so a new `aoAgir` or a new
 * `servico` object on each render of the list would make the card draw again each time.
 */
interface Props {
  servico: Servico;
  /** Who performs it. */
  profissionais: string;
  /** What its promotion goes by. */
  hoje: string;
  /** The action under way on it. */
  emCurso: string | undefined;
  /**
   * Receives the service back, so a single function can serve the whole list instead of one
   * closure per card.
   */
  aoAgir: (acao: AcaoServico, servico: Servico) => void;
}

/** A service of the catalogue. A tap on it shows all that is known. */
export const CartaoServico = memo(function CartaoServico(props: Props) {
  const { servico, profissionais, hoje, emCurso, aoAgir } = props;
  const ativo = ligado(servico.ativo);
  // `antes` is the former price, shown struck through, and null stands for no promotion.
  // `aPartirDe` tells that the price is a starting one, which the spoken hint repeats in words.
  const { texto, aPartirDe, antes } = precoMostrado(servico, hoje);
  // A single mark sits beside the price, while two or more move to a row of their own. A featured
  // service without other marks keeps its mark inline; once it is also on promotion there are two,
  // and both go below.
  const marcas = marcasDe(servico, antes !== null);
  // The initials come from the trimmed name, so " corte" gives "CO", and a missing or blank name
  // gives "SV". The keys stay outside the `Toque` that opens the details, which keeps their taps
  // apart from its own. Any action under way disables both keys, but only the matching one shows
  // as busy.
  return (
    <Cartao elevado style={!ativo && estilos.inativo}>
      <Toque
        rotulo={`Ver detalhes de ${servico.nome}`}
        accessibilityHint={`${ativo ? 'Ativo' : 'Inativo'}, ${aPartirDe ? 'a partir de ' : ''}${texto}`}
        onPress={() => aoAgir('ver', servico)}
      >
        <View style={estilos.topo}>
          <View style={!ativo && estilos.apagada}>
            <Foto
              fonte={servico.foto_url?.trim()}
              iniciais={(servico.nome ?? '').trim().slice(0, 2).toUpperCase() || 'SV'}
              tamanho={72}
            />
          </View>
          <View style={estilos.textos}>
            <View style={estilos.linhaNome}>
              <Texto papel="nome" linhas={2} style={estilos.cresce}>
                {servico.nome}
              </Texto>
              <Pilula texto={ativo ? 'Ativo' : 'Inativo'} tom={ativo ? 'verde' : undefined} />
            </View>
            {/* A long category makes room for the minutes. */}
            <View style={estilos.subtitulo}>
              <Texto papel="apoio" linhas={1} style={estilos.cede}>
                {nomeDaCategoria(servico)}
              </Texto>
              <Texto papel="apoio" style={estilos.firme}>{` · ${medida(servico)}`}</Texto>
            </View>
            <View style={estilos.preco}>
              <Texto papel="tituloSecao" cor={antes ? tons.rosa.texto : undefined}>
                {aPartirDe && <Texto papel="apoio">A partir de </Texto>}
                {texto}
              </Texto>
              {antes && (
                <Texto papel="apoio" style={estilos.riscado}>
                  {antes}
                </Texto>
              )}
              {marcas.length === 1 && <Marca {...marcas[0]!} />}
            </View>
          </View>
        </View>
        {marcas.length > 1 && (
          <View style={estilos.marcas}>
            {marcas.map((marca) => (
              <Marca key={marca.texto} {...marca} />
            ))}
          </View>
        )}
        <View style={estilos.linha}>
          <Icone nome="people-outline" tamanho={16} cor={cores.destaque} />
          <Texto papel="apoio" linhas={1} style={estilos.cresce}>
            {profissionais}
          </Texto>
        </View>
        <Mes servico={servico} />
      </Toque>
      <View style={estilos.teclas}>
        <TeclaCartao
          texto="Editar"
          icone="create-outline"
          ocupado={emCurso === 'editar'}
          desabilitado={emCurso !== undefined}
          aoTocar={() => aoAgir('editar', servico)}
        />
        <TeclaCartao
          texto="Excluir"
          icone="trash-outline"
          cor={cores.textoErro}
          ocupado={emCurso === 'excluir'}
          desabilitado={emCurso !== undefined}
          aoTocar={() => aoAgir('excluir', servico)}
        />
      </View>
    </Cartao>
  );
});

/**
 * `tom` has to be a key of `tons`, because the pale background is looked up by it.
 */
interface PropsMarca {
  texto: string;
  icone: NomeIcone;
  tom: Tom;
}

/**
 * The pale background is set here, so each mark needs to name only its tone.
 */
const Marca = (marca: PropsMarca) => (
  <Etiqueta {...marca} style={{ backgroundColor: tons[marca.tom].palido }} />
);

/**
 * The array order is the order on screen. Conditions that do not hold leave a falsy entry, which
 * the filter removes, so the length counts real marks only. The texts differ from one another,
 * which lets the card use them as list keys; a new mark needs a text of its own. `as const` keeps
 * the icon and tone as literal types rather than plain strings.
 */
function marcasDe(servico: Servico, emPromocao: boolean): PropsMarca[] {
  return [
    ligado(servico.destaque) && ({ texto: 'Destaque', icone: 'star', tom: 'ambar' } as const),
    emPromocao && ({ texto: 'Promoção', icone: 'pricetag-outline', tom: 'rosa' } as const),
    ehPersonalizavel(servico) &&
      ({
        texto: `Personalizável · ${textoConfiguracoes(servico)}`,
        icone: 'options-outline',
        tom: 'violeta',
      } as const),
    exigeSinal(servico) && ({ texto: 'Exige sinal', icone: 'cash-outline', tom: 'ciano' } as const),
  ].filter((marca) => !!marca);
}

function Mes({ servico }: { servico: Servico }) {
  // Follows the window, so the last line comes or goes on rotation or resizing. The limit itself
  // is excluded: a width of 390 hides the latest date, 391 shows it.
  const larga = useWindowDimensions().width > 390;
  const { agendamentos, receita, ultimo } = mesDoServico(servico);
  // Emphasises the figures inside a sentence; being nested text, they wrap along with the words
  // around them.
  const forte = (texto: string) => (
    <Texto papel="apoio" peso={600} cor={cores.texto}>
      {texto}
    </Texto>
  );
  return (
    <View style={[estilos.linha, estilos.mes]}>
      <Icone nome="stats-chart-outline" tamanho={16} cor={cores.destaque} />
      <View style={estilos.cresce}>
        <Texto papel="apoio">
          {forte(`${agendamentos} agend.`)} este mês • {forte(receita)} no mês
        </Texto>
        {larga && <Texto papel="apoio">{`Último: ${ultimo}`}</Texto>}
      </View>
    </View>
  );
}

/**
 * `cede` and `firme` work as a pair: the category shrinks and is cut to one line while the
 * duration keeps its width. `minWidth: 0` lets a text column become narrower than its content, so
 * a long name wraps instead of pushing the status pill out.
 */
const estilos = StyleSheet.create({
  inativo: { backgroundColor: cores.cartaoInativo, boxShadow: undefined },
  apagada: { opacity: 0.55 },
  topo: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  linhaNome: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  subtitulo: { flexDirection: 'row' },
  cede: { flexShrink: 1 },
  firme: { flexShrink: 0 },
  cresce: { flex: 1, minWidth: 0 },
  preco: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    rowGap: 4,
    marginTop: 4,
  },
  riscado: { textDecorationLine: 'line-through', marginLeft: -2 },
  marcas: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginTop: 8 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 6 },
  mes: { alignItems: 'flex-start', marginTop: 4 },
  teclas: { flexDirection: 'row', gap: 6, marginTop: 8 },
});
