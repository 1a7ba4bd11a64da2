/*
 * Draws ranking entries as list rows, with a photo or icon in front and the position beside it.
 * The entries come ready worded from resumo, and the options only decide where position and amount
 * stand.
 */
import { StyleSheet } from 'react-native';

import { iniciais } from '@/lib/texto';
import { Foto } from '@/ui/Foto';
import type { NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { LinhaRegistro } from './LinhaLista';
import type { LinhaRanking } from './resumo';

type Opcoes = {
  /** The amount is a sentence below the name. */
  valorNoTexto?: boolean;
  /** The position stands in a box before the photo. */
  posicaoAntes?: boolean;
  /** In place of a missing photo. */
  icone?: NomeIcone;
};

/**
 * The position is simply the index plus one, so the entries must arrive already sorted. It shows
 * once per row: in the box before the photo, or else as the pill at the end. The icon appears only
 * when an entry has no photo; without an icon option, Foto gets the initials as well.
 */
export const linhasRanking = (itens: LinhaRanking[], { valorNoTexto, posicaoAntes, icone }: Opcoes = {}) =>
  itens.map((item, i) => (
    <LinhaRegistro
      key={item.chave}
      primeira={i === 0}
      antes={
        <>
          {posicaoAntes && (
            <Petala tamanho={26} fundo={cores.quieto}>
              <Texto papel="status" maxFontSizeMultiplier={1}>
                {i + 1}
              </Texto>
            </Petala>
          )}
          {icone && !item.fotoUrl ? (
            <Petala icone={icone} fundo={tons.esmeralda.fundo} cor={tons.esmeralda.forte} />
          ) : (
            <Foto fonte={item.fotoUrl} iniciais={iniciais(item.nome, { vazio: '#', palavras: 'uma' })} />
          )}
        </>
      }
      nome={item.nome}
      valor={valorNoTexto ? undefined : item.valor}
      linhas={valorNoTexto ? [item.detalhe, item.valor] : [item.detalhe]}
      depois={!posicaoAntes && <Pilula texto={`#${i + 1}`} style={estilos.posicao} />}
    />
  ));

const estilos = StyleSheet.create({ posicao: { minHeight: 22, marginTop: 2, borderRadius: 8 } });
