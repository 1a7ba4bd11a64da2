/*
 * Answers the setup assistant, through which a new administrator fills in the company, its opening
 * hours, a first service and the team. Progress is never sent in as a number: the handlers write
 * to the same state as the ordinary screens, and situacao reads it back from there. Most of the
 * work is borrowed from the catalogue, team and image modules, with the fields that the assistant
 * doesn't ask for filled in here. Opening hours should come before a professional's hours, which
 * are copied from them when none are sent.
 */
import { semAcentos } from '@/lib/texto';
import { lerDinheiro } from '@/lib/dinheiro';

import { catalogo } from '../catalogo/amostra';
import { lerCategoria, lerServico } from '../catalogo/rotas';
import { configuracoes } from '../configuracoes/amostra';
import { pagina } from '../configuracoes/pagina';
import { equipe } from '../equipe/amostra';
import { salvar as salvarProfissional, salvarDia } from '../equipe/rotas';
import { guardarImagem } from '../imagens/rotas';
import type { Estado } from '../nucleo/estado';
import { incluir, ligado } from '../nucleo/registros';
import { ADMIN, exigir, exigirTexto, falhar, rotas, type Rota } from '../nucleo/rotas';
import { temWhatsapp } from '../nucleo/textos';
import { empresaDoSlug } from '../plataforma/empresas';
import { usuarioDoLogin } from '../plataforma/usuarios';
import { mudarPassos, passos, situacao } from './situacao';

/**
 * Maps the upload's :tipo to the folder it is stored in. A type without an entry is answered with
 * 404.
 */
const PASTAS: Record<string, string> = {
  logo: 'empresa',
  servico: 'servicos',
  profissional: 'profissionais',
};

/** "ana.beatriz", with the company's name behind it where somebody else has that one. */
function loginLivre(estado: Estado, nome: string): string {
  // A name without a single letter or digit gives no match, so the login starts from
  // "profissional".
  const partes = semAcentos(nome).match(/[a-z0-9]+/g) ?? ['profissional'];
  // Keeps the first and the last word: parts ana, clara, beatriz give "ana.beatriz". A one-word
  // name has nothing after slice(1) and stays "ana".
  const base = [partes[0], ...partes.slice(1).slice(-1)].join('.');
  // Looks at the platform's logins as well as this team's records, because a login must be unique
  // across companies.
  const ocupado = (login: string) =>
    usuarioDoLogin(estado.plataforma, login) || equipe(estado).profissionais.some((p) => p.login === login);
  let login = base;
  // In the company studio-aurora a taken "ana" becomes "ana.studio-aurora", then
  // "ana.studio-aurora2", "ana.studio-aurora3" and so on until one is free.
  for (let vez = 1; ocupado(login); vez++) login = `${base}.${estado.slug}${vez > 1 ? vez : ''}`;
  return login;
}

/** The company's own week: from the first opening to the last closing, with the gap between as the break. */
function semanaDaEmpresa(estado: Estado) {
  return Array.from({ length: 7 }, (_, dia_semana) => {
    // filter makes a new array, so the sort leaves the stored opening hours in their own order.
    // Comparing the hours as text works as long as they are zero-padded: "09:00" comes before
    // "13:00".
    const faixas = pagina(estado)
      .horarios.filter((h) => h.dia_semana === dia_semana)
      .sort((a, b) => a.hora_inicio.localeCompare(b.hora_inicio));
    if (!faixas.length) return { dia_semana, ativo: 0 };
    // Ranges 09:00–12:00 and 13:00–18:00 become one day of 09:00–18:00 with a break of
    // 12:00–13:00. A single range has no break, so both ends of it are null.
    return {
      dia_semana,
      ativo: 1,
      hora_inicio: faixas[0]?.hora_inicio,
      hora_fim: faixas.at(-1)?.hora_fim,
      intervalo_inicio: faixas.length > 1 ? faixas[0]?.hora_fim : null,
      intervalo_fim: faixas[1]?.hora_inicio ?? null,
    };
  });
}

export const rotasPrimeirosPassos: Rota[] = rotas(ADMIN, '/:slug/mobile-admin/onboarding', {
  'GET /status': ({ estado }) => situacao(estado),
  'PUT /estado': ({ estado, corpo }) => {
    mudarPassos(estado, corpo);
    return situacao(estado);
  },
  'PUT /empresa': ({ estado, plataforma, corpo }) => {
    const nome = exigirTexto(corpo.nome, 'Informe o nome da empresa.');
    if (!temWhatsapp(corpo.whatsapp)) {
      return falhar(422, 'Informe o WhatsApp com DDD.');
    }
    const { empresa } = configuracoes(estado);
    // The default applies only when logo_url is left out, which keeps the present logo; an
    // explicit null takes it away.
    const { whatsapp, logo_url = empresa.logo_url } = corpo;
    Object.assign(empresa, { nome, nome_exibicao: nome, whatsapp, logo_url });
    // The platform keeps its own record of the company, so the name has to be changed in both
    // places.
    Object.assign(empresaDoSlug(plataforma, estado.slug)!, { nome });
    passos(estado).empresaSalva = true;
    return { success: true };
  },
  'PUT /horarios-funcionamento': ({ estado, corpo }) => {
    if (!corpo.horarios?.length) return falhar(422, 'Informe pelo menos um horário.');
    // Replaces the whole week; a day that isn't in the list is closed from now on.
    pagina(estado).horarios = corpo.horarios;
    return { success: true };
  },
  'POST /categorias': ({ estado, corpo }) =>
    incluir(catalogo(estado).categorias, { visual_id: null, ...lerCategoria(corpo) }),
  'POST /servicos': ({ estado, corpo }) => {
    const preco = lerDinheiro(String(corpo.preco ?? ''));
    if (preco === null || Number.isNaN(preco)) return falhar(422, 'Preço inválido.');
    // Drops the id that lerServico gives, so that incluir's own is the one stored and returned.
    const { id: _id, ...servico } = lerServico(estado, { ...corpo, preco, ativo: 1 } as never, 0);
    return { success: true, id: incluir(catalogo(estado).servicos, servico).id };
  },
  'POST /profissionais': (pedido) => {
    const { estado, corpo } = pedido;
    // The login is settled before saving, and its place after the spread below means that a login,
    // status or access type in the body is overridden.
    const login = loginLivre(estado, exigirTexto(corpo.nome, 'Informe o nome do profissional.'));
    const { profissional } = salvarProfissional(
      { ...pedido, corpo: { ...corpo, login, ativo: 1, tipo_acesso: 'profissional' } },
      null,
    );
    return { id: profissional.id, nome: profissional.nome, login };
  },
  'POST /profissionais/:id/horarios': ({ estado, params, corpo }) => {
    const { id } = exigir(equipe(estado).profissionais, params.id, 'Profissional não encontrado.');
    // Only a missing list falls back to the company's week. An empty one is taken as sent and ends
    // in the 422 below.
    const semana: { ativo?: unknown }[] = corpo.jornadas ?? semanaDaEmpresa(estado);
    if (!semana.some((linha) => ligado(linha.ativo))) {
      return falhar(422, 'Informe antes o horário de funcionamento da empresa.');
    }
    // Runs after the check, so a week without a working day changes nothing. profissional_id comes
    // last, so a row can't name somebody else.
    for (const linha of semana) salvarDia(estado, { ...linha, profissional_id: id } as never);
    return { success: true };
  },
  'POST /upload/:tipo': ({ plataforma, params, arquivos }) => {
    const pasta = PASTAS[params.tipo ?? ''];
    if (!pasta) return falhar(404, 'Tipo de imagem desconhecido.');
    const foto = arquivos.find((a) => a.campo === 'foto');
    return { success: true, url: guardarImagem(plataforma, params.slug ?? null, pasta, foto) };
  },
});
