import { router } from 'expo-router';

import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { sair } from '@/services/sair';
import { HeroFino } from '@/ui/HeroFino';
import { useDialogos } from '@/ui/dialogos';

import type { PapelDidura } from './contexto';

interface Props {
  /** Null while nobody knows who is signed in. */
  papel: PapelDidura | null;
  status: string;
  carregando: boolean;
  aoAtualizar: () => void;
}

export function HeroDidura({ papel, status, carregando, aoAtualizar }: Props) {
  const dialogos = useDialogos();
  const [acaoTopo] = useAcaoUnica(async () => {
    if (papel === 'admin') return router.dismissTo('/admin');
    if (papel !== 'profissional' && router.canGoBack()) return router.back();
    const sim = await dialogos.confirmar({
      titulo: 'Sair da conta',
      mensagem: 'Deseja realmente sair do aplicativo?',
      textoConfirmar: 'Sair',
      perigo: true,
    });
    if (sim) await sair();
  });

  return (
    <HeroFino
      selo={papel === 'admin' ? 'DIDURA' : 'MINHA DIDURA'}
      iconeSelo="calendar"
      titulo="Duzava"
      status={carregando ? 'Atualizando agenda...' : status}
      iconeStatus={carregando ? 'sync' : status ? 'checkmark-circle' : undefined}
      aoVoltar={acaoTopo}
      iconeVoltar={papel === 'profissional' ? 'log-out-outline' : undefined}
      rotuloVoltar={papel === 'profissional' ? 'Sair' : 'Voltar para o painel'}
      aoAtualizar={aoAtualizar}
      rotuloAtualizar="Atualizar agenda"
      atualizando={carregando}
    />
  );
}
