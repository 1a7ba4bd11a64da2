import { abrirDialogo } from './dialogoNavegador';
import type { OpcoesData, OpcoesHora } from './seletorDataHora';

export type { OpcoesData, OpcoesHora } from './seletorDataHora';

export function escolherData({ valor, minimo, maximo }: OpcoesData = {}): Promise<string | null> {
  return perguntar('date', 'Data', { value: valor, min: minimo, max: maximo });
}

export function escolherHora({ valor, intervaloMinutos = 1 }: OpcoesHora = {}): Promise<string | null> {
  return perguntar('time', 'Hora', { value: valor?.slice(0, 5), step: String(intervaloMinutos * 60) });
}

async function perguntar(
  tipo: 'date' | 'time',
  nome: string,
  atributos: Record<string, string | null | undefined>,
): Promise<string | null> {
  const campo = document.createElement('input');
  campo.type = tipo;
  campo.setAttribute('aria-label', nome);
  for (const [atributo, valor] of Object.entries(atributos)) {
    if (valor) campo.setAttribute(atributo, valor);
  }
  if (!campo.value) {
    const agora = new Date();
    if (tipo === 'date') campo.valueAsNumber = agora.getTime() - agora.getTimezoneOffset() * 60_000;
    else
      campo.value = `${agora.getHours()}`.padStart(2, '0') + `:${`${agora.getMinutes()}`.padStart(2, '0')}`;
  }
  const escolhido = await abrirDialogo({
    papel: 'dialog',
    titulo: tipo === 'date' ? 'Escolha a data' : 'Escolha a hora',
    conteudo: campo,
    botoes: ['Cancelar', 'Confirmar'],
    aoEscapar: 0,
  });
  return escolhido === 1 && campo.value ? campo.value : null;
}
