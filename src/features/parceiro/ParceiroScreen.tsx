/*
 * The partner's home: balance, earnings, tools, follow-up and payment data stand above the list of
 * commissions. `ParceiroScreen` loads the data and shows grey shapes until they come, then
 * `Inicio` derives the figures from companies, commissions and today's date. The payout request
 * and the Pix data live in their own hooks, which get the load and a function that opens their
 * sheet. One `folha` state decides which sheet is open, so the three can't cover one another.
 */
import { router } from 'expo-router';
import { useMemo, useState } from 'react';
import { View } from 'react-native';

import { mensagemDaPagina } from '@/components/tela/mensagemDaPagina';
import type { Lido } from '@/components/tela/useAcoesPainel';
import { useRelerAoVoltar } from '@/components/tela/useRelerAoVoltar';
import { contar, plural } from '@/lib/texto';
import { useHoje } from '@/lib/useHoje';
import { abrirComprovante } from '@/services/abrirComprovante';
import { gerarLinkComprovanteParceiroMobile, type Parceiro } from '@/services/parceiro';
import { AVista } from '@/ui/pagina/AVista';
import { Botao } from '@/ui/teclas/Botao';
import { Depois } from '@/ui/pagina/Depois';
import { Esqueleto, EsqueletoPulsante } from '@/ui/pagina/Esqueleto';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Janela } from '@/ui/janelas/Janela';
import { Pilha } from '@/ui/pagina/Pilha';
import { Rodape } from '@/ui/pagina/Rodape';
import { TelaLista } from '@/ui/pagina/Tela';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { NovaEmpresa } from './empresa/NovaEmpresa';
import { Espera } from './Espera';
import { Acompanhamento, Empresas, FocoHoje, Funil, NovoCliente } from './inicio/Carteira';
import { CartaoComissao } from './inicio/CartaoComissao';
import { EditorPix } from './inicio/EditorPix';
import { EscolhaComissoes } from './inicio/EscolhaComissoes';
import { Ferramentas } from './inicio/Ferramentas';
import { GanhosPeriodo } from './inicio/GanhosPeriodo';
import { HeroInicio } from './inicio/HeroInicio';
import { contarAcompanhamento, escolherFocoHoje, resumirCarteira } from './inicio/indicadores';
import { Indicadores } from './inicio/Indicadores';
import { DadosPagamento, ResumoComissoes } from './inicio/Recebimentos';
import { Saldo } from './inicio/Saldo';
import { usePix } from './inicio/usePix';
import { useSolicitacao } from './inicio/useSolicitacao';
import { useCargaParceiro, type CargaParceiro, type DadosParceiro } from './useCargaParceiro';

/** What the partner has earned, what can be had now, and whom to call today. */
export default function ParceiroScreen() {
  const carga = useCargaParceiro('Erro ao carregar área do parceiro.');
  // A hook, so it stands above the early return and runs while there are no data too.
  useRelerAoVoltar(carga);
  // The signed-in user's name stands in until the partner is loaded, or where the partner's name
  // is empty. 'Parceiro' is the last resort, so the head has a name from the first render.
  const nome = carga.dados?.parceiro.nome || carga.acesso?.usuario?.nome || 'Parceiro';
  if (!carga.dados) {
    // A failure counts here only while nothing is loading: during a retry the head says that it is
    // loading again.
    const status =
      carga.falhou && !carga.carregando ? 'Dados não carregados' : 'Carregando área do parceiro...';
    return <Espera carga={carga} hero={<HeroInicio nome={nome} status={status} />} esqueleto={<Formas />} />;
  }
  // Has its own component because its hooks need `dados`; mounted here, they can count on it from
  // their first render.
  return <Inicio carga={carga} dados={carga.dados} nome={nome} />;
}

/** The balance, the period, the six figures. */
const Formas = () => (
  <EsqueletoPulsante style={{ gap: 8 }}>
    <Esqueleto altura={106} raio={24} />
    <Esqueleto altura={194} raio={24} />
    {[0, 1].map((linha) => (
      <View key={linha} style={{ flexDirection: 'row', gap: 6 }}>
        {[0, 1, 2].map((i) => (
          <Esqueleto key={i} altura={68} raio={18} largura="auto" style={{ flex: 1 }} />
        ))}
      </View>
    ))}
    <Esqueleto altura={220} raio={24} />
  </EsqueletoPulsante>
);

const VerEmpresas = () => (
  <Rodape>
    <Botao
      texto="Ver todas as empresas"
      iconeDepois="arrow-forward"
      aoTocar={() => router.navigate('/parceiro-empresas')}
      style={{ flex: 1 }}
    />
  </Rodape>
);

/**
 * What the open sheet is, told apart by `nome`. The Pix sheet carries the partner that `usePix`
 * hands over, while the others take what they need from the page.
 */
type FolhaInicio = { nome: 'empresa' } | { nome: 'comissoes' } | { nome: 'pix'; parceiro: Lido<Parceiro> };

function Inicio({ carga, dados, nome }: { carga: CargaParceiro; dados: DadosParceiro; nome: string }) {
  const { parceiro, indicadores, empresas, comissoes } = dados;
  const token = carga.acesso?.token ?? '';
  // One sheet at a time.
  const folha = useAbertura<FolhaInicio>();
  // Used from three places: the tools, the invitation to a new client, and the registration sheet
  // itself when another company is to follow.
  const abrirModalEmpresa = () => folha.abrir({ nome: 'empresa' });
  // The hook gets the opening as a callback, so it decides when the choice of commissions appears
  // and needs to know nothing of the sheets. `usePix` below works the same way, but also passes on
  // what it read.
  const solicitacao = useSolicitacao(carga, () => folha.abrir({ nome: 'comissoes' }));
  const pix = usePix(carga, (lido) => folha.abrir({ nome: 'pix', parceiro: lido }));

  // Counts the taps on the statement key. Going from 0 to 1 to 2 gives `AVista` a new value each
  // time, so a second tap can bring the list into view again after the partner has scrolled away.
  const [extratos, setExtratos] = useState(0);
  const hoje = useHoje();
  // Depends on the day as well as on the lists, so a page left open past midnight is worked out
  // again once `hoje` changes.
  const resumo = useMemo(() => resumirCarteira(empresas, comissoes, hoje), [empresas, comissoes, hoje]);
  const acompanhamento = useMemo(() => contarAcompanhamento(empresas, hoje), [empresas, hoje]);
  const total = comissoes.length;

  // The commissions are the list's rows, and everything above them is its header, so it all
  // scrolls as one page. A commission without an id gets its position as key, such as `sem-0`. The
  // line under the title follows the number: one commission gives the singular in both words.
  // `ListEmptyComponent` replaces the rows alone, so the header stays for a partner who has earned
  // nothing yet.
  return (
    <>
      <TelaLista
        noite
        hero={<HeroInicio nome={nome} status={`Status: ${parceiro.status || 'ativo'}`} pix={pix} />}
        aoAtualizar={carga.atualizar}
        rodape={<VerEmpresas />}
        mensagem={mensagemDaPagina(carga)}
        data={comissoes}
        keyExtractor={({ id }, i) => String(id ?? `sem-${i}`)}
        renderItem={({ item }) => (
          <CartaoComissao
            comissao={item}
            aoVerComprovante={(id) =>
              abrirComprovante(() => gerarLinkComprovanteParceiroMobile(token, 'comissao', id))
            }
          />
        )}
        ListHeaderComponent={
          <>
            <Pilha style={{ paddingTop: 8 }}>
              <Saldo resumo={resumo} aoVerExtrato={() => setExtratos(extratos + 1)} />
              <GanhosPeriodo comissoes={comissoes} hoje={hoje} />
              <Indicadores indicadores={indicadores} trial={resumo.trial} />
              <Ferramentas empresas={empresas.length} aoCadastrar={abrirModalEmpresa} />
              <Depois>
                <FocoHoje {...escolherFocoHoje(resumo)} />
                <Funil resumo={resumo} />
                <Acompanhamento contagem={acompanhamento} />
                <Empresas empresas={empresas} />
                <NovoCliente aoCadastrar={abrirModalEmpresa} />
                <ResumoComissoes resumo={resumo} solicitacao={solicitacao} />
                <DadosPagamento parceiro={parceiro} solicitacao={solicitacao} pix={pix} />
              </Depois>
            </Pilha>
            <AVista quando={extratos} noTopo>
              <TituloSecao
                sobretitulo="Histórico"
                titulo="Comissões"
                apoio={`${contar(total, 'registro')} ${plural(total, 'encontrado')}.`}
              />
            </AVista>
          </>
        }
        ListEmptyComponent={
          <Pilha>
            <EstadoVazio icone="receipt-outline" titulo="Nenhuma comissão encontrada." />
          </Pilha>
        }
      />
      <Janela de={folha}>
        {(aberta, janela) => {
          // The check on `nome` is also what lets TypeScript see `aberta.parceiro`, which the
          // other two kinds don't have.
          if (aberta.nome === 'pix')
            return <EditorPix {...janela} parceiro={aberta.parceiro} aoSalvar={pix.salvarPix} />;
          // The sheet only gathers the choice; the sending belongs to `solicitacao`, which the
          // summary and the payment data above share.
          if (aberta.nome === 'comissoes')
            return <EscolhaComissoes {...janela} token={token} aoSolicitar={solicitacao.enviar} />;
          // What is left is 'empresa'. A new kind added to `FolhaInicio` would end up here too
          // until it gets a branch of its own. `carga.recarregar` is handed over so that a change
          // to the companies can be read into the page behind the sheet.
          return (
            <NovaEmpresa
              {...janela}
              token={token}
              parceiro={parceiro}
              empresas={empresas}
              aoMudarCarteira={carga.recarregar}
              aoCadastrarOutra={abrirModalEmpresa}
            />
          );
        }}
      </Janela>
    </>
  );
}
