/*
 * Draws the step in which services, their options, the professional and the use of credits are
 * chosen, from top to bottom. Every part reads the shared `novo` object and reports taps as events
 * or through `acoes`, so a choice made in one part can change the others on the next render. Forms
 * and options load after a service is tapped and can move what stands below them, which is why the
 * lower parts go through phases in which they take no taps. The summary in `resumo` supplies the
 * selected services, price and time, while `estado` holds the raw choices.
 */
import { StyleSheet, View } from 'react-native';

import { AvisoFichasDidura } from '@/components/AvisoFichasDidura';
import { FotoRegistro } from '@/components/FotoRegistro';
import { contar } from '@/lib/texto';
import type { ItemElegibilidadeFicha } from '@/services/fichas';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Texto } from '@/ui/Texto';
import { useAssentado } from '@/ui/teclas/useAssentado';

import { formatarMoeda } from '../formatos';
import { useDemora } from '../useDemora';
import { avaliacaoDoServico, itensDosAvisos } from './avaliacao';
import { CreditosCliente } from './CreditosCliente';
import { ListaServicos } from './ListaServicos';
import { MontarServico } from './MontarServico';
import { lerTempoReservado, profissionaisDosServicos } from './servicos';
import type { PropsEtapa } from './useAcoes';
import type { Novo } from './useNovoAgendamento';

/**
 * How long a running check of the forms may keep the parts below the notices from being tapped.
 */
const ESPERA_FICHAS = 2000;

/** What will be done, and by whom. */
export function EtapaAtendimento({ novo, acoes }: PropsEtapa) {
  const { contexto, estado, resumo } = novo;
  const servicos = resumo.servicosSelecionadosNovo;
  // The forms' notices and the options come later than the tap that asks for them, and push down what follows: that
  // can be tapped once all of them stand, and after the moment in which a tap may still be meant for the old places.
  const { fichas, personalizacao } = novo;
  // The forms' check never holds up the booking for long.
  const demorada = useDemora(fichas.carregando, ESPERA_FICHAS);
  // The two waits are treated differently: the forms' check stops counting once it is slow, while
  // the options count for as long as they load.
  const chegando = (fichas.carregando && !demorada) || personalizacao.carregando;
  // Either answer changes this text, so a late answer from one gives the hook a new value even
  // when the other has long been in place.
  const assentado = useAssentado(`${fichas.resposta} ${personalizacao.resposta}`);
  // With nothing chosen yet, the options are also passed as loading during the forms' check. Once
  // something is chosen, only their own loading counts, so a new check of the forms alone doesn't
  // put them back into that condition.
  const semOpcoes = Object.keys(estado.opcoesEscolhidasNovo).length === 0;
  // The blocks are nested on purpose. Until things have settled, the outer one stops taps on the
  // notices too; `chegando` stops only what lies under the notices, so those can still be answered
  // during a check. Only the professional and the credits are dimmed as well, because the options
  // show their own loading.
  return (
    <View style={{ gap: 10 }}>
      <ParteFormulario nome="servicos" valor={estado.servicos} folga={6}>
        <ListaServicos novo={novo} aoTocar={acoes.tocarServico} />
      </ParteFormulario>
      {servicos.length > 0 && <Selecao novo={novo} />}
      <View style={[estilos.chegam, !assentado && estilos.parado]}>
        {contexto.sessaoFichas && <Avisos novo={novo} />}
        <View style={[estilos.chegam, chegando && estilos.parado]}>
          {resumo.servicoPersonalizavelNovo && (
            <ParteFormulario nome="opcoes" valor={estado.opcoesEscolhidasNovo}>
              <MontarServico
                novo={novo}
                servico={resumo.servicoPersonalizavelNovo}
                carregando={personalizacao.carregando || (chegando && semOpcoes)}
              />
            </ParteFormulario>
          )}
          <Sinal novo={novo} />
          <View style={[estilos.chegam, chegando && estilos.espera]}>
            <ParteFormulario nome="profissional" valor={estado.profissional} folga={6}>
              <Profissionais novo={novo} />
            </ParteFormulario>
            <CreditosCliente novo={novo} />
          </View>
        </View>
      </View>
    </View>
  );
}

function Selecao({ novo: { estado, enviar, resumo } }: { novo: Novo }) {
  const {
    servicosSelecionadosNovo: servicos,
    duracaoTotalNovo: duracaoTotal,
    duracaoPadraoNovo: duracaoPadrao,
    // Until then the price is the lowest one, and the time isn't known.
    novoConfiguracaoValida: definido,
  } = resumo;
  // Until the configuration is valid, the title gives just the number of services and the price is
  // marked as a starting one. The field for the reserved time appears with two or more services,
  // once their total is known.
  const quantos = contar(servicos.length, 'serviço');
  return (
    <Cartao
      sobretitulo="SERVIÇOS SELECIONADOS"
      titulo={definido ? `${quantos} · ${duracaoTotal}\u00a0min` : quantos}
      apoio={servicos.map(({ nome }) => nome).join(' + ')}
      aoLado={
        <View style={{ maxWidth: 130, alignItems: 'flex-end' }}>
          {!definido && <Texto papel="dica">A partir de</Texto>}
          <Texto papel="numero" encolher>
            {formatarMoeda(resumo.valorTotalNovo)}
          </Texto>
        </View>
      }
    >
      {servicos.length > 1 && definido && (
        <CampoNumero
          nome="tempoReservado"
          rotulo="Tempo reservado"
          sufixo="min"
          maxDigitos={4}
          selectTextOnFocus
          dica={String(duracaoPadrao)}
          valor={estado.tempoReservado ?? String(duracaoPadrao)}
          aoMudar={(texto) => enviar({ tipo: 'tempoReservado', texto })}
          onBlur={() => {
            // Null stands for the standard sum, which the field then shows. Emptied text isn't
            // null, so with a standard of 90 the field can be cleared and retyped without 90
            // jumping back in. Only on leaving the field is text that `lerTempoReservado` turns
            // down replaced by null, and 90 shows again.
            const fora = estado.tempoReservado !== null && lerTempoReservado(estado.tempoReservado) === null;
            if (fora) enviar({ tipo: 'tempoReservado', texto: null });
          }}
          ajuda={`Soma padrão: ${duracaoPadrao} min. Ajuste apenas o bloqueio desta agenda.`}
        />
      )}
    </Cartao>
  );
}

function Avisos({ novo: { contexto, estado, enviar, resumo, fichas } }: { novo: Novo }) {
  // Given to `abrirFicha` as its callback: the forms are read again only when it is told that
  // something changed.
  const atualizarSe = (mudou: boolean) => mudou && fichas.atualizar();

  function registrarAvaliacaoAgoraNovo(servicoId: number) {
    const { clienteId } = fichas;
    // A form is recorded for a known client, so without an id nothing opens. The name may come
    // from the picked client or, failing that, from what was typed.
    if (!clienteId) return;
    const clienteNome = estado.cliente?.nome || estado.nome;
    const profissionalId = resumo.profissional;
    contexto.abrirFicha({ tipo: 'nova', clienteId, clienteNome, servicoId, profissionalId }, atualizarSe);
  }
  // This only changes what is being booked, whereas `registrarAvaliacaoAgoraNovo` opens a form at
  // once.
  const agendarComoAvaliacaoNovo = (item: ItemElegibilidadeFicha) =>
    enviar({ tipo: 'avaliar', avaliacao: avaliacaoDoServico(item) });

  // With no customizable service, `Number(undefined)` gives NaN, and `|| null` turns that into a
  // plain null for the filter of the notices.
  return (
    <AvisoFichasDidura
      itens={itensDosAvisos(fichas.itens, Number(resumo.servicoPersonalizavelNovo?.id) || null)}
      carregando={fichas.carregando}
      clienteId={fichas.clienteId}
      clienteNaoIdentificado={estado.naoIdentificado}
      avaliacaoPara={estado.avaliacaoPara}
      autodeclarada={estado.autodeclarada}
      onAlternarAutodeclarada={(valor) => enviar({ tipo: 'autodeclarada', valor })}
      onVerFicha={(fichaId) => contexto.abrirFicha({ tipo: 'abrir', fichaId }, atualizarSe)}
      onRegistrarAgora={registrarAvaliacaoAgoraNovo}
      onDidurarComoAvaliacao={agendarComoAvaliacaoNovo}
      onVoltarParaServico={() => enviar({ tipo: 'voltarParaServico' })}
    />
  );
}

/** Says that the main service asks for a deposit, unless a package covers it. An evaluation asks for none. */
function Sinal({ novo: { estado, resumo } }: { novo: Novo }) {
  // Only the first selected service is asked for its deposit. With none selected it is undefined,
  // the type falls back to "nenhum" and nothing is drawn.
  const [servico] = resumo.servicosSelecionadosNovo;
  const tipo = String(servico?.sinal_tipo || 'nenhum').toLowerCase();
  const valor = Number(servico?.sinal_valor || 0);
  // Written as `!(valor > 0)` so that NaN from an unreadable value is turned away too; `valor <=
  // 0` would let it through.
  if (tipo === 'nenhum' || !(valor > 0) || resumo.pacotePrincipal || estado.avaliacaoPara) return null;
  // A value of 30 reads "30%" for the type "percentual" and as an amount of money for other types.
  const quanto = tipo === 'percentual' ? `${valor}%` : formatarMoeda(valor);
  return <FaixaMensagem tipo="warning" texto={`Este serviço possui sinal de ${quanto}.`} />;
}

function Profissionais({ novo: { contexto, enviar, resumo } }: { novo: Novo }) {
  const ids = resumo.servicosSelecionadosNovo.map(({ id }) => Number(id));
  const fixo = contexto.papel === 'profissional';
  // For a user with the professional role the chosen services are not passed on, so they can't
  // narrow the list, and the rows below get no tap handler. Other roles see those who fit the
  // chosen services. When nobody is left, the text tells an empty team from one in which nobody
  // does them all.
  const profissionais = profissionaisDosServicos(contexto.profissionais, fixo ? [] : ids);
  return (
    <View style={{ gap: 8 }}>
      <Texto papel="rotulo">Profissional</Texto>
      {profissionais.length === 0 ? (
        <Texto papel="apoio">
          {contexto.profissionais.length
            ? 'Nenhum profissional realiza todos os serviços escolhidos.'
            : 'Nenhum profissional ativo disponível.'}
        </Texto>
      ) : (
        <Cartao style={{ padding: 6 }}>
          {profissionais.map((profissional) => {
            const id = Number(profissional.id);
            // Compared as numbers, because `resumo.profissional` is matched strictly.
            const escolhida = id === resumo.profissional;
            return (
              <LinhaOpcao
                key={id}
                titulo={profissional.nome || 'Profissional'}
                apoio={profissional.especialidade || 'Profissional'}
                antes={<FotoRegistro registro={profissional} tipo="profissional" ativo={escolhida} />}
                escolhido={escolhida}
                aoTocar={fixo ? undefined : () => enviar({ tipo: 'profissional', id })}
              />
            );
          })}
        </Cartao>
      )}
    </View>
  );
}

/**
 * `parado` stops taps without changing the look, and `espera` only dims; a part that should do
 * both needs both, or a parent that is already stopped.
 */
const estilos = StyleSheet.create({
  chegam: { gap: 10 },
  parado: { pointerEvents: 'none' },
  espera: { opacity: 0.45 },
});
