/*
 * Draws one send from the history as a card that opens its details when tapped. The kind's name,
 * icon and tone come from tipoEnvio and the figures from progresso; the card arranges them and
 * joins the same facts into one label for screen readers.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarDataHora } from '@/lib/datas';
import type { EnvioMensagem } from '@/services/dono/mensagens';
import { Cartao } from '@/ui/pagina/Cartao';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { progresso, tipoEnvio } from './envios';

interface Props {
  envio: EnvioMensagem;
  aoAbrir: (id: number) => void;
}

/**
 * The memo saves a redraw only while envio and aoAbrir keep the same references. Since the card
 * passes its own id to aoAbrir, one stable function can serve the whole list; a new arrow function
 * per render would undo the saving.
 */
export const CartaoEnvio = memo(function CartaoEnvio({ envio, aoAbrir }: Props) {
  const { id, tipo, titulo, criado_em, criado_por_nome } = envio;
  const { nome, icone, tom } = tipoEnvio(tipo);
  const { enviando, fracao, processados, contagens } = progresso(envio);
  // Empty parts are dropped before joining, so a send without an author's name shows the date
  // alone, with no dangling dot.
  const quando = [formatarDataHora(criado_em, { ilegivel: '—' }), criado_por_nome]
    .filter(Boolean)
    .join(' · ');
  const situacao = enviando ? 'Enviando' : 'Concluído';
  const ditas = contagens.map(({ valor, palavra }) => `${valor} ${palavra}`);
  // fracao is a share of 1: 0.426 becomes a bar 43% wide. The label leaves out an empty title,
  // while the visible heading falls back to the kind's name.
  return (
    <Cartao
      elevado
      aoTocar={() => aoAbrir(id)}
      rotulo={[nome, titulo, situacao, ...ditas, quando].filter(Boolean).join(', ')}
    >
      <View style={estilos.linha}>
        <Petala icone={icone} fundo={tons[tom].fundo} cor={tons[tom].texto} />
        <View style={estilos.textos}>
          <Texto papel="nome" linhas={2}>
            {titulo || nome}
          </Texto>
          <Texto papel="apoio">{quando}</Texto>
        </View>
        <Pilula
          texto={situacao}
          tom={enviando ? 'ambar' : 'verde'}
          icone={enviando ? 'time-outline' : undefined}
        />
      </View>
      <View style={estilos.trilho}>
        <View style={[estilos.feito, { width: `${Math.round(fracao * 100)}%` }]} />
      </View>
      <View style={estilos.linha}>
        <View style={estilos.contagens}>
          {contagens.map(({ valor, palavra, tom: cor }) => (
            <Texto key={palavra} papel="apoio">
              <Texto papel="subrotulo" peso={700} cor={cor === 'cinza' ? cores.apoio : tons[cor].texto}>
                {valor}
              </Texto>
              {` ${palavra}`}
            </Texto>
          ))}
        </View>
        <Texto papel="apoio">{processados}</Texto>
      </View>
    </Cartao>
  );
});

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  trilho: {
    height: 8,
    borderRadius: 4,
    backgroundColor: cores.trilho,
    marginVertical: 10,
    overflow: 'hidden',
  },
  feito: { height: 8, borderRadius: 4, backgroundColor: tons.verde.forte },
  contagens: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
});
