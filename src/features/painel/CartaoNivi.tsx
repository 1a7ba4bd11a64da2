import { ScrollView, StyleSheet, View } from 'react-native';

import { NiviAvatar } from '@/components/NiviAvatar';
import type { StatusOnboarding } from '@/services/onboarding';
import { Botao } from '@/ui/teclas/Botao';
import { Pente } from '@/ui/Pente';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores, raios, sombras, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { convite, rotaNivi, tarefasOnboarding, type TarefaOnboarding } from './primeirosPassos';

const TAREFAS = 4;

interface Props {
  status: StatusOnboarding;
  aoAbrir: (rota: string) => void;
  aoDispensar: () => void;
}

/** The way into the first steps, for as long as there are any. */
export function CartaoNivi({ status, aoAbrir, aoDispensar }: Props) {
  const { boasVindas, titulo, fala, botao, rota } = convite(status);
  const { feitos, total, percentual } = status.progresso;
  const tarefas = tarefasOnboarding(status).slice(0, TAREFAS);
  return (
    <View style={estilos.cartao}>
      <View style={estilos.cabeca}>
        <NiviAvatar tamanho={50} />
        <View style={estilos.textos}>
          <Texto papel="sobretitulo">Primeiros passos</Texto>
          <Texto papel="tituloCartao" titulo>
            {titulo}
          </Texto>
        </View>
        <Tecla
          rotulo="Dispensar primeiros passos"
          icone="close"
          canto="baixoEsquerda"
          aoTocar={aoDispensar}
          style={estilos.fechar}
        />
      </View>
      <Texto papel="corpo" peso={400} cor={cores.apoioForte}>
        {fala}
      </Texto>
      {!boasVindas && (
        <View style={estilos.progresso}>
          <Pente
            valor={percentual / 100}
            dentes={total > 0 && total <= 12 ? total : 12}
            altura={8}
            rotulo="Progresso dos primeiros passos"
            style={estilos.pente}
          />
          <Texto papel="pilula" peso={700} cor={cores.destaque}>{`${feitos} de ${total}`}</Texto>
        </View>
      )}
      {!boasVindas && tarefas.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={estilos.trilho}
          contentContainerStyle={estilos.tarefas}
        >
          {tarefas.map((tarefa) => (
            <Tarefa
              key={tarefa.id}
              tarefa={tarefa}
              aoTocar={() => aoAbrir(tarefa.rota || rotaNivi(tarefa.id))}
            />
          ))}
        </ScrollView>
      )}
      <Botao texto={botao} iconeDepois="arrow-forward" aoTocar={() => aoAbrir(rota)} />
    </View>
  );
}

function Tarefa({ tarefa, aoTocar }: { tarefa: TarefaOnboarding; aoTocar: () => void }) {
  const { titulo, obrigatorio } = tarefa;
  return (
    <Toque
      rotulo={`${titulo}${obrigatorio ? ', obrigatório' : ''}`}
      onPress={aoTocar}
      style={[estilos.tarefa, obrigatorio && estilos.obrigatoria]}
    >
      <View style={[estilos.ponto, obrigatorio && { backgroundColor: tons.ambar.forte }]} />
      <Texto papel="subrotulo" cor={obrigatorio ? tons.ambar.texto : cores.apoioForte} linhas={1}>
        {`${titulo}${obrigatorio ? ' · obrigatório' : ''}`}
      </Texto>
    </Toque>
  );
}

const estilos = StyleSheet.create({
  cartao: {
    gap: 10,
    marginHorizontal: 16,
    marginTop: 8,
    padding: 14,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.cartao,
    backgroundColor: cores.cartao,
    overflow: 'hidden',
    ...sombras.cartao,
  },
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  fechar: { alignSelf: 'flex-start', marginTop: -4, marginRight: -4 },
  progresso: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  pente: { flex: 1 },
  trilho: { flexGrow: 0, marginHorizontal: -14 },
  tarefas: { gap: 8, paddingHorizontal: 14 },
  tarefa: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: cores.linhaChip,
    borderRadius: raios.chip,
    backgroundColor: cores.cartao,
  },
  obrigatoria: { borderColor: tons.ambar.linha, backgroundColor: tons.ambar.palido },
  ponto: { width: 8, height: 8, borderRadius: 4, backgroundColor: cores.marca },
});
