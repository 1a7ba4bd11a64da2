/*
 * Edits the two booking colours inside the company record, either both at once through a ready
 * theme or one at a time through its field. Nothing is stored here: each choice goes to the record
 * by mudar, and fields, themes and palette are drawn again from what it holds. One palette window
 * serves both fields and learns at opening which of them it works for.
 */
import { StyleSheet, View } from 'react-native';

import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { SeletorCor, type EscolhaCor } from '../pecas/SeletorCor';
import type { PropsSecao } from '../useConfiguracoes';
import { COR_PRIMARIA_PADRAO, COR_SECUNDARIA_PADRAO } from '../tabelas';
import { CampoCor } from './CampoCor';
import { TemasRapidos } from './TemasRapidos';

/**
 * campo is the field's key in the company record, used both to read the colour and to write it.
 * "as const" keeps the two keys as literal types, so dados[campo] is checked against the record.
 */
const CAMPOS = [
  { campo: 'cor_primaria', rotulo: 'Cor de destaque / cards', padrao: COR_PRIMARIA_PADRAO },
  { campo: 'cor_secundaria', rotulo: 'Cor principal / fundo', padrao: COR_SECUNDARIA_PADRAO },
] as const;

/** The booking page's two colours. */
export function Cores({ config }: PropsSecao) {
  const { dados, mudar } = config.empresa.registro;
  // Holds what the open palette needs: titles, the colour at the moment of opening, the default
  // and the function that takes the choice.
  const paleta = useAbertura<EscolhaCor>();
  // Has to stay below the hooks, which must run in the same order on each render, also while the
  // record isn't loaded.
  if (!dados) return null;
  return (
    <Cartao
      titulo="Cores do agendamento"
      apoio="Escolha qualquer cor pelo HEX ou use uma combinação pronta inspirada nos temas da sua página."
    >
      <Texto papel="subrotulo" style={estilos.rotulo}>
        Temas rápidos
      </Texto>
      <TemasRapidos
        primaria={dados.cor_primaria}
        secundaria={dados.cor_secundaria}
        aoEscolher={({ primaria, secundaria }) =>
          mudar({ cor_primaria: primaria, cor_secundaria: secundaria })
        }
      />
      {CAMPOS.map(({ campo, rotulo, padrao }) => {
        // Shared by the field and the palette, so both write the same key; with campo
        // "cor_primaria" only that colour changes and the other stays.
        const aoEscolher = (cor: string) => mudar({ [campo]: cor });
        return (
          <CampoCor
            key={campo}
            rotulo={rotulo}
            valor={dados[campo]}
            padrao={padrao}
            aoMudar={aoEscolher}
            aoAbrirPaleta={() =>
              paleta.abrir({
                sobretitulo: 'Tela de agendamento',
                titulo: rotulo,
                cor: dados[campo],
                padrao,
                aoEscolher,
              })
            }
          />
        );
      })}
      <View style={estilos.dica}>
        <Icone nome="eye-outline" tamanho={18} cor={cores.destaque} />
        <Texto papel="rotuloCampo" peso={400} cor={cores.apoioForte} style={estilos.texto}>
          A prévia no topo desta tela acompanha as cores em tempo real.
        </Texto>
      </View>
      <SeletorCor de={paleta} />
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  rotulo: { marginBottom: 6 },
  dica: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 12,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: raios.chip,
    backgroundColor: cores.fundo,
  },
  texto: { flex: 1 },
});
