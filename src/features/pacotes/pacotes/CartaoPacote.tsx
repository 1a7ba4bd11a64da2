/*
 * Draws one package of the catalogue as a card with its picture, price, status, texts, three
 * figures and two keys. It keeps no state: the package and the name of the running action come in
 * from the parent, and a touched key only calls back to it. Whether the package is active is
 * worked out once, and that one answer drives the dimming, the pill and the look of the second
 * key. While one action runs, its own key shows as busy and the other is disabled.
 */
import { StyleSheet, View } from 'react-native';

import { contar } from '@/lib/texto';
import { ligado } from '@/lib/valores';
import type { Pacote } from '@/services/admin/pacotes';
import { Cartao } from '@/ui/pagina/Cartao';
import { Figura } from '@/ui/pagina/Figura';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { contagem, moeda, numero } from '../conversoes';
import { ImagemPacoteCatalogo } from '../ImagemPacoteCatalogo';

interface Props {
  pacote: Pacote;
  logo: string;
  /** "editar" or "alternar", while it runs. */
  emCurso?: string;
  aoEditar: () => void;
  /**
   * Serves both directions: the key reads "Excluir" on an active package and "Reativar" on an
   * inactive one, yet makes the same call with no argument. The receiver has to tell the direction
   * from the package itself.
   */
  aoAlternar: () => void;
}

export function CartaoPacote({ pacote, logo, emCurso, aoEditar, aoAlternar }: Props) {
  // Later choices read this boolean and not the raw field, so the pill, the dimming and the key
  // cannot disagree.
  const ativo = ligado(pacote.ativo);
  // Only the price and the name take this colour. The picture fades through its own opacity style,
  // and the description and purchase count look the same either way.
  const apagado = ativo ? undefined : cores.textoDesligado;
  return (
    <Cartao elevado>
      <View style={estilos.cabeca}>
        <View style={!ativo && estilos.apagada}>
          <ImagemPacoteCatalogo foto={pacote.foto_url} logo={logo} tamanho={94} />
        </View>
        <View style={estilos.textos}>
          <View style={estilos.linha}>
            <Texto papel="tituloSecao" encolher cor={apagado} style={estilos.preco}>
              {moeda(pacote.valor)}
            </Texto>
            <Pilula texto={ativo ? 'ATIVO' : 'INATIVO'} tom={ativo ? 'verde' : undefined} />
          </View>
          <Texto papel="nome" linhas={2} cor={apagado}>
            {pacote.nome}
          </Texto>
          <Texto papel="apoio" linhas={2}>
            {pacote.descricao || 'Pacote de serviços'}
          </Texto>
          <Texto papel="status" cor={cores.destaque}>
            {contar(contagem(pacote.total_compras), 'compra')}
          </Texto>
        </View>
      </View>
      <View style={estilos.figuras}>
        <Figura rotulo="Serviços" valor={String(contagem(pacote.total_servicos))} />
        <Figura rotulo="Créditos" valor={String(contagem(pacote.total_sessoes))} />
        <Figura
          rotulo="Validade"
          valor={numero(pacote.validade_dias) ? `${pacote.validade_dias}d` : 'Livre'}
        />
      </View>
      <View style={estilos.teclas}>
        <TeclaCartao
          texto="Editar"
          icone="create-outline"
          ocupado={emCurso === 'editar'}
          desabilitado={emCurso === 'alternar'}
          aoTocar={aoEditar}
        />
        <TeclaCartao
          texto={ativo ? 'Excluir' : 'Reativar'}
          icone={ativo ? 'trash-outline' : 'refresh'}
          cor={ativo ? cores.textoErro : tons.verde.texto}
          ocupado={emCurso === 'alternar'}
          desabilitado={emCurso === 'editar'}
          aoTocar={aoAlternar}
        />
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', gap: 12 },
  apagada: { opacity: 0.55 },
  textos: { flex: 1, minWidth: 0 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  preco: { flex: 1, minWidth: 0 },
  figuras: { flexDirection: 'row', gap: 8, marginTop: 10 },
  teclas: { flexDirection: 'row', gap: 6, marginTop: 8 },
});
