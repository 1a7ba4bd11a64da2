import { StyleSheet, View } from 'react-native';

import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { Figura } from '@/ui/pagina/Figura';
import { Icone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';
import type { Faltas } from '@/ui/campos/useFaltas';

import type { EstadoCampanha, EventoCampanha } from '../estado';
import { MODELOS_CAMPANHA } from '../modelos';
import { PUBLICO_DO_MODELO, type Publicos } from '../publicos';
import { clienteDaPrevia, escolherModelo, type resumirSelecao } from '../selecao';
import { CabecaPainel } from './CabecaPainel';
import { Mensagem } from './Mensagem';
import { Objetivo } from './Objetivo';
import { Previa } from './Previa';

interface Props {
  janela: PropsJanela;
  campanha: EstadoCampanha;
  publicos: Publicos;
  resumo: ReturnType<typeof resumirSelecao>;
  aoMudar: (evento: EventoCampanha) => void;
  aoEscolherClientes: () => void;
  aoEnviar: () => void;
  enviando: boolean;
  faltas: Faltas;
}

/** Objective, text, recipients: a campaign from its first word to the queue. */
export function Compositor(props: Props) {
  const { janela, campanha, publicos, aoMudar, aoEscolherClientes, aoEnviar, enviando, faltas } = props;
  const { selecionados, comTelefone, semTelefone } = props.resumo;
  return (
    <EditorTelaCheia
      {...janela}
      semPerda
      icone="megaphone-outline"
      tom="violeta"
      sobretitulo="Campanha"
      titulo="Criar mensagem"
      apoio="Escolha um modelo, ajuste o texto e envie para os clientes selecionados."
      textoSalvar={`Adicionar à fila (${selecionados})`}
      textoSalvando="Adicionando à fila..."
      iconeSalvar="send"
      salvando={enviando}
      aoSalvar={aoEnviar}
      faltas={faltas}
    >
      <Objetivo
        escolhido={campanha.modelo}
        contar={(modelo) => {
          const publico = PUBLICO_DO_MODELO[modelo];
          return publico ? publicos.alcancaveis[publico].length : selecionados;
        }}
        aoEscolher={(modelo) => aoMudar(escolherModelo(publicos, modelo))}
      />
      <Cartao style={estilos.mensagem}>
        <CabecaPainel
          icone="create-outline"
          tom="violeta"
          sobretitulo="Personalizar envio"
          titulo="Monte a mensagem"
          apoio={MODELOS_CAMPANHA[campanha.modelo].instrucao}
        />
        <Mensagem campanha={campanha} aoMudar={aoMudar} />
        <Previa mensagem={campanha.mensagem} cliente={clienteDaPrevia(publicos, campanha)} />
        <View style={estilos.figuras}>
          <Figura rotulo="Selecionados" valor={String(selecionados)} />
          <Figura rotulo="Com telefone" valor={String(comTelefone)} corValor={tons.verde.texto} />
          <Figura
            rotulo="Sem telefone"
            valor={String(semTelefone)}
            corValor={semTelefone ? tons.ambar.texto : cores.sutil}
          />
        </View>
        <ParteFormulario nome="selecao" valor={campanha.selecao} folga={3}>
          <Toque onPress={aoEscolherClientes} style={estilos.clientes}>
            <Icone nome="people-outline" />
            <Texto papel="botao" style={estilos.cresce}>
              {`Selecionar clientes (${selecionados})`}
            </Texto>
            <Icone nome="chevron-forward" tamanho={18} cor={cores.apoio} />
          </Toque>
        </ParteFormulario>
      </Cartao>
    </EditorTelaCheia>
  );
}

const estilos = StyleSheet.create({
  mensagem: { gap: 10 },
  figuras: { flexDirection: 'row', gap: 8 },
  clientes: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: cores.linhaCampo,
    borderRadius: raios.botao,
    backgroundColor: cores.cartao,
  },
  cresce: { flex: 1 },
});
