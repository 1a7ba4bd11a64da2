/*
 * Draws the owner's first tab from two sources: the summary and WhatsApp state shared through
 * useDono, and the company list from useEmpresas. The functions in figuras turn that data into
 * texts, numbers and tones, and the sections below only lay them out. One clock, agora, serves
 * both the greeting and the seven-day window for new companies, and it is set again whenever the
 * list is reloaded from here. Taps on companies and figures leave through irPara, which asks for
 * another tab.
 */
import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePrimeiraVista } from '@/components/tela/useVista';
import { comoLista } from '@/lib/valores';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Cartao } from '@/ui/pagina/Cartao';
import { CartaoIndicador, GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { Depois } from '@/ui/pagina/Depois';
import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { Pilha } from '@/ui/pagina/Pilha';
import { Pilula } from '@/ui/pagina/Pilula';
import { Tela } from '@/ui/pagina/Tela';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { BarraDono, useDono, whatsappDesconectado, type PropsAba } from '../contexto';
import { useAoVoltar, useEmpresas, useNovidades } from '../useEmpresas';
import { Atencao } from './Atencao';
import { indicadores, novasEmpresas, prioridades } from './figuras';
import { HeroInicio } from './HeroInicio';
import { NovasEmpresas } from './NovasEmpresas';
import { Trials } from './Trials';

/** The platform at a glance, and the way to whatever needs the owner. */
export function InicioAba({ ativa }: PropsAba) {
  const { dashboard, whatsapp, carregandoResumo, erroResumo, irPara, ...dono } = useDono();
  const barra = useContext(BarraDono);
  const empresas = useEmpresas();
  const [agora, setAgora] = useState(() => new Date());
  // Only the retry button of EstadoFalha reads this; a reload with figures on screen shows nothing
  // through it.
  const [tentando, setTentando] = useState(false);
  // The clock moves together with the list, so the seven-day window is cut at the time of this
  // reload and not at that of the first render.
  useAoVoltar(ativa, () => {
    setAgora(new Date());
    return empresas.recarregar();
  });
  useNovidades(ativa, dono.resumoLidoEm, dono.recarregarResumo);

  // What stands above the figures comes with them.
  const aberta = usePrimeiraVista(dashboard !== null, whatsapp === null || empresas.primeiraCarga);
  // A list that hasn't come yet counts as empty, which leaves the section out instead of showing a
  // heading over nothing.
  const novas = novasEmpresas(empresas.dados ?? [], agora);

  const atualizar = async () => {
    setTentando(true);
    setAgora(new Date());
    // Taken before the wait and asked after it, so that a read failing after the login has changed
    // raises no toast there.
    const daSessao = marcarSessao();
    // The three reads run side by side. Only the summary's result is kept, because the toast below
    // speaks of the figures alone.
    const [lido] = await Promise.all([
      dono.recarregarResumo(),
      dono.recarregarWhatsapp(),
      empresas.recarregar(),
    ]);
    // In the condition below, dashboard is the one from the render that started this reload. Where
    // it was null no toast is needed, since EstadoFalha already fills the screen with erroResumo.
    setTentando(false);
    // The figures stay: whoever has just asked for new ones must not take them for those.
    if (!lido && dashboard && daSessao())
      dialogos.toast({ tipo: 'error', texto: 'Erro ao carregar o painel.' });
  };

  // The failure shows only with no dashboard and no read under way. A dashboard that is there
  // while aberta is still false gives the skeleton, never the failure. In the grid, a figure
  // without a pedido passes undefined as aoTocar, so it has no tap handler.
  return (
    <Tela hero={<HeroInicio agora={agora} />} noite={ativa} barra={barra} aoAtualizar={atualizar}>
      {!dashboard || !aberta ? (
        <Pilha style={estilos.espera}>
          {carregandoResumo || dashboard ? (
            <EsqueletoLista />
          ) : (
            <EstadoFalha texto={erroResumo} aoTentar={() => void atualizar()} tentando={tentando} />
          )}
        </Pilha>
      ) : (
        <>
          <Atencao semConexao={whatsappDesconectado(whatsapp)} />
          {novas.length > 0 && (
            <NovasEmpresas empresas={novas} aoAbrir={(empresaId) => irPara({ aba: 'empresas', empresaId })} />
          )}
          <TituloSecao titulo="Indicadores" apoio="Mesmos números da central na WEB." />
          <GradeIndicadores>
            {indicadores(dashboard).map(({ pedido, ...indicador }) => (
              <CartaoIndicador
                key={indicador.rotulo}
                {...indicador}
                aoTocar={pedido && (() => irPara(pedido))}
              />
            ))}
          </GradeIndicadores>
          <Depois>
            <Trials trials={comoLista(dashboard.trials_vencendo)} />
            <TituloSecao titulo="Prioridades" apoio="Cobranças da plataforma." />
            <Pilha>
              <Cartao elevado style={estilos.prioridades}>
                {prioridades(dashboard).map(([titulo, texto, valor, tom], i) => (
                  <View key={titulo} style={[estilos.linha, i > 0 && estilos.comLinha]}>
                    <View style={estilos.textos}>
                      <Texto papel="rotulo">{titulo}</Texto>
                      <Texto papel="apoio">{texto}</Texto>
                    </View>
                    <Pilula texto={String(valor)} tom={tom} />
                  </View>
                ))}
              </Cartao>
            </Pilha>
          </Depois>
        </>
      )}
    </Tela>
  );
}

/**
 * comLinha goes on rows from the second on (i > 0), so the line stands between rows and not above
 * the first.
 */
const estilos = StyleSheet.create({
  espera: { paddingTop: 12 },
  prioridades: { paddingVertical: 2, paddingHorizontal: 13 },
  linha: { minHeight: 60, paddingVertical: 6, flexDirection: 'row', alignItems: 'center', gap: 12 },
  comLinha: { borderTopWidth: 1, borderColor: cores.esqueleto },
  textos: { flex: 1, minWidth: 0 },
});
