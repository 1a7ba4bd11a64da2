/*
 * Lays out the payments of a balance with one row open in CartaoPagamento and the rest folded,
 * followed by the totals. The rows belong to the parent and change through `aoMudar`; only the
 * choice of the open row is kept here. That choice comes from a tap, from a check that points to a
 * field, or falls to the last row.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { useChamada } from '@/ui/campos/useFaltas';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { CartaoPagamento } from './CartaoPagamento';
import { GradeFormas } from './GradeFormas';
import type { PropsPagamentos } from './opcoes';
import { PagamentoDobrado } from './PagamentoDobrado';
import { adicionarPagamento, campoDaLinha, removerPagamento, somarPagamentos } from './pagamentos';
import { TotaisPagamento } from './TotaisPagamento';

/** A balance split over several ways to pay. One row shows all its fields, the others fold to a line. */
export function ComposicaoPagamento(props: PropsPagamentos) {
  const { linhas, saldo, opcoes, aoMudar } = props;
  // Null, or the id of a row that has since been removed, falls back to the last row.
  const [aberta, setAberta] = useState<number | null>(null);
  // A check that points to a folded row opens it.
  const chamada = useChamada();
  // The call that was already dealt with. Each one opens its row once; otherwise every render
  // would reopen it and the user couldn't move to another.
  const [vista, setVista] = useState<typeof chamada>(null);
  if (chamada !== vista) {
    // Set while rendering, so React renders again before anything is shown, and the comparison
    // above then ends the loop.
    setVista(chamada);
    const apontada = linhas.find((linha) => campoDaLinha(linha) === chamada?.campo);
    if (apontada) setAberta(apontada.id);
  }
  // The one opened last, else the last one: a new row comes opened.
  const atual = linhas.find(({ id }) => id === aberta) ?? linhas.at(-1);
  // `resto` goes to `adicionarPagamento` for the new row, and the add key works only while
  // `situacao` is 'falta'.
  const { situacao, diferencaPagamentos: resto } = somarPagamentos(linhas, saldo, opcoes.tolerancia);

  return (
    <View style={{ gap: 8 }}>
      {opcoes.umaPorForma ? (
        <GradeFormas
          formas={opcoes.formas}
          escolhido={linhas.map(({ forma_pagamento: forma }) => forma)}
          aoEscolher={(forma) => {
            // A way to pay that already has a row is ignored, which keeps one row for each.
            if (linhas.some((linha) => linha.forma_pagamento === forma)) return;
            aoMudar((atuais) => adicionarPagamento(atuais, resto, forma));
            setAberta(null);
          }}
        />
      ) : (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          <View style={{ flex: 1, minWidth: 0 }}>
            <Texto papel="tituloCartao" titulo>
              {opcoes.titulo}
            </Texto>
            <Texto papel="apoio" style={{ lineHeight: 16 }}>
              {opcoes.apoio}
            </Texto>
          </View>
          <Tecla
            rotulo="Adicionar"
            texto="Adicionar"
            icone="add"
            fundo={cores.escolhido}
            desabilitado={situacao !== 'falta'}
            aoTocar={() => {
              aoMudar((atuais) => adicionarPagamento(atuais, resto));
              // Forgets the earlier choice, so the row just added is the one that opens.
              setAberta(null);
            }}
          />
        </View>
      )}
      {linhas.map((linha, i) => {
        const desta = {
          linha,
          posicao: i + 1,
          aoRemover: () => aoMudar((atuais) => removerPagamento(atuais, linha.id)),
        };
        // `atual` is taken from this same list, so comparing the objects is enough.
        return linha === atual ? (
          <ParteFormulario key={linha.id} nome={campoDaLinha(linha)} valor={linha}>
            <CartaoPagamento {...props} {...desta} />
          </ParteFormulario>
        ) : (
          <PagamentoDobrado key={linha.id} {...desta} aoAbrir={() => setAberta(linha.id)} />
        );
      })}
      <TotaisPagamento linhas={linhas} saldo={saldo} opcoes={opcoes} />
    </View>
  );
}
