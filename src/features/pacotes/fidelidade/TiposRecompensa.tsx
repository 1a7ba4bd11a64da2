/*
 * Shows the kinds of reward as radio buttons in a card. It keeps no choice of its own: the parent
 * passes the current kind and hears of a press through aoEscolher, so the mark moves only once the
 * parent passes another kind back.
 */
import { View } from 'react-native';

import { Cartao } from '@/ui/pagina/Cartao';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import type { TipoRecompensa } from './rascunhoRecompensa';

/**
 * Buttons appear in this order. The type refuses a kind that doesn't exist but doesn't notice one
 * left out, so a new TipoRecompensa needs an entry here to be offered.
 */
const TIPOS: readonly { tipo: TipoRecompensa; texto: string; icone: NomeIcone }[] = [
  { tipo: 'servico_gratis', texto: 'Serviço grátis', icone: 'star-outline' },
  { tipo: 'desconto_fixo', texto: 'Desconto R$', icone: 'cash-outline' },
  { tipo: 'desconto_percentual', texto: 'Desconto %', icone: 'pricetag-outline' },
  { tipo: 'brinde', texto: 'Brinde', icone: 'gift-outline' },
];

interface Props {
  tipo: TipoRecompensa;
  /**
   * Also called for the kind already marked; trocarTipo answers that case with the same draft.
   */
  aoEscolher: (tipo: TipoRecompensa) => void;
}

export function TiposRecompensa({ tipo: atual, aoEscolher }: Props) {
  return (
    <Cartao titulo="Tipo de recompensa *">
      <View
        accessibilityRole="radiogroup"
        accessibilityLabel="Tipo de recompensa"
        style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}
      >
        {TIPOS.map(({ tipo, texto, icone }) => {
          const marcado = tipo === atual;
          // Two buttons at 45% share a row and a third wraps, so four make two rows; flexGrow
          // takes up the width left over.
          return (
            <Toque
              key={tipo}
              papel="radio"
              rotulo={texto}
              marcado={marcado}
              onPress={() => aoEscolher(tipo)}
              style={{
                flexGrow: 1,
                flexBasis: '45%',
                minHeight: 56,
                paddingHorizontal: 12,
                flexDirection: 'row',
                alignItems: 'center',
                gap: 8,
                borderWidth: 2,
                borderRadius: raios.chip,
                borderColor: marcado ? cores.linhaEscolhido : cores.linhaChip,
                backgroundColor: marcado ? cores.escolhido : cores.cartao,
              }}
            >
              <Icone nome={icone} tamanho={22} cor={marcado ? cores.iconeEscolhido : cores.destaque} />
              <Texto papel="rotulo" style={{ flexShrink: 1 }}>
                {texto}
              </Texto>
            </Toque>
          );
        })}
      </View>
    </Cartao>
  );
}
