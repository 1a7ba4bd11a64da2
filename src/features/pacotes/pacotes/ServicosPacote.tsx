/*
 * Draws the card with the services of a package and the credits of each. The record in creditos
 * decides which services are listed; steps, removals and the selector window all produce a new
 * record and send it up through one wrapper. Nothing of the choice is stored here, so the rows and
 * the selector follow the parent's value.
 */
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import { contar, plural } from '@/lib/texto';
import type { Servico } from '@/services/admin/catalogo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Janela } from '@/ui/janelas/Janela';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useAbertura } from '@/ui/janelas/useAbertura';
import { useMexer } from '@/ui/base/janelas';

import { INICIAIS, inteiro } from '../conversoes';
import { Passos } from '../Passos';
import { textoDuracaoPreco } from './rascunhoPacote';
import { SeletorServicos } from './SeletorServicos';

interface Props {
  servicos: readonly Servico[];
  /** Of each chosen service. */
  creditos: Record<number, number>;
  aoMudar: (creditos: Record<number, number>) => void;
}

/** What the package holds: its services, each with its credits. */
export function ServicosPacote({ servicos, creditos, aoMudar: mudar }: Props) {
  const mexer = useMexer();
  // Stands in for the prop under its own name, so that the stepper, the remove key and the
  // selector can't change the record without mexer being called first.
  const aoMudar = (novos: typeof creditos) => {
    mexer();
    mudar(novos);
  };
  // Opened with a plain true, as the window needs no value: the selector reads servicos and
  // creditos from this component's current props, and its ticks follow each change.
  const seletor = useAbertura();
  // The filter makes a new array, so the sort leaves the prop in its own order. Sorting by id
  // keeps a row in its place whatever order the services were ticked in: choosing 8 and then 3
  // lists 3, 8.
  const escolhidos = servicos
    .filter(({ id }) => creditos[Number(id)] !== undefined)
    .sort((a, b) => Number(a.id) - Number(b.id));
  const quantos = escolhidos.length;
  return (
    <Cartao titulo="Serviços e créditos">
      <LinhaOpcao
        icone="cut-outline"
        titulo={
          quantos ? `${contar(quantos, 'serviço')} ${plural(quantos, 'selecionado')}` : 'Selecionar serviços'
        }
        apoio="Toque para visualizar foto, duração e valor"
        aoTocar={() => seletor.abrir(true)}
      />
      {escolhidos.map((servico) => {
        // One numeric id serves as React key and as key of the record. The stepper below gets 1 as
        // its least value, so taking a service out is left to the remove key.
        const id = Number(servico.id);
        return (
          <View key={id} style={estilos.servico}>
            <FotoRegistro registro={servico} tipo="servico" iniciais={INICIAIS} />
            <View style={estilos.textos}>
              <Texto papel="rotulo" linhas={2}>
                {servico.nome}
              </Texto>
              <Texto papel="dica">{textoDuracaoPreco(servico)}</Texto>
            </View>
            <View style={estilos.teclas}>
              <Passos
                valor={Math.max(1, inteiro(creditos[id], 1))}
                minimo={1}
                rotulo={`créditos de ${servico.nome ?? 'serviço'}`}
                aoMudar={(valor) => aoMudar({ ...creditos, [id]: valor })}
              />
              <Tecla
                rotulo={`Remover ${servico.nome ?? ''}`}
                icone="trash-outline"
                fundo={cores.cartao}
                cor={cores.textoErro}
                aoTocar={() => {
                  // The entry is dropped rather than set to 0, because 0 would still count as
                  // chosen: the filter above only leaves out undefined. _fora exists just to keep
                  // the entry out of resto.
                  const { [id]: _fora, ...resto } = creditos;
                  aoMudar(resto);
                }}
                style={{ marginRight: -6 }}
              />
            </View>
          </View>
        );
      })}
      {!quantos && (
        <Texto papel="apoio" centro style={estilos.vazio}>
          Nenhum serviço selecionado. Adicione ao menos um serviço ao pacote.
        </Texto>
      )}
      <Janela de={seletor}>
        {(_aberto, janela) => (
          <SeletorServicos janela={janela} servicos={servicos} creditos={creditos} aoMudar={aoMudar} />
        )}
      </Janela>
    </Cartao>
  );
}

/**
 * A row wraps once the name's basis of 110, the photo and the keys no longer fit side by side. The
 * automatic left margin holds the keys at the right edge in both layouts.
 */
const estilos = StyleSheet.create({
  servico: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: cores.linha,
  },
  // On a narrow phone the keys go below the name, which would be cut beside them.
  textos: { flexGrow: 1, flexBasis: 110, minWidth: 0 },
  teclas: { flexDirection: 'row', alignItems: 'center', gap: 12, marginLeft: 'auto' },
  vazio: { padding: 14, borderRadius: 14, backgroundColor: cores.fundo },
});
