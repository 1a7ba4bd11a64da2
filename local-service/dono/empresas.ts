/*
 * Serves the owner's routes for customer companies: list, create, show, delete and welcome. A
 * handler with an :id first finds the record through aEmpresa and hands that object to the
 * helpers. They read and change lists shared with the platform modules, so an edit here also shows
 * in the dashboard and the partners' figures. Deleting asks contarRegistros for a block before
 * excluir runs; a welcome is filled in by preencher and then left to the queue.
 */
import type { DetalheEmpresaDono, EmpresaDono, PreviaExclusao } from '@/services/dono/empresas';

import { agenda } from '../agenda/amostra';
import { catalogo } from '../catalogo/amostra';
import { clientes } from '../clientes/amostra';
import type { Plataforma } from '../nucleo/estado';
import { numero } from '../nucleo/registros';
import { exigir, falhar, rotas, type Pedido, type Rota } from '../nucleo/rotas';
import { temWhatsapp } from '../nucleo/textos';
import { criarEmpresa, empresas, estadoDaEmpresa, type EmpresaLocal } from '../plataforma/empresas';
import { mensalidadesDe } from '../plataforma/mensalidades';
import { comissoes, solicitacoes } from '../plataforma/repasses';
import { usuarioDoLogin, usuarios } from '../plataforma/usuarios';
import { envios, programar } from './fila';
import { preencher } from './inadimplentes';
import { nomeDoParceiro } from './painel';
import { conectado } from './whatsapp';

/** The customer companies, as the platform's owner looks after them. */

const aEmpresa = ({ plataforma, params }: Pedido) =>
  exigir(empresas(plataforma), params.id, 'Empresa não encontrada.');

const comoEmpresa = (plataforma: Plataforma, empresa: EmpresaLocal): EmpresaDono => ({
  ...empresa,
  parceiro_nome: nomeDoParceiro(plataforma, empresa.parceiro_id),
});

/**
 * Users are tied to a company by slug, not by id. A partner's access, made with a null slug, does
 * not turn up here.
 */
const usuariosDe = (plataforma: Plataforma, { slug }: EmpresaLocal) =>
  usuarios(plataforma).filter((u) => u.slug === slug);

/**
 * Only a company with a partner yields commission, and it can't go below zero: 100 charged on a
 * base of 60 gives 40, on a base of 120 gives 0. The last payment is the first paid fee in the
 * order mensalidadesDe returns them, so that order matters. A user without an ativo flag counts as
 * active, since only an explicit false gives 0.
 */
function detalhar(plataforma: Plataforma, empresa: EmpresaLocal): DetalheEmpresaDono {
  const { valor_cliente_final: valor, valor_base_plataforma: base } = empresa;
  const pagamentos = mensalidadesDe(plataforma, empresa);
  const acessos = usuariosDe(plataforma, empresa);
  return {
    empresa: comoEmpresa(plataforma, empresa),
    assinatura: {
      status: empresa.assinatura_status,
      valor_cliente_final: valor,
      valor_base_plataforma: base,
      valor_comissao_parceiro: empresa.parceiro_id ? Math.max(0, valor - base) : 0,
      trial_fim: empresa.trial_fim,
      proxima_cobranca_em: empresa.proxima_cobranca_em,
      ultimo_pagamento_em: pagamentos.find(({ status }) => status === 'pago')?.pago_em ?? null,
    },
    pagamentos,
    usuarios: acessos.length
      ? acessos.map(({ id, nome, login, ativo }) => ({ id, nome, login, ativo: ativo === false ? 0 : 1 }))
      : // Companies of the sample that nobody signs in to.
        [
          {
            id: 1,
            nome: empresa.responsavel_nome,
            login: 'admin',
            ativo: empresa.assinatura_status === 'cancelada' ? 0 : 1,
          },
        ],
  };
}

function emRepasseAberto(plataforma: Plataforma, { id }: EmpresaLocal): boolean {
  // A request is open while it has no pago_em. One commission of the company inside such a request
  // is enough to hold up the deletion.
  const abertos = solicitacoes(plataforma).filter(({ pago_em }) => !pago_em);
  return comissoes(plataforma).some(
    (c) => c.empresa_id === id && abertos.some((pedido) => pedido.id === c.solicitacao_id),
  );
}

function contarRegistros(plataforma: Plataforma, empresa: EmpresaLocal): PreviaExclusao {
  const estado = estadoDaEmpresa(plataforma, empresa.slug);
  // Tables with nothing in them are dropped, so 12 appointments, 5 clients, no services, 3 fees
  // and 1 user give four items and a total of 21.
  const itens = [
    { tabela: 'agendamentos', total: agenda(estado).agendamentos.length },
    { tabela: 'clientes', total: clientes(estado).length },
    { tabela: 'servicos', total: catalogo(estado).servicos.length },
    { tabela: 'mensalidades_empresa', total: mensalidadesDe(plataforma, empresa).length },
    { tabela: 'usuarios_painel', total: usuariosDe(plataforma, empresa).length },
  ].filter(({ total }) => total > 0);
  return {
    bloqueio: emRepasseAberto(plataforma, empresa)
      ? 'Esta empresa tem comissões em um pedido de repasse aberto. Conclua o repasse antes de excluir.'
      : '',
    total_registros: itens.reduce((soma, { total }) => soma + total, 0),
    itens,
  };
}

function excluir(plataforma: Plataforma, empresa: EmpresaLocal) {
  const todos = usuarios(plataforma);
  // usuariosDe returns a new array, so taking users out of the shared one during the loop skips
  // nobody.
  for (const usuario of usuariosDe(plataforma, empresa)) todos.splice(todos.indexOf(usuario), 1);
  const lista = empresas(plataforma);
  // indexOf goes by identity, so empresa has to be the object held in the list. With a copy it
  // would give -1, and splice would then take out the last company instead.
  lista.splice(lista.indexOf(empresa), 1);
  plataforma.estados.delete(empresa.slug);
}

function ultimaBoasVindas(plataforma: Plataforma, { id }: EmpresaLocal) {
  // A welcome counts from the moment it is queued, even if its message was cancelled or is still
  // waiting; em is the time of creation, not of delivery.
  const envio = envios(plataforma).findLast(
    ({ tipo, destinos }) => tipo === 'boas_vindas' && destinos.some((d) => d.empresa_id === id),
  );
  return envio ? { em: envio.criado_em } : null;
}

/**
 * The company list is copied before sorting, because sort works in place and would reorder the
 * platform's own list.
 */
export const rotasEmpresasDono: Rota[] = rotas(['dono'], '/api/mobile-dono/empresas', {
  'GET ': ({ plataforma }) => ({
    success: true,
    empresas: [...empresas(plataforma)]
      .sort((a, b) => (a.criado_em < b.criado_em ? 1 : -1))
      .map((empresa) => comoEmpresa(plataforma, empresa)),
  }),
  'POST ': ({ plataforma, corpo }) => {
    // Here a login is one for all companies: "admin", which each begins with, is soon taken.
    const vago = !usuarioDoLogin(plataforma, corpo.admin_login);
    // With 4 companies and "admin" taken, the new one gets "admin.5".
    const admin_login = vago ? corpo.admin_login : `${corpo.admin_login}.${empresas(plataforma).length + 1}`;
    const { empresa, usuario } = criarEmpresa(
      plataforma,
      { ...corpo, admin_login },
      {
        parceiro_id: numero(corpo.parceiro_id) || null,
        valor_cliente_final: numero(corpo.valor_cliente_final),
        valor_base_plataforma: numero(corpo.valor_base_plataforma),
      },
    );
    return {
      success: true,
      empresa: { ...comoEmpresa(plataforma, empresa), url_admin: `/${empresa.slug}/login.html` },
      usuario_admin: { login: usuario.login, senha_provisoria: usuario.senha },
    };
  },
  'GET /:id': (pedido) => ({ success: true, ...detalhar(pedido.plataforma, aEmpresa(pedido)) }),
  'GET /:id/exclusao': (pedido) => ({
    success: true,
    ...contarRegistros(pedido.plataforma, aEmpresa(pedido)),
  }),
  'DELETE /:id': (pedido) => {
    const empresa = aEmpresa(pedido);
    // Checked again here because a payout request may have been opened since the owner saw the
    // preview.
    const { bloqueio } = contarRegistros(pedido.plataforma, empresa);
    if (bloqueio) return falhar(409, bloqueio);
    // Only the typed text is lower-cased, so the match counts on slugs being lower case already.
    if (String(pedido.corpo.confirmacao).toLowerCase() !== empresa.slug) {
      return falhar(422, 'A confirmação não é o link da empresa.');
    }
    excluir(pedido.plataforma, empresa);
    return { success: true };
  },
  'POST /:id/boas-vindas/previa': (pedido) => {
    const empresa = aEmpresa(pedido);
    return {
      success: true,
      previa: {
        texto: preencher(pedido.plataforma, String(pedido.corpo.mensagem ?? ''), empresa),
        whatsapp_valido: temWhatsapp(empresa.responsavel_telefone),
      },
      ultima: ultimaBoasVindas(pedido.plataforma, empresa),
    };
  },
  'POST /:id/boas-vindas': (pedido) => {
    const { plataforma, corpo, usuario } = pedido;
    const empresa = aEmpresa(pedido);
    if (!conectado(plataforma)) {
      return falhar(409, 'O WhatsApp da plataforma está desconectado.', { code: 'WHATSAPP_DESCONECTADO' });
    }
    if (!temWhatsapp(empresa.responsavel_telefone))
      return falhar(422, 'O responsável não tem um WhatsApp válido.');
    // The text is filled in now, not when its turn comes: a company renamed while the message
    // waits still reads the old name.
    programar(plataforma, {
      tipo: 'boas_vindas',
      titulo: `Boas-vindas: ${empresa.nome}`,
      criado_por_nome: usuario.nome,
      destinos: [
        {
          empresa_id: empresa.id,
          empresa_nome: empresa.nome,
          telefone: empresa.responsavel_telefone,
          mensagem: preencher(plataforma, String(corpo.mensagem ?? ''), empresa),
        },
      ],
    });
    return { success: true };
  },
});
