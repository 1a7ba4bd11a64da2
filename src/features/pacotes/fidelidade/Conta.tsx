/*
 * The page of one client's points, with the dialogs that act on them. The account is read by
 * useContaFidelidade; the balance and the pause flag are worked out here once and handed down, so
 * the cards and keys agree. Keys open a dialog through aberto or call acoes directly. The
 * adjustment draft is held here, above the dialog, and so survives its closing.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { FaltaReler } from '@/components/tela/FaltaReler';
import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { textoFalha } from '@/lib/falhas';
import type { BeneficioFidelidade, ClienteFidelidade } from '@/services/admin/fidelidade';
import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';
import { Janela } from '@/ui/janelas/Janela';
import { Pilha } from '@/ui/pagina/Pilha';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { CONTA, useContaFidelidade } from '../consultas';
import { pontos } from '../conversoes';
import { FaixaCliente } from '../FaixaCliente';
import { PaginaCliente } from '../Pagina';
import { AjustarPontos, AJUSTE_VAZIO } from './AjustarPontos';
import { CabecaConta } from './CabecaConta';
import { CartaoSaldo } from './CartaoSaldo';
import { EstornarResgate } from './EstornarResgate';
import { Extrato } from './Extrato';
import { CartaoExtrato, Disponiveis, Prontos, Resgates } from './ListasConta';
import { saldoDaConta } from './pontos';
import { idDaConta, type PropsFidelidade } from './useAcoesFidelidade';

interface Props extends PropsFidelidade {
  cliente: ClienteFidelidade;
  introducao: ReactNode;
  aoVoltar: () => void;
}

/**
 * One value stands for whichever dialog is open, so two can't be open at once. A reversal carries
 * its redemption with it and can't be opened without one.
 */
type Aberto = { tipo: 'ajuste' | 'extrato' } | { tipo: 'estorno'; resgate: BeneficioFidelidade };

/** Scrolled this far, the client's name and balance are out of sight. */
const CABECA_PASSOU = 260;

/** One client's points. Everything here is read under that client's key, and acts on that client. */
export function Conta({ cliente, introducao, aoVoltar, ...partes }: Props) {
  const { acesso, tela, dados, acoes } = partes;
  // Worked out on each scroll event, but the value changes only when the limit is crossed: an
  // offset of 260 still gives false, 261 gives true and puts the name in the fixed strip.
  const [passou, setPassou] = useState(false);
  // What was typed for this client stays with this client.
  const [ajuste, setAjuste] = useState(AJUSTE_VAZIO);
  const aberto = useAbertura<Aberto>();
  const tentarDeNovo = useTentarDeNovo();
  const consulta = useContaFidelidade(acesso, cliente.id);
  const conta = consulta.data;
  // Given both the account and the client record, as the head and the fixed strip show a balance
  // before the account has arrived.
  const saldo = saldoDaConta(conta, cliente);
  // Used in two places: as a strip above the figures when a reread failed but older data is there,
  // and as the whole content when nothing could be read.
  const falha = textoFalha(consulta.error, 'Erro ao carregar fidelidade do cliente.');
  // Points are only spent from a balance that has been read since they were last touched.
  const parada = consulta.isStale || consulta.isFetching || acoes.ocupado(idDaConta(cliente.id));

  const abrirHistoricoFidelidade = () => aberto.abrir({ tipo: 'extrato' });

  // Data wins over errors, so a failed reread doesn't take the account off the screen. Without
  // data, the failure is shown only while no request is running, so trying again brings the
  // skeleton back.
  return (
    <>
      <PaginaCliente
        tela={tela}
        dados={dados}
        reler={consulta.refetch}
        onScroll={({ nativeEvent }) => setPassou(nativeEvent.contentOffset.y > CABECA_PASSOU)}
        antesDoFixo={introducao}
        fixo={
          <FaixaCliente
            cliente={cliente}
            comNome={passou}
            detalhe={`${pontos(saldo)} pts`}
            aoVoltar={aoVoltar}
          />
        }
      >
        <Pilha espacamento={12}>
          <CabecaConta
            cliente={cliente}
            conta={conta}
            saldo={saldo}
            parada={parada}
            aoAjustar={() => {
              // The key opens on adding, whatever was chosen last, but keeps the rest: a draft of
              // debito with 50 points and a reason becomes credito with the same 50 and the same
              // reason.
              setAjuste((antes) => ({ ...antes, tipo: 'credito' }));
              aberto.abrir({ tipo: 'ajuste' });
            }}
          />
          {conta ? (
            <>
              {consulta.isError && <FaltaReler texto={falha} de={CONTA} />}
              <CartaoSaldo saldo={saldo} proxima={conta.proxima_recompensa} />
              <Disponiveis
                conta={conta}
                parada={parada}
                emCurso={acoes.naConta(cliente.id)}
                aoResgatar={(recompensa) => acoes.resgatar(cliente, recompensa)}
              />
              <Prontos conta={conta} />
              <Resgates
                conta={conta}
                parada={parada}
                emCurso={acoes.naConta(cliente.id)}
                aoEstornar={(resgate) => aberto.abrir({ tipo: 'estorno', resgate })}
              />
              <CartaoExtrato conta={conta} aoAbrir={abrirHistoricoFidelidade} />
            </>
          ) : consulta.isError && !consulta.isFetching ? (
            <EstadoFalha texto={falha} aoTentar={() => void tentarDeNovo(consulta)} />
          ) : (
            <View accessibilityLabel="Carregando fidelidade do cliente">
              <EsqueletoLista />
            </View>
          )}
        </Pilha>
      </PaginaCliente>
      <Janela de={aberto}>
        {(valor, janela) => {
          if (valor.tipo === 'extrato') return <Extrato janela={janela} acesso={acesso} cliente={cliente} />;
          // The check on tipo is what lets the type system reach valor.resgate; after it, only the
          // adjustment is left.
          if (valor.tipo === 'estorno') {
            return (
              <EstornarResgate janela={janela} acoes={acoes} cliente={cliente} resgate={valor.resgate} />
            );
          }
          // The balance is passed from this render, so the open sheet follows a reread.
          return (
            <AjustarPontos
              janela={janela}
              acoes={acoes}
              cliente={cliente}
              saldo={saldo}
              ajuste={ajuste}
              aoMudar={setAjuste}
            />
          );
        }}
      </Janela>
    </>
  );
}
