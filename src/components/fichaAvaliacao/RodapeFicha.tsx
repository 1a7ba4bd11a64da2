/*
 * Shows the current message and the buttons that fit the step the form is in. RodapeFicha reads
 * the step from uso.estado and picks one of three sets: the start, the reading view, or the
 * fill-in keys for each remaining step. The buttons only call functions of uso, so saving, moving
 * and closing are decided there. The fill-in keys find their neighbours in the list from
 * etapasDaFicha, which also decides when the form can be finished.
 */
import { StyleSheet, View } from 'react-native';

import { useTeclado } from '@/lib/device/teclado';
import { Botao } from '@/ui/teclas/Botao';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { Rodape } from '@/ui/pagina/Rodape';
import { useAssentado } from '@/ui/teclas/useAssentado';

import { TIPOS_MENSAGEM } from '../tela/mensagemDaPagina';
import { etapasDaFicha } from './regras';
import type { FichaEmUso } from './useFichaAvaliacao';

/** The message strip, and below it the step's keys; these make room for the keyboard. */
export function RodapeFicha({ uso }: { uso: FichaEmUso }) {
  const { etapa, mensagem } = uso.estado;
  const { visivel: tecladoVisivel } = useTeclado();
  // Every step puts another key under the finger: the rest of a double tap must not press it, least of all to finish.
  const assentado = useAssentado(etapa);
  // The message stays visible over an open keyboard while the keys go away; they are also absent
  // during 'carregando'. Until assentado is true, pointerEvents 'none' keeps the whole row from
  // taking touches.
  return (
    <>
      {mensagem && (
        <FaixaMensagem tipo={TIPOS_MENSAGEM[mensagem.tipo]} texto={mensagem.texto} style={estilos.mensagem} />
      )}
      {!tecladoVisivel && etapa !== 'carregando' && (
        <Rodape folha>
          <View style={[estilos.teclas, { pointerEvents: assentado ? 'auto' : 'none' }]}>
            {etapa === 'inicio' ? (
              <TeclasInicio uso={uso} />
            ) : etapa === 'visualizar' ? (
              <TeclasLeitura uso={uso} />
            ) : (
              <TeclasPreenchimento uso={uso} />
            )}
          </View>
        </Rodape>
      )}
    </>
  );
}

function TeclasInicio({ uso }: { uso: FichaEmUso }) {
  // Starting needs at least one model, and both lists must have been read. Otherwise only
  // "Cancelar" is left, and it takes the full width.
  const temModelo = uso.estado.modelos.length > 0 && !uso.estado.listasFalharam;
  return (
    <>
      <Botao
        variante="secundario"
        texto="Cancelar"
        aoTocar={uso.fechar}
        style={temModelo ? estilos.menor : estilos.cheia}
      />
      {temModelo && (
        <Botao
          texto="Começar avaliação"
          textoOcupado=""
          ocupado={uso.salvando}
          aoTocar={uso.iniciarComContexto}
          style={estilos.cheia}
        />
      )}
    </>
  );
}

function TeclasLeitura({ uso }: { uso: FichaEmUso }) {
  // Only a concluded form can be the base of a new evaluation. With no form loaded the comparison
  // is false, and "Fechar" stands alone at full width.
  const reavaliavel = uso.estado.ficha?.status === 'concluida';
  return (
    <>
      {reavaliavel && (
        <Botao texto="Nova avaliação a partir desta" aoTocar={uso.reavaliar} style={estilos.cheia} />
      )}
      <Botao
        variante="secundario"
        texto="Fechar"
        aoTocar={uso.fechar}
        style={reavaliavel ? estilos.menor : estilos.cheia}
      />
    </>
  );
}

function TeclasPreenchimento({ uso }: { uso: FichaEmUso }) {
  // While a save runs, discarding, saving and going back are disabled, and the main key shows as
  // busy.
  const { estado, salvando, irPara } = uso;
  const etapas = etapasDaFicha(estado.ficha);
  // The current step has to be in the list: for an unknown one findIndex gives -1, and the first
  // step would then be offered as the next.
  const atual = etapas.findIndex((etapa) => etapa.chave === estado.etapa);
  // On the first step this reads index -1, which is undefined, so there is no "Voltar".
  const anterior = etapas[atual - 1];
  // Undefined on the last step, which turns "Continuar" into "Finalizar avaliação". With three
  // steps, index 2 looks for index 3 and finds none.
  const seguinte = etapas[atual + 1];
  return (
    <View style={estilos.cheia}>
      <View style={estilos.linhaApoio}>
        <Botao
          variante="perigo"
          icone="trash-outline"
          texto="Descartar"
          desabilitado={salvando}
          aoTocar={uso.confirmarDescarte}
        />
        <Botao
          variante="link"
          icone="save-outline"
          texto="Salvar rascunho"
          desabilitado={salvando}
          aoTocar={uso.salvarRascunho}
        />
      </View>
      <View style={estilos.linha}>
        {anterior && (
          <Botao
            variante="secundario"
            texto="Voltar"
            desabilitado={salvando}
            aoTocar={() => irPara(anterior.chave)}
            style={estilos.menor}
          />
        )}
        {seguinte ? (
          <Botao
            texto="Continuar"
            iconeDepois="arrow-forward"
            textoOcupado=""
            ocupado={salvando}
            aoTocar={() => irPara(seguinte.chave)}
            style={estilos.cheia}
          />
        ) : (
          <Botao
            variante="sucesso"
            icone="checkmark-done"
            texto="Finalizar avaliação"
            textoOcupado=""
            ocupado={salvando}
            aoTocar={uso.finalizar}
            style={estilos.cheia}
          />
        )}
      </View>
    </View>
  );
}

/**
 * In a row, cheia takes the space that is left, while menor keeps to its content with a minimum
 * width of 104.
 */
const estilos = StyleSheet.create({
  mensagem: { marginHorizontal: 16, marginVertical: 8 },
  teclas: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  linhaApoio: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -6, marginBottom: 2 },
  linha: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  cheia: { flex: 1 },
  menor: { minWidth: 104 },
});
