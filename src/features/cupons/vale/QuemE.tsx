import { useState } from 'react';
import { View } from 'react-native';

import { BuscaCliente } from '@/components/clientes/BuscaCliente';
import type { FonteClientes } from '@/components/clientes/useClientesBusca';
import type { Cliente } from '@/services/admin/clientes';
import { Campo } from '@/ui/campos/Campo';

import { comOutroNome, NINGUEM, pessoaDoCliente, type Pessoa } from './formularioVale';
import { telefoneExibicao } from './regras';

interface Props {
  fonte: FonteClientes<Cliente>;
  pessoa: Pessoa;
  aoMudar: (pessoa: Pessoa) => void;
  rotuloNome: string;
  /** As the form's checks call the person. */
  nome?: string;
}

/** One of the company's clients, or anybody: name and WhatsApp. */
export function QuemE({ fonte, pessoa, aoMudar, rotuloNome, nome: nomeNaFicha }: Props) {
  const [busca, setBusca] = useState('');
  // The client who was chosen here, if any: only her phone goes when the name becomes somebody else's.
  const [preenchida, setPreenchida] = useState(NINGUEM);
  return (
    <View style={{ gap: 10 }}>
      <BuscaCliente
        fonte={fonte}
        valor={busca}
        aoMudar={setBusca}
        aoEscolher={(cliente) => {
          setBusca('');
          const escolhida = pessoaDoCliente(cliente);
          setPreenchida(escolhida);
          aoMudar(escolhida);
        }}
        rotulo="Buscar cliente cadastrado (opcional)"
        dica="Nome ou telefone"
        vazio="Nenhum cliente encontrado. Preencha nome e WhatsApp abaixo."
        contato={({ telefone_principal, telefone }) =>
          telefoneExibicao(telefone_principal || telefone) || 'Sem telefone'
        }
      />
      <Campo
        nome={nomeNaFicha}
        rotulo={rotuloNome}
        valor={pessoa.nome}
        aoMudar={(nome) => aoMudar(comOutroNome(pessoa, nome, preenchida))}
        autoCapitalize="words"
        maxLength={150}
      />
      <Campo
        rotulo="WhatsApp (opcional)"
        valor={pessoa.telefone}
        aoMudar={(telefone) => aoMudar({ ...pessoa, telefone })}
        dica="(31) 99999-9999"
        keyboardType="phone-pad"
      />
    </View>
  );
}
