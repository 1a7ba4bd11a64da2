import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { Botao } from '@/ui/teclas/Botao';
import { CartaoAcao } from '@/ui/teclas/CartaoAcao';
import { CartaoAviso } from '@/ui/pagina/CartaoAviso';
import { CartaoIndicador, GradeIndicadores } from '@/ui/pagina/CartaoIndicador';
import { Icone } from '@/ui/Icone';
import { useTextoGrande } from '@/ui/larguras';
import { Pilha } from '@/ui/pagina/Pilha';
import { Surgir } from '@/ui/pagina/Surgir';
import { tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import type { BuscaDestinatarios } from '../useCampanhas';
import type { Publicos } from '../publicos';

interface Props {
  publicos: Publicos;
  busca: BuscaDestinatarios;
  processados: number;
  aoCriar: () => void;
  aoVerHistorico: () => void;
  aoVerClientes: () => void;
  aoVerSemTelefone: () => void;
}

/** What to do here, and how far it reaches. */
export function Topo(props: Props) {
  const { publicos, busca, processados, aoCriar } = props;
  const { aoVerHistorico, aoVerClientes, aoVerSemTelefone } = props;
  const semTelefone = publicos.sem_telefone.length;
  const textoGrande = useTextoGrande();
  return (
    <View style={estilos.topo}>
      <Pilha>
        <View style={estilos.botoes}>
          <Botao
            texto="Criar campanha"
            icone={textoGrande ? undefined : 'add'}
            aoTocar={aoCriar}
            style={estilos.criar}
          />
          <Botao
            variante="secundario"
            aoLado
            texto="Histórico"
            icone="time-outline"
            aoTocar={aoVerHistorico}
            style={estilos.historico}
          />
        </View>
        <CartaoAcao
          icone="flash"
          tom="petroleo"
          titulo="Mensagens automáticas"
          apoio="Aniversário, sentimos sua falta e hora de voltar — enviadas sozinhas."
          aoTocar={() => router.navigate('/admin-automacoes')}
        />
        <BuscaAplicada {...busca} />
      </Pilha>
      <Surgir>
        <GradeIndicadores>
          <CartaoIndicador
            principal
            rotulo="Total de clientes"
            icone="people-outline"
            valor={String(publicos.todos.length)}
            dica={busca.aplicada ? 'Encontrados na busca' : 'Base carregada'}
            aoTocar={aoVerClientes}
          />
          <CartaoIndicador
            rotulo="Alcançáveis"
            icone="logo-whatsapp"
            tom="esmeralda"
            valor={String(publicos.alcancaveis.todos.length)}
            dica="Com telefone válido"
            aoTocar={aoVerClientes}
          />
          <CartaoIndicador
            rotulo="Oportunidades"
            icone="sparkles-outline"
            tom="violeta"
            valor={String(publicos.oportunidades)}
            dica="Públicos prontos para ação"
          />
          <CartaoIndicador
            rotulo="Envios"
            icone="paper-plane-outline"
            valor={String(processados)}
            dica="Processados no histórico"
            aoTocar={aoVerHistorico}
          />
        </GradeIndicadores>
      </Surgir>
      {semTelefone > 0 && (
        <Pilha>
          <Toque onPress={aoVerSemTelefone} style={estilos.semTelefone}>
            <Icone nome="call" tamanho={20} cor={tons.ambar.texto} />
            <View style={estilos.cresce}>
              <Texto papel="rotulo" peso={700} cor={tons.ambar.texto}>
                {semTelefone === 1 ? '1 cadastro sem telefone' : `${semTelefone} cadastros sem telefone`}
              </Texto>
              <Texto papel="rotuloCampo" peso={400} cor={tons.ambar.texto}>
                Corrija para aumentar o alcance das campanhas.
              </Texto>
            </View>
            <Icone nome="chevron-forward" tamanho={18} cor={tons.ambar.texto} />
          </Toque>
        </Pilha>
      )}
    </View>
  );
}

/**
 * The page counts only whom the search found, and its campaigns go to nobody else. It stands there as soon as a search
 * begins: when its answer comes, the user may be back on this page, with a finger over it.
 */
function BuscaAplicada({ aplicada, pedida, limpar, buscando, falhou }: BuscaDestinatarios) {
  if (!aplicada && !pedida && !falhou) return null;
  const aCaminho = buscando && pedida !== '';
  const filtro = aplicada ? `Filtro aplicado: ${aplicada}` : 'Nenhum filtro aplicado';
  return (
    <CartaoAviso
      icone="filter-outline"
      titulo={aCaminho ? `Buscando: ${pedida}` : filtro}
      // As long as each other: what comes changes no height.
      texto={
        falhou
          ? 'Não foi possível buscar os clientes: nada mudou aqui. Toque para limpar.'
          : 'A busca vale para todos os públicos desta página. Toque para limpar.'
      }
      aoTocar={limpar}
    />
  );
}

const estilos = StyleSheet.create({
  topo: { gap: 8 },
  botoes: { flexDirection: 'row', gap: 8 },
  criar: { flex: 1.35 },
  historico: { flex: 1 },
  cresce: { flex: 1, minWidth: 0 },
  semTelefone: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 6,
    paddingLeft: 16,
    paddingRight: 12,
    borderRadius: 16,
    backgroundColor: tons.ambar.fundo,
  },
});
