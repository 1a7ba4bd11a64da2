/*
 * Sends a fixed test message to a typed number and tells the outcome in a toast. The number lives
 * with the parent: each keystroke goes up through the phone mask and comes back as a prop. A tap
 * first runs the field check, and only a number that passes reaches the single-run send. The call
 * isn't wrapped in comSessao, so a 401 ends as an error toast like other failures.
 */
import { StyleSheet, View } from 'react-native';

import { textoFalha } from '@/lib/falhas';
import { mascararTelefone, numeroWhatsapp } from '@/lib/telefone';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { enviarTesteWhatsappDono } from '@/services/dono/whatsapp';
import { marcarSessao } from '@/services/session';
import { Botao } from '@/ui/teclas/Botao';
import { CampoTelefone } from '@/ui/campos/CampoTelefone';
import { dialogos } from '@/ui/dialogos/dialogos';
import { TituloSecao } from '@/ui/pagina/TituloSecao';
import { ComFaltas, useFaltas } from '@/ui/campos/useFaltas';

import { useDono } from '../../contexto';
import { erroToast } from '../../useAcoesToast';
import { conferirNumero } from './regras';

const MENSAGEM = 'Teste do WhatsApp da plataforma QAV Duzava ✅';

interface Props {
  telefone: string;
  aoMudar: (telefone: string) => void;
}

/** Sends one message, to see that they go out. A refusal here says why, and ends nobody's login. */
export function Teste({ telefone, aoMudar }: Props) {
  const { token } = useDono();
  const [enviar, enviando] = useAcaoUnica(async () => {
    // Taken before the request, so that an answer that comes after the login has changed shows no
    // toast.
    const daSessao = marcarSessao();
    try {
      await enviarTesteWhatsappDono(token, numeroWhatsapp(telefone), MENSAGEM);
      if (daSessao()) dialogos.toast({ tipo: 'success', texto: 'Mensagem de teste enviada.' });
    } catch (falha) {
      const texto = textoFalha(falha, 'Não foi possível enviar o teste.');
      if (daSessao()) dialogos.toast({ tipo: 'error', texto });
    }
  });
  const faltas = useFaltas();
  const tentar = () => {
    // The check counts digits, not typed characters: "(31) 9999" has six, fewer than the ten
    // needed, so the fault is pointed out and nothing is sent.
    if (!faltas.apontar(conferirNumero(telefone), erroToast)) void enviar();
  };
  return (
    <View style={estilos.grupo}>
      <TituloSecao
        recuo={false}
        titulo="Enviar um teste"
        apoio="Confira se as mensagens estão saindo."
        style={estilos.titulo}
      />
      <ComFaltas de={faltas}>
        <CampoTelefone
          nome="telefone"
          rotulo="Número de destino"
          dica="(31) 99999-9999"
          valor={telefone}
          aoMudar={(texto) => aoMudar(mascararTelefone(texto))}
        />
      </ComFaltas>
      <Botao texto="Enviar teste" icone="logo-whatsapp" ocupado={enviando} aoTocar={tentar} />
    </View>
  );
}

const estilos = StyleSheet.create({ grupo: { gap: 10 }, titulo: { paddingVertical: 0 } });
