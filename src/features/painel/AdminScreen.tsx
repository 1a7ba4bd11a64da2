import { useRouter, type Href } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SystemCommunicationModal } from '@/components/SystemCommunicationModal';
import { mensagemDaPagina } from '@/components/tela/mensagemDaPagina';
import { usePrimeiraVista } from '@/components/tela/useVista';
import { contar } from '@/lib/texto';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { sair } from '@/services/sessao/sair';
import { BarraInferior } from '@/ui/pagina/BarraInferior';
import { CartaoAviso } from '@/ui/pagina/CartaoAviso';
import { CartaoIndicador, GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { Chips } from '@/ui/escolhas/Chips';
import { Depois } from '@/ui/pagina/Depois';
import { Hero } from '@/ui/pagina/Hero';
import { Pilha } from '@/ui/pagina/Pilha';
import { Tela } from '@/ui/pagina/Tela';
import { cores, tons, type Tom } from '@/ui/tema';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { desempenhoPacotes, leituraRapida, saudeNegocio } from './blocos';
import { CartaoFigura, type Figura } from './CartaoFigura';
import { CartaoNivi } from './CartaoNivi';
import { EsqueletoPainel } from './EsqueletoPainel';
import { calcularFiguras, montarIndicadores, type TomIndicador } from './indicadores';
import { IndicadoresVisuais } from './IndicadoresVisuais';
import { Listas } from './Listas';
import {
  atalhosRodape,
  quantidadeBadgeAtalho,
  rotuloAcessivel,
  temAlertaFinanceiro,
  textoBadge,
  totalBadgesMais,
} from './menu';
import { MenuMais } from './MenuMais';
import { PERIODOS_PAINEL } from './periodos';
import { useComunicacao } from './useComunicacao';
import { useOnboarding } from './useOnboarding';
import { usePainel } from './usePainel';

const TONS: Record<TomIndicador, Tom> = {
  primary: 'marinho',
  success: 'esmeralda',
  warning: 'ambar',
  danger: 'vermelho',
  default: 'ciano',
};

const PERIODOS = PERIODOS_PAINEL.map(({ valor, label }) => ({ valor, texto: label }));

export default function AdminScreen() {
  const router = useRouter();
  const painel = usePainel();
  const comunicacao = useComunicacao(painel.acesso);
  const onboarding = useOnboarding(painel.acesso, painel.carregadoEm);
  const aberta = usePrimeiraVista(!painel.primeiraCarga, onboarding.chegando || painel.segurancaChegando);
  const [maisAberto, setMaisAberto] = useState(false);
  const [sairAgora, saindo] = useAcaoUnica(sair);

  if (!aberta || saindo) return <EsqueletoPainel />;

  const { intervalo, atualizando } = painel;
  const { dashboard = null, financeiro = null } = painel.dados ?? {};
  const { rotulo } = intervalo;
  const figuras = calcularFiguras(dashboard, financeiro, intervalo);
  // Until the chosen period has come, these are another one's.
  if (painel.deAntes) figuras.semConcluir = 0;
  const fontes = { ...painel.contagens, pendencias: painel.pendencias };
  const abrir = (rota: string) => {
    setMaisAberto(false);
    onboarding.abriu(rota);
    // Unlike `push`, it opens the screen once when it is tapped twice.
    router.navigate(rota as Href);
  };
  const totalMais = totalBadgesMais(fontes);

  return (
    <>
      <Tela
        hero={
          <Hero
            selo="Central executiva"
            iconeSelo="grid"
            titulo="Painel de Gestão"
            status={
              atualizando || (painel.deAntes && painel.carregando)
                ? 'Atualizando dados...'
                : dashboard
                  ? `${rotulo} · ${contar(figuras.agendamentosValidos, 'agendamento')}`
                  : rotulo
            }
            iconeStatus="pulse-outline"
            corIconeStatus={tons.verde.forte}
            aoAtualizar={painel.atualizar}
            atualizando={atualizando}
            rotuloAtualizar={atualizando ? 'Atualizando dados' : 'Atualizar dados'}
          />
        }
        aoAtualizar={painel.atualizar}
        mensagem={mensagemDaPagina(painel)}
        barra={
          <BarraInferior
            itens={[
              ...atalhosRodape.map((atalho) => {
                const quantidade = quantidadeBadgeAtalho(atalho, fontes);
                const texto = atalho.rotuloRodape ?? atalho.titulo;
                const alerta = atalho.titulo === 'Financeiro' && temAlertaFinanceiro(fontes.dashboard);
                return {
                  chave: atalho.titulo,
                  texto,
                  icone: atalho.icone,
                  cor: atalho.cor,
                  contagem: textoBadge(quantidade),
                  alerta,
                  rotulo: rotuloAcessivel(texto, quantidade, alerta),
                  aoTocar: () => abrir(atalho.rota),
                };
              }),
              {
                chave: 'mais',
                texto: 'Mais',
                icone: 'grid-outline',
                cor: cores.marinho,
                contagem: textoBadge(totalMais),
                rotulo: rotuloAcessivel('Mais', totalMais),
                aoTocar: () => setMaisAberto(true),
              },
            ]}
          />
        }
      >
        {onboarding.status?.mostrar_cartao === true && (
          <CartaoNivi
            status={onboarding.status}
            aoAbrir={abrir}
            aoDispensar={() => void onboarding.dispensarNivi()}
          />
        )}
        {painel.mostrarAvisoSeguranca && (
          <Pilha style={estilos.aviso}>
            <CartaoAviso
              emoji="🔐"
              titulo="Cadastre sua pergunta de segurança"
              texto="Sem ela, se esquecer a senha, só o suporte consegue liberar seu acesso."
              aoTocar={() => abrir('/admin-seguranca')}
            />
          </Pilha>
        )}
        <Chips
          opcoes={PERIODOS}
          escolhido={painel.periodo}
          aoEscolher={painel.escolherPeriodo}
          style={estilos.periodos}
        />
        <View style={painel.deAntes && estilos.deOutroPeriodo}>
          <GradeIndicadores>
            {montarIndicadores(figuras, rotulo).map(({ label, value, hint, icon, tone, rota }) => (
              <CartaoIndicador
                key={label}
                rotulo={label}
                valor={value}
                dica={hint}
                icone={icon}
                tom={TONS[tone]}
                principal={tone === 'primary'}
                valorColorido={tone === 'success' || tone === 'danger'}
                aoTocar={() => abrir(rota)}
              />
            ))}
          </GradeIndicadores>
          <Depois>
            <IndicadoresVisuais dashboard={dashboard} figuras={figuras} rotulo={rotulo} />
            <TituloSecao
              sobretitulo="Resumo complementar"
              titulo="Leitura rápida"
              apoio={`${rotulo} · indicadores para decisões rápidas.`}
              icone="flash-outline"
            />
            <GradeIndicadores>{cartoes(leituraRapida(dashboard, figuras))}</GradeIndicadores>
            <TituloSecao
              sobretitulo="Saúde do negócio"
              titulo="Indicadores para decisão"
              apoio={`${rotulo} · ocupação, fidelização e oportunidades.`}
              icone="pulse-outline"
            />
            <GradeComUltimoInteiro figuras={saudeNegocio(dashboard, figuras)} />
            <TituloSecao
              sobretitulo="Pacotes"
              titulo="Desempenho dos pacotes"
              apoio={`${rotulo} · venda é receita; uso de crédito é produção sem nova cobrança.`}
              icone="ticket-outline"
              acao={{
                texto: 'Financeiro',
                icone: 'cash-outline',
                aoTocar: () => abrir('/admin-financeiro'),
              }}
            />
            <GradeComUltimoInteiro figuras={desempenhoPacotes(dashboard)} />
            <Depois>
              <Listas dashboard={dashboard} figuras={figuras} rotulo={rotulo} />
            </Depois>
          </Depois>
        </View>
      </Tela>
      <MenuMais
        visivel={maisAberto}
        fontes={fontes}
        aoFechar={() => setMaisAberto(false)}
        aoAbrir={abrir}
        aoSair={() => {
          setMaisAberto(false);
          void sairAgora();
        }}
      />
      <SystemCommunicationModal
        visible={comunicacao.comunicacaoVisivel && onboarding.semNivi}
        comunicacao={comunicacao.comunicacaoPendente}
        busy={comunicacao.marcandoComunicacao}
        onSeen={comunicacao.confirmarComunicacaoSistema}
        onAction={comunicacao.abrirLinkComunicacaoSistema}
      />
    </>
  );
}

const cartoes = (figuras: Figura[]) =>
  figuras.map((figura) => <CartaoFigura key={figura.label} {...figura} />);

function GradeComUltimoInteiro({ figuras }: { figuras: Figura[] }) {
  return (
    <>
      <GradeIndicadores>{cartoes(figuras.slice(0, -1))}</GradeIndicadores>
      <Pilha style={estilos.inteiro}>{cartoes(figuras.slice(-1))}</Pilha>
    </>
  );
}

const estilos = StyleSheet.create({
  aviso: { marginTop: 8 },
  periodos: { paddingVertical: 8 },
  deOutroPeriodo: { opacity: 0.45 },
  inteiro: { marginTop: 8 },
});
