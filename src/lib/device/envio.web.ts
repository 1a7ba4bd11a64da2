import type { ArquivoParaEnviar, RespostaEnvio } from './envio';

export type { ArquivoParaEnviar, RespostaEnvio } from './envio';

export async function enviarArquivo(envio: ArquivoParaEnviar): Promise<RespostaEnvio> {
  const conteudo = await (await fetch(envio.uri)).blob();
  const formulario = new FormData();
  for (const [campo, valor] of Object.entries(envio.campos ?? {})) formulario.append(campo, valor);
  formulario.append(envio.campo, new Blob([conteudo], { type: envio.tipo }), envio.nome ?? 'arquivo');
  const resposta = await fetch(envio.url, { method: 'POST', headers: envio.cabecalhos, body: formulario });
  return { status: resposta.status, corpo: await resposta.text() };
}

export function apagarCopia(uri: string): void {
  if (uri.startsWith('blob:')) URL.revokeObjectURL(uri);
}

/** The browser keeps none. */
export function apagarSobras(): void {}
