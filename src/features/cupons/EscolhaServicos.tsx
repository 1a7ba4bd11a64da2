import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FaltaReler } from '@/components/tela/FaltaReler';
import { LinhaServico } from '@/components/LinhaServico';
import { Rolantes } from '@/components/Rolantes';
import { semAcentos } from '@/lib/texto';
import type { Servico } from '@/services/admin/catalogo';
import { moedaCupom } from '@/services/cupons';
import { ehPersonalizavel, precoFinalServicoMobile, textoPrecoServico } from '@/services/precoServico';
import { Botao } from '@/ui/teclas/Botao';
import { Busca } from '@/ui/campos/Busca';
import { Texto } from '@/ui/Texto';

interface Props {
  /** Null: they couldn't be read. */
  servicos: readonly Servico[] | null;
  /** In the order in which they were chosen; none means all. */
  escolhidos: readonly number[];
  aoMudar: (ids: number[]) => void;
}

/** From so many services on they are searched. */
const SEM_BUSCA = 6;

/** Which services something is for. One that is no longer offered stays chosen until all are cleared. */
export function EscolhaServicos({ servicos, escolhidos, aoMudar }: Props) {
  const [busca, setBusca] = useState('');
  const procurado = semAcentos(busca);
  const n = escolhidos.length;
  return (
    <View>
      <View style={estilos.cabeca}>
        <Texto papel="rotulo" style={estilos.titulo}>
          {`Serviços ${n ? `(${n} selecionado(s))` : '(nenhum = todos)'}`}
        </Texto>
        {n > 0 && (
          <Botao variante="link" texto="Limpar" rotulo="Limpar serviços" aoTocar={() => aoMudar([])} />
        )}
      </View>
      {servicos && servicos.length > SEM_BUSCA && (
        <Busca valor={busca} aoMudar={setBusca} dica="Buscar serviço" style={estilos.busca} />
      )}
      <LinhasServicos
        busca={procurado}
        servicos={servicos && servicos.filter(({ nome }) => semAcentos(nome).includes(procurado))}
        escolhidos={escolhidos}
        aoMudar={aoMudar}
        comDuracao
      />
    </View>
  );
}

/** The service's own price, which no promotion changes; a customisable one has only the least of its options'. */
function detalheDe(servico: Servico, comDuracao?: boolean): string {
  if (ehPersonalizavel(servico)) {
    return precoFinalServicoMobile(servico) > 0 ? textoPrecoServico(servico) : '';
  }
  const { preco, duracao_minutos: minutos } = servico;
  return [Number(preco) ? moedaCupom(preco) : '', comDuracao && Number(minutos) ? `${minutos}\u00a0min` : '']
    .filter(Boolean)
    .join(' · ');
}

/** A box to tick for each service. */
export function LinhasServicos({
  busca,
  servicos,
  escolhidos,
  aoMudar,
  comDuracao,
}: Props & { busca?: string; comDuracao?: boolean }) {
  if (!servicos) return <FaltaReler texto="Os serviços não puderam ser carregados." de={['cupons']} />;
  return (
    <Rolantes busca={busca} itens={servicos} escolhidos={escolhidos} altura={252}>
      {(servico, id) => {
        const escolhida = escolhidos.includes(id);
        return (
          <LinhaServico
            caixa
            servico={servico}
            detalhe={detalheDe(servico, comDuracao)}
            escolhido={escolhida}
            aoTocar={() =>
              aoMudar(escolhida ? escolhidos.filter((outro) => outro !== id) : [...escolhidos, id])
            }
          />
        );
      }}
    </Rolantes>
  );
}

const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  titulo: { flex: 1 },
  busca: { marginBottom: 6 },
});
