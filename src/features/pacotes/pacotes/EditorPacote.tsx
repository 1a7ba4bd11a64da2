/*
 * Edits a draft of a package in a full-screen form and saves it, whether it is new or already in
 * the catalogue. Every field writes its change into the one draft, while the photo is kept by its
 * own hook until saving. Saving first checks the draft, then lets the photo be stored, and builds
 * the payload with the address that the photo step hands over. Messages from the photo, the save
 * and the field check meet in the one error line of the window.
 */
import { useState } from 'react';

import { useIdNovo } from '@/components/tela/useAcoesPainel';
import { perfisFoto } from '@/components/foto/perfis';
import { useFoto } from '@/components/foto/useFoto';
import { uploadFotoPacoteAdminMobile } from '@/services/admin/imagens';
import { Campo } from '@/ui/campos/Campo';
import { CampoDinheiro } from '@/ui/campos/CampoDinheiro';
import { CampoNumero } from '@/ui/campos/CampoNumero';
import { Cartao } from '@/ui/pagina/Cartao';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { LadoALado } from '@/ui/pagina/LadoALado';
import { LinhaInterruptor } from '@/ui/campos/LinhaInterruptor';
import { ParteFormulario } from '@/ui/campos/ParteFormulario';
import { useFaltas } from '@/ui/campos/useFaltas';

import type { DadosPacotes } from '../carregar';
import type { Quem } from '../consultas';
import { useMensagemDialogo } from '../dialogo';
import { FotoPacote } from './FotoPacote';
import { ProfissionaisPacote } from './ProfissionaisPacote';
import { payloadPacote, problemaDoPacote, type RascunhoPacote } from './rascunhoPacote';
import { ServicosPacote } from './ServicosPacote';
import type { AcoesPacotes } from './useAcoesPacotes';

interface Props {
  janela: PropsJanela;
  dados: DadosPacotes;
  acoes: AcoesPacotes;
  acesso: Quem;
  /**
   * The draft as it stands on opening. It is read on the first render only, so a later change of
   * this prop does not overwrite what has been typed.
   */
  inicial: RascunhoPacote;
}

/**
 * Notices listed here are shown as errors; one that is not listed clears the message instead.
 */
const AVISOS_FOTO: Partial<Record<string, string>> = {
  semAcesso: 'Permita o acesso à galeria para escolher a foto do pacote.',
  invalida: 'Não foi possível carregar a imagem selecionada.',
  falhou: 'Não foi possível preparar a foto do pacote.',
};

/** Creates a package of the catalogue, or changes one. */
export function EditorPacote({ janela, dados, acoes, acesso, inicial }: Props) {
  const [formPacote, setFormPacote] = useState(inicial);
  // Merges into the latest draft, so two changes in the same moment both survive. The merge is
  // shallow: a change to servicos must bring the whole new value, not just the part that differs.
  const mudar = (campos: Partial<RascunhoPacote>) => setFormPacote((antes) => ({ ...antes, ...campos }));
  const { mensagem, dizer, retorno } = useMensagemDialogo(janela, acoes.avisarFalha);
  const faltas = useFaltas();
  // One key for this editor, used both to start the save and to ask whether it is running. With
  // two different keys the window would never show its own save as busy.
  const chave = useIdNovo('pacote');
  // The upload belongs to the save and not to the choosing of a picture, so a picture chosen in an
  // editor that is then cancelled is not sent.
  const fotoPacote = useFoto({
    rascunho: 'pacote',
    inicial: inicial.fotoUrl,
    perfil: perfisFoto.pacote,
    quando: 'salvar',
    enviar: (imagem) => uploadFotoPacoteAdminMobile(acesso.slug, acesso.token, imagem),
    textoSemEndereco: 'O servidor não retornou a URL da foto do pacote.',
    // The detail that comes with a notice wins over the general text, which is only the fallback.
    aoAvisar: (aviso, detalhe) => dizer(AVISOS_FOTO[aviso] ? detalhe || AVISOS_FOTO[aviso]! : ''),
  });

  function salvar() {
    // The window shows this message before the one about the fields, so an old failure left
    // standing would hide what is missing now.
    dizer('');
    // Stops before anything is sent: with a problem in the draft, neither the photo nor the
    // package leaves the form.
    if (faltas.apontar(problemaDoPacote(formPacote))) return;
    // The steps are nested so that their order holds: the action supplies enviar, the photo step
    // supplies the address, and only then is the payload built and sent. Building it earlier would
    // leave it without the address of a newly chosen photo.
    void acoes.salvarPacote(
      { chave, id: formPacote.id, nome: formPacote.nome },
      (enviar) => fotoPacote.gravar((url) => enviar(payloadPacote(formPacote, url))),
      retorno,
    );
  }

  const ocupado = acoes.ocupado(chave);
  // Saving is also held back while the photo itself is busy, even when no save is running. The
  // professionals' part is watched through a value that is true when anyone may serve, and the
  // list of ids otherwise.
  return (
    <EditorTelaCheia
      {...janela}
      sobretitulo="PACOTE"
      titulo={formPacote.id ? 'Editar pacote' : 'Novo pacote'}
      textoSalvar="Salvar pacote"
      aoSalvar={salvar}
      salvando={ocupado}
      textoSalvando=""
      salvarDesabilitado={fotoPacote.ocupado}
      textoCancelar="Cancelar"
      erro={mensagem || faltas.mensagem}
      faltas={faltas}
    >
      <FotoPacote foto={fotoPacote} logo={dados.logo} parada={ocupado} />
      <Cartao style={{ gap: 10 }}>
        <Campo
          nome="nome"
          rotulo="Nome *"
          valor={formPacote.nome}
          aoMudar={(nome) => mudar({ nome })}
          dica="Ex: Clube 6 Cortes"
        />
        <Campo
          multilinha
          rotulo="Descrição"
          valor={formPacote.descricao}
          aoMudar={(descricao) => mudar({ descricao })}
          dica="Explique o benefício do pacote"
        />
        <LadoALado>
          <CampoDinheiro
            nome="valor"
            rotulo="Valor *"
            valor={formPacote.valor}
            aoMudar={(valor) => mudar({ valor })}
            dica="150,00"
            style={{ flex: 1 }}
          />
          <CampoNumero
            rotulo="Validade (dias)"
            valor={formPacote.validade}
            // An empty field alone means no end.
            zero="1"
            aoMudar={(validade) => mudar({ validade })}
            dica="90"
            style={{ flex: 1 }}
          />
        </LadoALado>
        <LinhaInterruptor
          titulo="Pacote ativo"
          apoio="Disponível para novas vendas."
          ligado={formPacote.ativo}
          aoMudar={(ativo) => mudar({ ativo })}
        />
      </Cartao>
      <ParteFormulario nome="servicos" valor={formPacote.servicos}>
        <ServicosPacote
          servicos={dados.servicos}
          creditos={formPacote.servicos}
          aoMudar={(servicos) => mudar({ servicos })}
        />
      </ParteFormulario>
      <ParteFormulario
        nome="profissionaisIds"
        valor={formPacote.qualquerProfissional || formPacote.profissionaisIds}
      >
        <ProfissionaisPacote profissionais={dados.profissionais} rascunho={formPacote} aoMudar={mudar} />
      </ParteFormulario>
    </EditorTelaCheia>
  );
}
