/** The browser saves to its own downloads folder, so there is nothing to cancel. */
export async function gravarTextoEmPastaEscolhida(
  nome: string,
  texto: string,
  tipoMime: string,
): Promise<'gravado' | 'cancelado'> {
  const endereco = URL.createObjectURL(new Blob([texto], { type: tipoMime }));
  const link = document.createElement('a');
  link.href = endereco;
  // The phone adds the type's ending to a name without one; so does this.
  link.download = /\.\w+$/.test(nome) ? nome : `${nome}.${tipoMime.split('/')[1]}`;
  link.click();
  setTimeout(() => URL.revokeObjectURL(endereco), 60_000);
  return 'gravado';
}
