import { comSalvo } from '@/components/tela/naLista';
import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { arredondarCentavos } from '@/lib/dinheiro';
import { textoFalha } from '@/lib/falhas';
import { contar, plural } from '@/lib/texto';
import { ligado } from '@/lib/valores';
import type { Cliente } from '@/services/admin/clientes';
import {
  atualizarPacoteAdminMobile,
  buscarPacoteAdminMobile,
  criarPacoteAdminMobile,
  desativarPacoteAdminMobile,
  enviarOfertaRenovacaoPacoteAdminMobile,
  enviarOfertasRenovacaoLoteAdminMobile,
  listarComprasPacotesAdminMobile,
  listarPacotesAdminMobile,
  reativarPacoteAdminMobile,
  receberPacoteClienteAdminMobile,
  renovarPacoteClienteAdminMobile,
  venderPacoteClienteAdminMobile,
  type Pacote,
  type PacoteCliente,
  type PacotePayload,
} from '@/services/admin/pacotes';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';

import type { RetornoDialogo } from '../dialogo';
import { marcando, useRegistrosDoCliente } from '../consultas';
import { minusculo } from '../conversoes';
import type { TelaPacotes } from '../useTelaPacotes';
import { idsParaOferta, saldoAberto, temSaldo, textoOfertasEnviadas } from './contratos';

/** A client, as far as a message needs to know. */
type Quem = { id?: unknown; nome?: string | null };

export const clienteDa = ({ cliente_id, cliente_nome }: PacoteCliente): Quem => ({
  id: cliente_id,
  nome: cliente_nome,
});

export interface Contratacao {
  valor: number;
  pagamento: 'pendente' | 'pago';
}

const GERAL = 'Não foi possível concluir a operação.';
export const OFERTA_LOTE = 'oferta-lote';

const corpoDaVenda = ({ valor, pagamento }: Contratacao) => ({
  valor_contratado: valor,
  pagamento_status: pagamento,
  valor_pago: pagamento === 'pago' ? valor : 0,
  forma_pagamento: 'nao_informado',
});

/** Everything that can be done to packages and to what clients have bought. */
export function useAcoesPacotes({ carga, sobre }: TelaPacotes) {
  const slug = carga.acesso?.slug ?? '';
  const token = carga.acesso?.token ?? '';
  const registros = useRegistrosDoCliente({ slug });
  /** The client's purchases are read beside the page: one may come without the other. */
  const acoes = useAcoesPainel({
    avisar: carga.avisar,
    carregadoEm: () => Math.min(carga.carregadoEm, registros.comprasLidasEm()),
    recarregar: async () => {
      // What its user waits for is asked for first.
      const [compras, tela] = await Promise.all([registros.relerCompras(), carga.recarregar()]);
      return tela && compras;
    },
  });

  /** What is sold, and for how much, is taken from the page. */
  const mostrarSalvo = (id: number, salvo: Partial<Pacote>) =>
    carga.trocar((dados) => ({ ...dados, pacotes: comSalvo(dados.pacotes, id, salvo) }));

  return {
    /** Why a write failed whose dialog was closed meanwhile. */
    avisarFalha: (texto: string, cliente?: Quem) =>
      carga.avisar(cliente ? sobre(cliente, texto) : texto, 'erro'),
    ocupado: acoes.ocupado,
    qual: acoes.qual,

    abrirEditarPacote: ({ id }: Pacote, abrir: (pacote: Pacote) => void) =>
      void acoes.abrirLido(
        id,
        async () => {
          const lido = await buscarPacoteAdminMobile(slug, token, id);
          // A record that didn't come would be saved back empty.
          if (Number(lido.id) !== Number(id)) throw new Error();
          // How often it was sold is only counted for the list.
          const { total_compras: _, ...novo } = lido;
          mostrarSalvo(id, novo);
          return lido;
        },
        abrir,
        { falha: 'Erro ao abrir pacote.' },
      ),

    salvarPacote: (
      { chave, id, nome }: { chave: string; id: number | null; nome: string },
      gravar: (enviar: (pacote: PacotePayload) => Promise<unknown>) => Promise<unknown>,
      { aoConcluir, aoFalhar }: RetornoDialogo,
    ) => {
      let salvo: Partial<Pacote> = {};
      return acoes.executar(chave, {
        chamar: () =>
          gravar((pacote) => {
            const { nome, descricao, valor, validade_dias, ativo } = pacote;
            salvo = { nome, descricao, valor, validade_dias, ativo };
            return id
              ? atualizarPacoteAdminMobile(slug, token, id, pacote)
              : criarPacoteAdminMobile(slug, token, pacote);
          }),
        aoConcluir: () => {
          aoConcluir();
          if (id) mostrarSalvo(id, salvo);
        },
        sucesso: id ? 'Pacote atualizado com sucesso.' : 'Pacote criado com sucesso.',
        falha: 'Erro ao salvar pacote.',
        aoFalhar,
        registro: nome,
        conferirEm: id ? undefined : 'o catálogo',
      });
    },

    alternarAtivacaoPacote: (pacote: Pacote) => {
      const ativo = ligado(pacote.ativo);
      void acoes.executar(pacote.id, {
        nome: 'alternar',
        confirmar: ativo
          ? {
              titulo: 'Excluir pacote do catálogo?',
              mensagem: `O pacote “${pacote.nome ?? ''}” deixará de aparecer para novas vendas. Contratos já vendidos, créditos e histórico serão preservados e você poderá reativá-lo depois.`,
              textoConfirmar: 'Excluir do catálogo',
              textoCancelar: 'Cancelar',
              exclui: true,
            }
          : undefined,
        chamar: () =>
          enviarUmaVez(
            () => (ativo ? desativarPacoteAdminMobile : reativarPacoteAdminMobile)(slug, token, pacote.id),
            conferirNaLista(
              pacote.id,
              () => listarPacotesAdminMobile(slug, token),
              (atual) => ligado(atual.ativo) !== ativo,
            ),
          ),
        aoConcluir: () => mostrarSalvo(pacote.id, { ativo: !ativo }),
        sucesso: ativo ? 'Pacote desativado. Contratos existentes foram preservados.' : 'Pacote reativado.',
        falha: GERAL,
      });
    },

    efetivarVenda: (
      chave: string,
      cliente: Cliente,
      pacoteId: number,
      contratacao: Contratacao,
      dialogo: RetornoDialogo,
    ) =>
      acoes.executar(chave, {
        chamar: () =>
          marcando(
            venderPacoteClienteAdminMobile(slug, token, pacoteId, {
              cliente_id: Number(cliente.id),
              ...corpoDaVenda(contratacao),
            }),
            () => registros.tocarCliente(cliente.id),
          ),
        aoConcluir: dialogo.aoConcluir,
        sucesso: () => sobre(cliente, 'Pacote vendido para o cliente.'),
        falha: 'Erro ao vender pacote.',
        aoFalhar: dialogo.aoFalhar,
        conferirEm: 'as compras do cliente',
      }),

    efetivarRenovacaoPacote: (
      cliente: Cliente,
      contrato: PacoteCliente,
      contratacao: Contratacao,
      dialogo: RetornoDialogo,
    ) =>
      acoes.executar(`compra-${contrato.id}`, {
        chamar: () =>
          marcando(
            renovarPacoteClienteAdminMobile(slug, token, Number(contrato.id), {
              ...corpoDaVenda(contratacao),
              observacoes: `Renovação do contrato #${contrato.id} realizada pelo aplicativo administrativo.`,
            }),
            () => registros.tocarCompra(contrato.id),
          ),
        aoConcluir: dialogo.aoConcluir,
        sucesso: () =>
          sobre(cliente, 'Pacote renovado. Um novo ciclo foi criado e o histórico anterior foi preservado.'),
        falha: 'Erro ao renovar pacote.',
        aoFalhar: dialogo.aoFalhar,
        conferirEm: 'as compras do cliente',
      }),

    confirmarRecebimentoPacote: (
      compra: PacoteCliente,
      forma: string,
      parcelas: number,
      dialogo: RetornoDialogo,
    ) =>
      acoes.executar(`compra-${compra.id}`, {
        chamar: () =>
          marcando(
            enviarUmaVez(
              () =>
                receberPacoteClienteAdminMobile(slug, token, Number(compra.id), {
                  valor_recebido: arredondarCentavos(saldoAberto(compra)),
                  forma_pagamento: forma,
                  parcelas: forma === 'cartao_credito' ? parcelas : 1,
                }),
              conferirNaLista(
                compra.id,
                () => listarComprasPacotesAdminMobile(slug, token),
                (atual) => !temSaldo(atual),
              ),
            ),
            () => registros.tocarCompra(compra.id),
          ),
        aoConcluir: () => {
          dialogo.aoConcluir();
          // Settled, even if the lists can't be read again now: nobody shall be asked to pay twice.
          const quitar = (c: PacoteCliente): PacoteCliente => ({
            ...c,
            valor_pago: c.valor_contratado,
            pagamento_status: 'pago',
            status: minusculo(c.status) === 'pendente' ? 'ativo' : c.status,
          });
          registros.mudarCompra(compra.id, quitar);
          void registros.tocarCompra(compra.id);
          carga.trocar((dados) => ({
            ...dados,
            compras: dados.compras?.map((c) => (c.id === compra.id ? quitar(c) : c)) ?? null,
          }));
        },
        sucesso: (resposta) =>
          sobre(
            clienteDa(compra),
            resposta
              ? 'Pagamento confirmado e sincronizado com o Financeiro.'
              : // A colleague may have received it meanwhile, with another payment.
                'O pacote consta como pago. Confira a forma de pagamento no Financeiro.',
          ),
        falha: 'Erro ao confirmar pagamento do pacote.',
        aoFalhar: dialogo.aoFalhar,
      }),

    enviarOfertaRenovacao: (clienteId: number, contratoId?: number) =>
      void acoes.executar(`oferta-${clienteId}`, {
        chamar: () =>
          enviarOfertaRenovacaoPacoteAdminMobile(slug, token, {
            cliente_id: Number(clienteId),
            cliente_pacote_id: Number(contratoId) || null,
          }),
        recarrega: false,
        sucesso: (resposta) =>
          textoFalha(resposta?.message, 'Oferta de renovação adicionada à fila do WhatsApp.'),
        falha: 'Não foi possível enviar a oferta de renovação pelo WhatsApp.',
        conferirEm: 'a conversa no WhatsApp',
      }),

    confirmarEnvioRenovacaoLote: () => {
      const ids = idsParaOferta(carga.dados?.insights ?? []);
      if (!ids.length) {
        return carga.avisar('Nenhuma oportunidade de renovação disponível para envio.', 'info');
      }
      void acoes.executar(OFERTA_LOTE, {
        confirmar: {
          titulo: 'Enviar ofertas em lote?',
          mensagem: `${plural(ids.length, 'Será avaliado', 'Serão avaliados')} ${contar(ids.length, 'cliente')} com oportunidade de renovação. O sistema ignora contatos inválidos e evita repetir a mesma oferta nas últimas 24 horas.`,
          textoConfirmar: 'Enviar pelo WhatsApp',
          textoCancelar: 'Cancelar',
        },
        chamar: () => enviarOfertasRenovacaoLoteAdminMobile(slug, token, { cliente_ids: ids }),
        aoConcluir: (resposta) => {
          const { texto, tipo } = textoOfertasEnviadas(resposta);
          carga.avisar(texto, tipo);
        },
        recarrega: false,
        falha: 'Não foi possível enviar as ofertas de renovação em lote.',
      });
    },
  };
}

export type AcoesPacotes = ReturnType<typeof useAcoesPacotes>;
