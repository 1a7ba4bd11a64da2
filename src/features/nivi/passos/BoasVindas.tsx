import { StyleSheet, View } from 'react-native';

import { NIVI_RETRATO } from '@/components/NiviAvatar';
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Cartao } from '@/ui/pagina/Cartao';
import { Imagem } from '@/ui/Imagem';
import { cores, sombras } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

const FASES = [
  { icone: 'sparkles-outline', titulo: '1. Conhecer', texto: 'Os recursos que você vai usar' },
  { icone: 'construct-outline', titulo: '2. Configurar', texto: 'Empresa, horário, serviço e profissional' },
  { icone: 'share-social-outline', titulo: '3. Divulgar', texto: 'Seu link para os clientes agendarem' },
] as const;

/** Nivi introduces herself and the way ahead. */
export function BoasVindas({ empresa }: { empresa?: string }) {
  return (
    <View style={estilos.pagina}>
      <View style={estilos.retrato}>
        <Imagem
          source={NIVI_RETRATO}
          accessibilityLabel="Nivi"
          accessible
          contentFit="cover"
          style={estilos.foto}
        />
        <View style={estilos.nome}>
          <Texto papel="pilula" cor={cores.marinho}>
            Nivi · QAV Duzava
          </Texto>
        </View>
      </View>
      <Texto papel="tituloDialogo" titulo centro>
        {`Olá${empresa ? `, ${empresa}` : ''}! Eu sou a Nivi\u00a0👋`}
      </Texto>
      <Texto papel="mensagem" centro>
        Sou a assistente da <Forte>QAV Duzava</Forte> e vou te ajudar a deixar sua agenda pronta para receber
        clientes <Forte>em poucos minutos</Forte>.
      </Texto>
      <Texto papel="apoio" centro>
        Primeiro te mostro o que o sistema faz. Depois cadastramos juntos o essencial.
      </Texto>
      <View style={estilos.fases}>
        {FASES.map(({ icone, titulo, texto }) => (
          <Cartao key={titulo} style={estilos.fase}>
            <CabecaPetala icone={icone} titulo={titulo} apoio={texto} />
          </Cartao>
        ))}
      </View>
    </View>
  );
}

const Forte = ({ children }: { children: string }) => (
  <Texto papel="mensagem" peso={700} cor={cores.marinho}>
    {children}
  </Texto>
);

const estilos = StyleSheet.create({
  pagina: { alignItems: 'center', gap: 10 },
  retrato: { width: 170, height: 207, marginBottom: 8 },
  foto: { width: 170, height: 207, borderRadius: 32, borderBottomLeftRadius: 12, ...sombras.inicio },
  nome: {
    position: 'absolute',
    left: -14,
    bottom: 12,
    minHeight: 28,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: cores.cartao,
    ...sombras.cartao,
  },
  fases: { alignSelf: 'stretch', gap: 8, marginTop: 6 },
  fase: { padding: 10 },
});
