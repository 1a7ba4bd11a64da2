/*
 * Shows what is on record of a client as one card with up to three folding sections: identity,
 * basic data and complementary data. Dados decides which sections appear and turns raw values into
 * text, Secao gives them a common frame, and Item prints one value with its label. Identidade
 * decides by itself whether it has anything to show. An empty value mostly reads as NAO_INFORMADO,
 * but some lines are left out altogether.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { semQuebra } from '@/lib/texto';
import { comoLista, ligado, numeroSeguro } from '@/lib/valores';
import type { Cliente } from '@/services/clientes';
import { Cartao } from '@/ui/pagina/Cartao';
import { GrupoDobrado } from '@/ui/pagina/GrupoDobrado';
import { Icone } from '@/ui/Icone';
import { Pilha } from '@/ui/pagina/Pilha';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { formatarData, formatarTelefoneVisual, NAO_INFORMADO } from '../formatos';
import { temComplementares } from '../formulario/rascunho';
import { relacionados, temGoogle, type Pessoa } from '../pessoa';
import {
  textoCpf,
  textoEmergencia,
  textoEndereco,
  textoGenero,
  textoOrigem,
  textoResponsavel,
} from './textos';

/** What is on record, in one card whose sections unfold. */
export function Dados({ pessoa }: { pessoa: Pessoa }) {
  const { cliente } = pessoa;
  // Worked out ahead of the markup because an empty text drops the whole line for the guardian and
  // the emergency contact, where other fields would say that nothing is on record.
  const responsavel = textoResponsavel(cliente);
  const emergencia = textoEmergencia(cliente);
  return (
    <Pilha style={{ paddingTop: 8 }}>
      <Cartao style={estilos.cartao}>
        <Identidade pessoa={pessoa} />
        <Secao sobretitulo="CADASTRO" titulo="Informações do cliente" comecaAberto>
          <Item rotulo="E-mail" valor={cliente.email} />
          <Item rotulo="Nascimento" valor={formatarData(cliente.data_nascimento)} />
          <Item rotulo="Último serviço" valor={cliente.ultimo_servico} />
          <Item rotulo="Próximo serviço" valor={cliente.proximo_servico} />
          <Item largo rotulo="Observações" valor={cliente.observacoes?.trim() || 'Sem observações'} />
        </Secao>
        {temComplementares(cliente) && (
          <Secao sobretitulo="CADASTRO COMPLETO" titulo="Dados complementares">
            <Item rotulo="CPF" valor={textoCpf(cliente.cpf)} />
            <Item rotulo="RG" valor={cliente.rg} />
            <Item rotulo="Gênero" valor={textoGenero(cliente.genero)} />
            <Item rotulo="Profissão" valor={cliente.profissao} />
            <Item rotulo="Origem" valor={textoOrigem(cliente.origem_cliente)} />
            <Item largo rotulo="Endereço" valor={textoEndereco(cliente)} />
            {responsavel !== '' && <Item largo rotulo="Responsável" valor={responsavel} />}
            {emergencia !== '' && <Item largo rotulo="Contato de emergência" valor={emergencia} />}
          </Secao>
        )}
      </Cartao>
    </Pilha>
  );
}

/** What the records of one person have in common. A conflict between them is never folded away. */
function Identidade({ pessoa: { cliente, id } }: { pessoa: Pessoa }) {
  // The client's own record counts, so the figure shown never falls below 1.
  const juntos = Math.max(1, relacionados(cliente));
  const pacotes = numeroSeguro(cliente.pacotes_ativos);
  const emails = comoLista(cliente.emails_relacionados);
  // Decides both the warning at the end of the section and whether the section starts unfolded.
  const conflito = ligado(cliente.identidade_conflito_google);
  // A single record without Google and without packages, active or pending, has nothing to
  // consolidate. One of the four is enough for the section: a pending package shows it even with
  // one record.
  if (juntos <= 1 && !temGoogle(cliente) && pacotes <= 0 && numeroSeguro(cliente.pacotes_pendentes) <= 0)
    return null;
  // The key changes when the conflict comes or goes, so React mounts the section anew and
  // comecaAberto is applied again. Without it, a section already on the screen would keep its
  // state when a conflict turns up after a reload.
  return (
    <Secao
      key={String(conflito)}
      sobretitulo="IDENTIDADE"
      titulo="Visão consolidada da pessoa"
      comecaAberto={conflito}
    >
      <Item rotulo="Cadastro principal" valor={`#${id}`} />
      <Item rotulo="Cadastros relacionados" valor={juntos} />
      <Item rotulo="Pacotes ativos" valor={pacotes} />
      <Item rotulo="Créditos disponíveis" valor={numeroSeguro(cliente.creditos_pacote_disponiveis)} />
      {telefonesDe(cliente).length > 0 && (
        <Item largo rotulo="Telefones reconhecidos" valor={telefonesDe(cliente).map(semQuebra).join(' · ')} />
      )}
      {emails.length > 0 && <Item largo rotulo="E-mails relacionados" valor={emails.join(' · ')} />}
      {conflito && (
        <View style={estilos.conflito}>
          <Icone nome="warning-outline" tamanho={20} cor={tons.ambar.texto} />
          <Texto papel="apoio" cor={tons.ambar.texto} style={{ flex: 1 }}>
            Conflito de identidade Google detectado. Revise os cadastros relacionados.
          </Texto>
        </View>
      )}
    </Secao>
  );
}

/** The same number may be on record in several forms. */
const telefonesDe = ({ telefones_relacionados }: Cliente) => [
  ...new Set(
    comoLista(telefones_relacionados).map((item) =>
      formatarTelefoneVisual(item && typeof item === 'object' ? item.telefone || item.numero : item),
    ),
  ),
];

interface PropsSecao {
  sobretitulo: string;
  titulo: string;
  /**
   * Left out, it is passed on as undefined, as for the complementary data.
   */
  comecaAberto?: boolean;
  children: ReactNode;
}

/**
 * What isn't children goes on to GrupoDobrado as it is. semCartao is set because the sections
 * already stand inside one shared Cartao.
 */
function Secao({ children, ...grupo }: PropsSecao) {
  return (
    <GrupoDobrado semCartao {...grupo} style={estilos.secao}>
      <View style={estilos.itens}>{children}</View>
    </GrupoDobrado>
  );
}

/** Two a row; one that is too long for its half takes the line. */
function Item({ rotulo, valor, largo }: { rotulo: string; valor: unknown; largo?: boolean }) {
  // The text below falls back to NAO_INFORMADO for null, undefined, empty and blank values. A 0 is
  // turned into text first and stays '0', so 'Pacotes ativos' can show that there are none.
  return (
    <View style={[estilos.item, largo && estilos.largo]}>
      <Texto papel="rotuloCampo" peso={400}>
        {rotulo}
      </Texto>
      <Texto papel="corpo" peso={600}>
        {String(valor ?? '').trim() || NAO_INFORMADO}
      </Texto>
    </View>
  );
}

/**
 * Items start from half the width and may grow, so two fit a row and one left alone fills it. Each
 * carries 12 of padding on its right as the gap between columns, and the row's margin of -12 takes
 * it back at the card's edge. The conflict box isn't an Item, so it needs its own margin of 12 to
 * end at the same edge.
 */
const estilos = StyleSheet.create({
  cartao: { paddingVertical: 0 },
  // The card's own edge covers the line above its first section.
  secao: { borderTopWidth: 1, borderColor: cores.linha, marginTop: -1 },
  itens: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10, marginRight: -12 },
  item: { flexGrow: 1, flexShrink: 1, minWidth: '50%', maxWidth: '100%', paddingRight: 12 },
  largo: { width: '100%' },
  conflito: {
    flex: 1,
    marginRight: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    borderRadius: 14,
    backgroundColor: tons.ambar.fundo,
  },
});
