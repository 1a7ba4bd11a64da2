import { useEffect, useRef } from 'react';

import { aoTocar, noAplicativoGenerico, ultimoToque, type ToqueNotificacao } from '@/lib/device/notificacoes';

/** A tap older than this was for an earlier visit. */
const RECENTE_MS = 120_000;

/** The company that a tapped notification tells of; null for any other notification. */
export function empresaDoToque(toque: ToqueNotificacao | null): number | null {
  const { tipo, empresa_id } = toque?.notification.request.content.data ?? {};
  return (tipo === 'empresa_cadastrada' && Number(empresa_id)) || null;
}

/** The tap that opened the app: `date` is when its notification came, in milliseconds. */
export function empresaDoToqueRecente(toque: ToqueNotificacao | null, agora: number): number | null {
  const { date } = toque?.notification ?? {};
  return date && agora - date < RECENTE_MS ? empresaDoToque(toque) : null;
}

/** A notification about a new company opens it. */
export function useToqueNotificacao(abrirEmpresa: (id: number) => void) {
  const atual = useRef(abrirEmpresa);
  useEffect(() => {
    atual.current = abrirEmpresa;
  });
  useEffect(() => {
    if (noAplicativoGenerico()) return;
    const abrir = (id: number | null) => id !== null && atual.current(id);
    let parar = () => {};
    let aberta = true;
    ultimoToque()
      .then((toque) => aberta && abrir(empresaDoToqueRecente(toque, Date.now())))
      .catch(() => undefined);
    try {
      parar = aoTocar((toque) => abrir(empresaDoToque(toque)));
    } catch {
      // Without notifications the console works all the same.
    }
    return () => {
      aberta = false;
      parar();
    };
  }, []);
}
