/*
 * Shows, in a window, the customised service that was agreed for one appointment. The appointment
 * goes through obterPersonalizacaoContratadaMobile, which yields the stored snapshot and the
 * service; figurasPersonalizacao then turns both into the duration and the amounts. The component
 * only picks fallbacks and formats, and it changes nothing. Client and professional come from the
 * appointment itself, the groups of options from the snapshot.
 */
import { StyleSheet, View } from 'react-native';

import { iniciais } from '@/lib/texto';
import type { Diduramento } from '@/services/admin/agenda';
import { Cartao } from '@/ui/pagina/Cartao';
import { Foto } from '@/ui/Foto';
import { Icone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { JanelaTela } from '@/ui/janelas/JanelaTela';
import { cores, petala } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { obterPersonalizacaoContratadaMobile } from './agendamento';
import { formatarMoeda } from './formatos';
import { figurasPersonalizacao, textoDuracao } from './personalizacao';

interface Props extends PropsJanela {
  agendamento: Diduramento;
}

/** The customisation as it was contracted, whatever became of the catalogue since. */
export function PersonalizacaoContratada({ agendamento, ...janela }: Props) {
  const contratada = obterPersonalizacaoContratadaMobile(agendamento);
  // Without a contracted customisation nothing is drawn, not even the window frame. The lines
  // below rely on this check when they take contratada apart.
  if (!contratada) return null;
  const { snapshot, servico } = contratada;
  // The deposit, sinal, decides two things below: above 0 it is shown as money with situacaoSinal
  // under it, while at 0 the card reads "Não exigido" and has no hint.
  const figuras = figurasPersonalizacao(agendamento, contratada);
  // A snapshot may lack its groups or hold something else there. An empty list keeps both map and
  // the length test below working, and leads to the card saying that no group was registered.
  const grupos = Array.isArray(snapshot.grupos) ? snapshot.grupos : [];
  // The title takes the first name that isn't empty: the service's, the snapshot's, the
  // appointment's, then "Detalhes". Groups and options are keyed by position, which holds as long
  // as the list isn't reordered while it is open.
  return (
    <JanelaTela
      janela={janela}
      sobretitulo="Serviço personalizado"
      titulo={servico?.nome || snapshot.servico || agendamento.servico_nome || 'Detalhes'}
    >
      <Cartao
        sobretitulo="CONFIGURAÇÃO CONTRATADA"
        titulo={snapshot.configuracao || 'Configuração personalizada'}
        apoio="Snapshot salvo no momento do agendamento. Alterações futuras no catálogo não mudam esta contratação."
      />
      <View style={estilos.lado}>
        <Pessoa
          rotulo="CLIENTE"
          nome={agendamento.cliente_nome}
          reserva="Cliente não informado"
          letras="CL"
        />
        <Pessoa
          rotulo="PROFISSIONAL"
          nome={agendamento.profissional_nome}
          reserva="Não informado"
          letras="PF"
        />
      </View>

      {grupos.map((grupo, i) => (
        <Cartao key={i} titulo={grupo.grupo || 'Opção'}>
          {grupo.opcoes?.length ? (
            grupo.opcoes.map((opcao, j) => (
              <View key={j} style={estilos.opcao}>
                <View style={estilos.marca}>
                  <Icone nome="checkmark" tamanho={16} cor={cores.iconeEscolhido} />
                </View>
                <View style={estilos.textos}>
                  <Texto papel="rotulo">{opcao.opcao || '-'}</Texto>
                  {opcao.referencia ? <Texto papel="apoio">{opcao.referencia}</Texto> : null}
                </View>
              </View>
            ))
          ) : (
            <Texto papel="apoio">Nenhuma opção registrada.</Texto>
          )}
        </Cartao>
      ))}
      {grupos.length === 0 && (
        <Cartao>
          <Texto papel="apoio">Nenhum grupo de opções foi registrado no snapshot.</Texto>
        </Cartao>
      )}

      <View style={estilos.lado}>
        <Figura rotulo="DURAÇÃO" valor={textoDuracao(figuras.minutos)} />
        <Figura rotulo="VALOR" valor={formatarMoeda(figuras.valor)} />
      </View>
      <View style={estilos.lado}>
        <Figura
          rotulo="SINAL"
          valor={figuras.sinal > 0 ? formatarMoeda(figuras.sinal) : 'Não exigido'}
          dica={figuras.sinal > 0 ? figuras.situacaoSinal : undefined}
        />
        <Figura rotulo="SALDO ATUAL" valor={formatarMoeda(figuras.saldo)} />
      </View>
    </JanelaTela>
  );
}

interface PessoaProps {
  rotulo: string;
  nome?: string | null;
  /**
   * Text shown in place of a name that is null, missing or empty.
   */
  reserva: string;
  /**
   * Handed to iniciais as its vazio value, for a person without a name: a client with no name
   * shows as "Cliente não informado" beside "CL".
   */
  letras: string;
}

function Pessoa({ rotulo, nome, reserva, letras }: PessoaProps) {
  return (
    <Cartao style={[estilos.metade, estilos.pessoa]}>
      <Foto iniciais={iniciais(nome, { vazio: letras })} tamanho={36} />
      <View style={estilos.textos}>
        <Texto papel="tecla" palavrasInteiras>
          {rotulo}
        </Texto>
        <Texto papel="rotulo" linhas={2}>
          {nome || reserva}
        </Texto>
      </View>
    </Cartao>
  );
}

/**
 * Takes a value that is already formatted, so durations, money and plain words such as "Não
 * exigido" share one card.
 */
function Figura({ rotulo, valor, dica }: { rotulo: string; valor: string; dica?: string }) {
  return (
    <Cartao style={estilos.metade}>
      <Texto papel="tecla">{rotulo}</Texto>
      <Texto papel="tituloSecao" encolher>
        {valor}
      </Texto>
      {dica ? <Texto papel="dica">{dica}</Texto> : null}
    </Cartao>
  );
}

/**
 * Two cards with metade share a lado row equally: in a row 328 wide, the gap of 8 leaves 160 for
 * each. In marca the size comes after the petala spread, so 28 by 28 holds whatever that shape
 * brings.
 */
const estilos = StyleSheet.create({
  lado: { flexDirection: 'row', gap: 8 },
  metade: { flex: 1, minWidth: 0, padding: 11, borderRadius: 20 },
  pessoa: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  textos: { flex: 1, minWidth: 0 },
  opcao: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 10 },
  marca: {
    ...petala(28),
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.escolhido,
  },
});
