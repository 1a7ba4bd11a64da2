import { StyleSheet, View } from 'react-native';

import { contar } from '@/lib/texto';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { useEstreita } from '@/ui/larguras';
import { Petala } from '@/ui/Petala';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { MODELOS_CAMPANHA, ORDEM_MODELOS_CAMPANHA, type ChaveModelo } from '../modelos';
import { CabecaPainel } from './CabecaPainel';

interface Props {
  escolhido: ChaveModelo;
  /** How many clients each template would select. */
  contar: (modelo: ChaveModelo) => number;
  aoEscolher: (modelo: ChaveModelo) => void;
}

/** What the campaign is for: a template with its recipients. */
export function Objetivo({ escolhido, contar, aoEscolher }: Props) {
  return (
    <Cartao>
      <CabecaPainel
        icone="sparkles-outline"
        tom="petroleo"
        sobretitulo="Criador guiado"
        titulo="Escolha o objetivo"
        apoio="Modelos neutros para qualquer segmento: beleza, oficina, clínica, pet shop e outros."
      />
      <View style={estilos.instrucao}>
        <View style={estilos.numero}>
          <Texto papel="pilula" peso={700} cor={cores.branco} maxFontSizeMultiplier={1}>
            1
          </Texto>
        </View>
        <Texto papel="rotuloCampo" peso={400} cor={cores.apoioForte} style={estilos.textos}>
          Escolha o objetivo da campanha, informe o assunto, ajuste o texto e toque nas variáveis para
          personalizar automaticamente cada cliente.
        </Texto>
      </View>
      <View accessibilityRole="radiogroup" style={estilos.grade}>
        {ORDEM_MODELOS_CAMPANHA.map((modelo, i) => (
          <CartaoModelo
            key={modelo}
            modelo={modelo}
            // The last of an odd number has the row to itself.
            largo={i === ORDEM_MODELOS_CAMPANHA.length - 1 && i % 2 === 0}
            escolhido={modelo === escolhido}
            quantos={contar(modelo)}
            aoEscolher={aoEscolher}
          />
        ))}
      </View>
    </Cartao>
  );
}

interface PropsModelo {
  modelo: ChaveModelo;
  largo: boolean;
  escolhido: boolean;
  quantos: number;
  aoEscolher: (modelo: ChaveModelo) => void;
}

function CartaoModelo({ modelo, largo, escolhido, quantos, aoEscolher }: PropsModelo) {
  const estreita = useEstreita();
  const { titulo, subtitulo, icone, tom } = MODELOS_CAMPANHA[modelo];
  const cor = tons[tom];
  const clientes = contar(quantos, 'cliente');
  const petala = (
    <Petala
      icone={icone}
      tamanho={estreita ? 28 : 36}
      fundo={escolhido ? cores.cartao : cor.fundo}
      cor={cor.forte}
    />
  );
  const apoio = (
    <Texto papel="dica" linhas={4}>
      {subtitulo}
    </Texto>
  );
  const rodape = (
    <Texto papel="pilula" peso={700} cor={cor.texto} linhas={1}>
      {clientes}
    </Texto>
  );
  return (
    <Toque
      papel="radio"
      rotulo={`${titulo}, ${subtitulo} ${clientes}`}
      marcado={escolhido}
      onPress={() => !escolhido && aoEscolher(modelo)}
      style={[estilos.modelo, largo && estilos.largo, escolhido && estilos.escolhido]}
    >
      {largo ? (
        <>
          {petala}
          <View style={estilos.textos}>
            <Texto papel="rotulo" peso={700}>
              {titulo}
            </Texto>
            {apoio}
          </View>
          {rodape}
        </>
      ) : (
        <>
          <View style={estilos.cabeca}>
            {petala}
            <Texto
              papel={estreita ? 'status' : 'rotulo'}
              peso={700}
              cor={cores.marinho}
              linhas={3}
              palavrasInteiras
              style={estilos.titulo}
            >
              {titulo}
            </Texto>
          </View>
          <View style={estilos.apoio}>{apoio}</View>
          {rodape}
        </>
      )}
      {escolhido && (
        <View style={estilos.marca}>
          <Icone nome="checkmark" tamanho={14} cor={cores.branco} />
        </View>
      )}
    </Toque>
  );
}

const estilos = StyleSheet.create({
  instrucao: {
    flexDirection: 'row',
    gap: 8,
    marginTop: 8,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 16,
    backgroundColor: cores.fundo,
  },
  numero: {
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.marinho,
  },
  textos: { flex: 1, minWidth: 0 },
  grade: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 8 },
  modelo: {
    width: '48%',
    flexGrow: 1,
    borderWidth: 2,
    borderColor: cores.linhaChip,
    borderRadius: 20,
    paddingVertical: 7,
    paddingLeft: 8,
    paddingRight: 6,
  },
  largo: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 10 },
  escolhido: { backgroundColor: cores.escolhido, borderColor: cores.linhaEscolhido },
  cabeca: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 8 },
  titulo: { flex: 1, minWidth: 0, lineHeight: 17 },
  apoio: { flexGrow: 1, marginTop: 5, marginBottom: 4 },
  marca: {
    position: 'absolute',
    right: -2,
    top: -2,
    width: 22,
    height: 22,
    borderRadius: 8,
    borderTopRightRadius: 20,
    borderBottomRightRadius: 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.iconeEscolhido,
  },
});
