/*
 * Draws the head of the evaluation form: title, status line, a row of facts about the visit and,
 * while a draft is being filled in, the step bar. What it shows is worked out on each render from
 * uso.estado, with abertura standing in for the client's name until a form or a reassessment
 * context supplies one. Taps go back through uso, fechar for closing and irPara for changing step.
 * The facts and the step bar both give way while the keyboard is up, which leaves the height to
 * the field being typed in.
 */
import { ScrollView } from 'react-native';

import { useTeclado } from '@/lib/device/teclado';
import type { AberturaFicha, Ficha } from '@/services/fichas';
import { CabecaTela } from '@/ui/base/CabecaTela';
import { Etapas } from '@/ui/base/Etapas';
import { useEtapaFalada } from '@/ui/base/useEtapaFalada';
import { Pilula } from '@/ui/pagina/Pilula';
import { espaco } from '@/ui/tema';

import { etapasDaFicha } from './regras';
import type { FichaEmUso } from './useFichaAvaliacao';

/**
 * A null ficha means none has been created or loaded yet, so the plain name is used. Any status
 * other than rascunho and cancelada falls through to the read-only wording.
 */
function sobretitulo(ficha: Ficha | null): string {
  if (!ficha) return 'Ficha de avaliação';
  if (ficha.status === 'rascunho') return 'Ficha de avaliação · em preenchimento';
  return ficha.status === 'cancelada' ? 'Ficha descartada' : 'Ficha de avaliação · somente leitura';
}

export function CabecaFicha({ uso, abertura }: { uso: FichaEmUso; abertura: AberturaFicha }) {
  const { estado, salvando, irPara, fechar } = uso;
  const { ficha, contextoReavaliacao } = estado;
  const { visivel: tecladoVisivel } = useTeclado();
  const etapas = etapasDaFicha(ficha);
  // Gives -1 when the current step isn't one of the form's steps, and the step bar is then left
  // out.
  const atual = etapas.findIndex((etapa) => etapa.chave === estado.etapa);
  useEtapaFalada(
    etapas.map(({ rotulo }) => rotulo),
    atual,
  );

  // Joined with || rather than ??, so an empty name also falls through to the next source.
  const cliente =
    ficha?.cliente_nome ||
    contextoReavaliacao?.clienteNome ||
    (abertura.tipo === 'nova' ? abertura.clienteNome : '');
  // The client has to stay first: the pills below give the person icon and the chosen look to
  // index 0, and check cliente so that a service moved up to that place doesn't get them.
  const informacoes = [
    cliente,
    ficha?.servico_nome && `Serviço: ${ficha.servico_nome}`,
    ficha?.profissional_nome && `Avaliadora: ${ficha.profissional_nome}`,
  ].filter((texto): texto is string => Boolean(texto));

  return (
    <CabecaTela
      sobretitulo={sobretitulo(ficha)}
      umaLinha
      titulo={ficha ? (ficha.modelo_nome ?? '') : 'Nova avaliação'}
      aoFechar={fechar}
      apoio={
        !tecladoVisivel && informacoes.length > 0 ? (
          <ScrollView
            horizontal
            tabIndex={0}
            showsHorizontalScrollIndicator={false}
            style={{ marginHorizontal: -espaco.tela }}
            contentContainerStyle={{ gap: 6, paddingHorizontal: espaco.tela }}
          >
            {informacoes.map((texto, i) => (
              <Pilula
                key={texto}
                texto={texto}
                icone={i === 0 && cliente ? 'person' : undefined}
                escolhido={i === 0 && Boolean(cliente)}
              />
            ))}
          </ScrollView>
        ) : undefined
      }
    >
      {ficha?.status === 'rascunho' && atual >= 0 && !tecladoVisivel ? (
        <Etapas
          livre
          etapas={etapas.map((etapa) => ({ titulo: etapa.rotulo }))}
          atual={atual}
          aoIr={salvando ? undefined : (i) => void irPara(etapas[i]!.chave)}
        />
      ) : undefined}
    </CabecaTela>
  );
}
