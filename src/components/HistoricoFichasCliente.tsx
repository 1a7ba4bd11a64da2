/*
 * Lists one client's evaluation forms and opens the modal that starts, continues or shows one.
 * Three queries feed it: the forms and, for an administrator alone, the professionals and services
 * passed on to the modal. `abertura` is the only state held here: the header's button and the rows
 * set it through `abrir`, and the modal's `onClose` empties it and, if something changed, reads
 * the forms again. The session is part of each query key, so one session's data isn't shown in
 * another.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { textoFalha } from '@/lib/falhas';
import { contar } from '@/lib/texto';
import { listarServicosAdminMobile } from '@/services/admin/catalogo';
import { listarProfissionaisAdminMobile } from '@/services/admin/equipe';
import {
  dataBRFicha,
  listarFichas,
  seloResultado,
  textoSituacaoFicha,
  type AberturaFicha,
  type Ficha,
  type SessaoFichas,
} from '@/services/fichas';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilula } from '@/ui/pagina/Pilula';
import { Rodinha } from '@/ui/Rodinha';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { profissionaisAtivos } from './fichaAvaliacao/apoio';
import { SeloFicha } from './fichaAvaliacao/pecas';
import { FichaAvaliacaoModal } from './FichaAvaliacaoModal';
import { useTentarDeNovo } from './tela/useTentarDeNovo';

interface Props {
  sessao: SessaoFichas | null;
  clienteId: number;
  clienteNome: string;
}

/**
 * The professionals' query key without its session. The modal gets this same constant as
 * `equipeDe`, so a change to the key reaches both.
 */
const EQUIPE = ['fichas-apoio', 'profissionais'] as const;

/** One client's evaluation forms, and the way to a new one. */
export function HistoricoFichasCliente({ sessao, clienteId, clienteNome }: Props) {
  const [abertura, setAbertura] = useState<AberturaFicha | null>(null);
  const administrador = sessao?.perfil === 'admin';

  const tentarDeNovo = useTentarDeNovo();
  // With the client in the key, a late reply for client 4 is stored under 4 and can't show under
  // 5. After a switch `data` is undefined until the new client has a reply or a cached entry of
  // its own.
  const consulta = useQuery({
    queryKey: ['fichas', 'cliente', clienteId, sessao],
    // The `!` rests on `enabled`. `refetch` ignores `enabled`, but the controls that call it are
    // drawn only when there is a session.
    queryFn: async () => {
      const fichas = await listarFichas(sessao!, { cliente_id: clienteId });
      // Cancelled forms are dropped before the result is cached, so the count in the header and
      // the empty state leave them out as well.
      return fichas.filter((ficha) => ficha.status !== 'cancelada');
    },
    enabled: Boolean(sessao && clienteId),
  });
  // For other profiles this never runs: `data` stays undefined and the modal gets null instead of
  // a list.
  const profissionais = useQuery({
    queryKey: [...EQUIPE, sessao],
    queryFn: async () =>
      profissionaisAtivos(await listarProfissionaisAdminMobile(sessao!.slug, sessao!.token)),
    enabled: administrador,
  });
  const servicos = useQuery({
    queryKey: ['fichas-apoio', 'servicos', sessao],
    queryFn: () => listarServicosAdminMobile(sessao!.slug, sessao!.token),
    enabled: administrador,
  });
  function abrir(ficha: AberturaFicha) {
    // A failure of these two lists isn't shown on this screen, so opening a form is when they are
    // tried again. The modal opens without waiting and gets the data on a later render.
    for (const lista of [profissionais, servicos]) if (lista.isError) void lista.refetch();
    setAbertura(ficha);
  }

  // Stands below the hooks because React needs them called in the same order on every render, with
  // or without a session.
  if (!sessao) return null;
  // Undefined until a first success, when the header reads '— fichas' and not '0 fichas'. If a
  // later read fails, the earlier forms stay in `data`, so the failure and the rows are shown
  // together.
  const fichas = consulta.data;
  return (
    <View style={{ gap: 8 }}>
      <View style={estilos.cabeca}>
        <Texto papel="rotulo">{fichas ? contar(fichas.length, 'ficha') : '— fichas'}</Texto>
        <Botao
          variante="pequeno"
          icone="add"
          texto="Nova avaliação"
          aoTocar={() => abrir({ tipo: 'nova', clienteId, clienteNome })}
        />
      </View>

      {consulta.isFetching ? (
        <View style={estilos.carregando}>
          <Rodinha />
          <Texto papel="apoio">Carregando fichas...</Texto>
        </View>
      ) : (
        <>
          {consulta.isError && (
            <EstadoFalha
              titulo="Não foi possível carregar as fichas."
              texto={textoFalha(consulta.error, 'Não foi possível carregar as fichas.')}
              aoTentar={() => void tentarDeNovo(consulta)}
            />
          )}
          {fichas?.map((ficha) => (
            <LinhaFicha
              key={ficha.id}
              ficha={ficha}
              aoAbrir={() => abrir({ tipo: 'abrir', fichaId: ficha.id })}
            />
          ))}
          {!consulta.isError && !fichas?.length && (
            <EstadoVazio
              icone="clipboard-outline"
              titulo="Nenhuma ficha de avaliação"
              texto="As avaliações técnicas deste cliente aparecem aqui."
            />
          )}
        </>
      )}

      <FichaAvaliacaoModal
        visible={abertura !== null}
        sessao={sessao}
        abertura={abertura}
        profissionais={profissionais.data ?? null}
        equipeDe={EQUIPE}
        servicosCatalogo={servicos.data}
        onClose={(alterou) => {
          setAbertura(null);
          // Closing without a change costs no request. During this read `isFetching` puts the
          // spinner in place of the rows, while the count above keeps its old value.
          if (alterou) void consulta.refetch();
        }}
      />
    </View>
  );
}

/**
 * One form of the list. The card's upper part and the pill below it both call `aoAbrir`; the
 * pill's words depend on the status, 'Continuar' for a draft and 'Ver ficha' for the rest, but
 * what opens is the same.
 */
function LinhaFicha({ ficha, aoAbrir }: { ficha: Ficha; aoAbrir: () => void }) {
  // There may be no result to show. Then its badge is left out, and `filter(Boolean)` keeps the
  // spoken hint from beginning with a stray comma.
  const resultado = seloResultado(ficha.resultado);
  return (
    <Cartao>
      <Toque
        rotulo={`Abrir ficha ${ficha.modelo_nome ?? ''}`}
        accessibilityHint={[resultado?.texto, textoSituacaoFicha(ficha).texto].filter(Boolean).join(', ')}
        onPress={aoAbrir}
        style={{ flexDirection: 'row', gap: 12 }}
      >
        <View style={estilos.data}>
          <Texto papel="pilula" peso={700} cor={cores.marinho}>
            {dataBRFicha(ficha.realizada_em || ficha.criado_em)}
          </Texto>
          <Texto papel="dica">{ficha.total_fotos ? contar(ficha.total_fotos, 'foto') : 'sem fotos'}</Texto>
        </View>
        <View style={{ flex: 1, minWidth: 0 }}>
          <Texto papel="nome" linhas={2}>
            {ficha.modelo_nome}
          </Texto>
          <Texto papel="apoio" linhas={1}>
            {`${ficha.servico_nome || 'Sem serviço específico'} · ${ficha.profissional_nome || 'Profissional não informado'}`}
          </Texto>
        </View>
      </Toque>
      <View style={estilos.pe}>
        <View style={estilos.selos}>
          {resultado && <SeloFicha selo={resultado} />}
          <SeloFicha selo={textoSituacaoFicha(ficha)} />
        </View>
        <Pilula
          contorno
          texto={ficha.status === 'rascunho' ? 'Continuar' : 'Ver ficha'}
          icone={ficha.status === 'rascunho' ? 'create-outline' : 'eye-outline'}
          aoTocar={aoAbrir}
        />
      </View>
    </Cartao>
  );
}

const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  carregando: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, padding: 20 },
  data: {
    minWidth: 88,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingVertical: 6,
    borderRadius: 14,
    borderBottomRightRadius: 6,
    backgroundColor: cores.quieto,
  },
  pe: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, marginTop: 10 },
  selos: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});
