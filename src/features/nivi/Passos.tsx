import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { useTeclaVoltar } from '@/lib/device/voltar';
import type { StatusOnboarding } from '@/services/onboarding';
import { Tela } from '@/ui/pagina/Tela';

import { Cabecalho } from './Cabecalho';
import { Chaves } from './Chaves';
import { itemEssencial, type IdEtapa } from './etapas';
import { BoasVindas } from './passos/BoasVindas';
import { Empresa } from './passos/Empresa';
import { Horario } from './passos/Horario';
import { NoAr } from './passos/NoAr';
import { Profissional } from './passos/Profissional';
import { Proximos } from './passos/Proximos';
import { Servico } from './passos/Servico';
import { Tour } from './passos/Tour';
import { useAssistente, type AcessoNivi, type CargaNivi } from './useAssistente';
import { useEmpresa, useHorario, useProfissional, useServico } from './useFormularios';
import { useSelecaoTour } from './useSelecaoTour';

const FALTA = {
  servico: 'Cadastre pelo menos 1 serviço: é obrigatório para seus clientes agendarem.',
  profissional: 'Cadastre pelo menos 1 profissional com horário: é obrigatório para abrir a agenda.',
};

interface Props {
  carga: CargaNivi;
  status: StatusOnboarding;
  acesso: AcessoNivi;
  pedida?: string;
}

/** The assistant itself: its forms live as long as it does, whichever step is shown. */
export function Passos({ carga, status, acesso, pedida }: Props) {
  const nivi = useAssistente(carga, status, acesso, pedida);
  const selecao = useSelecaoTour(nivi);
  const empresa = useEmpresa(nivi);
  const horario = useHorario(nivi);
  const profissional = useProfissional(nivi);
  const servico = useServico(nivi, (servicos) => profissional.mudar({ servicos }));
  const enviandoFoto = [empresa, profissional, servico].some(({ foto }) => foto.ocupado);
  const perderia = [selecao, empresa, horario, profissional, servico].some(({ mudou }) => mudou);
  useTeclaVoltar(() => void nivi.voltarSistema(perderia));

  // Whoever comes back to what she had put away wants it on the home again.
  const { salvarEstado } = nivi;
  const reabrir = useRef(() => {
    if (status.estado.dispensado) salvarEstado({ dispensado: false }).catch(() => undefined);
  });
  useEffect(() => reabrir.current(), []);

  const { avancar, salvarEstado: mudarEstado, recarregarStatus, aviso, fechar, irParaEtapa } = nivi;

  /** What was typed is saved first; then the server says whether the step may be left. */
  const deixarObrigatoria = async (
    id: 'servico' | 'profissional',
    { nome }: { nome: string },
    salvar: (comMensagem: boolean) => Promise<StatusOnboarding | false>,
  ) => {
    const agora = await (nome.trim() ? salvar(false) : recarregarStatus());
    if (!agora) return;
    if (itemEssencial(agora, id)?.feito) avancar();
    else aviso(FALTA[id]);
  };

  const continuar: Record<IdEtapa, () => Promise<unknown>> = {
    boas_vindas: async () => {
      await mudarEstado({ boas_vindas_vista: true });
      avancar();
    },
    tour: async () => {
      await mudarEstado({ interesses: selecao.ids });
      avancar();
    },
    empresa: async () => {
      if (await empresa.salvarEmpresa()) avancar();
    },
    horario: async () => {
      if (await horario.salvarHorario()) avancar();
    },
    servico: () => deixarObrigatoria('servico', servico.rascunho, servico.salvarServico),
    profissional: () =>
      deixarObrigatoria('profissional', profissional.rascunho, profissional.salvarProfissional),
    no_ar: async () => {
      if (status.interesses.length) irParaEtapa('proximos');
      else await fechar();
    },
    proximos: fechar,
  };

  const paginas: Record<IdEtapa, () => React.ReactNode> = {
    boas_vindas: () => <BoasVindas empresa={status.empresa.nome} />,
    tour: () => <Tour recursos={status.recursos} selecao={selecao} />,
    empresa: () => <Empresa formulario={empresa} enviandoFoto={enviandoFoto} />,
    horario: () => <Horario formulario={horario} />,
    servico: () => <Servico nivi={nivi} formulario={servico} enviandoFoto={enviandoFoto} />,
    profissional: () => <Profissional nivi={nivi} formulario={profissional} enviandoFoto={enviandoFoto} />,
    no_ar: () => <NoAr nivi={nivi} />,
    proximos: () => <Proximos nivi={nivi} />,
  };

  return (
    <Tela
      topo={<Cabecalho nivi={nivi} />}
      rodape={<Chaves nivi={nivi} aoContinuar={continuar[nivi.etapa]} />}
      refRolagem={nivi.rolagem}
      faltas={nivi.faltas}
      estiloConteudo={{ paddingTop: 12, paddingHorizontal: 16 }}
    >
      {/* Nothing is typed into a form that is being saved. */}
      <View key={nivi.etapa} style={{ gap: 12, pointerEvents: nivi.salvando ? 'none' : 'auto' }}>
        {paginas[nivi.etapa]()}
      </View>
    </Tela>
  );
}
