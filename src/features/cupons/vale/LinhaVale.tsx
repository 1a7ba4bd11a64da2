/*
 * Shows one gift card in a list, with its small face, people, balance and validity, and passes
 * every press on to the caller's acoes. The pressable area wraps all of that, while the payment
 * keys of a waiting order sit below and outside it, so pressing them doesn't open the statement
 * too. The row keeps no state: what is under way arrives as emCurso, and the export is memoised.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { moedaCupom } from '@/services/cupons';
import type { ValePresente } from '@/services/valePresente';
import { Cartao } from '@/ui/pagina/Cartao';
import { Pente } from '@/ui/Pente';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { CartaoVale } from './CartaoVale';
import { PagamentoDoPedido } from './PagamentoDoPedido';
import { nomeNoVale, parteDoSaldo, situacaoVale, textoUsado, textoValidadeVale } from './regras';

/**
 * Each handler is given the card it concerns, so one object can serve all the rows and needs no
 * closure per row.
 */
export interface AcoesVale {
  abrirExtrato: (vale: ValePresente) => void;
  confirmar: (vale: ValePresente) => void;
  recusar: (vale: ValePresente) => void;
}

interface Props {
  vale: ValePresente;
  acoes: AcoesVale;
  /** What is being done with it, if anything. */
  emCurso: string | undefined;
}

/** A gift card of the list; the whole of it opens its statement. */
function LinhaValeSemMemo({ vale, acoes, emCurso }: Props) {
  // The label is also read out in the accessibility hint, with the balance; the tone colours both
  // pill and bar.
  const { rotulo, tom } = situacaoVale(vale);
  const presenteado = nomeNoVale(vale.presenteado_nome);
  // Used on screen and in the spoken label, so both name the same person or say that none was
  // given.
  const para = presenteado ? `Para ${presenteado}` : 'Presenteado não informado';
  // "Válido até" goes before it only when the card has a date; without one this text stands alone.
  const validade = textoValidadeVale(vale);
  return (
    <Cartao elevado>
      <Toque
        rotulo={`Ver extrato do vale-presente ${vale.codigo_exibicao ?? ''}, ${para}`}
        accessibilityHint={`${rotulo}, saldo ${moedaCupom(vale.saldo)}`}
        onPress={() => acoes.abrirExtrato(vale)}
      >
        <View style={estilos.cabeca}>
          <CartaoVale v={vale} />
          <View style={estilos.textos}>
            <View style={estilos.pilulas}>
              <Pilula texto={rotulo} tom={tom} />
              {vale.origem === 'site' && <Pilula texto="Pelo site" tom="azul" />}
            </View>
            <Texto papel="rotulo" linhas={3} style={estilos.para}>
              {[para, vale.servico_nome].filter(Boolean).join(' · ')}
            </Texto>
            <Texto papel="apoio" linhas={2}>{`Comprado por ${nomeNoVale(vale.comprador_nome) || '—'}`}</Texto>
          </View>
        </View>
        <Texto papel="apoio" style={estilos.saldo}>
          <Texto papel="apoio" peso={700} cor={cores.marinho}>
            {`Saldo ${moedaCupom(vale.saldo)}`}
          </Texto>
          {` · ${textoUsado(vale)}`}
        </Texto>
        <Pente valor={parteDoSaldo(vale)} altura={10} cor={tons[tom].forte} style={estilos.pente} />
        <Texto papel="apoio" style={estilos.pente}>
          {`${vale.validade ? `Válido até ${validade}` : validade} · toque para ver o extrato`}
        </Texto>
      </Toque>
      {vale.situacao === 'aguardando' && (
        <PagamentoDoPedido
          ocupado={emCurso !== undefined}
          confirmando={emCurso === 'confirmar'}
          aoConfirmar={() => acoes.confirmar(vale)}
          aoRecusar={() => acoes.recusar(vale)}
        />
      )}
    </Cartao>
  );
}

/**
 * The memo compares props by identity: a row is skipped only while vale, acoes and emCurso are the
 * same as before. An acoes object built anew on each render of the list would redraw every row.
 */
export const LinhaVale = memo(LinhaValeSemMemo);

const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  pilulas: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  para: { marginTop: 4 },
  saldo: { marginTop: 12 },
  pente: { marginTop: 4 },
});
