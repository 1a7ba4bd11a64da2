import { StyleSheet, View } from 'react-native';

import type { StatusOnboarding } from '@/services/onboarding';
import { Icone } from '@/ui/Icone';
import { cores, petala, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { etapaFeita, ETAPAS_ONBOARDING, podeEscolher } from './etapas';

interface Props {
  status: StatusOnboarding;
  indice: number;
  atual: boolean;
  aoTocar: () => void;
}

/** One step of the way: done, current, or still to come. */
export function ChipEtapa({ status, indice, atual, aoTocar }: Props) {
  const etapa = ETAPAS_ONBOARDING[indice]!;
  const feita = etapaFeita(status, etapa.id);
  const falta = 'obrigatoria' in etapa && !feita;
  const fora = !podeEscolher(status, etapa.id);
  const situacao = feita ? ', concluída' : falta ? ', obrigatória' : '';
  return (
    <Toque
      rotulo={`Etapa ${indice + 1}: ${etapa.titulo}${situacao}`}
      escolhido={atual}
      desabilitado={fora}
      onPress={aoTocar}
      style={[estilos.chip, atual && estilos.atual, fora && { opacity: 0.4 }]}
    >
      <View style={[estilos.petala, feita && estilos.feita, atual && estilos.petalaAtual]}>
        {feita ? (
          <Icone nome="checkmark" tamanho={18} cor={atual ? cores.branco : cores.iconeEscolhido} />
        ) : (
          <Texto papel="chip" peso={700} cor={atual ? cores.branco : cores.apoio} maxFontSizeMultiplier={1}>
            {indice + 1}
          </Texto>
        )}
      </View>
      <Texto papel="chip" cor={atual ? cores.marinho : cores.apoio} linhas={1}>
        {etapa.titulo}
      </Texto>
      {falta && (
        <View style={estilos.obrigatorio}>
          <Texto papel="tecla" cor={tons.ambar.texto} maxFontSizeMultiplier={1.1}>
            Obrigatório
          </Texto>
        </View>
      )}
    </Toque>
  );
}

const estilos = StyleSheet.create({
  chip: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 6,
    paddingRight: 14,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    borderRadius: raios.chip,
    backgroundColor: cores.cartao,
  },
  atual: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  petala: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.quieto,
    ...petala(28),
  },
  feita: { backgroundColor: cores.escolhido },
  petalaAtual: { backgroundColor: cores.marinho },
  obrigatorio: {
    minHeight: 22,
    justifyContent: 'center',
    paddingHorizontal: 7,
    borderRadius: 8,
    backgroundColor: tons.ambar.fundo,
  },
});
