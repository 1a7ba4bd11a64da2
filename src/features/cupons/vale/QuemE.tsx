import { useState } from 'react';
import { View } from 'react-native';

import { BuscaCliente } from '@/components/clientes/BuscaCliente';
import { comOutroTelefone, escolher, telefoneDoNome, type Escolhida } from '@/components/clientes/escolhida';
import type { FonteClientes } from '@/components/clientes/useClientesBusca';
import type { Cliente } from '@/services/admin/clientes';
import { Campo } from '@/ui/campos/Campo';

import { pessoaDoCliente, type Pessoa } from './formularioVale';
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
  /** The client who was chosen, here or as the card was sold, while the phone is still hers. */
  const [escolhida, setEscolhida] = useState<Escolhida | null>(() => (pessoa.id ? escolher(pessoa) : null));
  return (
    <View style={{ gap: 10 }}>
      <BuscaCliente
        fonte={fonte}
        valor={busca}
        aoMudar={setBusca}
        aoEscolher={(cliente) => {
          setBusca('');
          const achada = pessoaDoCliente(cliente);
          // Chosen again she keeps the phone that was typed for her.
          if (achada.id === pessoa.id && pessoa.telefone) return;
          setEscolhida(escolher(achada));
          aoMudar(achada);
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
        aoMudar={(nome) =>
          aoMudar({ id: null, nome, telefone: telefoneDoNome(nome, pessoa.telefone, escolhida) })
        }
        autoCapitalize="words"
        maxLength={150}
      />
      <Campo
        rotulo="WhatsApp (opcional)"
        valor={pessoa.telefone}
        aoMudar={(telefone) => {
          setEscolhida(comOutroTelefone(escolhida, telefone, pessoa.nome));
          aoMudar({ ...pessoa, telefone });
        }}
        dica="(31) 99999-9999"
        keyboardType="phone-pad"
      />
    </View>
  );
}
