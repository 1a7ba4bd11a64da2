import { StyleSheet, View } from 'react-native';

import { Campo } from '@/ui/campos/Campo';
import { CampoMensagem } from '@/ui/campos/CampoMensagem';
import { Chip } from '@/ui/escolhas/Chips';
import { Icone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { EstadoCampanha, EventoCampanha } from '../estado';
import { gerarMensagemPorConfiguracao, TONS_MENSAGEM, VARIAVEIS_CAMPANHA, type ChaveTom } from '../modelos';

const TONS = Object.entries(TONS_MENSAGEM) as [ChaveTom, (typeof TONS_MENSAGEM)[ChaveTom]][];

/** Longer ones are read to the end by few. */
const LONGA = 450;

interface Props {
  campanha: EstadoCampanha;
  aoMudar: (evento: EventoCampanha) => void;
}

/** The text itself: its subject and tone write it, the user has the last word. */
export function Mensagem({ campanha, aoMudar }: Props) {
  const { modelo, nome, assunto, tom, mensagem } = campanha;
  const estreita = useEstreita();
  const caracteres = mensagem.trim().length;
  return (
    <>
      <Campo
        nome="nome"
        rotulo="Nome da campanha"
        valor={nome}
        aoMudar={(texto) => aoMudar({ tipo: 'nome', texto })}
        dica="Ex.: Promoção da semana"
      />
      <Campo
        rotulo="Assunto ou tema"
        valor={assunto}
        aoMudar={(texto) => aoMudar({ tipo: 'assunto', texto })}
        onBlur={() => aoMudar({ tipo: 'sairDoAssunto' })}
        dica="Ex.: troca de óleo, horário de feriado, pacote especial..."
      />
      <View>
        <Texto papel="subrotulo">Tom da mensagem</Texto>
        <View accessibilityRole="radiogroup" style={estilos.tons}>
          {TONS.map(([chave, { label, icone }]) => (
            <Chip
              key={chave}
              texto={label}
              icone={estreita ? undefined : icone}
              escolhido={chave === tom}
              cheio
              aoTocar={() => chave !== tom && aoMudar({ tipo: 'tom', tom: chave })}
              style={estilos.tom}
            />
          ))}
        </View>
      </View>
      <View style={estilos.exemplo}>
        <TeclaLarga
          texto="Gerar texto com base no exemplo"
          icone="sparkles-outline"
          corIcone={cores.destaque}
          aoTocar={() => aoMudar({ tipo: 'gerar' })}
        />
        <Texto papel="sobretitulo" cor={cores.apoio} style={estilos.tituloExemplo}>
          Exemplo neutro
        </Texto>
        <Texto papel="apoio" cor={cores.apoioForte} style={estilos.textoExemplo}>
          {gerarMensagemPorConfiguracao(modelo, tom, assunto)}
        </Texto>
      </View>
      <CampoMensagem
        nome="mensagem"
        rotulo="Mensagem"
        valor={mensagem}
        aoMudar={(texto) => aoMudar({ tipo: 'mensagem', texto })}
        aoInserir={(variavel) => aoMudar({ tipo: 'variavel', variavel })}
        dica="Use {nome} para personalizar"
        variaveis={VARIAVEIS_CAMPANHA}
      />
      <View style={estilos.ajuda}>
        <Icone nome="information-circle-outline" tamanho={16} cor={cores.destaque} />
        <Texto papel="dica" style={estilos.textoAjuda}>
          As variáveis são trocadas automaticamente para cada cliente. Exemplo: {'{nome}'} vira o nome real do
          cliente na hora do envio.
        </Texto>
      </View>
      <View style={estilos.pilulas}>
        <Pilula texto={`${caracteres} caracteres`} />
        {caracteres > LONGA && <Pilula tom="ambar" icone="alert-circle-outline" texto="Mensagem longa" />}
      </View>
    </>
  );
}

const estilos = StyleSheet.create({
  tons: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 6 },
  tom: { flexGrow: 1, paddingLeft: 6, paddingRight: 6, gap: 5 },
  exemplo: { borderRadius: 20, backgroundColor: cores.fundo, padding: 6, paddingBottom: 10 },
  tituloExemplo: { paddingTop: 7, paddingHorizontal: 8 },
  textoExemplo: { paddingHorizontal: 8 },
  ajuda: { flexDirection: 'row', gap: 6 },
  textoAjuda: { flex: 1, lineHeight: 15 },
  pilulas: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
