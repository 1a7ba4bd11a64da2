import { StyleSheet, View } from 'react-native';

import { numeroSeguro } from '@/lib/valores';
import { listarEnviosDono } from '@/services/dono/mensagens';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';

import { EstadoLista, mensagemDaLista } from '../../EstadoLista';
import { TelaAbaLista } from '../../TelaAba';
import { useCargaDono } from '../../useCargaDono';
import { useAoVoltar } from '../../useEmpresas';
import { useRepetir } from '../../useRepetir';
import type { PropsVisao } from '../../visoes';
import { CartaoEnvio } from './CartaoEnvio';

interface Props extends PropsVisao {
  ativa: boolean;
  aoAbrir: (id: number) => void;
}

/** What was sent, and how far it has come; it keeps itself up to date while messages wait. */
export function Historico({ ativa, cabeca, visoes, aoAbrir }: Props) {
  const carga = useCargaDono({
    chave: ['dono-envios'],
    falha: 'Erro ao carregar o histórico.',
    carregar: (token) => listarEnviosDono(token),
  });
  useAoVoltar(ativa, carga.recarregar);
  const naFila = carga.dados?.some(({ pendentes }) => numeroSeguro(pendentes) > 0);
  useRepetir(ativa && naFila, 15_000, carga.recarregar);
  return (
    <TelaAbaLista
      {...cabeca}
      data={carga.dados ?? []}
      keyExtractor={({ id }) => String(id)}
      aoAtualizar={carga.atualizar}
      mensagem={mensagemDaLista(carga)}
      cabecalho={
        <View style={estilos.cabecalho}>
          {visoes}
          <EstadoLista carga={carga} />
        </View>
      }
      renderItem={({ item }) => <CartaoEnvio envio={item} aoAbrir={aoAbrir} />}
      ListEmptyComponent={
        carga.dados ? (
          <Pilha>
            <EstadoVazio
              icone="paper-plane-outline"
              titulo="Nenhum envio ainda"
              texto="As cobranças e campanhas enviadas pelo APP aparecem aqui."
            />
          </Pilha>
        ) : null
      }
    />
  );
}

const estilos = StyleSheet.create({ cabecalho: { gap: 12, paddingTop: 8, paddingBottom: 12 } });
