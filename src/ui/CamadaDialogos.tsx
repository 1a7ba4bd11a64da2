/*
 * Shows the first dialog of a queue outside React. An answer only hides it; once it has vanished,
 * `concluir` gets the request and the answer.
 */
import { useState, useSyncExternalStore } from 'react';
import { Dialogo } from './Dialogo';
import { filaDialogos, type Pedido } from './dialogos';

/** Shows what `useDialogos` asks for. Mounted once, in the root layout. */
export function CamadaDialogos() {
  const [atual] = useSyncExternalStore(filaDialogos.ouvir, filaDialogos.ler, filaDialogos.ler);
  return atual ? <DialogoPedido key={atual.id} pedido={atual} /> : null;
}

function DialogoPedido({ pedido }: { pedido: Pedido }) {
  // Wrapped in an object, so that an answer of `undefined` or `false` still counts as given.
  const [resposta, setResposta] = useState<{ valor: unknown } | null>(null);
  // The first answer stays: a second tap while it closes changes nothing.
  const responder = (valor: unknown) => setResposta((anterior) => anterior ?? { valor });
  return (
    <Dialogo
      visivel={!resposta}
      tipo={pedido.tipo}
      icone={pedido.icone}
      titulo={pedido.titulo}
      mensagem={pedido.mensagem}
      acoes={pedido.opcoes.map(({ valor, texto, tom }) => ({ texto, tom, aoTocar: () => responder(valor) }))}
      aoPedirFechar={() => responder(pedido.aoVoltar)}
      aoSumir={() => filaDialogos.concluir(pedido, resposta?.valor)}
    />
  );
}
