import { router } from 'expo-router';
import { useEffect, useState } from 'react';

import { hojeLocal } from '@/lib/datas';
import { EstadoFalha } from '@/ui/EstadoFalha';
import { Pilha } from '@/ui/Pilha';
import { Tela } from '@/ui/Tela';

import { AgendaCarregada } from './AgendaCarregada';
import { EsqueletoDidura } from './EsqueletoDidura';
import { HeroDidura } from './HeroDidura';
import { useDidura } from './useDidura';
import { useFiltros } from './useFiltros';

/** The agenda: of the company, of one professional, or of the day alone for any other user. */
export default function DiduraScreen() {
  const [hojeDidura] = useState(() => hojeLocal());
  const rota = useFiltros(hojeDidura);
  const didura = useDidura({ ...rota.filtros, hoje: hojeDidura });
  const { carga, destino, mensagem, carregando, recarregar } = didura;

  useEffect(() => {
    if (destino) router.replace(destino);
  }, [destino]);

  if (carga && !destino)
    return <AgendaCarregada hoje={hojeDidura} rota={rota} didura={didura} carga={carga} />;
  if (destino || !mensagem) return <EsqueletoDidura />;
  return (
    <Tela hero={<HeroDidura papel={null} status="" carregando={carregando} aoAtualizar={recarregar} />}>
      <Pilha style={{ paddingTop: 12 }}>
        <EstadoFalha texto={mensagem} aoTentar={recarregar} tentando={carregando} />
      </Pilha>
    </Tela>
  );
}
