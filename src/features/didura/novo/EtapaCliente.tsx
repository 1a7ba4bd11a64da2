/*
 * Finds or describes the person being booked, or marks the visit as having no identified client.
 * Typing, picking and removing are sent as events to the shared state, and the fields are drawn
 * from that state again. The phone field goes through `acoes.aoAlterarTelefoneNovo` instead, and
 * the hint under it shows `estado.dica`. A picked client appears as a card between the phone and
 * the name, while both fields stay open to changes.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { BuscaCliente } from '@/components/clientes/BuscaCliente';
import { FotoRegistro } from '@/components/FotoRegistro';
import { emVozAlta } from '@/ui/base/plataforma';
import { Campo } from '@/ui/campos/Campo';
import { CampoTelefone } from '@/ui/campos/CampoTelefone';
import { Cartao } from '@/ui/pagina/Cartao';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { Icone } from '@/ui/Icone';
import { Marcador } from '@/ui/campos/Marcador';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useAssentado } from '@/ui/teclas/useAssentado';

import { adiantarIndice, fonteDe, formatarTelefoneDiduraMobile } from './clientes';
import { obterQuantidadeCadastrosRelacionadosMobile, type IdentidadeCliente } from './identidades';
import type { PropsEtapa } from './useAcoes';
import { useRelerClientes } from './useRelerClientes';

/** Who the appointment is for. */
export function EtapaCliente({ novo, acoes }: PropsEtapa) {
  // `cliente` is null until a registered client is picked; a name and phone typed by hand live in
  // `estado` without it.
  const { contexto, estado, enviar } = novo;
  const { cliente, naoIdentificado } = estado;
  // Passed along with the context to the source of the search, which is built anew on each render.
  const tentar = useRelerClientes();
  // The card takes the place of the row that was pressed, with a key that removes the client again.
  const assentado = useAssentado(cliente);
  // Runs again whenever the client list is replaced. If a second list arrives 300 ms after the
  // first, the first timer is cancelled and only the second list is indexed, 400 ms after its own
  // arrival.
  useEffect(() => {
    // A long list takes a moment to index: before the typing begins, and after the wizard has slid in.
    const depois = setTimeout(() => void adiantarIndice(contexto.clientes), 400);
    // Leaving the step before the delay is over cancels the indexing as well; work that has
    // already started isn't stopped by this.
    return () => clearTimeout(depois);
  }, [contexto.clientes]);
  // Marking the client as unidentified takes the search, phone, name and card off the screen
  // together. Once a client is picked, the source gets an empty search text although the field
  // still shows `estado.buscaCliente`, and `semResultados` is set. The card can't be tapped until
  // `assentado` is true, so a second tap meant for the result row doesn't remove the client just
  // picked.
  return (
    <View style={{ gap: 10 }}>
      <Cartao>
        <Marcador
          texto="Cliente não identificado"
          apoio="Use para atendimento avulso quando nome e telefone não foram coletados."
          marcado={naoIdentificado}
          aoMudar={() => enviar({ tipo: 'naoIdentificado' })}
        />
      </Cartao>
      {naoIdentificado ? (
        <Cartao
          titulo="Atendimento sem identificação"
          apoio="O serviço continuará entrando normalmente no financeiro, indicadores e histórico operacional. Nenhuma mensagem será enviada ao cliente."
        />
      ) : (
        <>
          <BuscaCliente
            fonte={fonteDe({ ...contexto, tentar }, cliente ? '' : estado.buscaCliente)}
            valor={estado.buscaCliente}
            aoMudar={(texto) => enviar({ tipo: 'buscaCliente', texto })}
            aoEscolher={(escolhido) => enviar({ tipo: 'cliente', cliente: escolhido })}
            rotulo="Buscar cliente"
            dica="Digite o nome ou Telefone"
            vazio="Nenhum cliente encontrado. Você pode preencher os dados abaixo para criar um novo cadastro."
            semResultados={cliente !== null}
            contato={(achado) => contato(achado, 'relacionados')}
            google={({ google_id }) => Boolean(google_id)}
            acao="Selecionar"
          />
          <CampoTelefone
            nome="telefone"
            rotulo="WhatsApp / telefone do cliente"
            dica="(00) 00000-0000"
            valor={estado.telefone}
            aoMudar={acoes.aoAlterarTelefoneNovo}
          />
          <Dica texto={estado.dica} encontrado={cliente !== null} />
          {cliente && (
            <View style={{ pointerEvents: assentado ? 'auto' : 'none' }}>
              <ClienteEscolhido cliente={cliente} aoRemover={() => enviar({ tipo: 'removerCliente' })} />
            </View>
          )}
          <Campo
            nome="nome"
            rotulo="Nome do cliente"
            dica="Nome do cliente"
            autoCapitalize="words"
            valor={estado.nome}
            aoMudar={(texto) => enviar({ tipo: 'nome', texto })}
          />
        </>
      )}
    </View>
  );
}

/** What is known about the phone so far. */
function Dica({ texto, encontrado }: { texto: string; encontrado: boolean }) {
  // The text comes from the same state field in both cases; only a picked client turns it into a
  // success banner.
  if (encontrado) return <FaixaMensagem tipo="success" texto={texto} />;
  return (
    <View {...emVozAlta} style={estilos.dica}>
      <Icone nome="information-circle-outline" tamanho={20} cor={cores.destaque} />
      <Texto papel="apoio" style={{ flex: 1 }}>
        {texto}
      </Texto>
    </View>
  );
}

/**
 * Shared by the search results and the card, which differ just in the words after the count. With
 * 3 records the results read "3 relacionados" and the card "3 cadastros relacionados", each after
 * the phone.
 */
function contato(cliente: IdentidadeCliente, relacionados: string): string {
  const telefone = formatarTelefoneDiduraMobile(cliente.telefone) || 'Sem telefone';
  const cadastros = obterQuantidadeCadastrosRelacionadosMobile(cliente);
  // A count of 1 or less adds nothing, so a client with a single record shows only the phone or
  // "Sem telefone".
  return cadastros > 1 ? `${telefone} · ${cadastros} ${relacionados}` : telefone;
}

/**
 * Holds no state: removing goes back through `aoRemover`, and the card disappears when the shared
 * state no longer has a client.
 */
function ClienteEscolhido({ cliente, aoRemover }: { cliente: IdentidadeCliente; aoRemover: () => void }) {
  return (
    <Cartao style={{ backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <FotoRegistro registro={cliente} tipo="cliente" tamanho={56} />
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="sobretitulo">CLIENTE SELECIONADO</Texto>
          <Texto papel="nome">{cliente.nome}</Texto>
          <Texto papel="apoio">{contato(cliente, 'cadastros relacionados')}</Texto>
        </View>
        <Tecla
          rotulo="Remover cliente"
          icone="close"
          canto="baixoEsquerda"
          fundo={cores.cartao}
          aoTocar={aoRemover}
        />
      </View>
    </Cartao>
  );
}

/**
 * The minimum height keeps the fields below from moving while one short hint follows another; a
 * longer text still makes the box grow.
 */
const estilos = StyleSheet.create({
  dica: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    borderRadius: 16,
    paddingHorizontal: 12,
    paddingVertical: 6,
    backgroundColor: cores.quieto,
  },
});
