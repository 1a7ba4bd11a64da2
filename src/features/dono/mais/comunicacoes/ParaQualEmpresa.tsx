/*
 * Lets one company be picked by searching, with all companies as the meaning of no pick. It keeps
 * neither the choice nor the search text: both come from the form, and changes go back through the
 * two callbacks. With an id it shows the chosen company and a key back to all; without one, the
 * search field and its suggestions.
 */
import { StyleSheet, View } from 'react-native';

import { algumContem } from '@/lib/texto';
import { Busca } from '@/ui/campos/Busca';
import { Icone } from '@/ui/Icone';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { useEmpresas } from '../../useEmpresas';

const SUGESTOES = 6;

interface Props {
  /**
   * Tested for truth, so 0 counts as all companies, just as `rascunhoDe` turns 0 into null.
   */
  id: number | null;
  /**
   * For display alone, as it is taken out before sending. If it is empty, id 12 shows as "Empresa
   * #12".
   */
  nome: string;
  busca: string;
  aoBuscar: (busca: string) => void;
  /** Null and an empty name for all companies. */
  aoMudar: (id: number | null, nome: string) => void;
}

/** All companies, or the one that is searched for. */
export function ParaQualEmpresa({ id, nome, busca, aoBuscar, aoMudar }: Props) {
  const { dados } = useEmpresas();
  // A blank search suggests nothing, and neither does one made before the companies are there. The
  // cut comes after the filter, so up to six matches are shown, in the order received.
  const sugestoes = busca.trim()
    ? (dados ?? []).filter(({ nome, slug }) => algumContem([nome, slug], busca)).slice(0, SUGESTOES)
    : [];
  return (
    <View style={estilos.grupo}>
      <Texto papel="rotulo">Para quem</Texto>
      {id ? (
        <View style={estilos.escolhida}>
          <Icone nome="business-outline" cor={cores.iconeEscolhido} />
          <Texto papel="rotulo" linhas={1} style={estilos.nome}>
            {nome || `Empresa #${id}`}
          </Texto>
          <Toque rotulo="Todas as empresas" onPress={() => aoMudar(null, '')} style={estilos.todas}>
            <Texto papel="rotulo" cor={cores.textoErro}>
              Todas
            </Texto>
          </Toque>
        </View>
      ) : (
        <ParteFormulario nome="empresa" valor={busca} folga={2}>
          <Busca valor={busca} aoMudar={aoBuscar} dica="Todas as empresas (ou busque uma)" />
        </ParteFormulario>
      )}
      {!id &&
        sugestoes.map((empresa) => (
          <Toque
            key={empresa.id}
            rotulo={`Só para ${empresa.nome ?? ''}`}
            onPress={() => {
              aoMudar(empresa.id, empresa.nome ?? '');
              // Text left behind would return with the field after "Todas", and the form refuses
              // to save a search without a chosen company.
              aoBuscar('');
            }}
            style={estilos.sugestao}
          >
            <Texto papel="rotulo">{empresa.nome}</Texto>
            <Texto papel="apoio">{`/${empresa.slug ?? ''}`}</Texto>
          </Toque>
        ))}
    </View>
  );
}

const estilos = StyleSheet.create({
  grupo: { gap: 8 },
  escolhida: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingLeft: 14,
    borderWidth: 2,
    borderColor: cores.linhaEscolhido,
    borderRadius: raios.campo,
    backgroundColor: cores.escolhido,
  },
  nome: { flex: 1 },
  todas: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 14 },
  sugestao: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 14 },
});
