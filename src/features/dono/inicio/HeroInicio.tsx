/*
 * Draws the top of the owner's home screen: brand row with a WhatsApp key, greeting with the date,
 * and three totals. The figures come from the owner context and the moment from the parent, so
 * greeting and date agree with each other. Data that hasn't arrived shows as a dash or a neutral
 * label, never as a zero or a broken connection.
 */
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import { Marca } from '@/ui/desenhos/Marca';
import { HeroNoite } from '@/ui/pagina/HeroNoite';
import { Icone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { cores, petala } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { useDono, whatsappConectado } from '../contexto';
import { dataPorExtenso, saudacao } from './figuras';

/**
 * Stands for "not known yet", so that a real 0 keeps its meaning.
 */
const SEM_VALOR = '–';

/** Who is greeted, whether the platform's number can send, and the three totals. */
export function HeroInicio({ agora }: { agora: Date }) {
  // The three sources are tested separately below: a missing summary puts a dash on the overdue
  // total and leaves the other two as they are.
  const { nome, dashboard, resumoInadimplencia, whatsapp, irPara } = useDono();
  // Three states, not two: until the status comes, the key says just "WhatsApp" in a neutral
  // colour. "Conectar" is kept for a status that came and can't send. The spoken label follows the
  // same rule and adds the state once it is known.
  const [conexao, corConexao] = !whatsapp
    ? ['WhatsApp', cores.sobreMarinho]
    : whatsappConectado(whatsapp)
      ? ['Conectado', cores.ligadoSobreMarinho]
      : ['Conectar', cores.faltaSobreMarinho];
  // Null and 0 part ways in the last total: null gives the dash, 0 gives "0" in white, and 3 gives
  // "3" in the danger colour. Both null and 0 pass cor as undefined, which lets the default white
  // of Total apply.
  const atrasos = resumoInadimplencia ? numeroSeguro(resumoInadimplencia.total) : null;
  return (
    <HeroNoite desenho="noiteSaudacao">
      <View style={estilos.linha}>
        <Marca altura={40} />
        <View style={estilos.marca}>
          <Texto papel="tituloCartao" cor={cores.branco} encolher>
            QAV Duzava
          </Texto>
          <Texto papel="apoio" cor={cores.sobreMarinho} encolher style={estilos.area}>
            Administração
          </Texto>
        </View>
        <Toque
          rotulo={`WhatsApp da plataforma${whatsapp ? `: ${conexao}` : ''}`}
          onPress={() => irPara({ aba: 'mais', abrir: 'whatsapp' })}
          style={estilos.whatsapp}
        >
          <View style={[estilos.ponto, { backgroundColor: corConexao }]} />
          <Icone nome="logo-whatsapp" tamanho={18} cor={cores.branco} />
          <Texto papel="rotulo" cor={cores.branco}>
            {conexao}
          </Texto>
        </Toque>
      </View>
      <View style={estilos.saudacao}>
        <Texto papel="sobretitulo" cor={cores.destaqueSobreMarinho}>
          Central da plataforma
        </Texto>
        <Texto
          papel="tituloTela"
          cor={cores.branco}
          titulo
          encolher
          maxFontSizeMultiplier={1.1}
          style={estilos.titulo}
        >
          {saudacao(nome, agora)}
        </Texto>
        <Texto papel="apoio" cor={cores.sobreMarinho}>
          {dataPorExtenso(agora)}
        </Texto>
      </View>
      <View style={estilos.totais}>
        <Total
          valor={dashboard ? String(numeroSeguro(dashboard.empresas?.total_empresas)) : SEM_VALOR}
          rotulo="empresas"
        />
        <Total
          valor={dashboard ? formatarMoeda(numeroSeguro(dashboard.pagamentos?.receita_mes)) : SEM_VALOR}
          rotulo="receita do mês"
        />
        <Total
          valor={atrasos === null ? SEM_VALOR : String(atrasos)}
          rotulo="inadimplentes"
          cor={atrasos ? cores.perigoSobreMarinho : undefined}
        />
      </View>
    </HeroNoite>
  );
}

/**
 * The accessible view joins value and label into one stop for a screen reader, so "12" isn't read
 * apart from "empresas".
 */
function Total({ valor, rotulo, cor = cores.branco }: { valor: string; rotulo: string; cor?: string }) {
  // Narrow screens take a different text role for the value, as three totals share one row. The
  // cap of 1.1 on font scaling protects that same row.
  const estreita = useEstreita();
  return (
    <View accessible style={estilos.total}>
      <Texto papel={estreita ? 'tituloSecao' : 'numero'} cor={cor} encolher maxFontSizeMultiplier={1.1}>
        {valor}
      </Texto>
      <Texto papel="rotuloCampo" peso={400} cor={cores.sobreMarinho}>
        {rotulo}
      </Texto>
    </View>
  );
}

/**
 * In marca, flex with minWidth 0 lets the brand text give way, so the WhatsApp key keeps its full
 * width. In total, flexShrink does the same for a long revenue figure beside its neighbours.
 */
const estilos = StyleSheet.create({
  linha: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  marca: { flex: 1, minWidth: 0 },
  area: { lineHeight: 16 },
  whatsapp: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    paddingLeft: 12,
    paddingRight: 14,
    backgroundColor: cores.vidroSobreMarinho,
    ...petala(44, 'baixoEsquerda'),
  },
  ponto: { width: 9, height: 9, borderRadius: 5 },
  // The tiles stand at the right.
  saudacao: { marginTop: 12, paddingRight: 148 },
  titulo: { lineHeight: 32 },
  totais: {
    marginTop: 12,
    paddingTop: 10,
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 16,
    borderTopWidth: 1,
    borderColor: cores.linhaSobreMarinho,
  },
  total: { flexShrink: 1 },
});
