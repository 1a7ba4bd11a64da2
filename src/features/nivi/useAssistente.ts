import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { falhaSolta, type CargaPainel } from '@/components/tela/useCargaPainel';
import { dentroDe } from '@/lib/dentroDe';
import { esconderTeclado } from '@/lib/device/teclado';
import { textoFalha } from '@/lib/falhas';
import type { Falta } from '@/lib/falta';
import { voltarOu } from '@/lib/navegacao';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import {
  buscarStatusOnboarding,
  salvarEstadoOnboarding,
  type MudancaEstadoOnboarding,
  type StatusOnboarding,
} from '@/services/onboarding';
import { marcarSessao } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';
import { perguntarSair } from '@/ui/dialogos/perguntarSair';
import { useFaltas } from '@/ui/campos/useFaltas';

import { etapaInicial, ETAPAS_ONBOARDING, type IdEtapa, indiceDa } from './etapas';

export interface AcessoNivi {
  liberado: true;
  slug: string;
  token: string;
}

export type CargaNivi = CargaPainel<StatusOnboarding, AcessoNivi>;

export interface Mensagem {
  texto: string;
  /** Without a type: a neutral notice. */
  tipo: 'erro' | 'ok' | '';
}

/** Longer than this nobody waits for a mark that only the home reads. */
const ESPERA_AO_SAIR = 1500;

/** What every page of the assistant stands on: the company's progress, the step, the message line, one action at a time. */
export function useAssistente(
  { trocar, recarregar, carregadoEm }: CargaNivi,
  status: StatusOnboarding,
  { slug, token }: AcessoNivi,
  pedida?: string,
) {
  const [passo, setPasso] = useState(() => etapaInicial(status, pedida));
  const [mensagem, setMensagem] = useState<Mensagem | null>(null);
  const faltas = useFaltas();
  const rolagem = useRef<ScrollView>(null);
  const saindo = useRef(false);
  /** The step that the last action began on. */
  const [daAcao, setDaAcao] = useState(passo);
  const [esperandoSair, setEsperandoSair] = useState(false);

  const { id: etapa, titulo }: { id: IdEtapa; titulo: string } = ETAPAS_ONBOARDING[passo]!;
  /** The step on show by now, for what ends late; null once the assistant was left. */
  const aVista = useRef<number | null>(passo);
  useEffect(() => {
    aVista.current = passo;
    return () => {
      aVista.current = null;
    };
  }, [passo]);

  /** Whoever has gone on to another step reads which one a failure is about. */
  const aviso = (texto: string, tipo: Mensagem['tipo'] = 'erro') => {
    const deOutra = tipo === 'erro' && aVista.current !== passo;
    setMensagem({ texto: deOutra ? `${titulo}: ${texto}` : texto, tipo });
  };

  const aplicarStatus = (novo: StatusOnboarding) => {
    trocar(() => novo);
    return novo;
  };
  const recarregarStatus = async () => aplicarStatus(await buscarStatusOnboarding(slug, token));
  const salvarEstado = async (mudanca: MudancaEstadoOnboarding) =>
    aplicarStatus(await salvarEstadoOnboarding(slug, token, mudanca));
  /** A step's data is on the server: it shows at once, and what else follows from it is read behind it. */
  const guardou = (id: IdEtapa, mudanca: Partial<StatusOnboarding>) => {
    trocar((antes) => ({
      ...antes,
      ...mudanca,
      essenciais: antes.essenciais.map((item) => (item.id === id ? { ...item, feito: true } : item)),
    }));
    void recarregar();
  };

  /** Says what keeps a form from being saved, and shows where. */
  const recusar = (falta: Falta): false => {
    if (aVista.current === passo) faltas.apontar(falta);
    else aviso(falta.mensagem);
    return false;
  };

  const irPara = (indice: number) => {
    setMensagem(null);
    faltas.apontar(null);
    setPasso(indice);
    requestAnimationFrame(() => rolagem.current?.scrollTo({ y: 0, animated: false }));
  };

  const [executar, ocupado] = useAcaoUnica(async (acao: () => Promise<unknown>) => {
    setMensagem(null);
    faltas.apontar(null);
    setDaAcao(passo);
    esconderTeclado();
    const daSessao = marcarSessao();
    try {
      await acao();
    } catch (falha) {
      const texto = textoFalha(falha, 'Não foi possível concluir. Tente novamente.');
      if (aVista.current !== null) aviso(texto);
      else if (daSessao()) void dialogos.avisar(falhaSolta(`${titulo}: ${texto}`));
    }
  });

  /** Leaves once, whatever else is tapped meanwhile. */
  const fechar = async () => {
    if (saindo.current) return;
    saindo.current = true;
    if (!status.estado.boas_vindas_vista) {
      setEsperandoSair(true);
      await dentroDe(
        ESPERA_AO_SAIR,
        salvarEstado({ boas_vindas_vista: true }).catch(() => undefined),
      );
    }
    voltarOu('/admin');
  };

  return {
    status,
    slug,
    token,
    carregadoEm,
    passo,
    etapa,
    rolagem,
    /** What a field lacks is said until that field changes. */
    mensagem: faltas.mensagem ? ({ texto: faltas.mensagem, tipo: 'erro' } as const) : mensagem,
    faltas,
    ocupado,
    /** What stands on this step is being saved. */
    salvando: ocupado && daAcao === passo,
    aviso,
    recusar,
    recarregarStatus,
    salvarEstado,
    guardou,
    irPara,
    executar,
    fechar,
    esperandoSair,
    irParaEtapa: (id: IdEtapa) => irPara(indiceDa(id)),
    /** Only from the step that was saved: whoever has gone to another stays there. */
    avancar: () => {
      if (aVista.current === passo) irPara(passo + 1);
    },
    /** The system's back goes one step back; on the first it leaves, and asks where something would be lost. */
    voltarSistema: async (perderia: boolean) => {
      if (ocupado) return;
      if (passo > 0) irPara(passo - 1);
      else if (!perderia || (await perguntarSair())) void fechar();
    },
  };
}

export type Assistente = ReturnType<typeof useAssistente>;
