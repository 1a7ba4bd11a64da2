/*
 * Builds the three shortcuts under the heading: the state of WhatsApp, of the landing page and of
 * the company's profile. What the settings hook has read is first turned into a plain list of
 * entries, and one loop then draws them all alike. An entry whose value isn't known keeps neutral
 * colours; a known one is green when all is well and amber otherwise. A tap hands the entry's
 * section key to `config.abrir`.
 */
import { StyleSheet, View } from 'react-native';

import { paraBoolean } from '@/lib/valores';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { Surgir } from '@/ui/pagina/Surgir';
import { cores, espaco, raios, sombras, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import type { ChaveSecao } from '../secao';
import type { PropsSecao } from '../useConfiguracoes';

interface Item {
  secao: ChaveSecao;
  icone: NomeIcone;
  nome: string;
  /** Null: not read. */
  valor: string | null;
  /**
   * Changes only the spoken label, and only while the value is null. The eye sees a dash both for
   * a failed read and for one under way.
   */
  falhou?: boolean;
  /**
   * Picks green or amber, and counts only once the value is known.
   */
  bem: boolean;
}

/** Three things at a glance, each leading to its section. */
export function Situacao({ config }: PropsSecao) {
  const { whatsapp, landing, empresa } = config;
  const pagina = landing.config.dados;
  // While the page isn't read this has no effect: the entry's value is then null, so neither the
  // word nor the colour made from it is used.
  const ativa = paraBoolean(pagina?.ativa, true);
  // Takes both a name and a segment. A name of nothing but spaces is trimmed to an empty one and
  // gives "Revisar".
  const completo = Boolean(empresa.registro.dados?.nome.trim() && empresa.segmento?.nome);
  const entradas: Item[] = [
    {
      secao: 'whatsapp',
      icone: 'logo-whatsapp',
      nome: 'WhatsApp',
      valor: whatsapp.situacao,
      bem: whatsapp.conectado,
    },
    {
      secao: 'landing',
      icone: 'globe-outline',
      nome: 'Landing',
      valor: pagina && (ativa ? 'Ativa' : 'Pausada'),
      falhou: landing.config.falhou,
      bem: ativa,
    },
    {
      secao: 'identidade',
      icone: 'business-outline',
      nome: 'Perfil',
      valor: empresa.registro.dados && (completo ? 'Configurado' : 'Revisar'),
      falhou: empresa.registro.falhou,
      bem: completo,
    },
  ];
  return (
    <Surgir>
      <View style={estilos.cartao}>
        {entradas.map(({ secao, icone, nome, valor, falhou, bem }, i) => {
          // WhatsApp may have a text to show before its state is known, so a value alone isn't
          // enough there: the text appears, but in neutral colours.
          const conhecido = valor !== null && (secao !== 'whatsapp' || whatsapp.conhecido);
          const tom = conhecido ? (bem ? tons.verde : tons.ambar) : null;
          return (
            <Toque
              key={secao}
              rotulo={`${nome}: ${valor ?? (falhou ? 'não foi possível carregar' : 'carregando')}`}
              onPress={() => config.abrir(secao)}
              style={[estilos.entrada, i > 0 && estilos.linha]}
            >
              <View style={estilos.nome}>
                <Icone nome={icone} tamanho={16} cor={tom?.forte ?? cores.sutil} />
                <Texto papel="rotuloCampo" encolher style={estilos.rotulo}>
                  {nome}
                </Texto>
              </View>
              <Texto
                papel="chip"
                peso={700}
                cor={tom?.texto ?? cores.apoio}
                // A single word has nowhere to break.
                encolher={!valor?.includes(' ')}
                style={estilos.valor}
              >
                {valor ?? '—'}
              </Texto>
            </Toque>
          );
        })}
      </View>
    </Surgir>
  );
}

const estilos = StyleSheet.create({
  cartao: {
    flexDirection: 'row',
    marginHorizontal: espaco.tela,
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.indicador,
    ...sombras.cartao,
  },
  entrada: {
    flex: 1,
    minWidth: 0,
    minHeight: 56,
    paddingTop: 9,
    paddingBottom: 10,
    paddingLeft: 12,
    paddingRight: 4,
  },
  linha: { borderLeftWidth: 1, borderColor: cores.linha },
  nome: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  rotulo: { flexShrink: 1 },
  valor: { marginTop: 2, lineHeight: 18 },
});
