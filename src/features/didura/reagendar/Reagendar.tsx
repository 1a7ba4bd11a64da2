/*
 * Draws the full-screen sheet on which an appointment gets a new time. The choices, the searches
 * and the saving belong to useReagendamento; the sheet renders what the hook returns and hands the
 * hook's functions to the controls, so a tap goes to the hook and comes back as new values. The
 * chosen service narrows the professionals on offer, and both are needed, with a date, before free
 * times are looked up. EscolhaServico stands between the list of services and the hook and holds
 * back choices that can't be made here. The appointment itself is only read, for the labels and
 * for what it was booked with.
 */
import { StyleSheet, View } from 'react-native';

import { FaltaReler } from '@/components/tela/FaltaReler';
import type { Lido } from '@/components/tela/useAcoesPainel';
import { FilaPessoas } from '@/components/FilaPessoas';
import { FotoRegistro } from '@/components/FotoRegistro';
import { Rolantes } from '@/components/Rolantes';
import type { Diduramento } from '@/services/admin/agenda';
import type { Servico } from '@/services/admin/catalogo';
import { ehPersonalizavel, textoPrecoDuracao } from '@/services/precoServico';
import { AVista } from '@/ui/pagina/AVista';
import { CampoData } from '@/ui/campos/CampoData';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import { FaixaMensagem } from '@/ui/pagina/FaixaMensagem';
import { Icone } from '@/ui/Icone';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { Rodinha } from '@/ui/Rodinha';
import { Texto } from '@/ui/Texto';
import { GradeVagas } from '@/ui/escolhas/Vaga';
import { dialogos } from '@/ui/dialogos/dialogos';
import { cores } from '@/ui/tema';
import { useAssentado } from '@/ui/teclas/useAssentado';

import { DiasLivres, SemDias } from '../DiasLivres';
import { diaDiduramento, obterSnapshotPersonalizacaoMobile } from '../agendamento';
import { rotuloServico } from '../cartao';
import type { ContextoDidura } from '../contexto';
import { formatarDataBR, formatarHora } from '../formatos';
import { profissionaisDosServicos } from '../novo/servicos';
import { useComecou } from '../useComecou';
import { useReagendamento } from './useReagendamento';

/**
 * `visivel`, `aoFechar` and `aoSumir` go straight to EditorTelaCheia. `aoReagendar` goes to the
 * hook instead, so closing the sheet by hand doesn't run it from here.
 */
interface Props {
  contexto: ContextoDidura;
  agendamento: Lido<Diduramento>;
  visivel: boolean;
  aoFechar: () => void;
  /** Moved on the server: closes this sheet and the appointment's detail. */
  aoReagendar: () => void;
  aoSumir: () => void;
}

/** Moves an appointment to another free time, and if need be to another professional or service. */
export function Reagendar({ contexto, agendamento, visivel, aoFechar, aoReagendar, aoSumir }: Props) {
  const reagendamento = useReagendamento({ contexto, agendamento, aoReagendar });
  // An empty `dias` has three meanings, told apart below: without `procura` a choice is still
  // missing, with `buscandoDias` the search is running, and otherwise nothing was found. Keep that
  // order, or the user is told that no time exists before anything was searched.
  const { escolha, data, hora, dias, horarios, salvando } = reagendamento;
  // Besides showing the warning that the old time leaves unpaid, this is part of the key below:
  // the banner pushes down the days and times under it when it appears.
  const comecou = useComecou(agendamento);
  // They come late, and to where what stands below was.
  const assentados = useAssentado(`${dias.length} ${horarios.length} ${comecou}`);
  // Reads like "18/03/2026 às 09:00". It always names the booked time, not the one being chosen,
  // and serves both the card on top and the warning.
  const atual = `${formatarDataBR(diaDiduramento(agendamento))} às ${formatarHora(agendamento.hora_agendamento)}`;
  // A missing service id becomes NaN or 0. Both fail `proprio > 0` in the next line, so such an
  // appointment is never shown as having its service swapped.
  const proprio = Number(agendamento.servico_id);
  // Booked for 3 with 2 chosen, this is true and the list says which service gives way; choosing 3
  // again makes it false.
  const trocado = proprio > 0 && escolha.servicoId !== proprio;
  // The label is built from the appointment and its snapshot, not looked up in the list of
  // services, so it doesn't depend on the booked service still being offered.
  const servicoAtual = rotuloServico(agendamento, obterSnapshotPersonalizacaoMobile(agendamento));
  return (
    <EditorTelaCheia
      visivel={visivel}
      sobretitulo="Reagendar atendimento"
      titulo="Escolha o novo horário"
      quem={agendamento.cliente_nome || 'Cliente'}
      aoFechar={aoFechar}
      aoSumir={aoSumir}
      textoSalvar="Confirmar reagendamento"
      textoSalvando="Reagendando..."
      aoSalvar={reagendamento.salvarReagendamento}
      salvando={salvando}
      faltas={reagendamento.faltas}
    >
      <Cartao apoio={`Atual: ${atual} · ${agendamento.servico_nome || 'Serviço'}`} />

      {!contexto.servicos && (
        <FaltaReler texto="Os serviços não puderam ser carregados." de={['didura', 'dia']} />
      )}
      <ParteFormulario nome="servico" valor={escolha.servicoId}>
        <EscolhaServico
          noLugar={trocado ? `no lugar de ${servicoAtual}` : ''}
          servicos={reagendamento.servicos}
          proprio={proprio}
          escolhido={escolha.servicoId}
          aoEscolher={reagendamento.escolherServico}
        />
      </ParteFormulario>

      <ParteFormulario nome="profissional" valor={escolha.profissionalId}>
        <Cartao titulo="Profissional">
          <FilaPessoas
            // Another service has its own people: the row opens anew at whoever is chosen.
            key={escolha.servicoId}
            rotulo="Profissional"
            margem={13}
            escolhido={escolha.profissionalId}
            aoEscolher={reagendamento.escolherProfissional}
            pessoas={profissionaisDosServicos(
              contexto.profissionais,
              escolha.servicoId ? [escolha.servicoId] : [],
            ).map((profissional) => {
              // Made a number once, so that the strict comparison with `escolha.profissionalId`
              // below works also where the record holds its id as text.
              const id = Number(profissional.id);
              return {
                id,
                nome: profissional.nome || 'Profissional',
                apoio: profissional.especialidade || 'Profissional',
                foto: (
                  <FotoRegistro
                    registro={profissional}
                    tipo="profissional"
                    ativo={id === escolha.profissionalId}
                    tamanho={42}
                  />
                ),
              };
            })}
          />
        </Cartao>
      </ParteFormulario>

      {/* What is most often changed: also on a slow line it is in view before the times are there. */}
      <AVista quando>
        <ParteFormulario nome="hora" valor={hora}>
          <Cartao
            style={!assentados && estilos.parado}
            titulo="Próximos dias disponíveis"
            aoLado={reagendamento.buscandoDias ? <Rodinha tamanho={20} /> : undefined}
          >
            {comecou && (
              <FaixaMensagem
                tipo="warning"
                texto={`O horário de ${atual} sai da agenda sem pagamento. Se já atendeu, volte e toque em "Concluir".`}
                style={estilos.jaPassou}
              />
            )}
            {dias.length > 0 ? (
              <DiasLivres dias={dias} escolhido={data} aoEscolher={reagendamento.escolherDia} />
            ) : (
              <SemDias
                texto={
                  !reagendamento.procura
                    ? 'Selecione serviço, profissional e data para consultar horários livres.'
                    : reagendamento.buscandoDias
                      ? 'Buscando os próximos dias livres...'
                      : 'Nenhum horário disponível encontrado nos próximos 90 dias.'
                }
              />
            )}
            {reagendamento.calculados && (
              <FaixaMensagem
                tipo="warning"
                texto="Parte da disponibilidade foi calculada localmente. O servidor revalidará o novo horário ao confirmar o reagendamento."
                style={estilos.aviso}
              />
            )}
            <CampoData
              rotulo="Nova data"
              ajuda="Toque para escolher o novo dia"
              dica="Selecionar data"
              valor={data}
              aoMudar={reagendamento.escolherData}
              style={estilos.data}
            />
            <AVista quando={reagendamento.horaPorVer}>
              <View style={estilos.tituloHorario}>
                <Texto papel="rotulo">Novo horário</Texto>
                {reagendamento.carregandoHorarios && <Rodinha tamanho={18} />}
              </View>
              {horarios.length > 0 ? (
                <GradeVagas opcoes={horarios} escolhido={hora} aoEscolher={reagendamento.escolherHora} />
              ) : (
                <Texto papel="apoio" style={estilos.semHorarios}>
                  {reagendamento.procura &&
                    !reagendamento.carregandoHorarios &&
                    'Nenhum horário disponível para essa combinação.'}
                </Texto>
              )}
            </AVista>
          </Cartao>
        </ParteFormulario>
      </AVista>

      <Cartao style={!assentados && estilos.parado}>
        <LinhaInterruptor
          titulo="Manter horário anterior bloqueado"
          apoio="Ative se não quiser liberar o horário antigo para outro cliente."
          ligado={escolha.bloquearAnterior}
          aoMudar={reagendamento.bloquearAnterior}
        />
      </Cartao>
    </EditorTelaCheia>
  );
}

/**
 * `noLugar` is both text and flag: an empty string means that no service is being replaced, and
 * then neither the heading nor the chosen row mentions one.
 */
interface EscolhaServicoProps {
  /** Which service gives way to another one that was chosen. */
  noLugar: string;
  servicos: readonly Servico[];
  /** The service that the appointment was booked for. */
  proprio: number;
  /**
   * Null while no service is chosen; no row is marked then, since a numeric id never equals null.
   */
  escolhido: number | null;
  /**
   * Called only for a service that differs from the chosen one and may be chosen here, so the
   * receiver needn't check either again.
   */
  aoEscolher: (id: number) => void;
}

/**
 * Rolantes gets `proprio` as its `escolhidos`, not the current choice, so that prop stays the same
 * while the user taps through other services. The mark on a row comes from `escolhido`.
 */
function EscolhaServico({ noLugar, servicos, proprio, escolhido, aoEscolher }: EscolhaServicoProps) {
  function escolher(servico: Servico) {
    const id = Number(servico.id);
    // Tapping the marked row again ends here, so it neither reaches the hook nor opens the dialog
    // below.
    if (id === escolhido) return;
    // Another customisable service would need its options chosen, which this sheet has no fields
    // for. The booked one is let through: with 3 booked and 2 chosen for now, a tap on 3 goes back
    // to it even if 3 is customisable.
    if (ehPersonalizavel(servico) && id !== proprio) {
      // Leaves before `aoEscolher`, so the earlier choice stays as it was; `void` drops whatever
      // the dialog call returns.
      return void dialogos.avisar({
        tipo: 'warning',
        titulo: 'Serviço personalizável',
        mensagem:
          'Para trocar por outro serviço personalizável, use um novo cadastro manual para escolher a configuração corretamente.',
      });
    }
    aoEscolher(id);
  }

  return (
    <Cartao titulo={noLugar ? `Serviço, ${noLugar}` : 'Serviço'}>
      <View style={estilos.servicos}>
        <Rolantes itens={servicos} escolhidos={[proprio]} altura={286}>
          {(servico, id) => {
            // Only the marked row carries `noLugar`. On the others `marcado && noLugar` is false
            // and is filtered out, so no stray separator follows the price and duration.
            const marcado = id === escolhido;
            return (
              <LinhaOpcao
                titulo={servico.nome ?? ''}
                // The page opens scrolled past the heading.
                apoio={[textoPrecoDuracao(servico), marcado && noLugar].filter(Boolean).join(' · ')}
                antes={<FotoRegistro registro={servico} tipo="servico" ativo={marcado} />}
                escolhido={marcado}
                depois={marcado ? undefined : <Icone nome="chevron-forward" tamanho={18} cor={cores.sutil} />}
                aoTocar={() => escolher(servico)}
              />
            );
          }}
        </Rolantes>
      </View>
    </Cartao>
  );
}

/**
 * `parado` makes the times card and the switch below it ignore touches until the layout has
 * settled; otherwise a tap could land on something that has just moved under the finger. The rest
 * of the sheet stays usable meanwhile.
 */
const estilos = StyleSheet.create({
  aviso: { marginTop: 10 },
  jaPassou: { marginBottom: 10 },
  data: { marginTop: 12 },
  tituloHorario: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 12, marginBottom: 8 },
  servicos: { marginHorizontal: -6 },
  parado: { pointerEvents: 'none' },
  // As high as one row of times.
  semHorarios: { minHeight: 44 },
});
