import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FaltaReler } from '@/components/tela/FaltaReler';
import { FotoRegistro } from '@/components/FotoRegistro';
import type { ConfiguracaoPersonalizacao } from '@/services/admin/catalogo';
import type { PedidoListaEspera } from '@/services/listaEspera';
import { duracaoServico } from '@/services/precoServico';
import { CampoEscolha } from '@/ui/campos/CampoEscolha';
import { FolhaOpcoes } from '@/ui/escolhas/FolhaOpcoes';
import { Icone } from '@/ui/Icone';
import { cores } from '@/ui/tema';

import type { DadosListaEspera } from '../useListaEspera';
import { CONFIGURACOES, type Configuracoes } from './useConfiguracoes';
import { profissionaisDoServico, type Evento, type Formulario } from './formulario';

interface Props {
  formulario: Formulario;
  enviar: (evento: Evento) => void;
  dados: DadosListaEspera;
  configuracoes: Configuracoes;
  /** Whom the stored request names: he may no longer be on the active team. */
  pedido: PedidoListaEspera | null;
}

const ALTURA = 380;
const FOTO = 28;
const QUALQUER = 'Qualquer profissional';
const minutos = (valor: unknown) => (Number(valor) ? `${Number(valor)} min` : '');
const nomeDaConfiguracao = ({ nome, id }: ConfiguracaoPersonalizacao) => nome || `Configuração ${id}`;

/** The service, its configuration and the professional: each a field that opens a sheet. */
export function EscolhasDoPedido({ formulario, enviar, dados, configuracoes, pedido }: Props) {
  const { lista, campo } = configuracoes;
  const [aberta, setAberta] = useState<'servico' | 'configuracao' | 'profissional' | null>(null);
  const { servicos, profissionais } = dados;
  const falta =
    !servicos || !profissionais
      ? `${servicos ? 'Os profissionais' : 'Os serviços'} não puderam ser carregados.`
      : '';
  const servico = servicos?.find(({ id }) => id === formulario.servicoId);
  const configuracao = lista.find(({ id }) => Number(id) === formulario.configuracaoId);
  const profissional = profissionais?.find(({ id }) => Number(id) === formulario.profissionalId);
  const nomeGravado = formulario.profissionalId === pedido?.profissional_id && pedido?.profissional_nome;
  const fechar = () => setAberta(null);
  function escolherServico(id: number) {
    const { profissionalId } = formulario;
    const novo = servicos?.find((opcao) => opcao.id === id);
    const faz = profissionaisDoServico(profissionais ?? [], novo);
    enviar({ tipo: 'servico', id });
    // She stays where she performs it too.
    if (faz.some((opcao) => Number(opcao.id) === profissionalId))
      enviar({ tipo: 'profissional', id: profissionalId });
  }
  return (
    <>
      {falta && <FaltaReler texto={falta} de={['lista-espera']} />}
      <CampoEscolha
        nome="servico"
        rotulo="Serviço"
        texto={servico?.nome ?? (formulario.id ? '—' : '')}
        dica="Escolher serviço"
        antes={
          servico ? (
            <FotoRegistro registro={servico} tipo="servico" tamanho={FOTO} />
          ) : (
            <Icone nome="cut-outline" tamanho={24} cor={cores.apoio} />
          )
        }
        desabilitado={!servicos}
        aoTocar={formulario.id ? undefined : () => setAberta('servico')}
      />
      {campo === 'falhou' && (
        <FaltaReler texto="As configurações do serviço não puderam ser carregadas." de={CONFIGURACOES} />
      )}
      {campo !== 'nenhum' && campo !== 'falhou' && (
        <View aria-hidden={campo === 'vazio'} style={campo === 'vazio' && estilos.lugar}>
          <CampoEscolha
            rotulo="Configuração do serviço"
            texto={configuracao ? nomeDaConfiguracao(configuracao) : ''}
            dica={campo === 'carregando' ? 'Carregando...' : 'Escolher'}
            desabilitado={campo !== 'escolha'}
            aoTocar={() => setAberta('configuracao')}
          />
        </View>
      )}
      <CampoEscolha
        rotulo="Profissional"
        texto={formulario.profissionalId ? profissional?.nome || nomeGravado || '—' : QUALQUER}
        antes={
          profissional ? (
            <FotoRegistro registro={profissional} tipo="profissional" tamanho={FOTO} />
          ) : (
            <Icone nome="people-outline" tamanho={24} cor={cores.apoio} />
          )
        }
        aoTocar={() => setAberta('profissional')}
      />
      <FolhaOpcoes
        visivel={aberta === 'servico'}
        titulo="Serviço"
        alturaLista={ALTURA}
        opcoes={(servicos ?? []).map((opcao) => ({
          valor: opcao.id,
          texto: opcao.nome ?? '',
          apoio: [opcao.categoria_nome, minutos(duracaoServico(opcao))].filter(Boolean).join(' · '),
          antes: <FotoRegistro registro={opcao} tipo="servico" />,
        }))}
        escolhido={formulario.servicoId ?? undefined}
        aoEscolher={escolherServico}
        aoFechar={fechar}
      />
      <FolhaOpcoes
        visivel={aberta === 'configuracao'}
        titulo="Configuração do serviço"
        alturaLista={ALTURA}
        opcoes={lista.map((opcao) => ({
          valor: Number(opcao.id),
          texto: nomeDaConfiguracao(opcao),
          apoio: minutos(opcao.duracao_minutos),
        }))}
        escolhido={formulario.configuracaoId ?? undefined}
        aoEscolher={(id) => enviar({ tipo: 'configuracao', id })}
        aoFechar={fechar}
      />
      <FolhaOpcoes<number>
        visivel={aberta === 'profissional'}
        titulo="Profissional"
        alturaLista={ALTURA}
        opcoes={[
          {
            valor: 0,
            texto: QUALQUER,
            apoio: 'Oferece a vaga de quem liberar primeiro',
            icone: 'people-outline',
          },
          ...profissionaisDoServico(profissionais ?? [], servico).map((opcao) => ({
            valor: Number(opcao.id),
            texto: opcao.nome ?? '',
            apoio: opcao.especialidade ?? undefined,
            antes: <FotoRegistro registro={opcao} tipo="profissional" />,
          })),
        ]}
        escolhido={formulario.profissionalId ?? 0}
        aoEscolher={(id) => enviar({ tipo: 'profissional', id: id || null })}
        aoFechar={fechar}
      />
    </>
  );
}

// What is below would move under the finger.
const estilos = StyleSheet.create({ lugar: { opacity: 0 } });
