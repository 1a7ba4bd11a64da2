import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import type { DashboardAdmin } from '@/services/admin/painel';
import { GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { useEstreita } from '@/ui/larguras';
import { Pente } from '@/ui/Pente';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';

import { Anel } from './Anel';
import { CartaoGrafico } from './CartaoGrafico';
import { DESCONHECIDO, formatarContagem, formatarPercentual } from './formatos';
import { distribuicaoStatus, type Figuras } from './indicadores';

type Props = { dashboard: DashboardAdmin | null; figuras: Figuras; rotulo: string };

/** Only what the dashboard told is a figure. */
const seLido =
  ({ dashboardDisponivel }: Figuras) =>
  (texto: string) =>
    dashboardDisponivel ? texto : DESCONHECIDO;

export function IndicadoresVisuais({ dashboard, figuras, rotulo }: Props) {
  return (
    <>
      <TituloSecao
        sobretitulo="Indicadores visuais"
        icone="analytics-outline"
        titulo="Saúde da operação"
        apoio={`${rotulo} · principais indicadores operacionais e financeiros.`}
      />
      <GradeIndicadores>
        <Cancelamento figuras={figuras} />
        <Realizacao figuras={figuras} />
        <StatusPeriodo dashboard={dashboard} />
        <Comparativos figuras={figuras} />
      </GradeIndicadores>
    </>
  );
}

function Cancelamento({ figuras }: { figuras: Figuras }) {
  const estreita = useEstreita();
  const lido = seLido(figuras);
  const taxa = lido(formatarPercentual(figuras.taxaCancelamento));
  const legenda = <Texto papel="dica">cancelamento(s) no período</Texto>;
  return (
    <CartaoGrafico sobretitulo="📉 Taxa de cancelamento" titulo="Cancelamentos sobre o total bruto">
      <View style={estilos.anel}>
        <Anel texto={taxa} rotulo={`Taxa de cancelamento: ${taxa}`} />
        <View style={estilos.cresce}>
          <Texto papel="numero" encolher>
            {lido(formatarContagem(figuras.cancelados))}
          </Texto>
          {!estreita && legenda}
        </View>
      </View>
      {estreita && legenda}
    </CartaoGrafico>
  );
}

function Realizacao({ figuras }: { figuras: Figuras }) {
  const { realizacaoPrevisto, textoFaturado, faturamentoPrevisto } = figuras;
  const lido = seLido(figuras);
  const parte = lido(formatarPercentual(realizacaoPrevisto));
  return (
    <CartaoGrafico sobretitulo="🎯 Realização do previsto" titulo="Faturado líquido x previsto">
      <Pente valor={realizacaoPrevisto / 100} style={estilos.pente} />
      <View style={estilos.linha}>
        <Texto papel="dica" style={estilos.cresce}>
          {parte} do previsto faturado líquido
        </Texto>
        <Texto papel="dica" peso={700} cor={tons.petroleo.texto}>
          {parte}
        </Texto>
      </View>
      <Texto papel="tecla" cor={cores.marinho} style={estilos.rodape}>
        {textoFaturado} de {lido(formatarMoeda(faturamentoPrevisto))}
      </Texto>
    </CartaoGrafico>
  );
}

const STATUS = [
  { nome: 'Aguardando', cor: tons.ambar.forte },
  { nome: 'Confirmados', cor: tons.azul.forte },
  { nome: 'Cancelados', cor: tons.vermelho.forte },
];

function StatusPeriodo({ dashboard }: { dashboard: DashboardAdmin | null }) {
  const { quantidades, partes, dentes } = distribuicaoStatus(dashboard);
  const coloridos = STATUS.flatMap(({ cor }, i) => Array<string>(partes[i] ?? 0).fill(cor));
  const vazios = Array<string>(dentes - coloridos.length).fill(cores.dente);
  return (
    <CartaoGrafico sobretitulo="📋 Status do período" titulo="Distribuição da agenda">
      <Pente coresDentes={[...coloridos, ...vazios]} style={estilos.pente} />
      <View style={estilos.legenda}>
        {STATUS.map(({ nome, cor }, i) => (
          <View key={nome} style={estilos.linhaLegenda}>
            <View style={[estilos.ponto, { backgroundColor: cor }]} />
            <Texto papel="dica" style={estilos.cresce}>
              {nome}
            </Texto>
            <Texto papel="nome">{dashboard ? formatarContagem(quantidades[i]) : DESCONHECIDO}</Texto>
          </View>
        ))}
      </View>
    </CartaoGrafico>
  );
}

function Comparativos({ figuras }: { figuras: Figuras }) {
  const { clientesNovos, valorCancelado, faturadoLiquido, textoFaturado } = figuras;
  const lido = seLido(figuras);
  const inteiro = (valor: number) => (valor > 0 ? 1 : 0);
  const linhas = [
    {
      nome: 'Novos clientes no período',
      valor: lido(formatarContagem(clientesNovos)),
      parte: clientesNovos / 10,
      cor: tons.ciano.forte,
    },
    {
      nome: 'Valor perdido no período',
      valor: lido(formatarMoeda(valorCancelado)),
      parte: inteiro(valorCancelado),
      cor: tons.vermelho.forte,
    },
    {
      nome: 'Faturado líquido no período',
      valor: textoFaturado,
      parte: inteiro(faturadoLiquido),
      cor: tons.verde.forte,
    },
  ];
  return (
    <CartaoGrafico sobretitulo="🤝 Relacionamento e receita" titulo="Comparativos rápidos">
      {linhas.map(({ nome, valor, parte, cor }) => (
        <View key={nome} style={estilos.comparativo}>
          <Texto papel="dica">{nome}</Texto>
          <Texto papel="status" cor={cores.marinho} encolher>
            {valor}
          </Texto>
          <Pente dentes={10} altura={6} valor={parte} cor={cor} style={estilos.trilho} />
        </View>
      ))}
    </CartaoGrafico>
  );
}

const estilos = StyleSheet.create({
  cresce: { flex: 1, minWidth: 0 },
  anel: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 8, marginBottom: 4 },
  pente: { marginTop: 8 },
  linha: { flexDirection: 'row', gap: 6, marginTop: 6 },
  rodape: { marginTop: 6 },
  legenda: { flexGrow: 1, marginTop: 6 },
  linhaLegenda: { flexGrow: 1, minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 6 },
  ponto: { width: 10, height: 10, borderRadius: 4 },
  comparativo: { marginTop: 8 },
  trilho: { marginTop: 2 },
});
