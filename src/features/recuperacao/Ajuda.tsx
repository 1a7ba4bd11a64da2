/*
 * Draws the support box of the first recovery step: up to two contact keys and a note for staff
 * members whose password is changed by their administrator. It keeps no state. The keys call
 * functions that useRecuperacao builds from the support contacts it fetched, with the request text
 * already filled in.
 */
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { Recuperacao } from './useRecuperacao';

/** The way out for who can't answer the question. */
export function Ajuda({ tela }: { tela: Recuperacao }) {
  // Each is undefined while its contact is empty, as before the query has answered, and its key is
  // then left out. With neither, the row goes too, so its top margin leaves no gap.
  const { abrirWhatsapp, abrirEmail } = tela;
  return (
    <View style={estilos.caixa}>
      <Texto papel="rotulo">Não lembra a resposta ou não cadastrou a pergunta?</Texto>
      <Texto papel="apoio">
        Fale com o suporte da QAV Duzava: vamos confirmar seus dados e liberar o acesso.
      </Texto>
      {(abrirWhatsapp || abrirEmail) && (
        <LadoALado style={estilos.contatos}>
          {abrirWhatsapp && (
            <Botao
              texto="WhatsApp"
              icone="logo-whatsapp"
              variante="pequeno"
              aoTocar={abrirWhatsapp}
              style={estilos.contato}
            />
          )}
          {abrirEmail && (
            <Botao
              texto="E-mail"
              icone="mail-outline"
              variante="pequeno"
              aoTocar={abrirEmail}
              style={estilos.contato}
            />
          )}
        </LadoALado>
      )}
      <Texto papel="apoio" style={estilos.nota}>
        É profissional da equipe? Peça ao administrador da sua empresa: ele troca sua senha em Profissionais ›
        Mudar senha.
      </Texto>
    </View>
  );
}

const estilos = StyleSheet.create({
  caixa: { gap: 4, padding: 14, borderRadius: 18, backgroundColor: cores.fundo },
  contatos: { marginTop: 8 },
  contato: { flex: 1 },
  nota: { marginTop: 8 },
});
