/*
 * Works out what a company owes and uses it twice: for the list of overdue companies and for the
 * texts sent to them. Both go through dividaDe, so a message draws on the same figures the owner
 * sees. Nothing is stored; each call reads the fees, the subscription and the queue afresh.
 */
import type { EmpresaInadimplente } from '@/services/dono/mensagens';

import { dia } from '../nucleo/datas';
import { somar } from '../nucleo/dinheiro';
import type { Plataforma } from '../nucleo/estado';
import { rotas, type Rota } from '../nucleo/rotas';
import { temWhatsapp } from '../nucleo/textos';
import { empresas, type EmpresaLocal } from '../plataforma/empresas';
import { diasEmAtraso, mensalidadesDe } from '../plataforma/mensalidades';
import { ultimaCobranca } from './fila';

/** The companies whose fees are overdue. */

const SITE = 'https://agenda.exemplo.com.br';

/** What a company owes, and what a message to it can tell. */
function dividaDe(plataforma: Plataforma, empresa: EmpresaLocal) {
  const dias = diasEmAtraso(plataforma, empresa);
  const vencidas = mensalidadesDe(plataforma, empresa).filter(({ status }) => status === 'vencido');
  // Only fees with the status vencido are summed, and the one sum serves as both em_atraso_total
  // and em_aberto_total; a pending fee shows in neither.
  const atraso = somar(vencidas, ({ valor }) => valor);
  return {
    empresa_id: empresa.id,
    nome: empresa.nome,
    logo_url: empresa.logo_url,
    responsavel_nome: empresa.responsavel_nome,
    responsavel_telefone: empresa.responsavel_telefone,
    whatsapp: empresa.responsavel_telefone,
    whatsapp_valido: temWhatsapp(empresa.responsavel_telefone),
    assinatura_status: empresa.assinatura_status,
    em_atraso_total: atraso,
    em_aberto_total: atraso,
    valor_mensal: empresa.valor_cliente_final,
    dias_atraso: dias,
    vencimento_mais_antigo: dias ? empresa.proxima_cobranca_em : null,
    proxima_cobranca_em: empresa.proxima_cobranca_em,
    ultima_cobranca_em: ultimaCobranca(plataforma, empresa.id),
    pix_copia_cola:
      dias && empresa.assinatura_status !== 'bloqueada'
        ? `00020126580014br.gov.bcb.pix0136${empresa.slug}5204000053039865802BR6304A1F2`
        : null,
    url_painel: `${SITE}/${empresa.slug}/login.html`,
  } satisfies EmpresaInadimplente;
}

/**
 * map and filter build a new array, so the sort leaves the platform's list alone. The longest
 * overdue come first.
 */
const inadimplentes = (plataforma: Plataforma) =>
  empresas(plataforma)
    .map((empresa) => dividaDe(plataforma, empresa))
    .filter((divida) => divida.dias_atraso > 0)
    .sort((a, b) => b.dias_atraso - a.dias_atraso);

function resumoInadimplencia(plataforma: Plataforma) {
  const lista = inadimplentes(plataforma);
  return {
    total: lista.length,
    valor_em_atraso: somar(lista, ({ em_atraso_total }) => em_atraso_total),
    sem_whatsapp: lista.filter(({ whatsapp_valido }) => !whatsapp_valido).length,
  };
}

export const rotasInadimplentes: Rota[] = rotas(['dono'], '/api/mobile-dono', {
  'GET /inadimplentes': ({ plataforma }) => ({
    success: true,
    resumo: resumoInadimplencia(plataforma),
    empresas: inadimplentes(plataforma),
  }),
});

/** Fills a message's placeholders for one company. */
export function preencher(plataforma: Plataforma, texto: string, empresa: EmpresaLocal): string {
  const divida = dividaDe(plataforma, empresa);
  // The oldest overdue date wins, then the next charge, then today. It has to be a plain year,
  // month and day joined by hyphens, as the parts are merely reversed and joined with slashes.
  const data = (divida.vencimento_mais_antigo ?? divida.proxima_cobranca_em ?? dia(plataforma)).split('-');
  // A company that owes nothing gets its monthly fee as valor, so a fee of 149.9 reads R$ 149,90.
  // Without a Pix code, as when it is up to date or blocked, the text points to the panel instead.
  const valores: Record<string, string> = {
    responsavel: divida.responsavel_nome.split(' ')[0] || 'tudo bem',
    empresa: divida.nome,
    valor: `R$ ${(divida.em_aberto_total || divida.valor_mensal).toFixed(2).replace('.', ',')}`,
    vencimento: data.reverse().join('/'),
    dias_atraso: String(divida.dias_atraso),
    pix: divida.pix_copia_cola
      ? `Pix copia e cola:\n${divida.pix_copia_cola}`
      : `Para pagar, acesse o painel da sua empresa, menu Assinatura, e gere o Pix: ${divida.url_painel}`,
    link: divida.url_painel,
  };
  // An unknown name stays as typed, braces included. The text is gone through once, so braces
  // inside a filled-in value are left as they are.
  return texto.replace(/\{(\w+)\}/g, (como, nome: string) => valores[nome] ?? como).trim();
}
