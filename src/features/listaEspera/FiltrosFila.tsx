import { StyleSheet, View } from 'react-native';

import { Busca } from '@/ui/campos/Busca';
import { Chips } from '@/ui/escolhas/Chips';
import { useEstreita } from '@/ui/larguras';
import { Pilha } from '@/ui/pagina/Pilha';
import { cores, espaco } from '@/ui/tema';
import { Tecla } from '@/ui/teclas/Tecla';

interface Props {
  busca: string;
  aoBuscar: (texto: string) => void;
  /** None while everybody waits for the same service. */
  servicos: readonly { valor: number; texto: string }[];
  servicoId: number | null;
  aoFiltrar: (id: number | null) => void;
  procurando: boolean;
  /** The offers’ messages are being saved: those sent now could still be the old ones. */
  salvando: boolean;
  /** Runs the whole queue. */
  aoProcurar: () => void;
}

export function FiltrosFila({
  busca,
  aoBuscar,
  servicos,
  servicoId,
  aoFiltrar,
  procurando,
  salvando,
  aoProcurar,
}: Props) {
  const emLinha = !useEstreita() && servicos.length > 0;
  const tecla = (
    <Tecla
      rotulo="Procurar vagas"
      texto="Procurar vagas"
      icone="flash-outline"
      canto="baixoEsquerda"
      fundo={cores.proximoPasso}
      ocupado={procurando}
      desabilitado={salvando}
      aoTocar={aoProcurar}
      style={emLinha ? estilos.aoLado : estilos.inteira}
    />
  );
  const chips = servicos.length > 0 && (
    <Chips
      // Fewer services, and the row begins anew: the chosen one never stays out of sight.
      key={servicos.length}
      some={emLinha}
      opcoes={[{ valor: 0, texto: 'Todos os serviços' }, ...servicos]}
      escolhido={servicoId ?? 0}
      aoEscolher={(valor) => aoFiltrar(valor || null)}
      style={emLinha && estilos.chips}
    />
  );
  return (
    <View style={estilos.pilha}>
      <Pilha>
        <Busca valor={busca} aoMudar={aoBuscar} dica="Buscar cliente, telefone ou serviço" />
      </Pilha>
      {emLinha ? (
        <View style={estilos.linha}>
          {chips}
          {tecla}
        </View>
      ) : (
        <>
          <Pilha>{tecla}</Pilha>
          {chips}
        </>
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  pilha: { gap: 10 },
  linha: { flexDirection: 'row', alignItems: 'center' },
  chips: { flex: 1 },
  aoLado: { marginRight: espaco.tela },
  inteira: { alignSelf: 'stretch' },
});
