import { useState, type ReactNode } from 'react';

interface Props {
  coberto: boolean;
  children: ReactNode;
}

/** A page under an open section isn't drawn anew with each key typed there, only once it comes to light again. */
export function Coberto({ coberto, children }: Props) {
  const [mostrado, setMostrado] = useState(children);
  if (!coberto && mostrado !== children) setMostrado(children);
  return coberto ? mostrado : children;
}
