import { StyleSheet, View } from 'react-native';

import { AVista } from '@/ui/pagina/AVista';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Icone } from '@/ui/Icone';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { noLimite } from '../pecas/noLimite';
import { MAXIMO_PERCENTUAL, type TaxaParcelaCreditoUi } from './cartoes';
import { TRATAMENTOS, TratamentoTaxa } from './TratamentoTaxa';
import type { PropsCartao } from './useCartoes';
import { useDobra } from './useDobra';

interface Props extends Pick<PropsCartao, 'faltas'> {
  parcelas: number;
  taxa: TaxaParcelaCreditoUi;
  aoMudar: (taxa: TaxaParcelaCreditoUi) => void;
}

/** The fee is typed in the row itself; who bears it unfolds below. */
export function ParcelaCredito({ parcelas, taxa, aoMudar, faltas }: Props) {
  const [aberta, abrir] = useDobra(faltas, [`credito${parcelas}.acrescimo`]);
  const tratamento = TRATAMENTOS.find(({ valor }) => valor === taxa.tratamento)?.texto;
  return (
    <AVista quando={aberta && taxa.tratamento} style={[estilos.parcela, parcelas > 1 && estilos.linha]}>
      <ParteFormulario nome={`credito${parcelas}.taxa`} valor={taxa.taxa} folga={4}>
        <View style={estilos.fila}>
          <Texto papel="tituloCartao" style={estilos.vezes}>{`${parcelas}x`}</Texto>
          <CampoNumero
            decimal
            compacto
            rotulo={`Taxa da máquina em ${parcelas}x`}
            dica="0"
            sufixo="%"
            valor={taxa.taxa}
            aoMudar={(texto) => aoMudar({ ...taxa, taxa: noLimite(texto, MAXIMO_PERCENTUAL) })}
            selectTextOnFocus
            style={estilos.campo}
          />
          <Toque
            rotulo={`Tratamento da taxa em ${parcelas}x: ${tratamento}`}
            accessibilityState={{ expanded: aberta }}
            onPress={() => abrir(!aberta)}
            style={estilos.tratamento}
          >
            <Texto papel="subrotulo" cor={cores.destaque} style={estilos.nome}>
              {tratamento}
            </Texto>
            <Icone nome={aberta ? 'chevron-up' : 'chevron-down'} tamanho={18} cor={cores.destaque} />
          </Toque>
        </View>
      </ParteFormulario>
      {aberta && <TratamentoTaxa nome={`credito${parcelas}`} taxa={taxa} aoMudar={aoMudar} />}
    </AVista>
  );
}

const estilos = StyleSheet.create({
  parcela: { gap: 8, paddingHorizontal: 12, paddingVertical: 6 },
  linha: { borderTopWidth: 1, borderColor: cores.linha },
  fila: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  vezes: { width: 34 },
  campo: { flex: 1, minWidth: 0 },
  tratamento: {
    width: 128,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
  },
  nome: { flexShrink: 1, textAlign: 'right' },
});
