/*
 * Draws the search box, the status chips, the number of services found and the link that clears
 * the filters. Text and status live with the owner and change through `filtrar`; only the wish to
 * see the box is local. The box shows for either reason, so closing it has to undo both.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { Chips } from '@/ui/escolhas/Chips';
import { Pilha } from '@/ui/pagina/Pilha';
import { ResumoLista } from '@/ui/pagina/ResumoLista';
import { Tecla } from '@/ui/teclas/Tecla';
import { espaco } from '@/ui/tema';

import { SEM_FILTROS, STATUS, temFiltro, textoEncontrados, type FiltrosServicos } from './lista';

interface Props {
  filtros: FiltrosServicos;
  filtrar: (campos: Partial<FiltrosServicos>) => void;
  total: number;
}

/** The search box is behind the key that ends the chips, and stays open while it holds text. */
export function LinhaFiltros({ filtros, filtrar, total }: Props) {
  // Also drives `autoFocus`: a box opened by the key takes the focus, while one that appears only
  // because text was already there does not.
  const [aberta, setAberta] = useState(false);
  const { busca, status } = filtros;
  // Text keeps the box in view even when `aberta` is false, so an active search is not hidden from
  // the user.
  const comBusca = aberta || busca !== '';
  return (
    <View>
      {comBusca && (
        <Pilha style={{ paddingBottom: 8 }}>
          <Busca
            autoFocus={aberta}
            valor={busca}
            aoMudar={(texto) => filtrar({ busca: texto })}
            dica="Nome, descrição ou categoria..."
          />
        </Pilha>
      )}
      <View style={estilos.linha}>
        <Chips
          some
          opcoes={STATUS}
          escolhido={status}
          aoEscolher={(valor) => filtrar({ status: valor })}
          style={estilos.chips}
        />
        <Tecla
          rotulo={comBusca ? 'Fechar busca' : 'Buscar serviços'}
          icone={comBusca ? 'chevron-up' : 'search'}
          canto="baixoEsquerda"
          contorno
          escolhido={comBusca}
          aoTocar={() => {
            // Negates what is seen, not `aberta`. With text present and `aberta` false the box is
            // visible, and negating `aberta` would open it again instead of closing it.
            setAberta(!comBusca);
            // Without this the remaining text would hold the box open after the key is tapped.
            if (comBusca) filtrar({ busca: '' });
          }}
        />
      </View>
      <View style={estilos.achados}>
        <ResumoLista texto={textoEncontrados(total)} style={estilos.resumo} />
        {temFiltro(filtros) && (
          <Botao
            variante="link"
            texto="Limpar filtros"
            aoTocar={() => {
              // The flag is not part of the filters, so clearing them would leave an opened box in
              // place.
              setAberta(false);
              filtrar(SEM_FILTROS);
            }}
            style={estilos.limpar}
          />
        )}
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', gap: 8, paddingRight: espaco.tela },
  chips: { flex: 1, minWidth: 0 },
  achados: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingRight: espaco.tela - 6,
  },
  limpar: { marginVertical: -4 },
  resumo: { flex: 1, paddingTop: 8, paddingBottom: 8 },
});
