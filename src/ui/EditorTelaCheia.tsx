import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';

import { Botao } from './Botao';
import { CabecaTela } from './CabecaTela';
import type { NomeIcone } from './Icone';
import { Rodape } from './Rodape';
import { Sobreposicao } from './Sobreposicao';
import { Tela } from './Tela';

type Props = {
  /** Given: the editor lies above the screen. Left out: it is the screen. */
  visivel?: boolean;
  titulo: string;
  /** For a title that somebody typed: on one line, cut when it is too long. */
  umaLinha?: boolean;
  sobretitulo?: string;
  /** Whose record it is, right below the title. */
  quem?: string;
  apoio?: string;
  /** Below the title, within the white head: a row of chips that stays while the content scrolls. */
  cabeca?: ReactNode;
  /** The cross, the back button, the cancel link. */
  aoFechar: () => void;
  aoSumir?: () => void;
  textoSalvar: string;
  textoSalvando?: string;
  iconeSalvar?: NomeIcone;
  aoSalvar: () => void;
  salvando?: boolean;
  /** What can close it while it saves: the back button, the cancel link too, or the cross too. The save goes on, and reports. */
  fechaSalvando?: 'voltar' | 'cancelar' | 'sempre';
  salvarDesabilitado?: boolean;
  /** Without it there is no cancel link. */
  textoCancelar?: string;
  /** In place of the keys at the bottom. */
  rodape?: ReactNode;
  /** For an editor that starts afresh at its top. */
  refRolagem?: Ref<ScrollView>;
  /** `Cartao`s, one a group; the editor indents and spaces them. */
  children: ReactNode;
};

/** A record being edited: white head, a card for each group, docked save key and cancel link. */
export function EditorTelaCheia({
  visivel,
  titulo,
  umaLinha,
  sobretitulo,
  quem,
  apoio,
  cabeca,
  aoFechar,
  aoSumir,
  textoSalvar,
  textoSalvando = 'Salvando...',
  iconeSalvar = 'checkmark',
  aoSalvar,
  salvando = false,
  fechaSalvando,
  salvarDesabilitado,
  textoCancelar,
  rodape,
  refRolagem,
  children,
}: Props) {
  const preso = salvando && fechaSalvando !== 'sempre';
  const fechar = () => {
    if (!preso) aoFechar();
  };
  const editor = (
    <Tela
      refRolagem={refRolagem}
      topo={
        <CabecaTela
          titulo={titulo}
          umaLinha={umaLinha}
          sobretitulo={sobretitulo}
          quem={quem}
          apoio={apoio}
          aoFechar={fechar}
          fecharDesabilitado={preso}
        >
          {cabeca}
        </CabecaTela>
      }
      rodape={
        rodape ?? (
          <Rodape folha>
            <Botao
              texto={textoSalvar}
              textoOcupado={textoSalvando}
              icone={iconeSalvar}
              ocupado={salvando}
              desabilitado={salvarDesabilitado}
              aoTocar={aoSalvar}
              style={{ flex: 1 }}
            />
            {textoCancelar && (
              <Botao
                variante="link"
                texto={textoCancelar}
                desabilitado={salvando && fechaSalvando !== 'cancelar'}
                aoTocar={aoFechar}
                style={{ minHeight: 56, alignSelf: 'flex-start' }}
              />
            )}
          </Rodape>
        )
      }
      estiloConteudo={{ paddingTop: 10, paddingHorizontal: 16, gap: 10 }}
    >
      {children}
    </Tela>
  );
  if (visivel === undefined) return editor;
  return (
    <Sobreposicao
      rotulo={titulo}
      lugar="tela"
      visivel={visivel}
      aoPedirFechar={fechaSalvando ? aoFechar : fechar}
      aoSumir={aoSumir}
    >
      {editor}
    </Sobreposicao>
  );
}
