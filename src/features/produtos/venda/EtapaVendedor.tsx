import { View } from 'react-native';

import { BuscaCliente } from '@/components/clientes/BuscaCliente';
import type { FonteClientes } from '@/components/clientes/useClientesBusca';
import { FotoRegistro } from '@/components/FotoRegistro';
import { formatarTelefone } from '@/lib/telefone';
import type { Cliente } from '@/services/admin/clientes';
import { Campo } from '@/ui/campos/Campo';
import { Cartao } from '@/ui/pagina/Cartao';
import { useEstreita } from '@/ui/larguras';
import { LinhaSelecao } from '@/ui/escolhas/LinhaSelecao';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { DadosProdutos } from '../useTelaProdutos';
import { CaixaFidelidade } from './CaixaFidelidade';
import { idDoCliente, type EstadoVenda, type EventoVenda } from './estado';
import { CabecaEtapa } from './Moldura';
import type { Fechamento } from './useFechamento';
import { SeletorVendedor } from './vendedor';

interface Props {
  estado: EstadoVenda;
  enviar: (evento: EventoVenda) => void;
  aoMudarCliente: (cliente: Cliente | null) => void;
  fonte: FonteClientes<Cliente>;
  dados: DadosProdutos;
  fechamento: Fechamento;
}

const SEM_VINCULO = 'Identificação manual, sem vínculo com Fidelidade';

const contato = (cliente: Cliente, vazio: string): string =>
  formatarTelefone(cliente.telefone_principal || cliente.telefone) || cliente.email || vazio;

/** Who sold, and to whom. */
export function EtapaVendedor({ estado, enviar, aoMudarCliente, fonte, dados, fechamento }: Props) {
  const { cliente, busca } = estado;
  const estreita = useEstreita();
  const mudar = (campos: Extract<EventoVenda, { tipo: 'campos' }>['campos']) =>
    enviar({ tipo: 'campos', campos });
  return (
    <View style={{ gap: 10 }}>
      <CabecaEtapa
        numero={2}
        titulo="Quem realizou a venda?"
        apoio="Atribua a um profissional ou registre como venda da loja."
      />
      <SeletorVendedor
        equipe={dados}
        vendedorId={estado.vendedorId}
        aoEscolher={(vendedorId) => mudar({ vendedorId })}
      />
      <Cartao
        titulo="Cliente da venda"
        apoio="Selecione um cliente cadastrado para validar recompensas de Fidelidade. Venda sem cliente continua disponível normalmente."
      >
        <View style={{ gap: 8 }}>
          <LinhaSelecao
            titulo="Venda sem cliente"
            apoio="Não consulta nem utiliza Fidelidade."
            escolhido={!cliente}
            aoTocar={() => aoMudarCliente(null)}
          />
          {cliente && <Escolhido cliente={cliente} aoTirar={() => aoMudarCliente(null)} />}
          <BuscaCliente
            fonte={fonte}
            valor={busca}
            aoMudar={(texto) => mudar({ busca: texto })}
            aoEscolher={(achado) => {
              if (idDoCliente(achado)) aoMudarCliente(achado);
            }}
            rotulo={'Localizar cliente por nome, telefone ou e-\u2060mail'}
            dica="Digite para localizar"
            vazio="Nenhum cliente encontrado."
            contato={(achado) => contato(achado, `Cliente #${idDoCliente(achado)}`)}
          />
          {!cliente && (
            <Campo
              rotulo="Nome avulso (opcional)"
              ajuda={estreita ? SEM_VINCULO : undefined}
              dica={estreita ? undefined : SEM_VINCULO}
              autoCapitalize="words"
              valor={estado.nomeAvulso}
              aoMudar={(nomeAvulso) => mudar({ nomeAvulso })}
            />
          )}
        </View>
      </Cartao>
      {cliente && <CaixaFidelidade fechamento={fechamento} />}
      <Campo
        rotulo="Observação"
        dica="Alguma observação sobre esta venda?"
        multilinha
        valor={estado.observacao}
        aoMudar={(observacao) => mudar({ observacao })}
      />
    </View>
  );
}

function Escolhido({ cliente, aoTirar }: { cliente: Cliente; aoTirar: () => void }) {
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 10,
        padding: 6,
        borderRadius: 18,
        backgroundColor: cores.escolhido,
      }}
    >
      <FotoRegistro registro={cliente} tipo="cliente" ativo />
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="nome">{cliente.nome || 'Cliente'}</Texto>
        <Texto papel="apoio">{contato(cliente, 'Cliente cadastrado')}</Texto>
      </View>
      <Tecla rotulo="Tirar cliente da venda" icone="close" fundo={cores.cartao} aoTocar={aoTirar} />
    </View>
  );
}
