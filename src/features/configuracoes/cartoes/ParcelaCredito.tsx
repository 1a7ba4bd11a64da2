/*
 * Draws one block of the credit form: the percentage for one number of instalments and, below it,
 * how that fee is treated. It keeps no state; both parts report to the same `aoMudar`, and the
 * parent stores the result under the field of that number.
 */
import { StyleSheet, View } from 'react-native';

import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { noLimite } from '../pecas/noLimite';
import { MAXIMO_PERCENTUAL, type TaxaParcelaCreditoUi } from './cartoes';
import { TratamentoTaxa } from './TratamentoTaxa';

interface Props {
  parcelas: number;
  taxa: TaxaParcelaCreditoUi;
  /**
   * Takes the whole fee, not a patch. The percentage field therefore spreads the old `taxa`, or
   * the treatment and surcharge would be lost.
   */
  aoMudar: (taxa: TaxaParcelaCreditoUi) => void;
}

/** The fee of one number of instalments, and who bears it. */
export function ParcelaCredito({ parcelas, taxa, aoMudar }: Props) {
  // The names follow `conferirCartoes`: for 3x they are `credito3.taxa` here and
  // `credito3.acrescimo`, which `TratamentoTaxa` completes from the prefix it gets.
  return (
    <View style={estilos.parcela}>
      <View style={estilos.linha}>
        <Texto papel="tituloCartao" style={estilos.cresce}>{`${parcelas}x`}</Texto>
        <Etiqueta texto="Regra independente" />
      </View>
      <ParteFormulario nome={`credito${parcelas}.taxa`} valor={taxa.taxa} folga={4}>
        <View style={estilos.linha}>
          <Texto papel="subrotulo" style={estilos.cresce}>
            Taxa da máquina (%)
          </Texto>
          <CampoNumero
            decimal
            compacto
            rotulo={`Taxa da máquina em ${parcelas}x`}
            dica="0"
            valor={taxa.taxa}
            aoMudar={(texto) => aoMudar({ ...taxa, taxa: noLimite(texto, MAXIMO_PERCENTUAL) })}
            selectTextOnFocus
            style={estilos.campo}
          />
        </View>
      </ParteFormulario>
      <TratamentoTaxa nome={`credito${parcelas}`} taxa={taxa} aoMudar={aoMudar} />
    </View>
  );
}

const estilos = StyleSheet.create({
  parcela: {
    gap: 8,
    padding: 12,
    borderRadius: raios.campo,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.fundo,
  },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  cresce: { flex: 1 },
  campo: { width: 120 },
});
