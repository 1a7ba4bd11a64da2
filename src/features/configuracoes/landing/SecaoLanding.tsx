/*
 * Puts together the editor of the public page: preview, looks, hero, fonts, texts, pictures,
 * visible sections and reviews. Three records feed it: the theme, the picture settings and the
 * company, and each may arrive at its own time. Theme edits all go through one `mudar`, which
 * takes only the changed fields, whereas pictures have their own actions in `landing`. What
 * depends on a record still being read is replaced by a Leitura, so the rest can be edited
 * meanwhile.
 */
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Cartao } from '@/ui/pagina/Cartao';
import { GrupoDobrado } from '@/ui/pagina/GrupoDobrado';

import { AvaliacoesLandingModeracao } from '../avaliacoes/AvaliacoesLandingModeracao';
import { abrirLinkPublico } from '../compartilhar/links';
import { Leitura } from '../pecas/Leitura';
import type { PropsSecao } from '../useConfiguracoes';
import { Aparencia } from './Aparencia';
import { Escolhas } from './Escolhas';
import { ImagensHero } from './ImagensHero';
import { ImagensInternas } from './ImagensInternas';
import { TEXTOS_HERO, TEXTOS_SECOES } from './opcoes';
import { PercentageSlider } from './PercentageSlider';
import { PreviaHero } from './PreviaHero';
import { SecoesVisiveis } from './SecoesVisiveis';
import { TextosPagina } from './TextosPagina';

/** The editor of the company's public page. */
export function SecaoLanding({ config: configuracoes }: PropsSecao) {
  const { landing, empresa, acesso } = configuracoes;
  const { dados: tema, mudar } = landing.tema;
  // May still be missing when the theme is there. The hero group then shows its fields and a
  // waiting line in place of the pictures. The inner pictures need the settings first and the
  // photos second, so their Leitura follows the settings until those are in, then the photos.
  const { dados: config } = landing.config;
  const daEmpresa = empresa.registro.dados;
  // The company's own colours, handed to the preview and to the looks. Empty until the company has
  // been read, so both have to cope without them.
  const cores = daEmpresa && daEmpresa.cores_lidas;
  // Without a theme no control has a value to show or change, so nothing is drawn at all.
  if (!tema) return null;
  // The pair that the theme's editors share; spreading it keeps them all on the same theme and the
  // same way to change it.
  const partes = { tema, aoMudar: mudar };
  // Stays empty until the picture settings are in, and a card with the reading state takes the
  // preview's place. The company is not waited for: a missing cover becomes an empty string.
  const hero = config && { tema, config, capa: daEmpresa?.capa_url ?? '', coresDiduramento: cores };
  return (
    <>
      <CabecaPetala
        icone="globe-outline"
        tom="celeste"
        sobretitulo="Página pública"
        titulo="Página Profissional"
        apoio="Personalize a vitrine da empresa com os mesmos recursos disponíveis na WEB."
      />
      {hero ? (
        <PreviaHero hero={hero} aoAbrirPagina={() => void abrirLinkPublico('landing', acesso?.slug)} />
      ) : (
        <Cartao titulo="Enquadramento publicado">
          <Leitura registro={landing.config} espera="Carregando imagens..." />
        </Cartao>
      )}
      <Aparencia {...partes} publicada={config && config.ativa} coresDiduramento={cores} />
      <GrupoDobrado
        titulo="Hero principal"
        icone="image-outline"
        apoio="Defina comportamento, imagens e textos. Deixe qualquer texto em branco para não exibi-lo no Hero."
      >
        <Escolhas campo="hero_layout" {...partes} />
        <PercentageSlider
          label="Overlay geral do Hero"
          hint="Escurece toda a imagem. 0% deixa a arte original; 100% aplica a cor do overlay por completo."
          value={tema.hero_overlay_opacidade}
          onChange={(valor) => mudar({ hero_overlay_opacidade: valor })}
        />
        <PercentageSlider
          label="Sombra inferior do Hero"
          hint="Controla o degradê que sobe da parte inferior do Hero."
          value={tema.hero_sombra_inferior_opacidade}
          onChange={(valor) => mudar({ hero_sombra_inferior_opacidade: valor })}
        />
        <Escolhas campo="raio_borda" {...partes} />
        <Escolhas campo="intensidade_sombra" {...partes} />
        <TextosPagina textos={TEXTOS_HERO} {...partes} />
        <Leitura registro={landing.config} espera="Carregando imagens...">
          {config && <ImagensHero config={config} imagens={landing.imagens} />}
        </Leitura>
      </GrupoDobrado>
      <GrupoDobrado
        titulo="Tipografia"
        icone="text-outline"
        apoio="Escolha rapidamente o perfil dos títulos e dos textos."
      >
        <Escolhas campo="fonte_titulo" {...partes} />
        <Escolhas campo="fonte_texto" {...partes} />
      </GrupoDobrado>
      <GrupoDobrado
        titulo="Textos das seções"
        icone="document-text-outline"
        apoio="Mesmos textos configuráveis da WEB. Se deixar um campo em branco, aquele texto não será exibido na página."
      >
        <TextosPagina textos={TEXTOS_SECOES} {...partes} />
      </GrupoDobrado>
      <GrupoDobrado
        titulo="Imagens internas"
        icone="images-outline"
        apoio="Use imagens específicas para reforçar as seções Sobre nós e Contato."
      >
        <Leitura registro={config ? landing.fotos : landing.config} espera="Carregando imagens...">
          {landing.previas && <ImagensInternas landing={landing} />}
        </Leitura>
      </GrupoDobrado>
      <SecoesVisiveis {...partes} />
      {acesso && <AvaliacoesLandingModeracao slug={acesso.slug} token={acesso.token} />}
    </>
  );
}
