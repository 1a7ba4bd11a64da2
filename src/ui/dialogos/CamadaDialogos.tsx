/*
 * Renders the head of the dialog queue and feeds its answer back. An answer only hides the dialog;
 * once it has left the screen, `concluir` drops the request and settles its promise, and the next
 * head mounts under a new key with fresh state.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { CamadaToast } from '../base/CamadaToast';
import { Dialogo } from '../base/Dialogo';
import { filaDialogos, type Pedido } from './dialogos';
import { useFecharSozinho } from '../base/prazo';

/** Shows what `dialogos` asks for. Mounted once, in the root layout, above the screens. */
export function CamadaDialogos() {
  const [atual] = useSyncExternalStore(filaDialogos.ouvir, filaDialogos.ler, filaDialogos.ler);
  return (
    <>
      <CamadaToast />
      {atual && <DialogoPedido key={atual.id} pedido={atual} />}
    </>
  );
}

function DialogoPedido({ pedido }: { pedido: Pedido }) {
  const [resposta, setResposta] = useState<{ valor: unknown } | null>(null);
  // The first answer stands: a second tap or the timer, arriving while the dialog leaves, changes
  // nothing.
  const responder = (valor: unknown) => setResposta((anterior) => anterior ?? { valor });
  useEffect(() => filaDialogos.mostrou(pedido), [pedido]);
  // A request that gave way closes without an answer, and `aoSumir` then gives `aoVoltar`.
  const visivel = !resposta && !pedido.cedeu;
  useFecharSozinho(visivel ? pedido.duracao : undefined, () => responder(pedido.aoVoltar));
  return (
    <Dialogo
      visivel={visivel}
      tipo={pedido.tipo}
      icone={pedido.icone}
      titulo={pedido.titulo}
      sobretitulo={pedido.sobretitulo}
      mensagem={pedido.mensagem}
      acoes={pedido.opcoes.map(({ valor, ...tecla }) => ({ ...tecla, aoTocar: () => responder(valor) }))}
      aoPedirFechar={() => responder(pedido.aoVoltar)}
      // Neither a question nor what stays until it was read is put away by a slip.
      foraFecha={pedido.opcoes.length === 1 && pedido.duracao !== undefined}
      aoSumir={() => filaDialogos.concluir(pedido, resposta ? resposta.valor : pedido.aoVoltar)}
    />
  );
}
