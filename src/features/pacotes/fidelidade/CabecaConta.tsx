/*
 * The head of a client's account: photo, name, available points and the key that opens an
 * adjustment. It only draws what it is given, so it can stand on the page while the account itself
 * is still being read.
 */
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import type { ClienteFidelidade, ContaFidelidade } from '@/services/admin/fidelidade';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { INICIAIS } from '../conversoes';
import { cadastrosRelacionados, textoPontosDisponiveis } from './pontos';

interface Props {
  cliente: ClienteFidelidade;
  /** Undefined until it has been read. */
  conta: ContaFidelidade | undefined;
  /**
   * Comes from the caller, since conta may still be undefined when this is shown.
   */
  saldo: number;
  /**
   * Disables the adjustment key while true.
   */
  parada: boolean;
  aoAjustar: () => void;
}

/** Whose points these are. */
export function CabecaConta({ cliente, conta, saldo, parada, aoAjustar }: Props) {
  // A count of one adds no line. With 2, the text says the balance is consolidated over 2 related
  // records.
  const cadastros = cadastrosRelacionados(cliente, conta);
  return (
    <View style={estilos.linha}>
      <FotoRegistro registro={cliente} tipo="cliente" tamanho={54} iniciais={INICIAIS} />
      <View style={estilos.textos}>
        <View style={estilos.linha}>
          <View style={estilos.textos}>
            <Texto papel="nome" linhas={2}>
              {cliente.nome}
            </Texto>
            <Texto papel="apoio">{textoPontosDisponiveis(saldo)}</Texto>
          </View>
          <Tecla
            rotulo="Ajustar pontos"
            icone="options-outline"
            canto="baixoEsquerda"
            fundo={cores.proximoPasso}
            desabilitado={parada}
            aoTocar={aoAjustar}
          />
        </View>
        {cadastros > 1 && (
          <Texto papel="apoio">{`${cadastros} cadastros relacionados · saldo consolidado`}</Texto>
        )}
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
});
