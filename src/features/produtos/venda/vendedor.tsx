import { View } from 'react-native';

import { FilaPessoas } from '@/components/FilaPessoas';
import { FotoRegistro } from '@/components/FotoRegistro';
import { FaltaReler } from '@/components/tela/FaltaReler';
import { ligado } from '@/lib/valores';
import type { ConfiguracoesEmpresa } from '@/services/admin/empresa';
import type { Profissional } from '@/services/admin/equipe';
import { Cartao } from '@/ui/pagina/Cartao';
import { Petala } from '@/ui/Petala';
import { Texto } from '@/ui/Texto';

import type { DadosProdutos } from '../useTelaProdutos';

type Equipe = Pick<DadosProdutos, 'profissionais' | 'configuracoesEmpresa'>;

interface Props {
  equipe: Equipe;
  /** Null for the store. */
  vendedorId: number | null;
}

const vende = ({ ativo }: Profissional) => ativo === null || ativo === undefined || ligado(ativo);

const nomeDaLoja = (empresa: ConfiguracoesEmpresa | null) =>
  empresa?.nome_exibicao || empresa?.nome || 'Venda da loja';

function FotoLoja({ empresa }: { empresa: ConfiguracoesEmpresa | null }) {
  const logo = String(empresa?.logo_url ?? '').trim();
  return logo ? (
    <FotoRegistro registro={{ nome: nomeDaLoja(empresa), foto_url: logo }} tipo="empresa" tamanho={42} />
  ) : (
    <Petala icone="storefront-outline" tamanho={42} />
  );
}

/** Who sold: the store, or one of the team, whose commission follows. */
export function SeletorVendedor({
  equipe: { profissionais, configuracoesEmpresa: empresa },
  vendedorId,
  aoEscolher,
}: Props & { aoEscolher: (id: number | null) => void }) {
  return (
    <>
      {!profissionais && (
        <FaltaReler
          texto="A equipe não pôde ser carregada: sem ela, a venda fica sem comissão."
          de={['produtos']}
        />
      )}
      <FilaPessoas
        rotulo="Vendedor"
        escolhido={vendedorId}
        aoEscolher={aoEscolher}
        pessoas={[
          {
            id: null,
            nome: nomeDaLoja(empresa),
            apoio: 'Sem comissão de vendedor',
            foto: <FotoLoja empresa={empresa} />,
          },
          ...(profissionais ?? []).filter(vende).map((profissional) => ({
            id: Number(profissional.id),
            nome: profissional.nome || 'Profissional',
            apoio: 'Responsável pela venda',
            foto: <FotoRegistro registro={profissional} tipo="profissional" tamanho={42} />,
          })),
        ]}
      />
    </>
  );
}

/** The seller in the review. */
export function CartaoVendedor({
  equipe: { profissionais, configuracoesEmpresa: empresa },
  vendedorId,
}: Props) {
  const profissional = profissionais?.find(({ id }) => Number(id) === vendedorId);
  const nome = profissional?.nome || 'Profissional';
  const loja = vendedorId === null;
  return (
    <Cartao sobretitulo="Vendedor responsável">
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 10 }}>
        {loja ? (
          <FotoLoja empresa={empresa} />
        ) : (
          <FotoRegistro
            registro={{ nome, foto_url: profissional?.foto_url }}
            tipo="profissional"
            tamanho={42}
          />
        )}
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="nome">{loja ? nomeDaLoja(empresa) : nome}</Texto>
          <Texto papel="apoio">
            {loja ? 'Venda atribuída à loja' : 'Comissão conforme regra do profissional'}
          </Texto>
        </View>
      </View>
    </Cartao>
  );
}
