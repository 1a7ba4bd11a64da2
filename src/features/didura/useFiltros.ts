import { router, useLocalSearchParams } from 'expo-router';
import { useReducer, useState } from 'react';

import type { InicioNovo } from './contexto';
import { diaDaRota, filtrosIniciais, parametrosDaRota, reduzirFiltros, type EventoFiltros } from './filtros';

const texto = (valor: string | string[] | undefined): string =>
  String((Array.isArray(valor) ? valor[0] : valor) ?? '').trim();

/** The list's filters. The route keeps the day and the professional, and may change them from outside. */
export function useFiltros(hoje: string) {
  const parametros = useLocalSearchParams();
  const data = texto(parametros.data);
  const profissionalId = texto(parametros.profissionalId);
  const profissionalNome = texto(parametros.profissionalNome);
  const [filtros, enviar] = useReducer(reduzirFiltros, null, () =>
    filtrosIniciais({ data, profissionalId, profissionalNome }, hoje),
  );

  // Only a change of the route counts: its day would otherwise undo every later choice.
  const [lida, setLida] = useState({ data, profissionalId, profissionalNome });
  if (lida.data !== data) {
    setLida({ ...lida, data });
    const dia = diaDaRota(data);
    if (dia && dia !== filtros.dataDidura) enviar({ tipo: 'dia', data: dia });
  } else if (lida.profissionalId !== profissionalId || lida.profissionalNome !== profissionalNome) {
    setLida({ data, profissionalId, profissionalNome });
    enviar({ tipo: 'profissional', id: profissionalId, nome: profissionalNome });
  }

  // Past midnight "today" is another day; one that was chosen on purpose stays.
  const [diaLido, setDiaLido] = useState(hoje);
  if (diaLido !== hoje) {
    setDiaLido(hoje);
    if (!filtros.todosOsDias && filtros.dataDidura === diaLido) enviar({ tipo: 'dia', data: hoje });
  }

  function mudar(evento: EventoFiltros, ehAdmin: boolean) {
    enviar(evento);
    const antes = parametrosDaRota(filtros, ehAdmin);
    const depois = parametrosDaRota(reduzirFiltros(filtros, evento), ehAdmin);
    // A professional's agenda is reopened on a day, even when chosen among all of them.
    if (evento.tipo === 'profissional') depois.data = filtros.dataDidura;
    if (JSON.stringify(antes) !== JSON.stringify(depois)) router.setParams({ ...depois });
  }

  return { filtros, mudar };
}

/** The client that another screen hands over for a new booking, or null. */
export function useClienteEntregue(): InicioNovo | null {
  const parametros = useLocalSearchParams();
  const clienteId = texto(parametros.clienteId);
  const clienteNome = texto(parametros.clienteNome);
  const clienteTelefone = texto(parametros.clienteTelefone);
  if (texto(parametros.novo) !== '1' && !clienteId && !clienteNome && !clienteTelefone) return null;
  return {
    origem: 'clientes',
    clienteId: Number(clienteId) || 0,
    clienteNome,
    clienteTelefone,
    clienteNascimento: texto(parametros.clienteDataNascimento),
    servicoId: 0,
    profissionalId: null,
  };
}
