/*
 * Shows a person's photo, phone, e-mail and seals, with the buttons for what can be done for them.
 * Apart from copying the contact, which it starts itself, each button calls a callback from the
 * parent. The parent also says which action is under way, so the component holds no state of its
 * own. The seals are worked out by `selosDe` from the client's record on each render.
 */
import { StyleSheet, View } from 'react-native';

import { numeroSeguro } from '@/lib/valores';
import { Botao } from '@/ui/teclas/Botao';
import { useEstreita } from '@/ui/larguras';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores, espaco, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { EtiquetaCliente } from '../cartao';
import { FileiraEtiquetas } from '../FileiraEtiquetas';
import { formatarTelefoneVisual } from '../formatos';
import { FotoCliente } from '../FotoCliente';
import { clienteTemTelefone, relacionados, temGoogle, type Pessoa } from '../pessoa';
import { copiarContatoCliente } from '../useTelaClientes';

interface Props {
  pessoa: Pessoa;
  /** Its editor is being opened. */
  abrindo: boolean;
  /**
   * Marks only the delete key as busy; the other buttons don't look at it.
   */
  excluindo: boolean;
  aoEditar: () => void;
  aoAgendar: () => void;
  /**
   * Reached only from the WhatsApp key, which is drawn when `clienteTemTelefone` accepts the
   * person.
   */
  aoEscrever: () => void;
  aoExcluir: () => void;
}

/** Who it is, and what is done most for them. */
export function Perfil({ pessoa, abrindo, excluindo, aoEditar, aoAgendar, aoEscrever, aoExcluir }: Props) {
  const { cliente } = pessoa;
  // On a narrow screen the booking button gives up its icon, because "Editar" keeps a fixed width
  // of 112 and the longer text has to fit in what is left.
  const estreita = useEstreita();
  return (
    <View style={estilos.bloco}>
      <View style={estilos.identidade}>
        <FotoCliente cliente={cliente} tamanho={72} comGoogle />
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="nome">{formatarTelefoneVisual(cliente.telefone)}</Texto>
          {cliente.email ? (
            <Texto papel="apoio" linhas={1}>
              {cliente.email}
            </Texto>
          ) : null}
          <FileiraEtiquetas etiquetas={selosDe(pessoa)} ateBorda={espaco.tela} />
        </View>
      </View>
      <View style={estilos.principais}>
        <Botao
          variante="secundario"
          icone="create-outline"
          texto="Editar"
          ocupado={abrindo}
          aoTocar={aoEditar}
          style={estilos.editar}
        />
        <Botao
          icone={estreita ? undefined : 'add'}
          texto="Novo agendamento"
          aoTocar={aoAgendar}
          style={{ flex: 1 }}
        />
      </View>
      <View style={estilos.teclas}>
        {clienteTemTelefone(pessoa) && (
          <TeclaCartao
            texto="WhatsApp"
            icone="logo-whatsapp"
            corIcone={cores.whatsapp}
            aoTocar={aoEscrever}
          />
        )}
        <TeclaCartao
          texto="Copiar contato"
          icone="copy-outline"
          corIcone={cores.apoio}
          aoTocar={() => void copiarContatoCliente(pessoa)}
        />
        <TeclaCartao
          texto="Excluir"
          icone="trash-outline"
          cor={cores.textoErro}
          ocupado={excluindo}
          aoTocar={aoExcluir}
        />
      </View>
    </View>
  );
}

/**
 * Builds the seals in a fixed order: Google, related records, package credits. A person who meets
 * none of the conditions gets an empty list.
 */
function selosDe({ cliente }: Pessoa): EtiquetaCliente[] {
  // A count of 1 gives no seal; a count of 3 gives "3 cadastros relacionados".
  const juntos = relacionados(cliente);
  // Each entry is either a seal or `false`. The credits seal depends on active packages, not on
  // the credits: 2 packages with 5 credits show "5 créditos", and an active package with none left
  // still keeps its seal.
  const selos: (EtiquetaCliente | false)[] = [
    temGoogle(cliente) && { texto: 'Google conectado', icone: 'logo-google', tom: 'ciano' },
    juntos > 1 && { texto: `${juntos} cadastros relacionados`, icone: 'git-merge-outline', tom: 'cinza' },
    numeroSeguro(cliente.pacotes_ativos) > 0 && {
      texto: `${numeroSeguro(cliente.creditos_pacote_disponiveis)} créditos`,
      icone: 'sparkles',
      tom: 'violeta',
    },
  ];
  // Comparing with `false` also narrows the type, so the result needs no cast.
  return selos.filter((selo) => selo !== false);
}

/**
 * The bottom corners are rounded and `overflow` clips the content to them. "Editar" sets its own
 * size, while the booking button beside it takes the remaining width.
 */
const estilos = StyleSheet.create({
  bloco: {
    backgroundColor: cores.cartao,
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
    borderBottomWidth: 1,
    borderColor: cores.linha,
    paddingTop: 8,
    paddingBottom: 10,
    paddingHorizontal: espaco.tela,
    overflow: 'hidden',
  },
  identidade: { flexDirection: 'row', gap: 12 },
  principais: { flexDirection: 'row', gap: 8, marginTop: 14 },
  editar: { width: 112, height: 56 },
  teclas: { flexDirection: 'row', gap: 6, marginTop: 8 },
});
