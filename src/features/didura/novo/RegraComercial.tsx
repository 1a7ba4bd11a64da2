import { StyleSheet, View } from 'react-native';

import { contar, plural } from '@/lib/texto';
import type { PreviaRecorrencia } from '@/services/admin/agenda';
import { emVozAlta } from '@/ui/base/plataforma';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { CampoData } from '@/ui/campos/CampoData';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Segmentos } from '@/ui/escolhas/Segmentos';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { formatarDataBR, formatarMoeda } from '../formatos';
import type { Recorrencia } from './recorrencia';
import type { PropsEtapa } from './useAcoes';
import type { Novo } from './useNovoAgendamento';

const MODELOS_VALOR = [
  { valor: 'catalogo', texto: 'Valor do catálogo' },
  { valor: 'personalizado', texto: 'Personalizado' },
] as const;
const MODELOS_COBRANCA = [
  { valor: 'por_atendimento', texto: 'Por atendimento' },
  { valor: 'pagamento_unico', texto: 'Pagamento único' },
] as const;

/** What a series costs, and how it is paid. */
export function RegraComercial({ novo, acoes }: PropsEtapa) {
  const { estado, enviar, resumo } = novo;
  const { recorrencia, previa } = estado;
  const mudar = (regra: Partial<Recorrencia>) => enviar({ tipo: 'regra', regra });
  const doCatalogo = recorrencia.modelo_valor === 'catalogo';
  return (
    <Cartao sobretitulo="REGRA COMERCIAL" titulo="Como esta recorrência será cobrada?">
      <View style={{ gap: 10 }}>
        <Texto papel="rotulo">Valor</Texto>
        <Segmentos
          opcoes={MODELOS_VALOR}
          escolhido={recorrencia.modelo_valor}
          aoEscolher={(modelo_valor) => mudar({ modelo_valor })}
        />
        <Campo
          rotulo="Nome do plano (opcional)"
          dica="Ex.: Plano mensal"
          valor={recorrencia.nomePlano}
          aoMudar={(texto) => enviar({ tipo: 'nomePlano', texto })}
        />
        <CampoDinheiro
          nome="totalContratado"
          rotulo="Valor total contratado"
          dica="0,00"
          desabilitado={doCatalogo}
          valor={doCatalogo ? resumo.valorDaSerie.toFixed(2) : recorrencia.totalContratado}
          aoMudar={(totalContratado) => mudar({ totalContratado })}
        />
        <Texto papel="rotulo">Cobrança</Texto>
        <Segmentos
          opcoes={MODELOS_COBRANCA}
          escolhido={recorrencia.modelo_cobranca}
          aoEscolher={(modelo_cobranca) => mudar({ modelo_cobranca })}
        />
        {recorrencia.modelo_cobranca === 'pagamento_unico' && (
          <CampoData
            rotulo="Vencimento do pagamento"
            limpavel
            dica={formatarDataBR(estado.data)}
            valor={recorrencia.vencimento}
            aoMudar={(vencimento) => mudar({ vencimento })}
          />
        )}
        {resumo.pacotePrincipal && <Creditos novo={novo} />}
        <Botao
          variante="pequeno"
          texto={acoes.validando ? 'Validando...' : 'Validar recorrência'}
          icone="calendar-outline"
          desabilitado={acoes.validando}
          aoTocar={() => void acoes.validarRecorrenciaNovo()}
        />
        {!previa && recorrencia.criar_apenas_disponiveis && (
          <Texto papel="apoio">Só serão criados os atendimentos em horários disponíveis.</Texto>
        )}
        {previa && (
          <Previa
            previa={previa}
            soDisponiveis={recorrencia.criar_apenas_disponiveis}
            aoMudar={(criar_apenas_disponiveis) => mudar({ criar_apenas_disponiveis })}
          />
        )}
      </View>
    </Cartao>
  );
}

function Creditos({ novo: { estado, enviar, resumo } }: { novo: Novo }) {
  const { maxCreditosRecorrenciaNovo: maxCreditos, creditosRecorrencia, ocorrencias } = resumo;
  const usados = Math.min(maxCreditos, creditosRecorrencia);
  const restantes = Math.max(0, ocorrencias - creditosRecorrencia);
  return (
    <View style={estilos.caixa}>
      <Texto papel="rotulo">Créditos do pacote nesta recorrência</Texto>
      <Texto papel="apoio">
        {`${contar(usados, 'atendimento')} com crédito · ${contar(restantes, 'atendimento')} sem crédito`}
      </Texto>
      <CampoNumero
        rotulo="Créditos a usar"
        selectTextOnFocus
        dica="1"
        valor={estado.recorrencia.creditos === '' ? '' : String(creditosRecorrencia)}
        aoMudar={(texto) => {
          // Whoever wants all of them wants them too when the series grows.
          const creditos = Number(texto) >= maxCreditos ? String(Infinity) : texto;
          enviar({ tipo: 'regra', regra: { creditos } });
        }}
        ajuda={`Máximo disponível: ${contar(maxCreditos, 'crédito')}.`}
        style={{ marginTop: 8 }}
      />
    </View>
  );
}

interface PropsPrevia {
  previa: PreviaRecorrencia;
  soDisponiveis: boolean;
  aoMudar: (soDisponiveis: boolean) => void;
}

function Previa({ previa, soDisponiveis, aoMudar }: PropsPrevia) {
  const livres = Number(previa.total_disponivel) || 0;
  const conflitos = Number(previa.total_conflitos) || 0;
  const pedidos = Number(previa.total_solicitado) || 0;
  const tom = conflitos > 0 ? tons.ambar : tons.verde;
  return (
    <View
      {...emVozAlta}
      accessibilityRole="alert"
      style={[estilos.caixa, { backgroundColor: tom.fundo, borderColor: tom.linha }]}
    >
      <Texto papel="nome" cor={tom.texto}>
        {`${livres} ${plural(livres, 'disponível', 'disponíveis')} · ${contar(conflitos, 'conflito')}`}
      </Texto>
      <Texto papel="apoio" cor={tom.texto}>
        {`${contar(pedidos, 'atendimento solicitado', 'atendimentos solicitados')} · Total contratado: ${formatarMoeda(previa.valores?.valor_total_contratado)}`}
      </Texto>
      {conflitos > 0 && (
        <LinhaInterruptor
          titulo="Criar somente horários disponíveis"
          ligado={soDisponiveis}
          aoMudar={aoMudar}
        />
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  caixa: {
    borderRadius: 18,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.fundo,
    padding: 12,
  },
});
