/*
 * Connects the reminder record to the common save: reading turns the server's rules into editable
 * rows, saving checks those rows and turns them back into minutes.
 */
import {
  atualizarRegrasLembreteEmpresaAdminMobile,
  buscarRegrasLembreteEmpresaAdminMobile,
} from '@/services/admin/empresa';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

import { participar } from '../salvar';
import { useRegistro } from '../useRegistro';
import { conferirLembretes, lerLembretes, montarRegrasLembreteMobile } from './lembretes';

/** The reminders that go out before an appointment. */
export function useLembretes(acesso: AcessoPainel | null) {
  const registro = useRegistro({
    nome: 'lembretes',
    acesso,
    falha: 'Não foi possível carregar as regras de lembrete.',
    aviso: 'Não foi possível carregar regras de lembrete:',
    ler: async (slug, token) => lerLembretes(await buscarRegrasLembreteEmpresaAdminMobile(slug, token)),
  });
  return {
    registro,
    parte: participar(registro, {
      secoes: ['marca'],
      conferir: conferirLembretes,
      // The rows go through the same conversion the check used, so duplicates and zero amounts are
      // left out here without a message.
      enviar: async ({ ativos, linhas }) => {
        await atualizarRegrasLembreteEmpresaAdminMobile(acesso!.slug, acesso!.token, {
          ativo: ativos ? 1 : 0,
          regras: montarRegrasLembreteMobile(linhas),
        });
        // Reached only when the write didn't throw; after a failure the notice about the pending
        // migration stays as it was.
        registro.trocar({ migracaoPendente: false });
      },
    }),
  };
}
