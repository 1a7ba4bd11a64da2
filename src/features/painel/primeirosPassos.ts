import { aFazer, type StatusOnboarding } from '@/services/onboarding';

export interface TarefaOnboarding {
  id: string;
  titulo: string;
  obrigatorio: boolean;
  /** A screen of its own; without one the assistant opens on the task. */
  rota?: string;
}

/** What is still open: the essentials first, then what she chose to do next. */
export const tarefasOnboarding = ({ essenciais, proximos }: StatusOnboarding): TarefaOnboarding[] => [
  ...essenciais
    .filter(aFazer)
    .map(({ id, titulo = '', obrigatorio }) => ({ id, titulo, obrigatorio: obrigatorio === true })),
  ...proximos
    .filter(aFazer)
    .map(({ id, titulo = '', destino }) => ({ id, titulo, obrigatorio: false, rota: destino?.app?.rota })),
];

export const rotaNivi = (etapa?: string): string =>
  etapa ? `/admin-nivi?etapa=${encodeURIComponent(etapa)}` : '/admin-nivi';

/** What Nivi says on the home, and where her key leads. */
export function convite({ pronto, estado }: StatusOnboarding) {
  if (pronto && !estado.boas_vindas_vista) {
    return {
      boasVindas: true,
      titulo: 'Conheça a QAV Duzava com a Nivi',
      fala: 'Oi! Eu sou a Nivi, da QAV Duzava. Quer ver em 2 minutos tudo o que o sistema faz por você?',
      botao: 'Conhecer agora',
      rota: rotaNivi('boas_vindas'),
    };
  }
  return {
    boasVindas: false,
    titulo: 'Deixe sua agenda completa',
    ...(pronto
      ? {
          fala: 'Sua agenda já está no ar! 🎉 Que tal aproveitar mais recursos?',
          botao: 'Ver próximos passos',
          rota: rotaNivi('proximos'),
        }
      : {
          fala: 'Faltam poucos passos para sua agenda começar a receber clientes. Eu te ajudo!',
          botao: 'Continuar com a Nivi',
          rota: rotaNivi(),
        }),
  };
}
