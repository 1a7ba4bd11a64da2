import { StyleSheet, View } from 'react-native';

import { GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { LinhaAcao } from '@/ui/teclas/LinhaAcao';
import { Petala } from '@/ui/Petala';
import { Pilha } from '@/ui/pagina/Pilha';
import { corDaFigura, cores, raios, sombras, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { Toque } from '@/ui/teclas/Toque';

import type { Publicos } from '../publicos';
import { ACOES_RAPIDAS, OPORTUNIDADES, type CampanhaRapida } from './campanhaRapida';

interface Props {
  alcancaveis: Publicos['alcancaveis'];
  aoPreparar: (campanha: CampanhaRapida) => void;
}

/** Who is worth a message right now, and the campaigns that one tap prepares. */
export function Oportunidades({ alcancaveis, aoPreparar }: Props) {
  return (
    <>
      <View>
        <TituloSecao
          sobretitulo="Inteligência"
          titulo="Oportunidades agora"
          apoio="Públicos encontrados automaticamente na sua base de clientes."
        />
        <Pilha>
          <View style={estilos.cartao}>
            {OPORTUNIDADES.map((oportunidade, i) => {
              const quantos = alcancaveis[oportunidade.publico].length;
              return (
                <LinhaAcao
                  key={oportunidade.publico}
                  icone={oportunidade.icone}
                  tom={oportunidade.tom}
                  titulo={oportunidade.titulo}
                  apoio={oportunidade.texto(quantos)}
                  valor={
                    <Texto papel="numero" cor={corDaFigura(quantos, tons[oportunidade.tom].texto)}>
                      {String(quantos)}
                    </Texto>
                  }
                  desabilitado={quantos === 0}
                  aoTocar={() => aoPreparar(oportunidade)}
                  style={i > 0 && estilos.divisa}
                />
              );
            })}
          </View>
        </Pilha>
      </View>
      <View>
        <TituloSecao sobretitulo="1 toque" titulo="Ações rápidas" />
        <GradeIndicadores>
          {ACOES_RAPIDAS.map((acao) => (
            <AcaoRapida
              key={acao.titulo}
              acao={acao}
              quantos={alcancaveis[acao.publico].length}
              aoTocar={() => aoPreparar(acao)}
            />
          ))}
        </GradeIndicadores>
      </View>
    </>
  );
}

interface PropsAcao {
  acao: CampanhaRapida;
  quantos: number;
  aoTocar: () => void;
}

function AcaoRapida({ acao, quantos, aoTocar }: PropsAcao) {
  const cor = tons[acao.tom];
  return (
    <Toque
      rotulo={`${acao.titulo}, ${quantos} clientes`}
      desabilitado={quantos === 0}
      onPress={aoTocar}
      style={[estilos.acao, quantos === 0 && estilos.apagada]}
    >
      <Petala icone={acao.icone} tamanho={36} fundo={cor.fundo} cor={cor.forte} />
      <View style={estilos.textos}>
        <Texto papel="tituloCartao" encolher>
          {acao.titulo}
        </Texto>
        <Texto papel="rotuloCampo" peso={400}>{`${quantos} clientes`}</Texto>
      </View>
    </Toque>
  );
}

const estilos = StyleSheet.create({
  cartao: {
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.cartao,
    paddingHorizontal: 12,
    ...sombras.cartao,
  },
  divisa: { borderTopWidth: 1, borderColor: cores.linha },
  acao: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 11,
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: 20,
  },
  apagada: { opacity: 0.5 },
  textos: { flex: 1, minWidth: 0 },
});
