/*
 * Shows a fixed notice with a back key in the hero. It takes no props and keeps no state;
 * `voltarOu` gets '/' as the place to go when a link opened the app here and there is no screen to
 * return to.
 */
import { StyleSheet } from 'react-native';

import { voltarOu } from '@/lib/navegacao';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Hero } from '@/ui/pagina/Hero';
import { Pilha } from '@/ui/pagina/Pilha';
import { Tela } from '@/ui/pagina/Tela';

/** Where a link leads that no screen answers to. */
export default function PaginaDesconhecida() {
  return (
    <Tela hero={<Hero titulo="Ops!" aoVoltar={() => voltarOu('/')} />}>
      <Pilha style={estilos.corpo}>
        <EstadoVazio
          icone="compass-outline"
          titulo="Não encontramos esta página"
          texto="Volte para o início e escolha outro caminho."
        />
      </Pilha>
    </Tela>
  );
}

const estilos = StyleSheet.create({ corpo: { paddingTop: 16 } });
