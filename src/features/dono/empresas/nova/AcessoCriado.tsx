import { StyleSheet, View } from 'react-native';

import { copiar } from '@/components/copiar';
import { abrirLink } from '@/lib/device/links';
import { linkWhatsapp } from '@/lib/telefone';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { LinhaValor } from '@/ui/pagina/LinhaValor';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores } from '@/ui/tema';

import type { DadosAcesso } from './formulario';

interface Props {
  acesso: DadosAcesso;
  /** It was copied, or sent. */
  aoEntregar: () => void;
  aoFechar: () => void;
}

const semEsquema = (url: string) => url.replace(/^https?:\/\//, '');

/** The new administrator's access, to be handed over: its password shows this once. */
export function AcessoCriado({ acesso, aoEntregar, aoFechar }: Props) {
  const { nome, painel, pagina, login, senha, telefone, texto } = acesso;

  const copiarAcesso = async () => {
    if (await copiar(texto, 'Acesso copiado.')) aoEntregar();
  };
  const enviar = async () => {
    if (await abrirLink(linkWhatsapp(telefone, texto))) aoEntregar();
  };

  return (
    <EditorTelaCheia
      titulo="Empresa cadastrada"
      quem={nome}
      textoSalvar="Concluir"
      aoSalvar={aoFechar}
      aoFechar={aoFechar}
    >
      <Cartao>
        <LinhaValor rotulo="Link do painel" valor={semEsquema(painel)} />
        <LinhaValor rotulo="Página pública" valor={semEsquema(pagina)} />
        <LinhaValor forte rotulo="Login" valor={login} />
        <LinhaValor forte rotulo="Senha provisória" valor={senha || '—'} />
      </Cartao>
      <View style={estilos.teclas}>
        <TeclaLarga
          reparte
          contorno
          texto="Copiar acesso"
          icone="copy-outline"
          aoTocar={() => void copiarAcesso()}
        />
        <TeclaLarga
          reparte
          texto="Enviar"
          rotulo="Enviar pelo WhatsApp"
          icone="logo-whatsapp"
          corIcone={cores.whatsapp}
          aoTocar={() => void enviar()}
        />
      </View>
    </EditorTelaCheia>
  );
}

const estilos = StyleSheet.create({
  teclas: { flexDirection: 'row', gap: 8 },
});
