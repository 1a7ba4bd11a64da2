import { mascararTelefone } from '@/lib/telefone';
import { Campo } from '@/ui/campos/Campo';
import { CampoTelefone } from '@/ui/campos/CampoTelefone';

import { B, Fala } from '../Fala';
import type { useEmpresa } from '../useFormularios';
import { CartaoPasso, FotoOpcional } from './pecas';

interface Props {
  formulario: ReturnType<typeof useEmpresa>;
  enviandoFoto: boolean;
}

export function Empresa({ formulario: { rascunho, mudar, foto }, enviandoFoto }: Props) {
  return (
    <>
      <Fala>
        Vamos começar pelo básico: <B>como seus clientes vão te encontrar</B>. Esses dados aparecem no seu
        link de agendamento.
      </Fala>
      <CartaoPasso titulo="Sua empresa" apoio="Nome e WhatsApp. O logo é opcional.">
        <Campo
          nome="nome"
          rotulo="Nome da empresa"
          dica="Ex.: Salão Bela Flor"
          valor={rascunho.nome}
          aoMudar={(nome) => mudar({ nome })}
          maxLength={150}
          autoCapitalize="words"
        />
        <CampoTelefone
          nome="whatsapp"
          rotulo="WhatsApp da empresa"
          dica="(31) 99999-9999"
          ajuda="Os clientes falam com você por ele."
          valor={rascunho.whatsapp}
          aoMudar={(texto) => mudar({ whatsapp: mascararTelefone(texto) })}
        />
        <FotoOpcional titulo="Logo" foto={foto} enviandoFoto={enviandoFoto} />
      </CartaoPasso>
    </>
  );
}
