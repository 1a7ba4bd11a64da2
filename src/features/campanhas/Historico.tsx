/*
 * Shows the sent campaigns as a list in a window, with two totals above it and an empty state when
 * there are none. The totals come from somar, which the campaign screen also uses for its own
 * count of processed messages. Both totals and rows pass their counts through numero, so a row and
 * the sum it belongs to read a field the same way.
 */
import { StyleSheet, View } from 'react-native';

import type { CampanhaEnviada } from '@/services/admin/campanhas';
import { Cartao } from '@/ui/pagina/Cartao';
import { CartaoIndicador, GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaLista } from '@/ui/janelas/JanelaLista';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { numero } from './inicio/UltimaCampanha';
import { dataCampanha } from './modelos';

/**
 * The list is drawn in the order it arrives, with no sorting here. The campaign screen likewise
 * takes entry 0 as the last campaign, so whoever supplies the list must keep the newest in front.
 */
interface Props {
  janela: PropsJanela;
  historico: readonly CampanhaEnviada[];
}

/**
 * Starts from 0, so an empty history gives 0, and counts of 12 and 3 give 15. numero is applied
 * before the addition because + would join a count that came as text instead of adding it.
 */
export const somar = (historico: readonly CampanhaEnviada[], campo: 'total_enviados' | 'total_erros') =>
  historico.reduce((soma, campanha) => soma + numero(campanha[campo]), 0);

/** Every campaign that was sent, the newest first. */
export function Historico({ janela, historico }: Props) {
  return (
    <JanelaLista<CampanhaEnviada>
      janela={janela}
      icone="time-outline"
      tom="petroleo"
      sobretitulo="Histórico"
      titulo="Campanhas enviadas"
      apoio="Acompanhe envios, sucessos, erros e mensagens utilizadas."
      data={historico}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <Linha campanha={item} />}
      ListHeaderComponent={
        <GradeIndicadores style={estilos.topo}>
          <CartaoIndicador
            rotulo="Na fila"
            icone="send-outline"
            tom="verde"
            valor={String(somar(historico, 'total_enviados'))}
            dica="Mensagens processadas"
          />
          <CartaoIndicador
            rotulo="Erros"
            icone="alert-circle-outline"
            tom="vermelho"
            valor={String(somar(historico, 'total_erros'))}
            dica="Falhas registradas"
          />
        </GradeIndicadores>
      }
      ListEmptyComponent={
        <EstadoVazio
          icone="megaphone-outline"
          titulo="Nenhuma campanha enviada ainda."
          style={estilos.vazia}
        />
      }
    />
  );
}

/**
 * An empty or missing tipo reads as “manual”, because || also catches the empty string. The name
 * uses ??, so only null or undefined is replaced there. Without a message its grey box is left out
 * altogether, rather than drawn empty.
 */
function Linha({ campanha }: { campanha: CampanhaEnviada }) {
  const { nome, tipo, criado_em, mensagem, total_envios, total_enviados, total_erros } = campanha;
  return (
    <Cartao elevado>
      <View style={estilos.cabeca}>
        <Petala icone="megaphone-outline" fundo={tons.violeta.fundo} cor={tons.violeta.forte} />
        <View style={estilos.textos}>
          <Texto papel="tituloCartao" linhas={1}>
            {nome ?? ''}
          </Texto>
          <Texto papel="apoio" linhas={1}>
            {`Tipo: ${tipo || 'manual'} · ${dataCampanha(criado_em)}`}
          </Texto>
        </View>
      </View>
      {mensagem ? (
        <View style={estilos.mensagem}>
          <Texto papel="apoio" cor={cores.apoioForte} linhas={4}>
            {mensagem}
          </Texto>
        </View>
      ) : null}
      <View style={estilos.pilulas}>
        <Pilula texto={`Envios ${numero(total_envios)}`} />
        <Pilula tom="verde" texto={`Sucesso ${numero(total_enviados)}`} />
        <Pilula tom="vermelho" texto={`Erros ${numero(total_erros)}`} />
      </View>
    </Cartao>
  );
}

/**
 * minWidth 0 with flex 1 lets the text column shrink beside the icon, so that long names are cut
 * instead of pushing the row wider.
 */
const estilos = StyleSheet.create({
  topo: { paddingVertical: 12 },
  vazia: { marginHorizontal: 16 },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  mensagem: { marginTop: 8, borderRadius: 14, backgroundColor: cores.fundo, padding: 10 },
  pilulas: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 8 },
});
