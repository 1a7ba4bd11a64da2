/*
 * Draws the settings form of the waiting list: two switches, the numeric rules and the message
 * texts. The values aren't kept here but in tela.config, and every control reports a change
 * through mudarConfig with just the field it touches. Rules and messages are drawn from the lists
 * in configuracao, so a new one of either kind is added there and not in this layout. The last
 * button hands over to salvarConfig.
 */
import { StyleSheet, View } from 'react-native';

import { inteiroNoCampo } from '@/lib/valores';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Pilha } from '@/ui/pagina/Pilha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { MENSAGENS, REGRAS, VARIAVEIS } from './configuracao';
import type { ListaEspera } from './useListaEspera';

/** The queue's rules and what its clients are told. */
export function Configurar({ tela }: { tela: ListaEspera }) {
  const { config, mudarConfig, carga } = tela;
  // Without settings there is nothing to edit, so a retry takes the place of the form. Drawing it
  // with made-up values would let somebody save them over the real ones.
  if (!config) {
    return (
      <Pilha>
        <EstadoFalha aoTentar={() => void carga.atualizar()} tentando={carga.carregando} />
      </Pilha>
    );
  }
  // Number fields work with text, so the value is turned both ways: typing '15' for the
  // reservation time calls mudarConfig({ tempo_reserva_minutos: 15 }), and an emptied field gives
  // Number('') = 0. Four digits cap a rule at 9999. Restoring a message goes through mudarConfig
  // like typing does and touches that message alone; if no default was read, the field becomes
  // empty.
  return (
    <Pilha espacamento={10}>
      <Cartao>
        <LinhaInterruptor
          titulo="Lista de espera ativa"
          apoio="Oferece automaticamente as vagas que abrirem, por ordem de chegada."
          ligado={Boolean(config.ativo)}
          aoMudar={(ativo) => mudarConfig({ ativo })}
        />
        <LinhaInterruptor
          titulo="Clientes podem entrar pelo site"
          apoio="Mostra “Entrar na lista de espera” na tela de agendamento."
          ligado={Boolean(config.permitir_site)}
          aoMudar={(permitir_site) => mudarConfig({ permitir_site })}
          style={estilos.separada}
        />
      </Cartao>
      <Cartao>
        {REGRAS.map(({ campo, rotulo, unidade, ajuda }, i) => (
          <View key={campo} style={[estilos.regra, i > 0 && estilos.separada]}>
            <View style={estilos.textos}>
              <Texto papel="rotulo">{rotulo}</Texto>
              <Texto papel="apoio">{ajuda}</Texto>
            </View>
            <CampoNumero
              compacto
              rotulo={rotulo}
              valor={inteiroNoCampo(config[campo], '0')}
              aoMudar={(texto) => mudarConfig({ [campo]: Number(texto) })}
              maxDigitos={4}
              selectTextOnFocus
              style={estilos.numero}
            />
            <Texto papel="apoio" palavrasInteiras style={estilos.unidade}>
              {unidade}
            </Texto>
          </View>
        ))}
      </Cartao>
      <Cartao titulo="Mensagens do WhatsApp" apoio={`Variáveis: ${VARIAVEIS}`}>
        {MENSAGENS.map(({ campo, rotulo }) => (
          <View key={campo} style={estilos.mensagem}>
            <View style={estilos.cabeca}>
              <Texto papel="rotulo" style={estilos.textos}>
                {rotulo}
              </Texto>
              <Botao
                variante="link"
                texto="Restaurar padrão"
                rotulo={`Restaurar padrão: ${rotulo}`}
                aoTocar={() => mudarConfig({ [campo]: carga.dados?.padroes[campo] ?? '' })}
              />
            </View>
            <Campo
              multilinha
              semRotulo
              numberOfLines={4}
              rotulo={rotulo}
              valor={config[campo] ?? ''}
              aoMudar={(texto) => mudarConfig({ [campo]: texto })}
              maxLength={1500}
            />
          </View>
        ))}
      </Cartao>
      <Botao
        icone="checkmark"
        texto="Salvar configurações"
        textoOcupado="Salvando..."
        ocupado={tela.salvando}
        aoTocar={tela.salvarConfig}
      />
    </Pilha>
  );
}

/**
 * The number and its unit have fixed widths so that they line up from rule to rule, while the text
 * takes what is left.
 */
const estilos = StyleSheet.create({
  separada: { marginTop: 10, paddingTop: 10, borderTopWidth: 1, borderColor: cores.linha },
  regra: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  textos: { flex: 1, minWidth: 0 },
  numero: { width: 72 },
  unidade: { width: 52 },
  mensagem: { marginTop: 8 },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
