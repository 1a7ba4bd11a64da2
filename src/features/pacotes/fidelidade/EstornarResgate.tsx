/*
 * Asks for confirmation before a redemption is reversed, naming the reward, the client and the
 * points that go back. Confirming calls acoes.executarEstornoResgate, and its outcome returns
 * through useMensagemDialogo: success closes the dialog, failure puts a message above the keys so
 * that it can be tried again. While the account is busy, the dialog can't be dismissed from here.
 */
import { StyleSheet, View } from 'react-native';

import type { BeneficioFidelidade, ClienteFidelidade } from '@/services/admin/fidelidade';
import { Botao } from '@/ui/teclas/Botao';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { inteiro, pontos } from '../conversoes';
import { useMensagemDialogo } from '../dialogo';
import { idDaConta, type AcoesFidelidade } from './useAcoesFidelidade';

interface Props {
  janela: PropsJanela;
  acoes: AcoesFidelidade;
  cliente: ClienteFidelidade;
  resgate: BeneficioFidelidade;
}

/** Takes an unused redemption back: its points return to the client named here. */
export function EstornarResgate({ janela, acoes, cliente, resgate }: Props) {
  // A failure that comes after closing is passed on with the client, as this dialog is no longer
  // there to show whose it was.
  const { mensagem, dizer, retorno } = useMensagemDialogo(janela, (texto) =>
    acoes.avisarFalha(texto, cliente),
  );
  // Asked for the client's account and not for this one redemption, with the same id that
  // AjustarPontos and Conta use.
  const ocupado = acoes.ocupado(idDaConta(cliente.id));
  // Does nothing while busy, so the dialog stays until the outcome is known. The success callback
  // doesn't pass through here: it calls janela.aoFechar directly, and so isn't held back by the
  // busy flag.
  const fechar = () => {
    if (!ocupado) janela.aoFechar();
  };
  // The window's props are given one by one, because spreading janela would bring in its unguarded
  // aoFechar.
  return (
    <Folha
      visivel={janela.visivel}
      aoFechar={fechar}
      aoSumir={janela.aoSumir}
      rotulo="Estornar recompensa?"
      rodape={
        <>
          {mensagem !== '' && <FaixaMensagem tipo="error" texto={mensagem} />}
          <Botao
            variante="perigoCheio"
            texto="Estornar"
            ocupado={ocupado}
            aoTocar={() => {
              // Takes away the message of an earlier attempt, which would otherwise stand there
              // during the new one.
              dizer('');
              void acoes.executarEstornoResgate(cliente, resgate, retorno);
            }}
          />
          <Botao variante="secundario" texto="Manter resgate" desabilitado={ocupado} aoTocar={fechar} />
        </>
      }
    >
      <View style={estilos.corpo}>
        <Petala icone="arrow-undo-outline" tamanho={52} fundo={tons.vermelho.fundo} cor={cores.textoErro} />
        <Texto papel="tituloDialogo" titulo>
          Estornar recompensa?
        </Texto>
        <Texto papel="mensagem">O resgate será cancelado e os pontos voltarão para o saldo do cliente.</Texto>
        <View style={estilos.resumo}>
          <View style={estilos.textos}>
            <Texto papel="sobretitulo">RECOMPENSA</Texto>
            <Texto papel="tituloCartao">{resgate.recompensa_nome_snapshot || 'Recompensa'}</Texto>
            <Texto papel="apoio">{cliente.nome}</Texto>
          </View>
          <Pilula texto={`+${pontos(inteiro(resgate.pontos_utilizados))} PTS`} tom="verde" />
        </View>
        <Texto papel="apoio">O estorno ficará registrado no extrato de fidelidade para auditoria.</Texto>
      </View>
    </Folha>
  );
}

const estilos = StyleSheet.create({
  corpo: { gap: 10, paddingHorizontal: 8, paddingTop: 8 },
  resumo: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 16,
    backgroundColor: cores.fundo,
  },
  textos: { flex: 1, minWidth: 0 },
});
