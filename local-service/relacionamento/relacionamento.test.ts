/*
 * Sends everything due on a fixed Wednesday through the app's own services, then checks the
 * counters, the candidates and the coupon.
 */
import {
  enviarAgoraRelacionamento,
  listarEnviosRelacionamento,
  previaRelacionamento,
} from '@/services/relacionamento';
import { listarCupons } from '@/services/cupons';

import { usarServico } from '../paraTestes';

const servico = usarServico({ agora: '2026-03-18T10:07:00-03:00' });

test('today’s messages go out once, each with its own coupon', async () => {
  const { slug, token } = servico.sessao('admin');
  const acesso = [slug as string, token] as const;
  const antes = await previaRelacionamento(...acesso);
  const devidos = Object.values(antes.por_tipo!).reduce((soma, tipo) => soma + tipo!.candidatos!, 0);
  expect(devidos).toBeGreaterThan(2);
  await enviarAgoraRelacionamento(...acesso);
  const depois = await previaRelacionamento(...acesso);
  // Holds only while the sample's daily limit leaves room for all who are due.
  expect(depois.enviados_hoje).toBe(antes.enviados_hoje! + devidos);
  // Whoever just got a message counts as recent and leaves the list.
  expect(depois.por_tipo!.aniversario!.candidatos).toBe(0);
  const { envios } = await listarEnviosRelacionamento(...acesso);
  // Newest first, so this is the latest code generated.
  const codigo = envios!.find(({ cupom_codigo }) => cupom_codigo)!.cupom_codigo;
  const { cupons } = await listarCupons(...acesso);
  expect(cupons.find((cupom) => cupom.codigo === codigo)).toMatchObject({ origem: 'automatica' });
});
