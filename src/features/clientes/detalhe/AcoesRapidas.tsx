import { ScrollView, StyleSheet, View } from 'react-native';

import type { NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { cores, espaco, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/TituloSecao';
import { Toque } from '@/ui/Toque';

import { filtroCampanhaDetalhe } from '../contato';
import type { Pessoa } from '../pessoa';
import { enviarMensagemRapidaWhatsapp, type TelaClientes } from '../useTelaClientes';

interface Props {
  pessoa: Pessoa;
  aoCampanha: TelaClientes['abrirCampanhaClientes'];
}

export function AcoesRapidas({ pessoa, aoCampanha }: Props) {
  return (
    <View>
      <TituloSecao sobretitulo="RELACIONAMENTO" titulo="Ações rápidas" style={{ paddingTop: 16 }} />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ gap: 8, paddingHorizontal: espaco.tela }}
      >
        <Acao
          titulo="Retorno"
          dica="Convidar para voltar"
          icone="refresh-outline"
          tom="ciano"
          aoTocar={() => void enviarMensagemRapidaWhatsapp(pessoa, 'retorno')}
        />
        <Acao
          titulo="Aniversário"
          dica="Mensagem especial"
          icone="gift-outline"
          tom="rosa"
          aoTocar={() => void enviarMensagemRapidaWhatsapp(pessoa, 'aniversario')}
        />
        <Acao
          titulo="Promoção"
          dica="Enviar condição"
          icone="pricetag-outline"
          tom="ambar"
          aoTocar={() => void enviarMensagemRapidaWhatsapp(pessoa, 'promocao')}
        />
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
  tom: Tom;
  aoTocar: () => void;
}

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
