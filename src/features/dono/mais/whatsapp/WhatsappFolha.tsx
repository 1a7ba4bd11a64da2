/*
 * Shows how the platform's WhatsApp number stands and offers what fits: a test and the unlink key
 * when connected, the linking form otherwise. useConexao supplies both the state and the actions,
 * while the typed fields are kept by useLembrado and so survive closing the sheet. A known state
 * wins over a later failure, so the failure panel appears only when nothing has been read and no
 * read is running; until then a skeleton stands in.
 */
import { StyleSheet, View } from 'react-native';

import { formatarTelefone } from '@/lib/telefone';
import { emVozAlta } from '@/ui/base/plataforma';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Nota } from '@/ui/pagina/Nota';
import { Petala } from '@/ui/Petala';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { useLembrado } from '../../useLembrado';
import { Conectar, type Metodo } from './Conectar';
import { numeroConectado, tituloConexao } from './regras';
import { Teste } from './Teste';
import { useConexao, type Conexao } from './useConexao';

/**
 * The linking number and the test number are separate fields, so typing one leaves the other
 * alone. The cast keeps metodo as wide as Metodo; mudar takes its type from here.
 */
const VAZIO = { metodo: 'codigo' as Metodo, telefone: '', teste: '' };

/** The number that the platform's messages go out from. */
export function WhatsappFolha(janela: PropsJanela) {
  const conexao = useConexao(janela.visivel);
  const { estado, conectado, falha, consultar, consultando } = conexao;
  const [campos, setCampos] = useLembrado('whatsapp', VAZIO);
  // Merges into the fields of this render, as the setter takes a whole value and no updater.
  // Fields that change together belong in one call: a second call from the same render would put
  // back the old value of the first.
  const mudar = (mudanca: Partial<typeof VAZIO>) => setCampos({ ...campos, ...mudanca });
  return (
    <Folha
      {...janela}
      semPerda
      titulo="WhatsApp da plataforma"
      apoio="Número que envia cobranças e campanhas às empresas."
    >
      {estado ? (
        <View style={estilos.pagina}>
          <Situacao conexao={conexao} />
          {conectado ? (
            <>
              <Teste telefone={campos.teste} aoMudar={(teste) => mudar({ teste })} />
              <Botao
                variante="perigo"
                icone="unlink-outline"
                texto="Desconectar"
                ocupado={conexao.ocupado}
                aoTocar={conexao.desconectar}
              />
            </>
          ) : (
            <Conectar conexao={conexao} {...campos} aoMudar={mudar} />
          )}
          <Nota
            tipo="neutra"
            icone="shield-checkmark-outline"
            titulo="Como os envios funcionam"
            texto="Cada cobrança ou campanha entra na fila do sistema com 40 segundos entre as mensagens, para não atrasar os lembretes das empresas nem parecer spam ao WhatsApp."
          />
        </View>
      ) : falha && !consultando ? (
        <EstadoFalha texto={falha} aoTentar={consultar} />
      ) : (
        <EsqueletoLista itens={3} />
      )}
    </Folha>
  );
}

function Situacao({ conexao: { estado, conectado } }: { conexao: Conexao }) {
  // The sheet draws this only with a state at hand; the check narrows the type, since Conexao
  // allows null.
  if (!estado) return null;
  const cor = tons[conectado ? 'verde' : 'ambar'];
  // The number is taken from the top level of the state, then from its nested status. It is worked
  // out in either case but shown only when connected.
  const numero = formatarTelefone(numeroConectado(estado), { vazio: 'Número conectado' });
  return (
    <Cartao style={conectado && { borderColor: cor.linha, backgroundColor: cor.palido }}>
      <View {...emVozAlta} style={estilos.linha}>
        <Petala icone={conectado ? 'checkmark' : 'cloud-offline-outline'} fundo={cor.fundo} cor={cor.texto} />
        <View style={estilos.textos}>
          <Texto papel="tituloCartao">{tituloConexao(estado)}</Texto>
          <Texto papel="apoio">
            {conectado ? numero : 'Conecte um número de WhatsApp para enviar pelo sistema.'}
          </Texto>
          {!conectado && estado.ultimo_erro ? (
            <Texto papel="apoio" cor={cores.textoErro} linhas={3}>
              {estado.ultimo_erro}
            </Texto>
          ) : null}
        </View>
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  pagina: { gap: 14, paddingTop: 6 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
});
