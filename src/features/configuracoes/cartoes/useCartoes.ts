import { useLigaJunto } from '@/lib/useLigaJunto';
import {
  atualizarRegrasPagamentoEmpresaAdminMobile,
  buscarRegrasPagamentoEmpresaAdminMobile,
} from '@/services/admin/empresa';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';
import type { Faltas } from '@/ui/campos/useFaltas';

import { participar } from '../salvar';
import { useRegistro } from '../useRegistro';
import {
  conferirCartoes,
  lerCartoes,
  montarRegrasPagamentoMobile,
  taxasCredito,
  taxasDebito,
  type Cartoes,
} from './cartoes';
import { useDobra } from './useDobra';

/** The card rules. They are saved alone, with their own section. */
export function useCartoes(acesso: AcessoPainel | null, faltas: Faltas) {
  const registro = useRegistro({
    nome: 'cartoes',
    acesso,
    falha: 'Não foi possível carregar as regras de cartões.',
    aviso: 'Não foi possível carregar regras de cartões:',
    ler: async (slug, token) => lerCartoes(await buscarRegrasPagamentoEmpresaAdminMobile(slug, token)),
  });
  // Here, so that they stay as they are while the section is closed.
  const debito = useDobra(faltas, ['debitoAntecipacao']);
  const credito = useDobra(faltas, ['creditoAntecipacao']);
  const comDebito = useLigaJunto<Cartoes>('debitoAtivo', taxasDebito);
  const comCredito = useLigaJunto<Cartoes>('creditoAtivo', taxasCredito);
  return {
    registro,
    /** A fee that is typed switches its card on. */
    mudar: (campos: Partial<Cartoes>) => {
      const guardado = registro.guardado();
      registro.mudar((dados) => comDebito(dados, comCredito(dados, campos, guardado), guardado));
    },
    avancadas: { debito, credito },
    parte: participar(registro, {
      conferir: conferirCartoes,
      enviar: async (cartoes) => {
        await atualizarRegrasPagamentoEmpresaAdminMobile(
          acesso!.slug,
          acesso!.token,
          montarRegrasPagamentoMobile(cartoes),
        );
        registro.trocar({ ...cartoes, migracaoPendente: false });
      },
    }),
  };
}

/** What the card of each kind of payment gets. */
export interface PropsCartao {
  cartoes: Cartoes;
  aoMudar: (campos: Partial<Cartoes>) => void;
  /** Its folded part: whether it is open, and what opens and closes it. */
  avancadas: ReturnType<typeof useDobra>;
}
