/*
 * Draws the card that settles who may perform a package's credits: a switch and, while it is off,
 * one checkbox row per professional. It keeps no state of its own. Both values are read from the
 * draft, and each tap reports only the field it changed.
 */
import { FotoRegistro } from '@/components/FotoRegistro';
import { alternar } from '@/lib/valores';
import type { Profissional } from '@/services/admin/equipe';
import { Cartao } from '@/ui/pagina/Cartao';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { LinhaSelecao } from '@/ui/escolhas/LinhaSelecao';

import { INICIAIS } from '../conversoes';
import type { RascunhoPacote } from './rascunhoPacote';

interface Props {
  profissionais: readonly Profissional[];
  rascunho: RascunhoPacote;
  /**
   * Takes just the changed fields. The switch sends qualquerProfissional alone, without touching
   * the ids picked before, and a row sends the ids alone.
   */
  aoMudar: (campos: Partial<RascunhoPacote>) => void;
}

/** Who may perform the package's credits. The choice stays while anybody may. */
export function ProfissionaisPacote({ profissionais, rascunho, aoMudar }: Props) {
  const { qualquerProfissional, profissionaisIds } = rascunho;
  return (
    <Cartao style={{ gap: 4 }}>
      <LinhaInterruptor
        titulo="Qualquer profissional"
        apoio="Quando desligado, escolha os profissionais permitidos."
        ligado={qualquerProfissional}
        aoMudar={(ligado) => aoMudar({ qualquerProfissional: ligado })}
      />
      {!qualquerProfissional &&
        profissionais.map((profissional) => {
          // The includes below compares without converting, so an id that arrives as the text '7'
          // has to become 7 first, or its row would not show as chosen.
          const id = Number(profissional.id);
          const escolhido = profissionaisIds.includes(id);
          return (
            <LinhaSelecao
              key={id}
              varias
              titulo={profissional.nome ?? ''}
              antes={
                <FotoRegistro
                  registro={profissional}
                  tipo="profissional"
                  ativo={escolhido}
                  iniciais={INICIAIS}
                />
              }
              escolhido={escolhido}
              marca="caixa"
              aoTocar={() => aoMudar({ profissionaisIds: alternar(profissionaisIds, id) })}
            />
          );
        })}
    </Cartao>
  );
}
