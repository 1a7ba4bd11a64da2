import { useState } from 'react';

import { useAcoesPainel } from '@/components/tela/useAcoesPainel';
import { useCargaPainel } from '@/components/tela/useCargaPainel';
import { usePerguntaAoSair } from '@/components/tela/usePerguntaAoSair';
import type { Falta } from '@/lib/falta';
import { ligado } from '@/lib/valores';
import { listarProfissionaisAdminMobile, type Profissional } from '@/services/admin/equipe';
import {
  listarBloqueiosProfissionaisAdminMobile,
  listarJornadasProfissionaisAdminMobile,
  type BloqueioProfissional,
  type JornadaProfissional,
} from '@/services/admin/jornadas';
import { verificarAcessoPainel } from '@/services/sessao/guardaPainel';
import { dialogos } from '@/ui/dialogos/dialogos';
import { perguntarSair } from '@/ui/dialogos/perguntarSair';

import { ordenarEquipe } from '../equipe';
import { diasFeitos, type DiaJornadaEditor, type DiasMudados } from '../semana';
import { ordenarBloqueios } from './excecoes';
import { comDias, comTurnos, expedienteDe } from './expediente';

interface Jornadas {
  profissionais: Profissional[];
  jornadas: JornadaProfissional[];
  bloqueios: BloqueioProfissional[];
  /** Whose single day was saved since this load. */
  diaSalvoDe?: number;
  /** The same, of the load before: he stays on screen in this one, also when he was switched off meanwhile. */
  fica?: number;
}

/** How an editor says what keeps it from being saved. */
export const dizerFalta = ({ mensagem }: Pick<Falta, 'mensagem'>) =>
  dialogos.avisar({ tipo: 'warning', titulo: 'Atenção', mensagem });
export const atencao = (mensagem: string) => void dizerFalta({ mensagem });

const SEM_SESSAO = 'Sessão inválida. Faça login novamente.';

/** The active team's hours and absences, and whose are shown. */
export function useJornadas() {
  const carga = useCargaPainel({
    chave: ['jornadas'],
    guarda: () => verificarAcessoPainel({ papel: 'admin' }),
    carregar: async ({ slug, token }, antes: Jornadas | undefined): Promise<Jornadas> => {
      const [profissionais, jornadas, bloqueios] = await Promise.all([
        listarProfissionaisAdminMobile(slug, token).then(ordenarEquipe),
        listarJornadasProfissionaisAdminMobile(slug, token),
        listarBloqueiosProfissionaisAdminMobile(slug, token),
      ]);
      return { profissionais, jornadas, bloqueios, fica: antes?.diaSalvoDe };
    },
    falha: 'Erro ao carregar jornadas.',
  });
  const acoes = useAcoesPainel(carga);
  const [escolhido, setEscolhido] = useState<number | null>(null);
  /** The weekdays that were touched and not applied, of the person on screen: they lie over whatever is read. */
  const [editados, setEditados] = useState<DiasMudados>({});

  const { profissionais = [], jornadas = [], bloqueios = [] } = carga.dados ?? {};
  const ativos = profissionais.filter((p) => ligado(p.ativo));
  const aoAlcance = escolhido !== null && carga.dados?.fica === escolhido ? profissionais : ativos;
  const selecionado = aoAlcance.find((p) => Number(p.id) === escolhido) ?? ativos[0];
  const id = Number(selecionado?.id) || 0;
  // Whoever is on screen by default stays, also when a reload brings the team in another order.
  if (id && id !== escolhido) {
    setEscolhido(id);
    setEditados({});
  }
  const dele = (registro: { profissional_id: number }) => Number(registro.profissional_id) === id;
  const jornadasDele = jornadas.filter(dele).sort((a, b) => Number(a.dia_semana) - Number(b.dia_semana));
  const lidos = expedienteDe(jornadasDele);
  const dias = comTurnos(lidos, editados);
  const mudados = diasFeitos(lidos, dias);
  const perda = Object.keys(mudados).length ? 'O expediente que você mudou ainda não foi aplicado.' : null;
  usePerguntaAoSair(perda);

  /** What was changed and not applied is this person's alone. */
  async function escolher(outro: number) {
    if (outro === id || (perda && !(await perguntarSair(perda)))) return;
    setEditados({});
    setEscolhido(outro);
  }

  async function lerHoras() {
    const { slug, token } = carga.acesso!;
    const lidas = await listarJornadasProfissionaisAdminMobile(slug, token);
    carga.trocar((antes) => ({ ...antes, jornadas: lidas }));
    return lidas;
  }

  return {
    carga,
    acoes,
    ativos,
    selecionado,
    id,
    escolher,
    jornadas: jornadasDele,
    bloqueios: ordenarBloqueios(bloqueios.filter(dele)),
    /** Their week as it is stored. */
    lidos,
    /** The weekly editor's rows; they outlive its closing. */
    dias,
    mudarDia: (dia: DiaJornadaEditor) => setEditados((antes) => ({ ...antes, [dia.dia_semana]: dia })),
    /** Those that were touched. They are saved. */
    editados,
    /** Those that differ from the stored ones. */
    mudados,
    esquecerDesfeitos: () => setEditados(mudados),
    lerHoras,
    /** What is saved of these changes: a colleague may have changed the rest since the editor was opened. */
    lerSemana: async (mudados: DiasMudados) =>
      comTurnos(expedienteDe((await lerHoras()).filter(dele)), mudados),
    /** Puts in the weekdays that were just saved, with whose single day it was. */
    trocarHoras: (salvas: JornadaProfissional[], diaSalvoDe?: number) => {
      const dias = new Set(salvas.map(({ dia_semana }) => Number(dia_semana)));
      setEditados((antes) =>
        Object.fromEntries(Object.entries(antes).filter(([dia]) => !dias.has(Number(dia)))),
      );
      carga.trocar((antes) => ({ ...antes, jornadas: comDias(antes.jornadas, salvas), diaSalvoDe }));
    },
    /** Who writes, and for whom; says what is missing. */
    exigir: () => {
      if (!carga.acesso) atencao(SEM_SESSAO);
      else if (!id) atencao('Selecione um profissional.');
      else return { ...carga.acesso, id };
      return null;
    },
  };
}

export type TelaJornadas = ReturnType<typeof useJornadas>;
