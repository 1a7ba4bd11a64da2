import { abrirDialogo } from './dialogoNavegador';
import type { OpcoesData } from './seletorData';

export type { OpcoesData } from './seletorData';

export async function escolherData({ valor, minimo, maximo }: OpcoesData = {}): Promise<string | null> {
  const campo = document.createElement('input');
  campo.type = 'date';
  campo.setAttribute('aria-label', 'Data');
  for (const [atributo, dia] of Object.entries({ value: valor, min: minimo, max: maximo })) {
    if (dia) campo.setAttribute(atributo, dia);
  }
  if (!campo.value) {
    const agora = new Date();
    campo.valueAsNumber = agora.getTime() - agora.getTimezoneOffset() * 60_000;
  }
  const escolhido = await abrirDialogo({
    papel: 'dialog',
    titulo: 'Escolha a data',
    conteudo: campo,
    botoes: ['Cancelar', 'Confirmar'],
    aoEscapar: 0,
  });
  return escolhido === 1 && campo.value ? campo.value : null;
}
