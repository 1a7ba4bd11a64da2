import { router } from 'expo-router';

import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { sair } from '@/services/sessao/sair';
import type { Usuario } from '@/services/session';
import { dialogos } from '@/ui/dialogos/dialogos';

import { papelDoUsuario } from './carregar';
import { HeroFino } from './HeroFino';

interface Props {
  /** Null while nobody knows who is signed in. */
  usuario: Usuario | null;
  status: string;
  carregando: boolean;
  aoAtualizar: () => void;
}

export function HeroDidura({ usuario, status, carregando, aoAtualizar }: Props) {
  const papel = usuario && papelDoUsuario(usuario);
  // The home takes in nobody else, and would send them straight back here.
  const temPainel = usuario?.tipo_acesso === 'admin';
  // Without a screen to go back to, the key would be dead: it leads out of the account.
  const comSaida = usuario
    ? !temPainel && (papel !== 'generico' || !router.canGoBack())
    : !router.canGoBack();
  const [sairUmaVez, saindo] = useAcaoUnica(sair);
  async function acaoTopo() {
    if (temPainel) return router.dismissTo('/admin');
    if (!comSaida) return router.back();
    const sim = await dialogos.confirmar({
      titulo: 'Sair da conta',
      mensagem: 'Deseja realmente sair do aplicativo?',
      textoConfirmar: 'Sair',
      perigo: true,
    });
    if (sim) await sairUmaVez();
  }

  return (
    <HeroFino
      selo={papel === 'admin' || !papel ? 'DIDURA' : 'MINHA DIDURA'}
      iconeSelo="calendar"
      titulo="Duzava"
      status={carregando ? 'Atualizando agenda...' : status}
      iconeStatus={carregando ? 'sync' : status ? 'checkmark-circle' : undefined}
      aoVoltar={acaoTopo}
      iconeVoltar={comSaida ? 'log-out-outline' : undefined}
      rotuloVoltar={comSaida ? 'Sair' : 'Voltar para o painel'}
      voltando={saindo}
      aoAtualizar={aoAtualizar}
      rotuloAtualizar="Atualizar agenda"
      atualizando={carregando}
    />
  );
}
