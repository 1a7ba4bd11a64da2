/*
 * Draws the two cards of the start-up screen: one with a spinner while the check runs, one for its
 * failure. Both fill the same `Cartao` frame with a drawing, a title and a text, and whatever they
 * pass as children follows below the text. The failure card picks its parts by the fields of
 * `falha` and reports taps through its callbacks; neither card keeps state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { emVozAlta } from '@/ui/base/plataforma';
import { Botao } from '@/ui/teclas/Botao';
import { FaixaLadrilhos } from '@/ui/desenhos/LadrilhosPalidos';
import { Icone } from '@/ui/Icone';
import { Petala } from '@/ui/Petala';
import { Rodinha } from '@/ui/Rodinha';
import { cores, raios, sombras, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { FalhaInicializacao } from './verificacao';

type Props = { desenho: ReactNode; titulo: string; texto: string; children?: ReactNode };

function Cartao({ desenho, titulo, texto, children }: Props) {
  return (
    <View style={estilos.cartao} {...emVozAlta}>
      <View style={estilos.desenho}>
        <Petala tamanho={60}>{desenho}</Petala>
        <FaixaLadrilhos cor={tons.petroleo.palido} style={estilos.faixa} />
      </View>
      <Texto papel="tituloDialogo" titulo style={estilos.titulo}>
        {titulo}
      </Texto>
      <Texto papel="mensagem" style={estilos.texto}>
        {texto}
      </Texto>
      {children}
    </View>
  );
}

/**
 * The title stays fixed while `mensagem` follows the steps of the check.
 */
export function CartaoPreparando({ mensagem }: { mensagem: string }) {
  return (
    <Cartao
      desenho={<Rodinha tamanho={32} trilho={cores.branco} />}
      titulo="Só um instante"
      texto={mensagem}
    />
  );
}

export function CartaoFalha({
  falha,
  aoTentar,
  aoEntrar,
}: {
  falha: FalhaInicializacao;
  aoTentar: () => void;
  aoEntrar: () => void;
}) {
  // Trying again is offered for every failure, the rest depends on its fields. Without a
  // connection neither is set and only the retry shows; a 503 adds the support code, and a 404
  // adds both the code and the new login.
  return (
    <Cartao
      desenho={<Icone nome="cloud-offline" tamanho={32} cor={cores.destaque} />}
      titulo={falha.titulo}
      texto={falha.descricao}
    >
      <Botao texto="Tentar novamente" icone="refresh" aoTocar={aoTentar} style={estilos.tentar} />
      {falha.permitirNovoLogin && (
        <Botao texto="Entrar novamente" variante="secundario" aoTocar={aoEntrar} style={estilos.entrar} />
      )}
      {falha.codigoSuporte && (
        <View style={estilos.suporte}>
          <Icone nome="headset-outline" tamanho={22} cor={cores.destaque} />
          <Texto papel="apoio" cor={cores.apoioForte} style={estilos.textoSuporte}>
            Se o problema continuar, acione o suporte e informe o código{' '}
            <Texto papel="apoio" peso={700} cor={cores.marinho} style={estilos.linhaSuporte} selectable>
              {falha.codigoSuporte}
            </Texto>
            .
          </Texto>
        </View>
      )}
    </Cartao>
  );
}

/**
 * `flex: 1` on the support text gives it the width left beside the icon, so that it wraps there
 * instead of running out of the row.
 */
const estilos = StyleSheet.create({
  cartao: { backgroundColor: cores.cartao, borderRadius: raios.dialogo, padding: 20, ...sombras.inicio },
  desenho: { flexDirection: 'row' },
  faixa: { marginLeft: 8 },
  titulo: { marginTop: 14 },
  texto: { marginTop: 4, lineHeight: 23 },
  tentar: { marginTop: 18 },
  entrar: { marginTop: 10 },
  suporte: {
    flexDirection: 'row',
    gap: 10,
    marginTop: 16,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: cores.fundo,
  },
  textoSuporte: { flex: 1, lineHeight: 19 },
  linhaSuporte: { lineHeight: 19 },
});
