/*
 * Presents the state of the loyalty programme and four figures about its clients, in one of two
 * layouts. Unfolded, a hero card is followed by the figures; folded, the same head becomes a key
 * that shows or hides them. Both layouts draw from the same head and the same grid, so a change to
 * either part reaches both.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CartaoIndicador, GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { Gradiente } from '@/ui/Gradiente';
import { Icone } from '@/ui/Icone';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import type { DadosPacotes } from '../carregar';
import { inteiro, pontos } from '../conversoes';

interface Props {
  dados: DadosPacotes;
  /** The programme form's switch, saved or not. */
  ativo: boolean;
  /** Only its head, until it is tapped. */
  dobrada: boolean;
  /**
   * Runs when the "Podem resgatar" figure is tapped; the other three figures take no tap.
   */
  aoVerPremios: () => void;
}

/** How the programme stands: on or off, and what its clients hold. */
export function Introducao({ dados, ativo, dobrada, aoVerPremios }: Props) {
  // Matters only in the folded layout, where the figures start hidden. It is lost when the
  // component unmounts.
  const [aberta, setAberta] = useState(false);
  // A missing programme wins over the switch: with none stored and ativo true, the text is still
  // "NÃO CONFIGURADO". Only once one exists does the switch choose between the other two.
  const estado = !dados.programa.programa ? 'NÃO CONFIGURADO' : ativo ? 'ATIVO' : 'INATIVO';
  // Built once for both layouts. Folding drops the supporting sentence and the title's titulo
  // flag, since the head then sits inside a key.
  const cabeca = (
    <>
      <View style={estilos.textos}>
        <Texto papel="sobretitulo">FIDELIDADE</Texto>
        <Texto papel="tituloCartao" titulo={!dobrada}>
          Recompense quem volta
        </Texto>
        {!dobrada && (
          <Texto papel="apoio" cor={cores.apoioHero}>
            Pontue atendimentos ou serviços e ofereça benefícios personalizados.
          </Texto>
        )}
      </View>
      <Pilula texto={estado} tom={ativo ? 'verde' : 'ambar'} />
    </>
  );
  // The style order counts here: clara comes after cartao, so its border of 0 and vertical padding
  // of 12 replace the 1 and 8 of the folded card.
  if (!dobrada) {
    return (
      <>
        <Pilha>
          <Gradiente tipo="hero" style={[estilos.cartao, estilos.clara]}>
            {cabeca}
          </Gradiente>
        </Pilha>
        <Indicadores resumo={dados.resumoFidelidade} aoVerPremios={aoVerPremios} />
      </>
    );
  }
  // The label spells out the state as well, so the key's spoken name carries what the pill shows.
  // The grid is mounted only while open.
  return (
    <View style={{ gap: 8 }}>
      <Pilha>
        <Toque
          rotulo={`Fidelidade, Recompense quem volta, ${estado}`}
          aria-expanded={aberta}
          onPress={() => setAberta(!aberta)}
          style={estilos.cartao}
        >
          {cabeca}
          <Icone nome={aberta ? 'chevron-up' : 'chevron-down'} tamanho={20} cor={cores.apoio} />
        </Toque>
      </Pilha>
      {aberta && <Indicadores resumo={dados.resumoFidelidade} aoVerPremios={aoVerPremios} />}
    </View>
  );
}

function Indicadores({
  resumo,
  aoVerPremios,
}: {
  resumo: DadosPacotes['resumoFidelidade'];
  aoVerPremios: () => void;
}) {
  // Accepts unknown because the summary's values go through inteiro before they are formatted;
  // each card uses this one path.
  const figura = (valor: unknown) => pontos(inteiro(valor));
  return (
    <GradeIndicadores>
      <CartaoIndicador
        icone="people-outline"
        rotulo="Clientes"
        valor={figura(resumo.clientes_com_saldo)}
        dica="Com saldo positivo"
      />
      <CartaoIndicador
        icone="sparkles-outline"
        tom="violeta"
        rotulo="Pontos ativos"
        valor={figura(resumo.pontos_ativos)}
        dica="Saldo acumulado"
      />
      <CartaoIndicador
        icone="gift-outline"
        tom="verde"
        rotulo="Podem resgatar"
        valor={figura(resumo.premios_prontos)}
        dica="Toque para ver os clientes"
        aoTocar={aoVerPremios}
      />
      <CartaoIndicador
        icone="checkmark-done-outline"
        tom="petroleo"
        rotulo="Utilizados no mês"
        valor={figura(resumo.resgates_mes)}
        dica="Benefícios efetivamente usados"
      />
    </GradeIndicadores>
  );
}

/**
 * These are the folded card's measures, and the base that clara adjusts for the hero.
 */
const estilos = StyleSheet.create({
  cartao: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingLeft: 14,
    paddingRight: 12,
    borderRadius: raios.indicador,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
  },
  clara: { borderWidth: 0, paddingVertical: 12 },
  textos: { flex: 1, minWidth: 0 },
});
