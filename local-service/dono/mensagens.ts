/*
 * Lets the owner choose an audience, preview a message, send it, and follow or cancel it. publico
 * turns the filter into companies for both preview and send, each time from the current data, so
 * the two can differ if a company changes in between. preencher writes one text per company and
 * programar queues them; the reading routes only format what fila holds. The placeholders offered
 * in MODELOS have to match the names preencher knows, or they would reach the company unfilled.
 */
import type { PublicoEnvio } from '@/services/dono/mensagens';

import type { Plataforma } from '../nucleo/estado';
import { exigir, exigirTexto, falhar, rotas, type Pedido, type Rota } from '../nucleo/rotas';
import { temWhatsapp } from '../nucleo/textos';
import { empresas, type EmpresaLocal } from '../plataforma/empresas';
import { diasEmAtraso } from '../plataforma/mensalidades';
import { cancelar, comoDestinos, comoEnvio, envios, programar } from './fila';
import { preencher } from './inadimplentes';
import { conectado } from './whatsapp';

/** Collections and campaigns to the companies: whom they reach, what each reads, and how far they have come. */

const MODELOS = {
  cobranca_padrao:
    'Olá, {responsavel}! A mensalidade de {empresa}, no valor de {valor}, venceu em {vencimento}.\n\n{pix}\n\nSe já pagou, é só avisar por aqui. Obrigado!',
  variaveis: [
    { chave: '{responsavel}', descricao: 'Primeiro nome' },
    { chave: '{empresa}', descricao: 'Nome da empresa' },
    { chave: '{valor}', descricao: 'Valor em aberto' },
    { chave: '{vencimento}', descricao: 'Vencimento' },
    { chave: '{dias_atraso}', descricao: 'Dias em atraso' },
    { chave: '{pix}', descricao: 'Pix copia e cola' },
    { chave: '{link}', descricao: 'Painel da empresa' },
  ],
};

/**
 * A missing or unknown publico matches no company.
 */
function publico(plataforma: Plataforma, filtro: Pedido['corpo'] = {}): EmpresaLocal[] {
  const { publico: qual, status = [], parceiro_id, empresa_ids = [] } = filtro;
  return empresas(plataforma).filter((empresa) => {
    // Hand-picked companies skip the partner filter; the other audiences are narrowed by it first.
    // Ids are compared strictly, so they must come as numbers.
    if (qual === 'selecionadas') return empresa_ids.includes(empresa.id);
    if (parceiro_id && empresa.parceiro_id !== parceiro_id) return false;
    if (qual === 'inadimplentes') return diasEmAtraso(plataforma, empresa) > 0;
    return qual === 'status' ? status.includes(empresa.assinatura_status) : qual === 'todas';
  });
}

const alcancavel = (empresa: EmpresaLocal) => temWhatsapp(empresa.responsavel_telefone);

const oEnvio = ({ plataforma, params }: Pedido) =>
  exigir(envios(plataforma), params.id, 'Envio não encontrado.');

export const rotasMensagens: Rota[] = rotas(['dono'], '/api/mobile-dono/mensagens', {
  'GET /modelos': () => ({ success: true, ...MODELOS }),
  'POST /publico': ({ plataforma, corpo }): PublicoEnvio => {
    const quem = publico(plataforma, corpo.filtro);
    const alcancadas = quem.filter(alcancavel);
    // A reachable company is preferred as the example, since it is one that would get the message;
    // without one, the first of the audience still shows the wording.
    const exemplo = alcancadas[0] ?? quem[0];
    return {
      validos: alcancadas.length,
      sem_whatsapp: quem.filter((e) => !alcancavel(e)).map(({ nome }) => ({ nome })),
      previa: exemplo
        ? { empresa_nome: exemplo.nome, texto: preencher(plataforma, String(corpo.mensagem ?? ''), exemplo) }
        : null,
    };
  },
  'GET ': ({ plataforma }) => ({
    success: true,
    envios: [...envios(plataforma)].reverse().map((envio) => comoEnvio(plataforma, envio)),
  }),
  'POST ': ({ plataforma, corpo, usuario }) => {
    const mensagem = exigirTexto(corpo.mensagem, 'Escreva a mensagem.');
    if (!conectado(plataforma)) {
      const extras = { code: 'WHATSAPP_DESCONECTADO' };
      return falhar(409, 'O WhatsApp da plataforma está desconectado.', extras);
    }
    // Companies without a valid number are left out: 5 chosen with 2 of them unreachable make 3
    // destinations.
    const quem = publico(plataforma, corpo.filtro).filter(alcancavel);
    if (!quem.length) return falhar(422, 'Nenhuma empresa do público tem WhatsApp válido.');
    // Anything but cobranca becomes campanha. The type matters later, as ultimaCobranca looks only
    // at collections.
    const tipo = corpo.tipo === 'cobranca' ? 'cobranca' : 'campanha';
    // Each text is fixed here, so a company that pays while its message waits still reads the
    // amount of this moment.
    const envio = programar(plataforma, {
      tipo,
      titulo: String(corpo.titulo ?? '').trim() || (tipo === 'cobranca' ? 'Cobrança' : 'Campanha'),
      criado_por_nome: usuario.nome,
      destinos: quem.map((e) => ({
        empresa_id: e.id,
        empresa_nome: e.nome,
        telefone: e.responsavel_telefone,
        mensagem: preencher(plataforma, mensagem, e),
      })),
    });
    return { success: true, envio: comoEnvio(plataforma, envio) };
  },
  'GET /:id': (pedido) => {
    const envio = oEnvio(pedido);
    const { plataforma } = pedido;
    // comoEnvio leaves the destinations out, so they are added here in their own format.
    return {
      success: true,
      envio: { ...comoEnvio(plataforma, envio), destinos: comoDestinos(plataforma, envio) },
    };
  },
  'POST /:id/cancelar': (pedido) => ({
    success: true,
    cancelados: cancelar(pedido.plataforma, oEnvio(pedido)),
  }),
});
