/*
 * Edits the company's social profiles, one field for each known network, all kept in the company's
 * record. What is typed or pasted is reduced to a handle before it is stored, so the field shows
 * the handle straight away.
 */
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { CampoCodigo } from '@/ui/campos/CampoCodigo';
import { Cartao } from '@/ui/pagina/Cartao';
import { Texto } from '@/ui/Texto';

import type { PropsSecao } from '../useConfiguracoes';
import { NOMES_REDES, normalizarHandleRedeSocial, REDES } from './redes';

/** The company's social profiles: a pasted link turns into its handle at once. */
export function SecaoRedes({ config }: PropsSecao) {
  const { dados, mudar } = config.empresa.registro;
  if (!dados) return null;
  // The record holds handles under the network's own name and the links that were read under
  // `${rede}_url`. Only the handle changes here; `montarEmpresa` makes the link when saving.
  return (
    <>
      <CabecaPetala
        icone="at-outline"
        tom="rosa"
        sobretitulo="Presença digital"
        titulo="Redes sociais"
        apoio="Digite apenas o @ ou identificador. O link completo é montado automaticamente."
      />
      <Cartao style={{ gap: 8 }}>
        {NOMES_REDES.map((rede) => (
          <CampoCodigo
            key={rede}
            rotulo={REDES[rede].rotulo}
            dica="@suaempresa"
            valor={dados[rede]}
            aoMudar={(texto) => mudar({ [rede]: normalizarHandleRedeSocial(texto) })}
          />
        ))}
        <Texto papel="apoio">
          Exemplo: digite @qavagenda. Ao salvar, o sistema grava o link completo da rede social.
        </Texto>
      </Cartao>
    </>
  );
}
