/*
 * Shows a sideways scrolling row of actions for one client: three ready-made WhatsApp messages and
 * a campaign. A message goes out from here through enviarMensagemRapidaWhatsapp, while the
 * campaign is handed to the parent through aoCampanha, with the audience worked out at the tap.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import type { NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { cores, espaco, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { Toque } from '@/ui/teclas/Toque';

import { filtroCampanhaDetalhe } from '../contato';
import type { Pessoa } from '../pessoa';
import { enviarMensagemRapidaWhatsapp, type TelaClientes } from '../useTelaClientes';

/** Sent without being asked which. */
const MENSAGENS = [
  { id: 'retorno', titulo: 'Retorno', dica: 'Convidar para voltar', icone: 'refresh-outline', tom: 'ciano' },
  { id: 'aniversario', titulo: 'Aniversário', dica: 'Mensagem especial', icone: 'gift-outline', tom: 'rosa' },
  { id: 'promocao', titulo: 'Promoção', dica: 'Enviar condição', icone: 'pricetag-outline', tom: 'ambar' },
] as const;

interface Props {
  pessoa: Pessoa;
  /**
   * Typed from the screen's own hook, so a change to that function's parameters shows up here at
   * compile time.
   */
  aoCampanha: TelaClientes['abrirCampanhaClientes'];
}

/**
 * Each id in MENSAGENS has to be one that the send function knows; 'as const' keeps them as
 * literals, so a wrong one doesn't compile. The rest of an entry goes to Acao as props.
 */
export function AcoesRapidas({ pessoa, aoCampanha }: Props) {
  return (
    <View>
      <TituloSecao sobretitulo="RELACIONAMENTO" titulo="Ações rápidas" style={{ paddingTop: 16 }} />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ gap: 8, paddingHorizontal: espaco.tela }}
      >
        {MENSAGENS.map(({ id, ...acao }) => (
          <Acao key={id} {...acao} aoTocar={() => void enviarMensagemRapidaWhatsapp(pessoa, id)} />
        ))}
        <Acao
          titulo="Campanha"
          dica="Segmentar cliente"
          icone="megaphone-outline"
          tom="violeta"
          aoTocar={() => aoCampanha(filtroCampanhaDetalhe(pessoa), pessoa.id)}
        />
      </ScrollView>
    </View>
  );
}

interface PropsAcao {
  titulo: string;
  dica: string;
  icone: NomeIcone;
  /**
   * Picks a pair in tons: the background of the icon's petal and the colour of the icon on it.
   */
  tom: Tom;
  aoTocar: () => void;
}

/**
 * The label joins both texts, such as 'Retorno, Convidar para voltar', so that the key is
 * announced as one thing.
 */
function Acao({ titulo, dica, icone, tom, aoTocar }: PropsAcao) {
  return (
    <Toque rotulo={`${titulo}, ${dica}`} onPress={aoTocar} style={estilos.acao}>
      <Petala icone={icone} tamanho={36} tamanhoIcone={20} fundo={tons[tom].fundo} cor={tons[tom].texto} />
      <Texto papel="rotulo" peso={700} style={{ marginTop: 6 }}>
        {titulo}
      </Texto>
      <Texto papel="dica">{dica}</Texto>
    </Toque>
  );
}

/**
 * The fixed width keeps the cards equal whatever the length of their texts.
 */
const estilos = StyleSheet.create({
  acao: {
    width: 128,
    padding: 10,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
  },
});
