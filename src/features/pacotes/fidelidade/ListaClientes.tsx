/*
 * Lists the clients with their point balances, narrowed by a search text and by one filter chip.
 * Both live in local state and are applied together to the full list on each render, so nothing is
 * fetched when they change. Each row works out from its client whether a reward can be taken or is
 * near, and a tap hands that client to the screen's opening function.
 */
import { useDeferredValue, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FotoRegistro } from '@/components/FotoRegistro';
import type { ClienteFidelidade } from '@/services/admin/fidelidade';
import { Busca } from '@/ui/campos/Busca';
import { Cartao } from '@/ui/pagina/Cartao';
import { Chips, type OpcaoChip } from '@/ui/escolhas/Chips';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Icone } from '@/ui/Icone';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { INICIAIS, contatoDe, inteiro, pontos } from '../conversoes';
import { PaginaLista } from '../Pagina';
import {
  cadastrosRelacionados,
  filtrarPontos,
  pertoDoPremio,
  textoSituacao,
  type FiltroPontos,
} from './pontos';
import type { PropsFidelidade } from './useAcoesFidelidade';

/**
 * The chips appear in this order. Each valor must be one of the FiltroPontos values that
 * filtrarPontos receives.
 */
const FILTROS: readonly OpcaoChip<FiltroPontos>[] = [
  { valor: 'todos', texto: 'Todos' },
  { valor: 'com_pontos', texto: 'Com pontos' },
  { valor: 'premio', texto: 'Pode resgatar', icone: 'gift-outline' },
  { valor: 'perto', texto: 'Perto do prêmio', icone: 'sparkles-outline' },
  { valor: 'sem_pontos', texto: 'Sem pontos' },
];

interface Props extends PropsFidelidade {
  /**
   * Read once, when the list mounts. A later change of this prop does not move the chosen chip
   * unless the component is mounted anew.
   */
  filtroInicial: FiltroPontos;
  introducao: ReactNode;
}

export function ListaClientes({ tela, dados, filtroInicial, introducao }: Props) {
  const [busca, setBusca] = useState('');
  const [filtro, setFiltro] = useState(filtroInicial);
  // The field shows busca at once while the filtering follows with this deferred copy, so typing
  // stays responsive over a long list. For a moment the rows may still match the previous text.
  const procurada = useDeferredValue(busca);
  const { clientesFidelidade } = dados;
  const { abrirClienteFidelidade } = tela;
  // The empty title looks at the unfiltered list: with 40 clients and no match it says none was
  // found, and with 0 clients it says none is registered.
  return (
    <PaginaLista
      tela={tela}
      dados={dados}
      data={filtrarPontos(clientesFidelidade, filtro, procurada)}
      keyExtractor={({ id }) => String(id)}
      cabecalho={
        <>
          {introducao}
          <Pilha espacamento={12}>
            <TituloSecao
              recuo={false}
              sobretitulo="RELACIONAMENTO"
              titulo="Clientes e pontos"
              apoio="Encontre clientes pelo contato e priorize quem já pode resgatar ou está perto de uma recompensa."
              style={{ paddingTop: 0, paddingBottom: 0 }}
            />
            <Busca valor={busca} aoMudar={setBusca} dica="Nome, telefone ou e-mail" autoCapitalize="words" />
          </Pilha>
          <Chips opcoes={FILTROS} escolhido={filtro} aoEscolher={setFiltro} />
        </>
      }
      ListEmptyComponent={
        <Pilha>
          <EstadoVazio
            icone="people-outline"
            titulo={clientesFidelidade.length ? 'Nenhum cliente encontrado' : 'Nenhum cliente cadastrado'}
          />
        </Pilha>
      }
      renderItem={({ item }) => <LinhaCliente cliente={item} aoTocar={() => abrirClienteFidelidade(item)} />}
    />
  );
}

function LinhaCliente({ cliente, aoTocar }: { cliente: ClienteFidelidade; aoTocar: () => void }) {
  // One flag drives the green border, the green status text and the "RESGATAR" pill, so the three
  // cannot disagree.
  const podeResgatar = inteiro(cliente.recompensas_disponiveis) > 0;
  // Mentioned only above 1: a count of 2 adds "· 2 cadastros" after the contact, while 1 leaves
  // the contact alone.
  const cadastros = cadastrosRelacionados(cliente);
  const contato = contatoDe(cliente) || 'Sem contato';
  // The pills exclude each other. A client who can redeem gets "RESGATAR" even when also close to
  // another reward, because pertoDoPremio is asked only in the other case.
  return (
    <Cartao elevado aoTocar={aoTocar} style={[estilos.cartao, podeResgatar && estilos.comPremio]}>
      <FotoRegistro registro={cliente} tipo="cliente" iniciais={INICIAIS} />
      <View style={estilos.textos}>
        <Texto papel="nome" linhas={2}>
          {cliente.nome}
        </Texto>
        <Texto papel="apoio" linhas={2}>
          {cadastros > 1 ? `${contato} · ${cadastros} cadastros` : contato}
        </Texto>
        <Texto papel="apoio" linhas={2} peso={600} cor={podeResgatar ? tons.verde.texto : cores.apoioForte}>
          {textoSituacao(cliente)}
        </Texto>
      </View>
      <View style={estilos.saldo}>
        {podeResgatar ? (
          <Pilula texto="RESGATAR" tom="verde" />
        ) : (
          pertoDoPremio(cliente) && <Pilula texto="PERTO" tom="violeta" />
        )}
        <View style={estilos.pontos}>
          <Texto papel="tituloCartao">{`${pontos(inteiro(cliente.saldo_pontos))} pts`}</Texto>
          <Icone nome="chevron-forward" tamanho={18} cor={cores.sutil} />
        </View>
      </View>
    </Cartao>
  );
}

/**
 * With minHeight and flex-end in saldo, the balance sits at the bottom of its column whether or
 * not a pill stands above it.
 */
const estilos = StyleSheet.create({
  cartao: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  comPremio: { borderColor: tons.verde.forte },
  textos: { flex: 1, minWidth: 0 },
  saldo: { minHeight: 54, justifyContent: 'flex-end', alignItems: 'flex-end', gap: 4 },
  pontos: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
