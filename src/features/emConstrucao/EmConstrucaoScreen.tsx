/*
 * Shows a placeholder for the area named in the route, with a key to sign out. The name is looked
 * up in AREAS_EM_CONSTRUCAO, which also gives the title. The back key is there when there is
 * history to go back to or the area isn't a profile's home; otherwise Hero gets no handler.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet } from 'react-native';

import PaginaDesconhecida from '@/components/tela/PaginaDesconhecida';
import { voltarOu } from '@/lib/navegacao';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { sair } from '@/services/sair';
import { Botao } from '@/ui/Botao';
import { EstadoVazio } from '@/ui/EstadoVazio';
import { Hero } from '@/ui/Hero';
import { Pilha } from '@/ui/Pilha';
import { Tela } from '@/ui/Tela';

import { AREAS_EM_CONSTRUCAO, ehInicioDePerfil } from './areas';

/** Stands in for an area that isn't part of the app yet. */
export default function EmConstrucaoScreen() {
  const { area = '' } = useLocalSearchParams<{ area: string }>();
  const [sairAgora, saindo] = useAcaoUnica(sair);
  // Only the table's own keys count, so an inherited name such as "toString" leads to the unknown
  // page. The return stands after the hooks, which must run on every render.
  if (!Object.hasOwn(AREAS_EM_CONSTRUCAO, area)) return <PaginaDesconhecida />;
  // From a profile's own home the start screen only leads back to it.
  const podeVoltar = router.canGoBack() || !ehInicioDePerfil(area);

  return (
    <Tela
      hero={
        <Hero titulo={AREAS_EM_CONSTRUCAO[area]!} aoVoltar={podeVoltar ? () => voltarOu('/') : undefined} />
      }
    >
      <Pilha style={estilos.corpo}>
        <EstadoVazio
          icone="construct-outline"
          titulo="Esta área está chegando"
          texto="Ela ainda não faz parte desta versão do aplicativo."
        />
        <Botao
          texto="Sair da conta"
          textoOcupado="Saindo..."
          icone="log-out-outline"
          variante="link"
          ocupado={saindo}
          aoTocar={sairAgora}
        />
      </Pilha>
    </Tela>
  );
}

const estilos = StyleSheet.create({ corpo: { paddingTop: 16 } });
