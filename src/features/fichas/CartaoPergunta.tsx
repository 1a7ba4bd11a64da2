import { StyleSheet, View } from 'react-native';

import { useMexer } from '@/ui/base/janelas';
import { AVista } from '@/ui/pagina/AVista';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { Tecla } from '@/ui/teclas/Tecla';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import {
  campoDaPergunta,
  TIPOS_COM_OPCOES,
  type EdicaoModelo,
  type PerguntaRascunho,
} from './rascunhoModelo';
import { CATALOGO_TIPOS_PERGUNTA, tipoDaPergunta } from './tiposPergunta';

interface Props {
  pergunta: PerguntaRascunho;
  posicao: number;
  total: number;
  menuAberto: boolean;
  /** Opens the type menu of the question with that key, in place of any other. */
  setMenuAberto: (uid: string | null) => void;
  editar: (edicao: EdicaoModelo) => void;
}

/** Its functions are the same for every card and at every redraw, so that typing in one redraws no other. */
export function CartaoPergunta({ pergunta, posicao, total, menuAberto, setMenuAberto, ...props }: Props) {
  const mexer = useMexer();
  const editar = (edicao: EdicaoModelo) => {
    mexer();
    props.editar(edicao);
  };
  const { uid } = pergunta;
  const tipo = tipoDaPergunta(pergunta.tipo);
  const mudar = (campos: Partial<Pick<PerguntaRascunho, 'titulo' | 'ajuda' | 'obrigatoria' | 'opcoes'>>) =>
    editar({ tipo: 'pergunta', uid, campos });
  return (
    <Cartao style={{ gap: 10 }}>
      <View style={estilos.cabeca}>
        <Petala tamanho={32} fundo={cores.marinho}>
          <Texto papel="chip" peso={700} cor={cores.branco} maxFontSizeMultiplier={1}>
            {posicao + 1}
          </Texto>
        </Petala>
        <Pilula
          contorno
          texto={tipo.nome}
          icone={tipo.icone}
          rotulo={`Tipo da pergunta ${posicao + 1}: ${tipo.nome}`}
          aoTocar={() => setMenuAberto(menuAberto ? null : uid)}
        />
        <Icone nome={menuAberto ? 'chevron-up' : 'chevron-down'} tamanho={18} cor={cores.destaque} />
      </View>
      {menuAberto && (
        <AVista quando>
          <View accessibilityRole="radiogroup" style={estilos.menu}>
            {CATALOGO_TIPOS_PERGUNTA.map((item) => (
              <LinhaOpcao
                key={item.tipo}
                titulo={item.nome}
                apoio={item.desc}
                icone={item.icone}
                escolhido={item.tipo === pergunta.tipo}
                aoTocar={() => {
                  editar({ tipo: 'tipo', uid, novo: item.tipo });
                  setMenuAberto(null);
                }}
              />
            ))}
          </View>
        </AVista>
      )}
      <Campo
        nome={campoDaPergunta(uid, 'titulo')}
        rotulo="Enunciado da pergunta"
        valor={pergunta.titulo}
        aoMudar={(titulo) => mudar({ titulo })}
        dica="Ex.: Tem alergia a algum produto?"
        maxLength={255}
      />
      {TIPOS_COM_OPCOES.includes(pergunta.tipo) && (
        <ParteFormulario nome={campoDaPergunta(uid, 'opcoes')} valor={pergunta.opcoes} folga={8}>
          <Opcoes pergunta={pergunta} aoMudar={(opcoes) => mudar({ opcoes })} />
        </ParteFormulario>
      )}
      <Campo
        rotulo="Texto de ajuda (opcional)"
        valor={pergunta.ajuda}
        aoMudar={(ajuda) => mudar({ ajuda })}
        dica="Orientação para quem preenche"
        maxLength={255}
      />
      <LinhaInterruptor
        titulo="Obrigatória"
        ligado={pergunta.obrigatoria}
        aoMudar={(obrigatoria) => mudar({ obrigatoria })}
      />
      <View style={estilos.teclas}>
        <TeclaCartao
          texto="Subir"
          icone="arrow-up"
          desabilitado={posicao === 0}
          aoTocar={() => editar({ tipo: 'mover', uid, passo: -1 })}
        />
        <TeclaCartao
          texto="Descer"
          icone="arrow-down"
          desabilitado={posicao === total - 1}
          aoTocar={() => editar({ tipo: 'mover', uid, passo: 1 })}
        />
        <TeclaCartao
          texto="Duplicar"
          icone="copy-outline"
          aoTocar={() => editar({ tipo: 'duplicar', uid })}
        />
        <TeclaCartao
          texto="Excluir"
          icone="trash-outline"
          cor={cores.textoErro}
          aoTocar={() => editar({ tipo: 'remover', uid })}
        />
      </View>
    </Cartao>
  );
}

function Opcoes({ pergunta, aoMudar }: { pergunta: PerguntaRascunho; aoMudar: (opcoes: string[]) => void }) {
  const { opcoes } = pergunta;
  const marca = pergunta.tipo === 'selecao_unica' ? 'radio-button-off' : 'square-outline';
  return (
    <View style={{ gap: 8 }}>
      <Texto papel="subrotulo">Opções de resposta</Texto>
      {opcoes.map((opcao, i) => (
        // Options have no key of their own, and their order never changes.
        <View key={i} style={estilos.opcao}>
          <Icone nome={marca} tamanho={22} cor={cores.sutil} />
          <Campo
            compacto
            rotulo={`Opção ${i + 1}`}
            dica={`Opção ${i + 1}`}
            valor={opcao}
            aoMudar={(texto) => aoMudar(opcoes.map((outra, j) => (j === i ? texto : outra)))}
            maxLength={120}
            style={{ flex: 1 }}
          />
          <Tecla
            // Another one once an option has gone: a double tap would take the next one too.
            key={opcoes.length}
            rotulo={`Remover opção ${i + 1}`}
            icone="close"
            desabilitado={opcoes.length <= 2}
            aoTocar={() => aoMudar(opcoes.filter((_, j) => j !== i))}
          />
        </View>
      ))}
      <Botao
        variante="link"
        icone="add"
        texto="Adicionar opção"
        aoTocar={() => aoMudar([...opcoes, ''])}
        style={{ alignSelf: 'flex-start' }}
      />
    </View>
  );
}

const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  menu: { borderRadius: 18, borderWidth: 1, borderColor: cores.linha, padding: 4 },
  opcao: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  teclas: { flexDirection: 'row', gap: 6 },
});
