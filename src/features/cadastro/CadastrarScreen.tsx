import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { Marca } from '@/ui/desenhos/Marca';
import { Gradiente } from '@/ui/Gradiente';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Tecla } from '@/ui/teclas/Tecla';
import { Tela } from '@/ui/pagina/Tela';
import { cores, raios, sombras } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

const voltarLogin = () => router.dismissTo('/login');
// Unlike `push`, it opens the screen once when it is tapped twice.
const irParaEmpresa = () => router.navigate('/cadastrar-empresa');
const irParaParceiro = () => router.navigate('/cadastrar-parceiro');

/** What kind of account it shall be. */
export default function CadastrarScreen() {
  return (
    <Gradiente tipo="inicio" style={estilos.fundo}>
      <Tela semIndicador fundo="transparent" estiloConteudo={estilos.conteudo}>
        <View style={estilos.topo}>
          <Tecla
            rotulo="Voltar"
            texto="Voltar"
            icone="arrow-back"
            fundo={cores.cartao}
            aoTocar={voltarLogin}
          />
          <View style={estilos.engrenagem}>
            <Icone nome="settings-outline" tamanho={22} cor={cores.iconeEscolhido} />
          </View>
        </View>
        <View style={estilos.marca}>
          <Marca altura={56} comNome />
        </View>
        <View>
          <Texto papel="tituloTela" titulo centro>
            {'Como você quer usar a\nQAV Duzava?'}
          </Texto>
          <Texto papel="mensagem" centro>
            Escolha uma opção para começarmos.
          </Texto>
        </View>
        <Gradiente tipo="marca" style={estilos.aro}>
          <Toque
            rotulo="Para o meu negócio: Criar minha agenda"
            onPress={irParaEmpresa}
            style={estilos.empresa}
          >
            <Gradiente tipo="cheio" style={StyleSheet.absoluteFill} />
            <Opcao
              claro
              icone="business"
              sobretitulo="Para o meu negócio"
              titulo="Criar minha agenda"
              texto="Organize horários, equipe e clientes em um só lugar."
            />
            <View style={estilos.pilulas}>
              {['Acesso imediato', 'Duzava online'].map((texto) => (
                <View key={texto} style={estilos.pilula}>
                  <Texto papel="pilula" cor={cores.branco}>
                    {texto}
                  </Texto>
                </View>
              ))}
            </View>
          </Toque>
        </Gradiente>
        <Toque rotulo="Para parceiros: Quero revender" onPress={irParaParceiro} style={estilos.parceiro}>
          <Opcao
            icone="stats-chart"
            sobretitulo="Para parceiros"
            titulo="Quero revender"
            texto="Cadastre e acompanhe empresas como parceiro."
          />
        </Toque>
        <View style={estilos.selo}>
          <View style={estilos.traco} />
          <Texto papel="sobretitulo" cor={cores.apoio}>
            Juntos, mais negócios.
          </Texto>
          <View style={estilos.traco} />
        </View>
        <Toque papel="link" rotulo="Já tenho conta, fazer login" onPress={voltarLogin} style={estilos.login}>
          <Texto papel="chip" cor={cores.destaque}>
            Já tenho conta, fazer login
          </Texto>
        </Toque>
      </Tela>
    </Gradiente>
  );
}

interface PropsOpcao {
  icone: NomeIcone;
  sobretitulo: string;
  titulo: string;
  texto: string;
  /** On the coloured card. */
  claro?: boolean;
}

const Opcao = ({ icone, sobretitulo, titulo, texto, claro }: PropsOpcao) => (
  <View style={estilos.opcao}>
    <Petala
      icone={icone}
      tamanho={52}
      fundo={claro ? cores.vidro : cores.escolhido}
      cor={claro ? cores.branco : undefined}
    />
    <View style={estilos.textos}>
      <Texto papel="sobretitulo" cor={claro ? cores.branco : undefined}>
        {sobretitulo}
      </Texto>
      <Texto papel="tituloSecao" cor={claro ? cores.branco : undefined}>
        {titulo}
      </Texto>
      <Texto papel="apoio" cor={claro ? cores.branco : undefined}>
        {texto}
      </Texto>
    </View>
    <View style={[estilos.seta, claro && { backgroundColor: cores.branco }]}>
      <Icone nome="arrow-forward" tamanho={20} />
    </View>
  </View>
);

const estilos = StyleSheet.create({
  conteudo: { gap: 20, paddingHorizontal: 24 },
  fundo: { flex: 1 },
  topo: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 8 },
  engrenagem: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.cartao,
  },
  marca: { alignItems: 'center', paddingTop: 8 },
  aro: { borderRadius: 28, paddingBottom: 5 },
  empresa: {
    gap: 16,
    paddingVertical: 28,
    paddingHorizontal: 16,
    borderRadius: 28,
    overflow: 'hidden',
  },
  parceiro: {
    padding: 16,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.hero,
    backgroundColor: cores.cartao,
    ...sombras.cartao,
  },
  opcao: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0, gap: 2 },
  seta: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.quieto,
  },
  pilulas: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pilula: {
    minHeight: 28,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: cores.vidro,
  },
  selo: { marginTop: 'auto', flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  traco: { width: 28, height: 2, borderRadius: 1, backgroundColor: cores.linhaEscolhido },
  login: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
