/*
 * Edits the header's texts and badges in a folding card and saves them apart from the section's
 * main save. Each field calls `mudar` with its own key alone; the fields and the preview are both
 * drawn from `topo.dados`, so they show the same values. The save key sends the record in the
 * server's form, made by `montarTopo`. Until the record is loaded there are no fields to edit.
 */
import { resolverUrlArquivo } from '@/services/configuracoes';
import { salvarTopoDiduramentoAdminMobile } from '@/services/configuracoesExtras';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { GrupoDobrado } from '@/ui/pagina/GrupoDobrado';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { Texto } from '@/ui/Texto';

import { enderecoResumo } from '../empresa/empresa';
import { Leitura } from '../pecas/Leitura';
import { LinhaMensagem } from '../pecas/LinhaMensagem';
import type { PropsSecao } from '../useConfiguracoes';
import { useSalvarProprio } from '../useSalvarProprio';
import { PreviaTopo } from './PreviaTopo';
import { montarTopo } from './topo';

/**
 * The hint of the three main texts. An emptied one is stored as '' and doesn't get its default
 * back on the next read.
 */
const EM_BRANCO = 'Em branco: não aparece';

/** The texts over the booking page's cover, with a save key of their own. */
export function TopoDiduramentoConfig({ config }: PropsSecao) {
  // The record is held by `useConfiguracoes`, not by this card: there it is asked for unsaved
  // changes before the section closes, and they are discarded if the user leaves anyway.
  const { acesso, topo } = config;
  const { mensagem, mudar, salvar, salvando } = useSalvarProprio({
    registro: topo,
    // `acesso!` relies on the record: it is read with the slug and token of the same access, and
    // the save key is drawn only once `dados` is there.
    enviar: (dados) => salvarTopoDiduramentoAdminMobile(acesso!.slug, acesso!.token, montarTopo(dados)),
    sucesso: 'Topo salvo.',
    falha: 'Erro ao salvar o topo.',
  });
  // The company only serves the preview here, with its cover and address. While it is null the
  // address goes as '', and the preview shows "Seu endereço" instead.
  const empresa = config.empresa.registro.dados;
  const { dados } = topo;
  // The children of `Leitura` are evaluated here, before it can decide what to show. That is why
  // they need their own check on `dados`: without it, the first read of a field would throw while
  // the record is null.
  return (
    <GrupoDobrado
      icone="browsers-outline"
      sobretitulo="Página de diduramento"
      titulo="Topo da página"
      apoio="Aparece sobre a capa. Apague um texto para ele não aparecer na página."
    >
      <Leitura registro={topo} espera="Carregando...">
        {dados && (
          <>
            <Texto papel="subrotulo">Prévia</Texto>
            <PreviaTopo
              topo={dados}
              capa={resolverUrlArquivo(empresa?.capa_url)}
              endereco={empresa ? enderecoResumo(empresa) : ''}
            />
            <Campo
              rotulo="Saudação"
              dica={EM_BRANCO}
              valor={dados.agendamento_saudacao}
              aoMudar={(agendamento_saudacao) => mudar({ agendamento_saudacao })}
              maxLength={80}
            />
            <Campo
              rotulo="Título"
              dica={EM_BRANCO}
              valor={dados.agendamento_titulo}
              aoMudar={(agendamento_titulo) => mudar({ agendamento_titulo })}
              maxLength={120}
            />
            <Campo
              rotulo="Subtítulo"
              dica={EM_BRANCO}
              multilinha
              valor={dados.agendamento_subtitulo}
              aoMudar={(agendamento_subtitulo) => mudar({ agendamento_subtitulo })}
              maxLength={300}
            />
            <Campo
              rotulo="Selo extra (opcional)"
              dica="Ex.: Estacionamento grátis, Wi-Fi, Aceitamos Pix"
              valor={dados.agendamento_selo_texto}
              aoMudar={(agendamento_selo_texto) => mudar({ agendamento_selo_texto })}
              maxLength={60}
            />
            <LinhaInterruptor
              titulo="Mostrar “Aberto agora”"
              ligado={dados.agendamento_mostrar_status}
              aoMudar={(agendamento_mostrar_status) => mudar({ agendamento_mostrar_status })}
            />
            <LinhaInterruptor
              titulo="Mostrar endereço"
              ligado={dados.agendamento_mostrar_endereco}
              aoMudar={(agendamento_mostrar_endereco) => mudar({ agendamento_mostrar_endereco })}
            />
            <Botao
              variante="marinho"
              icone="checkmark"
              texto="Salvar topo"
              ocupado={salvando}
              aoTocar={salvar}
            />
            <LinhaMensagem mensagem={mensagem} daTecla />
          </>
        )}
      </Leitura>
    </GrupoDobrado>
  );
}
