/*
 * Shows the coupons and gift cards of a business in one list with two tabs, and opens a window for
 * each task on them. The page's data comes from useCupons, and changes are written back into it
 * with carga.trocar, so the list follows without a full reload. Requests run through acoes or uso,
 * keyed by row, which also tells the cards what is in progress. One opening state holds whichever
 * window is shown, and its value decides which component is rendered.
 */
import { useMemo, useState } from 'react';

import type { Lido } from '@/components/tela/useAcoesPainel';
import { comSalvo, lerDaLista } from '@/components/tela/naLista';
import { EsperaPainel, TelaPainelLista } from '@/components/tela/TelaPainel';
import { useAba } from '@/components/tela/useAba';
import { useHoje } from '@/lib/useHoje';
import { ligado } from '@/lib/valores';
import { alterarStatusCupom, excluirCupom, listarCupons, moedaCupom, type Cupom } from '@/services/cupons';
import { conferirNaLista, enviarUmaVez } from '@/services/nucleo/enviarUmaVez';
import { detalharVale, obterConfigVendaSite, type ValePresente } from '@/services/valePresente';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Janela } from '@/ui/janelas/Janela';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { Cabecalho } from './Cabecalho';
import { CartaoCupom, type AcoesCupom } from './cupom/CartaoCupom';
import { EditorCupom } from './cupom/EditorCupom';
import { filtrarCupons, situacaoAgora } from './cupom/regras';
import { RelatorioUsos } from './cupom/RelatorioUsos';
import { ListaVazia } from './ListaVazia';
import { useCupons, type Aba, type VendaSite } from './useCupons';
import { ExtratoVale } from './vale/ExtratoVale';
import { LinhaVale, type AcoesVale } from './vale/LinhaVale';
import { filtrarVales } from './vale/regras';
import { useAcoesVale } from './vale/useAcoesVale';
import { VendaPeloSite } from './vale/VendaPeloSite';
import { VendaVale } from './vale/VendaVale';

/**
 * The key that is present tells the windows apart. A null editor or venda means a new coupon or a
 * new sale; otherwise the value is the record to edit.
 */
type Aberto =
  | { editor: Lido<Cupom> | null }
  | { usos: Cupom }
  | { venda: Lido<ValePresente> | null }
  | { extrato: number; recemVendido: boolean }
  | { site: Lido<VendaSite> };

/**
 * A coupon and a gift card can have the same id, so the list keys add a prefix: c-1 and v-1.
 */
type Linha = { cupom: Cupom } | { vale: ValePresente };

const HERO = {
  selo: 'CRESCIMENTO',
  titulo: 'Cupons e vale-presente',
  ladrilhos: ['presente', 'listras', 'petalas'],
  rotuloAtualizar: 'Atualizar',
} as const;

/** Discount coupons and gift cards: what brings people in, and what they give to others. */
export default function AdminCuponsScreen() {
  const tela = useCupons();
  const { carga, acoes, slug, token } = tela;
  const [aba, setAba] = useAba<Aba>('cupons');
  // Each tab keeps its own search text, which is still there when the user comes back to it.
  const [busca, setBusca] = useState({ cupons: '', vales: '' });
  const aberto = useAbertura<Aberto>();
  const hoje = useHoje();
  // Closes the statement of the given gift card and leaves any other window open.
  const uso = useAcoesVale(tela, (id) => aberto.fecharSe((o) => 'extrato' in o && o.extrato === id));
  const { dados } = carga;
  // Keys are turned into numbers, so a service whose id comes as text is found under the same key.
  const servicos = useMemo(
    () => new Map((dados?.servicos ?? []).map((servico) => [Number(servico.id), servico])),
    [dados?.servicos],
  );

  // Has to stay below the hooks: React needs them all to run on each render, with or without data.
  if (!dados) return <EsperaPainel carga={carga} hero={{ ...HERO, iconeSelo: 'pricetags' }} />;

  const acesso = { slug, token };
  const { resumoCupons, resumoVales } = dados;
  // Gift cards may be missing while the coupons are there; the tab then has no rows.
  const linhas: Linha[] =
    aba === 'cupons'
      ? filtrarCupons(dados.cupons, busca.cupons).map((cupom) => ({ cupom }))
      : filtrarVales(dados.vales ?? [], busca.vales).map((vale) => ({ vale }));

  // Reads the list afresh from the service, both to check whether a change took effect and to edit
  // a current coupon.
  const lerCupons = async () => (await listarCupons(slug, token)).cupons;
  const acoesCupom: AcoesCupom = {
    // Switching, editing and deleting share the key cupom-id, so the card sees whichever of them
    // is in progress.
    alternar: (cupom, ativo) =>
      void acoes.executar(`cupom-${cupom.id}`, {
        // The check reads the list again and compares the coupon's ativo with the value that was
        // asked for, so it serves for switching on and off alike.
        chamar: () =>
          enviarUmaVez(
            () => alterarStatusCupom(slug, token, cupom.id, ativo),
            conferirNaLista(cupom.id, lerCupons, (atual) => ligado(atual.ativo) === ativo),
          ),
        // Changes just this row. The situation is worked out again from the new ativo and today's
        // date, or the card would keep its former label.
        aoConcluir: () =>
          carga.trocar((antes) => ({
            ...antes,
            cupons: comSalvo(antes.cupons, cupom.id, {
              ativo,
              situacao: situacaoAgora({ ...cupom, ativo }, hoje),
            }),
          })),
        // There may be no reply to take a message from, hence the fixed text.
        sucesso: (resposta) => resposta?.message || 'Cupom atualizado.',
        falha: 'Erro ao alterar o cupom.',
      }),
    copiar: (codigo) => void tela.copiarTexto(codigo),
    verUsos: (cupom) => aberto.abrir({ usos: cupom }),
    // Takes only the id from the row: the editor opens with the coupon as just read, and the list
    // on screen is replaced by the same reading.
    editar: ({ id }) =>
      void acoes.abrirLido(
        `cupom-${id}`,
        () => lerDaLista(id, lerCupons, (cupons) => carga.trocar((antes) => ({ ...antes, cupons }))),
        (cupom) => aberto.abrir({ editor: cupom }),
      ),
    excluir: (cupom) =>
      void acoes.executar(`cupom-${cupom.id}`, {
        confirmar: {
          titulo: 'Excluir cupom',
          mensagem: `Excluir o cupom ${cupom.codigo}? Se ele já foi usado, será apenas desligado para manter o histórico.`,
          textoCancelar: 'Cancelar',
          exclui: true,
        },
        // A used coupon is switched off instead of removed, so going from on to off counts as
        // done. For one that was already off, being off proves nothing, which is why its earlier
        // state is part of the test.
        chamar: () =>
          enviarUmaVez(
            () => excluirCupom(slug, token, cupom.id),
            conferirNaLista(cupom.id, lerCupons, (atual) => ligado(cupom.ativo) && !ligado(atual.ativo), {
              some: true,
            }),
          ),
        // Without an answer nobody has said whether its uses keep it.
        sucesso: (resposta) => (resposta ? resposta.message || 'Cupom excluído.' : 'O cupom não vale mais.'),
        falha: 'Erro ao excluir.',
      }),
  };
  const acoesVale: AcoesVale = {
    abrirExtrato: ({ id }) => aberto.abrir({ extrato: id, recemVendido: false }),
    // The statement opens after a confirmed payment, and only if no other window has been opened
    // meanwhile; a confirmation that wasn't completed opens nothing.
    confirmar: (vale) =>
      void uso
        .confirmar(vale)
        .then((feito) => feito && aberto.abrirSeLivre({ extrato: vale.id, recemVendido: false })),
    recusar: uso.recusar,
  };

  // Reads the gift card again before editing, so the form doesn't start from what the list held.
  const editarVale = ({ id }: ValePresente) =>
    void acoes.abrirLido(
      `vale-${id}`,
      async () => {
        const { vale } = await detalharVale(slug, token, id);
        // A null here would open the window as a new sale, because that is what venda: null means.
        if (!vale) throw new Error();
        return vale;
      },
      (vale) => aberto.abrir({ venda: vale }),
    );

  const abrirVendaSite = () =>
    void acoes.abrirLido(
      'site',
      async () => {
        const vendaSite = await obterConfigVendaSite(slug, token);
        // The settings just read also go into the page's data, so the page and the window start
        // from the same values.
        carga.trocar((antes) => ({ ...antes, vendaSite }));
        return vendaSite;
      },
      (site) => aberto.abrir({ site }),
      { falha: 'Não foi possível carregar a venda pelo site.' },
    );

  // Gift cards that weren't loaded are told apart from an empty list: the header shows an alert
  // with its own text, and the empty list receives null instead of 0.
  return (
    <>
      <TelaPainelLista<Linha>
        carga={carga}
        hero={{
          ...HERO,
          iconeSelo: aba === 'cupons' ? 'pricetags' : 'gift',
          iconeStatus: aba === 'cupons' || dados.vales ? 'checkmark-circle' : 'alert-circle',
          status:
            aba === 'cupons'
              ? `${resumoCupons.ativos ?? 0} cupom(ns) ativo(s) · ${resumoCupons.usos ?? 0} uso(s)`
              : dados.vales
                ? `${resumoVales.ativos ?? 0} vale(s) com saldo · ${moedaCupom(resumoVales.saldo_em_aberto)}`
                : 'Vales-presente não carregados',
        }}
        cabecalho={
          <Cabecalho
            aba={aba}
            aoMudarAba={(nova) => {
              setAba(nova);
              // A message about one tab's items would make no sense above the other's.
              carga.limparMensagem();
            }}
            dados={dados}
            busca={busca[aba]}
            aoBuscar={(texto) => setBusca((antes) => ({ ...antes, [aba]: texto }))}
            aoCriar={() => aberto.abrir(aba === 'cupons' ? { editor: null } : { venda: null })}
            abrindoSite={acoes.ocupado('site')}
            aoAbrirSite={abrirVendaSite}
          />
        }
        data={linhas}
        keyExtractor={(linha) => ('cupom' in linha ? `c-${linha.cupom.id}` : `v-${linha.vale.id}`)}
        ListEmptyComponent={
          <ListaVazia
            aba={aba}
            quantos={aba === 'cupons' ? dados.cupons.length : (dados.vales?.length ?? null)}
            carga={carga}
          />
        }
        renderItem={({ item }) =>
          'cupom' in item ? (
            <CartaoCupom
              cupom={item.cupom}
              servicos={servicos}
              hoje={hoje}
              acoes={acoesCupom}
              emCurso={acoes.qual(`cupom-${item.cupom.id}`)}
            />
          ) : (
            <LinhaVale vale={item.vale} acoes={acoesVale} emCurso={uso.emCurso(item.vale.id)} />
          )
        }
      />
      <Janela de={aberto}>
        {(valor, janela) => {
          // The checks use in and not the value, since editor may be null and still has to open
          // the form.
          if ('editor' in valor) {
            return <EditorCupom {...janela} cupom={valor.editor} tela={tela} servicos={dados.servicos} />;
          }
          if ('usos' in valor) return <RelatorioUsos {...janela} cupom={valor.usos} acesso={acesso} />;
          if ('extrato' in valor) {
            return (
              <ExtratoVale
                {...janela}
                id={valor.extrato}
                recemVendido={valor.recemVendido}
                acesso={acesso}
                uso={uso}
                aoCopiar={(codigo) =>
                  void tela.copiarTexto(codigo, (texto) => dialogos.toast({ tipo: 'success', texto }))
                }
                aoEditar={editarVale}
              />
            );
          }
          if ('site' in valor) {
            return <VendaPeloSite {...janela} venda={valor.site} tela={tela} servicos={dados.servicos} />;
          }
          // What remains is venda, by elimination; a new kind of window needs its own check above
          // this line. After a sale the new card's statement opens, marked as just sold, unless
          // another window is open.
          return (
            <VendaVale
              {...janela}
              vale={valor.venda}
              tela={tela}
              aoVender={({ id }) => aberto.abrirSeLivre({ extrato: id, recemVendido: true })}
            />
          );
        }}
      </Janela>
    </>
  );
}
