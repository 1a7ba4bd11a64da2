/*
 * Lets the user ask for a connection code for a phone number and shows the code once there is one.
 * The number typed and the wait live in `whatsapp`; the company's number stands in until another
 * is typed.
 */
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { CampoTelefone } from '@/ui/campos/CampoTelefone';
import { Cartao } from '@/ui/pagina/Cartao';
import { useEstreita } from '@/ui/larguras';

import { Codigo } from './Codigo';
import { textoRestante } from './regras';
import type { Whatsapp } from './useWhatsapp';

/** Links the number by a code, for who holds the company's phone in the hand. */
export function PainelCodigo({ whatsapp, daEmpresa }: { whatsapp: Whatsapp; daEmpresa: string }) {
  const { codigo, restante, ocupado, numeroPareamento, setNumeroPareamento, gerarCodigo } = whatsapp;
  // Field and key stand side by side only on a wide screen that already has a code.
  const aoLado = !useEstreita() && codigo !== '';
  // Another action under way disables the key, while its own shows as busy.
  const gerando = ocupado === 'codigo';
  const texto = restante > 0 ? `Aguarde ${textoRestante(restante)}` : 'Gerar código de conexão';
  return (
    <Cartao
      sobretitulo="Recomendado no celular"
      titulo="Conectar pelo número"
      apoio="Gere um código e conclua o vínculo diretamente no WhatsApp da empresa."
    >
      <View style={aoLado ? estilos.aoLado : estilos.empilhados}>
        <CampoTelefone
          rotulo="WhatsApp da empresa"
          dica="(31) 99999-9999"
          valor={numeroPareamento ?? daEmpresa}
          aoMudar={setNumeroPareamento}
          onBlur={() => {
            // Null means "use the company's number", while '' is a field just emptied. Turning ''
            // into null on leaving brings that number back; during typing the field may stay
            // empty.
            if (!numeroPareamento) setNumeroPareamento(null);
          }}
          style={aoLado && estilos.cresce}
        />
        <Botao
          variante={codigo ? 'pequeno' : 'primario'}
          rotulo={texto}
          texto={texto.replace('de ', 'de\u00a0')}
          textoOcupado="Gerando código..."
          ocupado={gerando}
          desabilitado={restante > 0 || (ocupado !== null && !gerando)}
          aoTocar={() => void gerarCodigo(numeroPareamento || daEmpresa)}
          style={aoLado && estilos.tecla}
        />
      </View>
      {codigo !== '' && <Codigo codigo={codigo} />}
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  aoLado: { flexDirection: 'row', gap: 8 },
  empilhados: { gap: 8 },
  cresce: { flex: 1 },
  tecla: { width: 148 },
});
