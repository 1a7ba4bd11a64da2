/*
 * Lets the company switch on a deposit paid by PIX and enter what the client needs to pay it. The
 * record in config holds the values; the card itself only remembers whether the switch was turned
 * on here. Each edit goes to mudar with just the changed field, and the fields below the switch
 * are drawn only while it is on. SecaoMarca redraws the card for a fixed list of fields, so one
 * added here must be added there too.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AVista } from '@/ui/pagina/AVista';
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chip } from '@/ui/escolhas/Chips';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Texto } from '@/ui/Texto';

import type { PropsSecao } from '../useConfiguracoes';
import { TIPOS_CHAVE_PIX } from '../tabelas';

/** The deposit that confirms a booking. Switched off, its data stay. */
export function Pix({ config }: PropsSecao) {
  // mudar gets only what changed, not a copy of dados: the card may still hold an older config, as
  // edits in other cards don't redraw it, and a copy would carry their old values.
  const { dados, mudar } = config.empresa.registro;
  // False at first, so that opening the section with the deposit already on doesn't bring the
  // fields into view; only switching it on here does.
  const [ligou, setLigou] = useState(false);
  // Below useState, since hooks must run in the same order at every render, also while the record
  // isn't there yet.
  if (!dados) return null;
  return (
    <Cartao titulo="Recebimento de sinal" style={{ gap: 8 }}>
      <LinhaInterruptor
        titulo="Receber sinal via PIX"
        apoio="Solicita pagamento antecipado para confirmar a reserva. A conferência continua sendo manual."
        ligado={dados.recebimento_sinal_ativo}
        aoMudar={(recebimento_sinal_ativo) => {
          mudar({ recebimento_sinal_ativo });
          // Set to the new value, not just to true: switching off resets it for the next time.
          setLigou(recebimento_sinal_ativo);
        }}
      />
      {dados.recebimento_sinal_ativo && (
        <AVista quando={ligou} style={estilos.dados}>
          <View>
            <Texto papel="subrotulo">PIX direto para o estabelecimento</Texto>
            <Texto papel="apoio">
              A QAV Duzava não movimenta o dinheiro. Os dados abaixo são exibidos ao cliente quando houver
              cobrança de sinal.
            </Texto>
          </View>
          <Texto papel="subrotulo">Tipo da chave PIX</Texto>
          <ParteFormulario nome="pix_tipo_chave" valor={dados.pix_tipo_chave} folga={4}>
            <View accessibilityRole="radiogroup" style={estilos.tipos}>
              {TIPOS_CHAVE_PIX.map(({ value, label }) => (
                <Chip
                  key={value}
                  texto={label}
                  escolhido={dados.pix_tipo_chave === value}
                  aoTocar={() => mudar({ pix_tipo_chave: value })}
                />
              ))}
            </View>
          </ParteFormulario>
          <Campo
            rotulo="Chave PIX"
            nome="pix_chave"
            dica="Informe a chave que receberá o sinal"
            valor={dados.pix_chave}
            aoMudar={(pix_chave) => mudar({ pix_chave })}
            autoCapitalize="none"
            autoCorrect={false}
            maxLength={255}
          />
          <Campo
            rotulo="Favorecido"
            nome="pix_favorecido"
            dica="Nome de quem receberá"
            valor={dados.pix_favorecido}
            aoMudar={(pix_favorecido) => mudar({ pix_favorecido })}
            maxLength={180}
          />
          <Campo
            rotulo="Banco / instituição"
            dica="Ex.: Nubank, Inter, Itaú"
            valor={dados.pix_banco}
            aoMudar={(pix_banco) => mudar({ pix_banco })}
            maxLength={120}
          />
          <Campo
            rotulo="Instruções ao cliente"
            dica="Ex.: Após realizar o PIX, envie o comprovante pelo WhatsApp."
            multilinha
            valor={dados.pix_instrucoes}
            aoMudar={(pix_instrucoes) => mudar({ pix_instrucoes })}
            maxLength={500}
          />
        </AVista>
      )}
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  dados: { gap: 8 },
  tipos: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
