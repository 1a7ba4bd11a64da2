/*
 * Edits which services a person performs and how their commissions are set and paid. All values
 * live in the registration state; the one thing kept here is whether the service picker is open.
 * Picker changes arrive as functions over the id list and are wrapped into changes of the whole
 * record, while commission changes use a setter of their own. The payment card comes and goes with
 * what the record says.
 */
import { View } from 'react-native';

import { resumirNomes } from '@/lib/texto';
import { useMexer } from '@/ui/base/janelas';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Janela } from '@/ui/janelas/Janela';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { Texto } from '@/ui/Texto';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { mostraPagamento, type Cadastro } from './cadastro';
import { EscolhaServicos } from './EscolhaServicos';
import type { PropsEtapa } from './useCadastro';

/** What they perform, and what they earn by it. */
export function EtapaServicos({ estado, equipe }: PropsEtapa) {
  const { cadastro, mudar } = estado;
  const escolha = useAbertura();
  const mexer = useMexer();
  // Names follow the team's service order, not the order of ticking. An id missing from that list
  // adds no name here, though it still counts in the number beside the card's title.
  const nomes = equipe.servicos
    .filter((servico) => cadastro.servicosIds.includes(Number(servico.id)))
    .map((servico) => servico.nome ?? '');
  // Commissions are changed through mudarComissoes and payment through the general mudar; keep the
  // two apart when adding a field. The picker's search text also lives in the shared state, not in
  // the window.
  return (
    <View style={{ gap: 10 }}>
      <Cartao
        titulo="Serviços realizados"
        apoio="Selecione os serviços vinculados ao profissional."
        aoLado={
          <Etiqueta
            texto={String(cadastro.servicosIds.length)}
            tom={cadastro.servicosIds.length ? 'petroleo' : 'cinza'}
          />
        }
      >
        <LinhaOpcao
          icone="cut-outline"
          titulo="Selecionar serviços"
          apoio={resumirNomes(nomes) || 'Nenhum serviço selecionado'}
          aoTocar={() => escolha.abrir(true)}
          style={{ paddingHorizontal: 0 }}
        />
      </Cartao>
      <Comissoes cadastro={cadastro} mudar={estado.mudarComissoes} />
      {mostraPagamento(cadastro) && <Pagamento cadastro={cadastro} mudar={mudar} />}
      <Janela de={escolha}>
        {(_, janela) => (
          <EscolhaServicos
            {...janela}
            servicos={equipe.servicos}
            escolhidos={cadastro.servicosIds}
            busca={estado.buscaServicos}
            aoBuscar={estado.setBuscaServicos}
            aoMudar={(muda) => {
              mexer();
              // The picker's function knows only the id list, so it is applied to the ids of the
              // latest record and the other fields are copied across. Reading cadastro here
              // instead could lose a tap made before the next render.
              mudar((antes) => ({ ...antes, servicosIds: muda(antes.servicosIds) }));
            }}
          />
        )}
      </Janela>
    </View>
  );
}

/**
 * Shared by the commission and payment cards. It asks only for the form of mudar that takes some
 * fields, which both setters can satisfy.
 */
interface PropsGrupo {
  cadastro: Cadastro;
  mudar: (campos: Partial<Cadastro>) => void;
}

/**
 * The const assertion keeps the values as literals, so what Segmentos returns can be stored as
 * baseProduto without a cast.
 */
const BASES = [
  { valor: 'venda', texto: 'Valor da venda' },
  { valor: 'lucro', texto: 'Margem de lucro' },
] as const;

/**
 * Each kind of commission has a switch and a percentage, and products also have a base, shown only
 * while their switch is on. Switching off sends the flag alone, so the percentage and base stay in
 * the record and return if it is switched on again. As the texts explain the base, a product sold
 * for 100 that cost 60 earns at 10% either 10 on the sale or 4 on the margin.
 */
function Comissoes({ cadastro, mudar }: PropsGrupo) {
  return (
    <Cartao titulo="Comissões" apoio="Percentuais de serviços e produtos." style={{ gap: 8 }}>
      <LinhaComissao
        nome="percentualServico"
        titulo="Serviços"
        ligada={cadastro.comissaoServico}
        aoLigar={(comissaoServico) => mudar({ comissaoServico })}
        percentual={cadastro.percentualServico}
        aoMudar={(percentualServico) => mudar({ percentualServico })}
      />
      <LinhaComissao
        nome="percentualProduto"
        titulo="Produtos"
        ligada={cadastro.comissaoProduto}
        aoLigar={(comissaoProduto) => mudar({ comissaoProduto })}
        percentual={cadastro.percentualProduto}
        aoMudar={(percentualProduto) => mudar({ percentualProduto })}
      />
      {cadastro.comissaoProduto && (
        <View style={{ gap: 6 }}>
          <Texto papel="rotulo">Base da comissão de produtos</Texto>
          <Texto papel="apoio">Escolha sobre qual valor o percentual será calculado.</Texto>
          <Segmentos
            opcoes={BASES}
            escolhido={cadastro.baseProduto}
            aoEscolher={(baseProduto) => mudar({ baseProduto })}
          />
          <Texto papel="rotuloCampo" peso={400}>
            {cadastro.baseProduto === 'lucro'
              ? 'Margem de lucro = valor da venda menos o custo do produto.'
              : 'O percentual será aplicado diretamente sobre o valor vendido.'}
          </Texto>
        </View>
      )}
    </Cartao>
  );
}

interface PropsComissao {
  nome: string;
  titulo: string;
  ligada: boolean;
  aoLigar: (ligada: boolean) => void;
  /**
   * Held as text, as the field needs, so an empty box can stay distinct from a typed 0.
   */
  percentual: string;
  aoMudar: (texto: string) => void;
}

/**
 * One switch with its percentage beside it. The two are independent: the number can be edited
 * while the switch is off, and typing one doesn't turn it on. Only the percentage is given to
 * ParteFormulario as the value of this part. The title is lowercased for the field's label, so
 * "Serviços" gives "Comissão de serviços".
 */
function LinhaComissao({ nome, titulo, ligada, aoLigar, percentual, aoMudar }: PropsComissao) {
  return (
    <ParteFormulario nome={nome} valor={percentual} folga={6}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <LinhaInterruptor titulo={titulo} ligado={ligada} aoMudar={aoLigar} style={{ flex: 1 }} />
        <CampoNumero
          decimal
          compacto
          rotulo={`Comissão de ${titulo.toLowerCase()}`}
          valor={percentual}
          aoMudar={aoMudar}
          dica="0"
          sufixo="%"
          selectTextOnFocus
          style={{ width: 104 }}
        />
      </View>
    </ParteFormulario>
  );
}

const MODOS = [
  { valor: 'individual', texto: 'Individual' },
  { valor: 'mensal', texto: 'Agrupado mensal' },
] as const;

/**
 * Chooses between a due date per commission and one day a month. With day 10, by the help text, a
 * commission from the 8th is due that same month and one from the 11th in the next. Going back to
 * individual hides the day but doesn't clear it, so the choice can be reversed without typing it
 * again.
 */
function Pagamento({ cadastro, mudar }: PropsGrupo) {
  return (
    <Cartao
      titulo="Pagamento das comissões"
      apoio="Escolha se cada comissão vence separadamente ou se será acumulada para uma data fixa."
      style={{ gap: 8 }}
    >
      <Segmentos
        opcoes={MODOS}
        escolhido={cadastro.pagamento}
        aoEscolher={(pagamento) => mudar({ pagamento })}
      />
      {cadastro.pagamento === 'mensal' ? (
        <CampoNumero
          rotulo="Dia do pagamento"
          nome="diaPagamento"
          valor={cadastro.diaPagamento}
          aoMudar={(diaPagamento) => mudar({ diaPagamento })}
          maxDigitos={2}
          dica="10"
          ajuda="Comissões geradas até esse dia vencem no mesmo mês; depois disso, no mês seguinte."
        />
      ) : (
        <Texto papel="rotuloCampo" peso={400}>
          Cada comissão terá vencimento individual na data em que for gerada.
        </Texto>
      )}
    </Cartao>
  );
}
