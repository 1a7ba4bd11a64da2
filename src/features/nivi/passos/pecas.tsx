import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CampoFoto } from '@/components/foto/CampoFoto';
import type { Foto } from '@/components/foto/useFoto';
import { Icone } from '@/ui/Icone';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { cores, raios, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

/** The white card that holds a step's form. */
export function CartaoPasso({
  titulo,
  apoio,
  children,
}: {
  titulo: string;
  apoio: string;
  children: ReactNode;
}) {
  return (
    <View style={estilos.cartao}>
      <TituloPasso titulo={titulo} apoio={apoio} />
      {children}
    </View>
  );
}

export function TituloPasso({ titulo, apoio }: { titulo: string; apoio?: string }) {
  return (
    <View>
      <Texto papel="tituloSecao" titulo>
        {titulo}
      </Texto>
      {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
    </View>
  );
}

interface PropsRotulado {
  rotulo: string;
  /** As the form's checks call it, with what is chosen. */
  nome?: string;
  valor?: unknown;
  children: ReactNode;
}

/** A field that is no text field, under its name. */
export function Rotulado({ rotulo, nome, valor, children }: PropsRotulado) {
  return (
    <View style={{ gap: 6, marginTop: 4 }}>
      <Texto papel="subrotulo">{rotulo}</Texto>
      {nome ? (
        <ParteFormulario nome={nome} valor={valor} folga={6}>
          {children}
        </ParteFormulario>
      ) : (
        children
      )}
    </View>
  );
}

interface PropsFoto {
  titulo: string;
  /** What the screen reader says, where the title alone doesn't tell. */
  rotulo?: string;
  foto: Foto;
  /** One picture is sent at a time, whichever form it belongs to. */
  enviandoFoto: boolean;
  redonda?: boolean;
}

export const FotoOpcional = ({ titulo, rotulo = titulo, foto, enviandoFoto, redonda }: PropsFoto) => (
  <Rotulado rotulo={titulo}>
    <CampoFoto
      foto={foto}
      redonda={redonda}
      rotulo={rotulo}
      textoEscolher="Enviar foto"
      textoTrocar="Trocar foto"
      ajuda="Opcional"
      desabilitado={enviandoFoto && !foto.ocupado}
    />
  </Rotulado>
);

/** For a chip whose text somebody typed: at most a line of its own. */
export const ATE_A_LINHA = { maxWidth: '100%' } as const;

/** Chips on as many lines as they need. */
export const FilaChips = ({ children }: { children: ReactNode }) => (
  <View style={estilos.fila}>{children}</View>
);

type Situacao = 'feito' | 'aberto' | 'alerta';

const MARCAS = {
  feito: { icone: 'checkmark-circle', cor: tons.verde.forte },
  aberto: { icone: 'ellipse-outline', cor: cores.sutil },
  alerta: { icone: 'alert-circle', cor: tons.ambar.forte },
} as const;

interface PropsItem {
  situacao: Situacao;
  titulo?: string;
  texto?: string;
  apagado?: boolean;
  children?: ReactNode;
}

/** Something that is done, or still to do, with its keys below. */
export function ItemSituacao({ situacao, titulo, texto, apagado, children }: PropsItem) {
  const { icone, cor } = MARCAS[situacao];
  return (
    <View style={[estilos.item, estilos[situacao], apagado && { opacity: 0.6 }]}>
      <View style={estilos.linha}>
        <Icone nome={icone} tamanho={24} cor={cor} />
        <View style={estilos.textos}>
          <Texto papel="tituloCartao">{titulo}</Texto>
          {texto ? (
            <Texto papel="apoio" cor={cores.apoioForte}>
              {texto}
            </Texto>
          ) : null}
        </View>
      </View>
      {children}
    </View>
  );
}

const estilos = StyleSheet.create({
  cartao: {
    gap: 8,
    padding: 14,
    borderWidth: 1,
    borderColor: cores.linha,
    borderRadius: raios.cartao,
    backgroundColor: cores.cartao,
  },
  fila: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  item: { gap: 10, padding: 12, borderWidth: 1, borderRadius: raios.indicador },
  feito: { backgroundColor: tons.verde.palido, borderColor: tons.verde.linha },
  aberto: { backgroundColor: cores.cartao, borderColor: cores.linha },
  alerta: { backgroundColor: tons.ambar.palido, borderColor: tons.ambar.linha },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
});
