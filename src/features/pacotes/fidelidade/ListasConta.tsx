/*
 * Draws the cards of one client's loyalty account: rewards to take, benefits waiting for use,
 * recent redemptions and the way to the full history. Each card reads its own part of the same
 * account object and shows a plain sentence when that part is empty. None of them changes the
 * account: taps go up through callbacks, and the caller reports progress back through parada and
 * emCurso.
 */
import { StyleSheet, View } from 'react-native';

import { comoLista } from '@/lib/valores';
import type { BeneficioFidelidade, ContaFidelidade, RecompensaFidelidade } from '@/services/admin/fidelidade';
import { Cartao } from '@/ui/pagina/Cartao';
import { Petala } from '@/ui/Petala';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { contarPontos, formatarDataHoraCompacta, inteiro, minusculo } from '../conversoes';
import { LinhaConta } from './LinhaConta';
import { labelBeneficio, labelTipoRecompensa, pilulaResgate, podeEstornar, textoReserva } from './rotulos';

/**
 * Shared by the two cards that have action keys. The prefix in emCurso keeps ids of different
 * kinds apart, so reward 3 and redemption 3 never look busy together.
 */
interface ComAcao {
  conta: ContaFidelidade;
  /** The account's keys rest. */
  parada: boolean;
  /** "resgate-3", "estorno-7": the one that is running. */
  emCurso?: string;
}

/** What the client can take now. */
export function Disponiveis({
  conta,
  parada,
  emCurso,
  aoResgatar,
}: ComAcao & { aoResgatar: (recompensa: RecompensaFidelidade) => void }) {
  const recompensas = comoLista(conta.recompensas_disponiveis);
  // The running key is kept out of the disabled state so that it shows as busy instead. With
  // parada true and emCurso "resgate-3", reward 3 is busy and reward 5 is disabled. The label adds
  // the reward's name because every key here reads just "Resgatar".
  return (
    <Cartao titulo="Recompensas disponíveis">
      {recompensas.map((recompensa, i) => (
        <LinhaConta
          key={recompensa.id}
          primeira={i === 0}
          titulo={recompensa.nome ?? ''}
          linhas={[
            `${contarPontos(inteiro(recompensa.pontos_necessarios))} · ${labelTipoRecompensa(recompensa)}`,
          ]}
          aoLado={
            <TeclaLarga
              texto="Resgatar"
              rotulo={`Resgatar ${recompensa.nome ?? ''}`}
              ocupado={emCurso === `resgate-${recompensa.id}`}
              desabilitado={parada && emCurso !== `resgate-${recompensa.id}`}
              aoTocar={() => aoResgatar(recompensa)}
            />
          }
        />
      ))}
      {!recompensas.length && <Vazio texto="Nenhuma recompensa pode ser resgatada agora." />}
    </Cartao>
  );
}

/** What was taken, and waits to be used. */
export function Prontos({ conta }: { conta: ContaFidelidade }) {
  // A benefit without a stored name is titled by its id, such as "Benefício #12". An empty
  // reservation text needs no check here, as LinhaConta leaves out empty lines.
  const beneficios = comoLista(conta.beneficios_utilizaveis);
  return (
    <Cartao titulo="Benefícios prontos para usar">
      {beneficios.map((beneficio, i) => (
        <LinhaConta
          key={beneficio.id}
          primeira={i === 0}
          titulo={beneficio.recompensa_nome_snapshot || `Benefício #${beneficio.id}`}
          linhas={[labelBeneficio(beneficio), textoReserva(beneficio)]}
          peloTopo
          aoLado={<Pilula {...pilulaResgate(beneficio.status)} />}
        />
      ))}
      {!beneficios.length && <Vazio texto="Nenhum benefício resgatado aguardando utilização." />}
    </Cartao>
  );
}

/** The last redemptions; an unused one can be taken back. */
export function Resgates({
  conta,
  parada,
  emCurso,
  aoEstornar,
}: ComAcao & { aoEstornar: (resgate: BeneficioFidelidade) => void }) {
  // Takes the first six in the order received; nothing is sorted here, so that order decides which
  // ones appear and can be reversed.
  const resgates = comoLista(conta.resgates).slice(0, 6);
  // A cancelled redemption is greyed, whatever the letter case of its status. The title falls back
  // from the stored name to the reward's id, then to the redemption's own id. Points and date are
  // filtered before joining, so a missing date leaves no dangling separator. The reversal key also
  // stays disabled without an id, even when nothing is running.
  return (
    <Cartao titulo="Histórico de resgates">
      {resgates.map((resgate, i) => (
        <LinhaConta
          key={resgate.id}
          primeira={i === 0}
          apagada={minusculo(resgate.status) === 'cancelado'}
          titulo={resgate.recompensa_nome_snapshot || `Recompensa #${resgate.recompensa_id || resgate.id}`}
          linhas={[
            [contarPontos(inteiro(resgate.pontos_utilizados)), formatarDataHoraCompacta(resgate.criado_em)]
              .filter(Boolean)
              .join(' · '),
          ]}
          peloTopo
          aoLado={<Pilula {...pilulaResgate(resgate.status)} />}
        >
          {podeEstornar(resgate) && (
            <TeclaLarga
              baixa
              icone="arrow-undo-outline"
              texto="Estornar resgate"
              cor={cores.destaque}
              ocupado={emCurso === `estorno-${resgate.id}`}
              desabilitado={(parada && emCurso !== `estorno-${resgate.id}`) || !resgate.id}
              aoTocar={() => aoEstornar(resgate)}
              style={estilos.estornar}
            />
          )}
        </LinhaConta>
      ))}
      {!resgates.length && <Vazio texto="Nenhuma recompensa resgatada por este cliente." />}
    </Cartao>
  );
}

/** The way to everything that ever moved the balance. */
export function CartaoExtrato({ conta, aoAbrir }: { conta: ContaFidelidade; aoAbrir: () => void }) {
  // The card can be tapped even with no movements in the account; only its sentence changes.
  return (
    <Cartao aoTocar={aoAbrir} rotulo="Abrir histórico de fidelidade" style={estilos.extrato}>
      <Petala icone="time-outline" fundo={cores.quieto} cor={cores.marinho} />
      <View style={estilos.textos}>
        <Texto papel="tituloCartao">Histórico de fidelidade</Texto>
        <Texto papel="apoio">
          {comoLista(conta.movimentos).length
            ? 'Consulte atendimentos, pontos, resgates e ajustes por período.'
            : 'O histórico aparecerá aqui quando houver movimentações.'}
        </Texto>
      </View>
      <Texto papel="subrotulo" cor={cores.destaque}>
        Abrir
      </Texto>
    </Cartao>
  );
}

/**
 * The shared look of the empty sentence in the three list cards.
 */
const Vazio = ({ texto }: { texto: string }) => <Texto papel="apoio">{texto}</Texto>;

/**
 * alignSelf keeps the reversal key at its own width at the left instead of stretching across the
 * row.
 */
const estilos = StyleSheet.create({
  estornar: {
    alignSelf: 'flex-start',
    marginTop: 8,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
  },
  extrato: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
});
