/*
 * Draws one reminder as a number field with a unit picker and reports edits upwards without
 * keeping anything itself. Amount and unit are sent separately, each as a partial change, and the
 * owner of the list merges them by id. The form part carries the reminder's id as its name, which
 * is how a refusal for a single row refers to it.
 */
import { StyleSheet, View } from 'react-native';

import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Icone } from '@/ui/Icone';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import type { LembreteUi, UnidadeLembrete } from './lembretes';

/**
 * Each valor must be a key of the minutes table in lembretes.ts. The type rejects an unknown unit
 * here, but a unit added there and forgotten here compiles and simply can't be chosen.
 */
const UNIDADES: { valor: UnidadeLembrete; texto: string }[] = [
  { valor: 'minutos', texto: 'Min' },
  { valor: 'horas', texto: 'Horas' },
  { valor: 'dias', texto: 'Dias' },
];

interface Props {
  /**
   * Position in the list counted from 1, for labels only; it shifts when an earlier row is
   * removed, so the id identifies the row.
   */
  numero: number;
  lembrete: LembreteUi;
  /**
   * Dims the row and locks amount and unit. The remove button doesn't receive it and still
   * responds.
   */
  desabilitado: boolean;
  /**
   * Gets only the field that changed. Choosing another unit leaves the digits alone: "2" from
   * horas to dias goes from 120 to 2880 minutes.
   */
  aoMudar: (campos: Partial<LembreteUi>) => void;
  /**
   * Only a request: the owner may keep the row, as it does with the last one.
   */
  aoRemover: () => void;
}

export function LinhaLembrete({ numero, lembrete, desabilitado, aoMudar, aoRemover }: Props) {
  return (
    <ParteFormulario nome={lembrete.id} valor={lembrete} folga={1}>
      <View style={[estilos.lembrete, desabilitado && estilos.apagado]}>
        <View style={estilos.linha}>
          <View style={estilos.largo}>
            <Texto papel="rotulo">{`Lembrete ${numero}`}</Texto>
            <Texto papel="apoio">Antes do horário marcado</Texto>
          </View>
          <Toque rotulo={`Remover lembrete ${numero}`} onPress={aoRemover} style={estilos.remover}>
            <Icone nome="trash-outline" tamanho={20} cor={cores.textoErro} />
          </Toque>
        </View>
        <View style={estilos.linha}>
          <CampoNumero
            compacto
            rotulo={`Antecedência do lembrete ${numero}`}
            dica="2"
            valor={lembrete.valor}
            maxDigitos={4}
            aoMudar={(valor) => aoMudar({ valor })}
            desabilitado={desabilitado}
            selectTextOnFocus
            style={estilos.valor}
          />
          <Segmentos
            opcoes={UNIDADES}
            escolhido={lembrete.unidade}
            aoEscolher={(unidade) => aoMudar({ unidade })}
            desabilitado={desabilitado}
            style={estilos.largo}
          />
        </View>
      </View>
    </ParteFormulario>
  );
}

const estilos = StyleSheet.create({
  lembrete: {
    gap: 6,
    paddingLeft: 12,
    paddingRight: 8,
    paddingTop: 6,
    paddingBottom: 10,
    borderRadius: raios.campo,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.fundo,
  },
  apagado: { opacity: 0.6 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  largo: { flex: 1, minWidth: 0 },
  valor: { width: 76 },
  remover: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
