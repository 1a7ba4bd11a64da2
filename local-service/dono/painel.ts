/*
 * Computes the owner's dashboard from the companies, fees, commissions and payout requests on each
 * call, with no figure kept in between. resumir fixes the current month once and passes it to
 * resumirComissoes, so money received and money paid out cover the same month. nomeDoParceiro also
 * serves the company routes.
 */
import { diasEntre } from '@/lib/datas';
import type { DashboardDono, TrialVencendo } from '@/services/dono/empresas';

import { dia } from '../nucleo/datas';
import { somar } from '../nucleo/dinheiro';
import type { Plataforma } from '../nucleo/estado';
import { rotas, type Rota } from '../nucleo/rotas';
import { empresas, type EmpresaLocal } from '../plataforma/empresas';
import { mensalidadesDe } from '../plataforma/mensalidades';
import { parceiros } from '../plataforma/parceiros';
import { comissoes, solicitacoes, totaisComissoes } from '../plataforma/repasses';

/** The platform's figures, and the free trials that end soon. */

const DIAS_ATE_AVISAR = 7;

/**
 * Gives null for a company without a partner and for an id that is not in the list.
 */
export const nomeDoParceiro = (plataforma: Plataforma, id: number | null) =>
  parceiros(plataforma).find((parceiro) => parceiro.id === id)?.nome ?? null;

const diasRestantes = (plataforma: Plataforma, { trial_fim }: EmpresaLocal) =>
  diasEntre(dia(plataforma), trial_fim ?? '');

function resumir(plataforma: Plataforma): DashboardDono {
  const todas = empresas(plataforma);
  // Each trial is paired with its days left, so the counts and the warning list below work from
  // the same number.
  const emTeste = todas
    .filter((e) => e.assinatura_status === 'trial')
    .map((empresa) => ({ empresa, dias: diasRestantes(plataforma, empresa) }));
  // The groups overlap: trials with -2, 0, 3 and 6 days left count as 1 for today, 2 within three
  // days and 1 expired, out of 4.
  const quantos = (teste: (dias: number) => boolean) => emTeste.filter(({ dias }) => teste(dias)).length;
  const cobrancas = todas.flatMap((empresa) => mensalidadesDe(plataforma, empresa));
  // The first seven characters are year and month, enough to match pago_em by its beginning; a fee
  // without pago_em drops out.
  const mes = dia(plataforma).slice(0, 7);
  const recebidas = cobrancas.filter(({ pago_em }) => pago_em?.startsWith(mes));
  // Not limited to the month: pending and overdue fees of any age count.
  const com = (status: string) => cobrancas.filter((c) => c.status === status).length;
  // trials_vencendo has no lower bound, so expired trials are in it too and come first: -2, 0, 3,
  // 6.
  return {
    empresas: { total_empresas: todas.length },
    assinaturas: {
      ativas: todas.filter((e) => e.assinatura_status === 'ativa').length,
      trial: emTeste.length,
    },
    trials: {
      trial_total: emTeste.length,
      trial_vence_hoje: quantos((dias) => dias === 0),
      trial_vence_3_dias: quantos((dias) => dias >= 0 && dias <= 3),
      trial_vencidos: quantos((dias) => dias < 0),
    },
    pagamentos: {
      receita_mes: somar(recebidas, ({ valor }) => valor),
      confirmados: recebidas.length,
      pendente: com('pendente'),
      vencido: com('vencido'),
    },
    comissoes: resumirComissoes(plataforma, mes),
    trials_vencendo: emTeste
      .filter(({ dias }) => dias <= DIAS_ATE_AVISAR)
      .sort((a, b) => a.dias - b.dias)
      .map(({ empresa, dias }): TrialVencendo => ({
        empresa_id: empresa.id,
        empresa_nome: empresa.nome,
        empresa_slug: empresa.slug,
        parceiro_nome: nomeDoParceiro(plataforma, empresa.parceiro_id),
        trial_fim: empresa.trial_fim,
        dias_restantes: dias,
        responsavel_telefone: empresa.responsavel_telefone,
      })),
  };
}

function resumirComissoes(plataforma: Plataforma, mes: string): DashboardDono['comissoes'] {
  const todas = comissoes(plataforma);
  const pedidos = solicitacoes(plataforma);
  const pagosNoMes = pedidos.filter(({ pago_em }) => pago_em?.startsWith(mes));
  // solicitacoes_abertas is a number of requests, while solicitacoes_pagas_mes is an amount of
  // money. Both monthly figures go by pago_em, not by when the commission or request arose.
  return {
    comissoes_abertas: totaisComissoes(todas).comissoes_abertas,
    comissoes_pagas_mes: totaisComissoes(todas.filter(({ pago_em }) => pago_em?.startsWith(mes)))
      .comissoes_pagas,
    comissoes_em_solicitacao: totaisComissoes(todas.filter(({ solicitacao_id }) => solicitacao_id))
      .comissoes_abertas,
    solicitacoes_abertas: pedidos.filter(({ status }) => status === 'solicitado').length,
    solicitacoes_pagas_mes: somar(pagosNoMes, ({ valor }) => valor),
  };
}

export const rotasPainelDono: Rota[] = rotas(['dono'], '/api/mobile-dono', {
  'GET /dashboard': ({ plataforma }) => ({ success: true, ...resumir(plataforma) }),
});
