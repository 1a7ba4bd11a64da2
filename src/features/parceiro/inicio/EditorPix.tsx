/*
 * Lets the partner edit the Pix details used for payouts. The values are copied into local state
 * on opening, checked on pressing save, trimmed, and handed to aoSalvar. The list CAMPOS drives
 * the reading, the trimming and the rendering, so its names have to match the keys of DadosPix.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { Lido } from '@/components/tela/useAcoesPainel';
import { acharFalta, type Falta } from '@/lib/falta';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import type { DadosPix, Parceiro } from '@/services/parceiro';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { dialogos } from '@/ui/dialogos/dialogos';
import { Folha } from '@/ui/janelas/Folha';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { useFaltas } from '@/ui/campos/useFaltas';

/**
 * Gives the initial state its full shape, because the type of Object.fromEntries doesn't tell
 * which keys it filled.
 */
const VAZIO: DadosPix = {
  pix_tipo: '',
  pix_chave: '',
  pix_nome_titular: '',
  pix_documento_titular: '',
  pix_banco: '',
};

const CAMPOS = [
  {
    campo: 'pix_tipo',
    rotulo: 'Tipo da chave Pix',
    dica: 'cpf, cnpj, email, telefone ou aleatoria',
    autoCapitalize: 'none',
  },
  { campo: 'pix_chave', rotulo: 'Chave Pix', dica: 'Informe sua chave Pix', autoCapitalize: 'none' },
  {
    campo: 'pix_nome_titular',
    rotulo: 'Nome do titular',
    dica: 'Nome completo do titular',
    autoCapitalize: 'words',
  },
  {
    campo: 'pix_documento_titular',
    rotulo: 'CPF/CNPJ do titular',
    dica: 'Documento do titular',
    keyboardType: 'numeric',
  },
  { campo: 'pix_banco', rotulo: 'Banco / observação', dica: 'Ex: Nubank, Itaú, Mercado Pago...' },
] as const;

/**
 * Document and bank are optional. A field of blanks counts as missing, and neither the type nor
 * the key is checked for its format.
 */
const conferir = (pix: DadosPix) =>
  acharFalta([
    [!pix.pix_tipo.trim(), 'pix_tipo', 'Informe o tipo da chave Pix.'],
    [!pix.pix_chave.trim(), 'pix_chave', 'Informe a chave Pix.'],
    [!pix.pix_nome_titular.trim(), 'pix_nome_titular', 'Informe o nome do titular.'],
  ]);

/** Keyboards put a blank behind a word that is taken from their suggestions. */
const aparado = (pix: DadosPix): DadosPix => ({
  ...pix,
  ...Object.fromEntries(CAMPOS.map(({ campo }) => [campo, pix[campo].trim()])),
});

const dizerFalta = ({ mensagem }: Falta) => dialogos.avisar({ tipo: 'warning', titulo: 'Atenção', mensagem });

interface Props extends PropsJanela {
  parceiro: Lido<Parceiro>;
  /** Tells whether it was saved. */
  aoSalvar: (pix: DadosPix) => Promise<boolean>;
}

export function EditorPix({ parceiro, aoSalvar, aoFechar, ...janela }: Props) {
  // Runs on the first render alone, so a later change of parceiro doesn't overwrite what is being
  // typed. Null or missing values become empty strings, which the trim calls rely on.
  const [pix, setPix] = useState<DadosPix>(() => {
    const lidos = CAMPOS.map(({ campo }) => [campo, String(parceiro[campo] ?? '')]);
    return { ...VAZIO, ...Object.fromEntries(lidos) };
  });
  // An answer of false leaves the sheet open with the text intact. On success the prop is called
  // directly, past the guard that ignores closing during a save.
  const [salvar, salvando] = useAcaoUnica(async () => {
    if (await aoSalvar(aparado(pix))) aoFechar();
  });
  const faltas = useFaltas();
  const tentar = () => {
    // A truthy result means a gap was pointed out, and nothing is sent.
    if (!faltas.apontar(conferir(pix), dizerFalta)) void salvar();
  };
  return (
    <Folha
      {...janela}
      guardaTexto
      salvando={salvando}
      faltas={faltas}
      aoFechar={() => {
        // Closing is ignored while a save runs, so its outcome isn't lost from view.
        if (!salvando) aoFechar();
      }}
      sobretitulo="Meu recebimento"
      titulo="Dados Pix"
      apoio="Esses dados serão usados para pagamento das suas comissões."
      rodape={
        <Botao
          icone="save-outline"
          texto="Salvar dados Pix"
          textoOcupado=""
          ocupado={salvando}
          aoTocar={tentar}
        />
      }
    >
      <View style={{ gap: 8, paddingTop: 4 }}>
        {CAMPOS.map(({ campo, ...entrada }) => (
          <Campo
            key={campo}
            nome={campo}
            {...entrada}
            valor={pix[campo]}
            aoMudar={(valor) => setPix((antes) => ({ ...antes, [campo]: valor }))}
          />
        ))}
      </View>
    </Folha>
  );
}
