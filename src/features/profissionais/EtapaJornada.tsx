/*
 * Shows the week of the registration in the weekly editor, passing it the shared state and its
 * setters.
 */
import { View } from 'react-native';

import { Nota } from '@/ui/pagina/Nota';

import { EditorSemana } from './EditorSemana';
import { HorasNaoLidas } from './HorasNaoLidas';
import type { PropsEtapa } from './useCadastro';

/** The week of whoever is being registered. */
export function EtapaJornada({ estado, carga }: PropsEtapa) {
  const { cadastro, semana, mudarDia, diaAberto, setDiaAberto } = estado;
  // Without a week there is nothing true to edit, so the retry notice takes the editor's place.
  if (!semana) return <HorasNaoLidas carga={carga} />;
  return (
    <View style={{ gap: 10 }}>
      <Nota
        texto={`${cadastro.id ? '' : 'Segunda a sexta começam em 08:00–17:00, sem pausa. '}Ative ou desative cada dia e configure a pausa quando necessário.`}
      />
      <EditorSemana dias={semana} aoMudar={mudarDia} aberto={diaAberto} aoAbrir={setDiaAberto} />
    </View>
  );
}
