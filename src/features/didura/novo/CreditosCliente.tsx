/*
 * Lets the admin choose, service by service, whether a visit is charged by itself or with a
 * package credit. The choices are sent as events through `novo.enviar` and come back as
 * reservations in `novo.resumo`, so nothing about the choice is stored here. The only local state
 * remembers which credits were already on show, in order to bring new ones into view. It needs a
 * client and a professional, because a credit is matched to a service, a professional and the
 * current day.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { contar, plural } from '@/lib/texto';
import type { Servico } from '@/services/admin/catalogo';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { AVista } from '@/ui/pagina/AVista';
import { Cartao } from '@/ui/pagina/Cartao';
import { Icone } from '@/ui/Icone';
import { LinhaOpcao } from '@/ui/escolhas/LinhaOpcao';
import { Nota } from '@/ui/pagina/Nota';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { formatarDataBR } from '../formatos';
import {
  creditoPorPagar,
  obterCreditoDisponivelPacoteNovo,
  pacotesCompativeisServicoNovo,
  type PacoteDoCliente,
} from './pacotes';
import type { Novo } from './useNovoAgendamento';

export const PACOTES_FALHARAM = 'Não foi possível consultar todos os pacotes deste cliente.';

/** How each service is charged: by itself, or with a credit of the client's packages. */
export function CreditosCliente({ novo }: { novo: Novo }) {
  const { contexto, estado, fichas, pacotes, resumo } = novo;
  const { clienteId, profissional, novoConfiguracaoValida: definido } = resumo;
  // An evaluation is never paid with credits.
  const servicos = clienteId && profissional && !estado.avaliacaoPara ? resumo.servicosSelecionadosNovo : [];
  // One entry for each service, in the same order, because the rows below look them up by index.
  // An entry is a key such as "7 3" for professional 7 and service 3, or false when the packages
  // were read without failure and none fits. With the professional in the key, another
  // professional's credits count as new.
  const creditos = servicos.map(({ id }) => {
    const compativeis = pacotesCompativeisServicoNovo(
      pacotes.lista,
      Number(id),
      profissional!,
      contexto.hoje,
    );
    return (pacotes.falhou || compativeis.length > 0) && `${profissional} ${id}`;
  });
  // Credits that come, or can't be read, come into view once the options above them are chosen, and again when a form's
  // notice has pushed them down. Where not all of them fit, the last ones do: a service's credits end its group. Nothing
  // scrolls to those that the same client had as the step opened again, nor when a service is taken away.
  const [visto, setVisto] = useState({ creditos: estado.creditosVistos ? creditos : [], novo: '' });
  // Setting state while rendering makes React render again at once, and it stops there because
  // both lists then match. The joined text compares content, since `creditos` is a new array on
  // each render. Going from ["7 3", false] to ["7 3", "7 5"] leaves "7 5" as the new key. Going
  // back finds no new key and stores an empty text, which equals no entry, so no row is brought
  // into view.
  if (definido && visto.creditos.join() !== creditos.join())
    setVisto({ creditos, novo: creditos.filter((um) => um && !visto.creditos.includes(um)).at(-1) || '' });

  // The early return has to stay below `useState`, as React needs the same hooks on each render.
  if (!servicos.length) return null;
  const cobertos = resumo.reservasPacoteNovo.length;
  // What is known of her can be chosen while the rest is on its way.
  const nenhumAinda = pacotes.carregando && !pacotes.lista.length;
  return (
    <ParteFormulario nome="pacote" valor={estado.coberturas}>
      <Cartao
        aoLado={pacotes.carregando && !nenhumAinda && <Rodinha tamanho={20} />}
        sobretitulo="CRÉDITOS DO CLIENTE"
        titulo="Como este atendimento será lançado?"
        apoio="A escolha é explícita. O sistema nunca consome um crédito silenciosamente."
      >
        {nenhumAinda ? (
          <Rodinha />
        ) : (
          <View style={{ gap: 12 }}>
            {pacotes.falhou && (
              <Nota
                tipo="warning"
                texto={PACOTES_FALHARAM}
                acao={{ texto: 'Consultar novamente', icone: 'refresh', aoTocar: pacotes.consultar }}
              />
            )}
            {servicos.map((servico, i) => (
              <AVista
                key={Number(servico.id)}
                quando={creditos[i] === visto.novo && visto.novo}
                empurrada={fichas.itens.length}
              >
                <CobrancaServico servico={servico} novo={novo} />
              </AVista>
            ))}
            {cobertos > 0 && (
              <Texto papel="apoio">
                {`${contar(cobertos, 'serviço')} ${plural(cobertos, 'será coberto', 'serão cobertos')} por crédito neste agendamento.`}
              </Texto>
            )}
          </View>
        )}
      </Cartao>
    </ParteFormulario>
  );
}

function detalhe(pacote: PacoteDoCliente, servicoId: number): string {
  // The balance and the expiry share the first line, and a package without an expiry date leaves
  // that part out. A balance of 3 without one reads "3 créditos disponíveis", followed by the cost
  // of one credit on its own line.
  const saldo = obterCreditoDisponivelPacoteNovo(pacote, servicoId);
  const validade = pacote.data_validade ? ` · válido até ${formatarDataBR(pacote.data_validade)}` : '';
  const disponiveis = plural(saldo, 'crédito disponível', 'créditos disponíveis');
  return `${saldo} ${disponiveis}${validade}\n1 crédito cobre este serviço`;
}

function CobrancaServico({ servico, novo }: { servico: Servico; novo: Novo }) {
  const { contexto, enviar, pacotes, resumo } = novo;
  const id = Number(servico.id);
  // Undefined while no credit is reserved for this service, which is what marks the separate
  // charge as chosen. Choosing that row sends a null package.
  const escolhido = resumo.reservasPacoteNovo.find((reserva) => reserva.servico_id === id)?.cliente_pacote_id;
  // The non-null assertion holds because the parent has no services to render until a professional
  // is chosen. An empty result is only put into words after the packages were read in full, since
  // an unfinished or failed reading proves nothing.
  const compativeis = pacotesCompativeisServicoNovo(pacotes.lista, id, resumo.profissional!, contexto.hoje);
  return (
    <View>
      <Texto papel="rotulo">{servico.nome}</Texto>
      <LinhaOpcao
        titulo="Cobrar como serviço avulso"
        escolhido={!escolhido}
        aoTocar={() => enviar({ tipo: 'pacote', servicoId: id, pacoteId: null })}
      />
      {compativeis.map((pacote) => {
        // The reservation is compared strictly, so the package's id is made a number first, just
        // as it is when the row is tapped.
        const marcado = Number(pacote.id) === escolhido;
        return (
          <LinhaOpcao
            key={pacote.id}
            titulo={pacote.pacote_nome_snapshot || 'Pacote'}
            apoio={detalhe(pacote, id)}
            escolhido={marcado}
            depois={marcado ? undefined : <Icone nome="gift-outline" tamanho={22} cor={cores.destaque} />}
            aoTocar={() => enviar({ tipo: 'pacote', servicoId: id, pacoteId: Number(pacote.id) })}
          />
        );
      })}
      {compativeis.length === 0 && !pacotes.falhou && !pacotes.carregando && (
        <Texto papel="apoio">
          {creditoPorPagar(pacotes.lista, id, resumo.profissional!, contexto.hoje)
            ? 'Há crédito em um pacote com saldo a receber: só pode ser usado depois de pago por inteiro.'
            : 'Nenhum crédito compatível disponível para este serviço.'}
        </Texto>
      )}
    </View>
  );
}
