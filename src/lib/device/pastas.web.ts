/** The browser saves to its own downloads folder, so there is nothing to cancel. */
export async function gravarTextoEmPastaEscolhida(
  nome: string,
  texto: string,
  tipoMime: string,
): Promise<'gravado' | 'cancelado'> {
  const endereco = URL.createObjectURL(new Blob([texto], { type: tipoMime }));
  const link = document.createElement('a');
  link.href = endereco;
  link.download = nome;
  link.click();
  setTimeout(() => URL.revokeObjectURL(endereco), 60_000);
  return 'gravado';
}
