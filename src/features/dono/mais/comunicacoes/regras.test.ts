/*
 * Checks in which cases a notice, once saved with a change, is offered to its readers again.
 */
import type { ComunicacaoDono, DadosComunicacao } from '@/services/dono/conteudo';

import { lidaComOutroTexto, prepararComunicacao, rascunhoDe } from './regras';

/**
 * Months count from 0, so 2 is March: a start on the 19th lies ahead, an expiry on the 10th has
 * passed.
 */
const AGORA = new Date(2026, 2, 18, 10);
/**
 * The title's last space gets trimmed on saving; the row without changes shows that this isn't new
 * text.
 */
const NO_AR = { id: 1, titulo: 'Aviso ', conteudo: 'Dia 19', ativo: 1, total_visualizacoes: '3' };

test.each<[Partial<ComunicacaoDono>, Partial<DadosComunicacao>, boolean]>([
  [{}, { conteudo: 'Dia 20' }, true],
  [{}, { subtitulo: 'Corrigido' }, true],
  [{}, {}, false],
  [{}, { fixado: true, destino: 'app' }, false],
  [{ total_visualizacoes: 0 }, { conteudo: 'Dia 20' }, false],
  [{}, { conteudo: 'Dia 20', ativo: false }, false],
  [{}, { conteudo: 'Dia 20', publicado_em: '2026-03-19 08:00' }, false],
  [{ expira_em: '2026-03-10 08:00' }, { conteudo: 'Dia 20' }, false],
])('a notice %j, saved with %j, is offered to its readers again: %s', (mais, mudanca, oferece) => {
  const antes = { ...NO_AR, ...mais };
  const salva = { ...(prepararComunicacao(rascunhoDe(antes), '') as DadosComunicacao), ...mudanca };
  expect(lidaComOutroTexto(antes, salva, AGORA)).toBe(oferece);
});
