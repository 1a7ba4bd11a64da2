/*
 * Draws one typed field of the client form from a table that maps a field's name to its label,
 * hint, keyboard, mask and input component. The parent owns the draft: the text shown is read from
 * it by field name, and a change goes back under that same name once the mask has run. Nothing is
 * kept in state here, so a field can be mounted or dropped without losing what was typed.
 */
import { mascararData } from '@/lib/datas';
import type { CampoCliente } from '@/services/clientes';
import { Campo, type CampoProps } from '@/ui/campos/Campo';
import { CampoCodigo } from '@/ui/campos/CampoCodigo';

import { mascararCep, mascararCpf, mascararUf } from '../formatos';
import type { RascunhoCliente } from './rascunho';

/**
 * The value and the change handler are left out because they come from the draft; the other props
 * of the input can be preset by an entry of the table.
 */
type Descricao = Pick<CampoProps, 'rotulo' | 'dica'> &
  Partial<Omit<CampoProps, 'valor' | 'aoMudar'>> & {
    mascara?: (texto: string) => string;
    peca?: typeof Campo;
  };

const TELEFONE = { dica: '(00) 00000-0000', keyboardType: 'phone-pad' } as const;
/**
 * Spread into the client's and the guardian's CPF, so that the two can't drift apart in hint,
 * keyboard or mask.
 */
const CPF = {
  dica: '000.000.000-00',
  keyboardType: 'number-pad',
  mascara: mascararCpf,
} as const;

/** Chosen from a few, not typed. */
export type CampoEscolhido = 'genero' | 'origem_cliente';
/**
 * Asking this component for one of the chosen fields doesn't compile.
 */
type CampoDigitado = Exclude<CampoCliente, CampoEscolhido>;

/**
 * A new name in CampoCliente fails to compile until it gets an entry here or is listed as a chosen
 * field.
 */
const CAMPOS: Record<CampoDigitado, Descricao> = {
  nome: { rotulo: 'Nome', dica: 'Nome completo', autoCapitalize: 'words' },
  telefone: { rotulo: 'WhatsApp / telefone', ...TELEFONE },
  email: {
    rotulo: 'E-mail',
    dica: 'nome@exemplo.com',
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    autoCorrect: false,
  },
  data_nascimento: {
    rotulo: 'Data de nascimento',
    dica: 'DD/MM/AAAA',
    keyboardType: 'number-pad',
    mascara: mascararData,
  },
  observacoes: {
    rotulo: 'Observações',
    dica: 'Preferências, informações importantes ou observações sobre o cliente',
    ajuda: 'Não aparece na agenda. Uma alergia, escreva também nas observações de cada agendamento.',
    multilinha: true,
  },
  cpf: { rotulo: 'CPF', ...CPF },
  rg: { rotulo: 'RG', dica: 'Documento de identidade' },
  profissao: { rotulo: 'Profissão', dica: 'Ex.: Professora, Analista...' },
  cep: { rotulo: 'CEP', dica: '00000-000', keyboardType: 'number-pad', mascara: mascararCep },
  endereco_numero: { rotulo: 'Número', dica: 'Nº' },
  logradouro: { rotulo: 'Logradouro', dica: 'Rua, avenida...' },
  complemento: { rotulo: 'Complemento', dica: 'Sala, bloco, apartamento...' },
  bairro: { rotulo: 'Bairro', dica: 'Bairro' },
  cidade: { rotulo: 'Cidade', dica: 'Cidade' },
  // Its mask keeps two letters; a length limit would cut a longer stored one without a word.
  uf: { rotulo: 'UF', dica: 'SP', peca: CampoCodigo, mascara: mascararUf },
  responsavel_nome: { rotulo: 'Nome do responsável' },
  responsavel_cpf: { rotulo: 'CPF do responsável', ...CPF },
  responsavel_telefone: { rotulo: 'Telefone do responsável', ...TELEFONE },
  emergencia_nome: { rotulo: 'Nome do contato' },
  emergencia_telefone: { rotulo: 'Telefone', ...TELEFONE },
  emergencia_parentesco: { rotulo: 'Parentesco', dica: 'Ex.: mãe, irmã, amigo' },
};

export interface CamposDoRascunho {
  rascunho: RascunhoCliente;
  aoMudar: (campo: CampoCliente, texto: string) => void;
}

interface Props extends CamposDoRascunho {
  campo: CampoDigitado;
  /** Whether it has to be filled in. */
  marca?: 'Obrigatório' | 'Opcional';
  autoFocus?: boolean;
}

/** One field of the record, with its label, hint, keyboard and mask. */
export function CampoTexto({ campo, marca, autoFocus, rascunho, aoMudar }: Props) {
  // `mascara` and `peca` are taken out so that they don't reach the input as props. The mask runs
  // before the draft is told: with the CPF mask, typing 1234 stores 123.4. Without a mask the text
  // goes through as typed, and without a `peca` the plain Campo is drawn.
  const { mascara, peca: Peca = Campo, ...descricao } = CAMPOS[campo];
  return (
    <Peca
      {...descricao}
      nome={campo}
      autoFocus={autoFocus}
      marca={marca}
      valor={rascunho[campo]}
      aoMudar={(texto) => aoMudar(campo, mascara ? mascara(texto) : texto)}
    />
  );
}
