/*
 * Chooses what the agenda's route shows: the agenda, its skeleton or a failure page. The filters
 * and today's date go into `useDidura`, and what comes back decides between the three.
 */
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { useHoje } from '@/lib/useHoje';
import { Pilha } from '@/ui/pagina/Pilha';
import { Tela } from '@/ui/pagina/Tela';

import { Agenda } from './Agenda';
import { EsqueletoDidura } from './EsqueletoDidura';
import { HeroDidura } from './HeroDidura';
import { useDidura } from './useDidura';
import { useFiltros } from './useFiltros';

/** The agenda: of the company, of one professional, or of the day alone for any other user. */
export default function DiduraScreen() {
  // One value of today serves the filters, the load and the agenda, so they agree on the day.
  const hojeDidura = useHoje();
  const rota = useFiltros(hojeDidura);
  const didura = useDidura({ ...rota.filtros, hoje: hojeDidura });
  const { carga, mensagem, carregando, atualizar } = didura;

  // Tested first, so a failed reload doesn't take a loaded agenda away.
  if (carga) return <Agenda hoje={hojeDidura} rota={rota} didura={didura} carga={carga} />;
  // Without a message there is no failure to tell, so the skeleton stays.
  if (didura.primeiraCarga || !mensagem) return <EsqueletoDidura />;
  return (
    <Tela hero={<HeroDidura usuario={null} status="" carregando={carregando} aoAtualizar={atualizar} />}>
      <Pilha style={{ paddingTop: 12 }}>
        <EstadoFalha texto={mensagem} aoTentar={atualizar} tentando={carregando} />
      </Pilha>
    </Tela>
  );
}
