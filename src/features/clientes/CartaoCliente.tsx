import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import { Cartao } from '@/ui/pagina/Cartao';
import { Figura } from '@/ui/pagina/Figura';
import { Icone } from '@/ui/Icone';
import { LinhaForte } from '@/ui/pagina/LinhaForte';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaCartao } from '@/ui/teclas/TeclaCartao';
import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { useToqueInteiro } from '@/ui/teclas/useToqueInteiro';

import { etiquetasDe, textoProximo } from './cartao';
import { filtroCampanhaCliente } from './contato';
import { FileiraEtiquetas } from './FileiraEtiquetas';
import { formatarData, formatarTelefoneVisual } from './formatos';
import { FotoCliente, SeloGoogle } from './FotoCliente';
import { clienteTemTelefone, relacionados, temGoogle, type Hoje, type Pessoa } from './pessoa';
import { copiarContatoCliente, type TelaClientes } from './useTelaClientes';

interface Props {
  pessoa: Pessoa;
  hoje: Hoje;
  aoAbrir: (pessoa: Pessoa) => void;
  aoEscrever: (pessoa: Pessoa) => void;
  aoCampanha: TelaClientes['abrirCampanhaClientes'];
}

export const CartaoCliente = memo(function CartaoCliente(props: Props) {
  const { pessoa, hoje, aoAbrir, aoEscrever, aoCampanha } = props;
  const { cliente } = pessoa;
  const abrir = () => aoAbrir(pessoa);
  const aoTocarNome = useToqueInteiro(abrir);
  return (
    <Cartao elevado style={estilos.cartao}>
      {/* Not one element to the screen reader: "Histórico" opens the same. */}
      <Pressable accessible={false} tabIndex={-1} onPress={aoTocarNome}>
        <View style={estilos.identidade}>
          <FotoCliente cliente={cliente} tamanho={72} />
          <View style={estilos.textos}>
            <View style={estilos.nome}>
              <Texto papel="nome" titulo linhas={1} style={{ flexShrink: 1 }}>
                {cliente.nome}
              </Texto>
              {temGoogle(cliente) && <SeloGoogle />}
              <View style={{ flex: 1 }} />
              <Icone nome="chevron-forward" tamanho={18} cor={cores.sutil} />
            </View>
            <Texto papel="apoio" linhas={1}>
              {formatarTelefoneVisual(cliente.telefone)}
            </Texto>
            <FileiraEtiquetas etiquetas={etiquetasDe(pessoa, hoje)} ateBorda={12} />
          </View>
        </View>
        <Resumo pessoa={pessoa} />
        <View style={estilos.figuras}>
          <Figura rotulo="Diduramentos" valor={String(pessoa.agendamentos)} />
          <Figura rotulo="Total gasto" valor={formatarMoeda(pessoa.gasto)} />
        </View>
        <View style={estilos.linhas}>
          <LinhaForte inicio="Último serviço:" texto={cliente.ultimo_servico || 'Não informado'} linhas={1} />
          <LinhaForte
            inicio="Última visita:"
            texto={cliente.ultima_visita ? formatarData(cliente.ultima_visita) : 'Sem visitas'}
            linhas={1}
          />
          <LinhaForte inicio="Próximo:" texto={textoProximo(pessoa)} linhas={1} />
          <LinhaForte inicio="Nascimento:" texto={formatarData(cliente.data_nascimento)} linhas={1} />
        </View>
      </Pressable>
      <View style={estilos.teclas}>
        <TeclaCartao texto="Histórico" icone="time-outline" corIcone={cores.destaque} aoTocar={abrir} />
        {clienteTemTelefone(pessoa) && (
          <TeclaCartao
            texto="WhatsApp"
            icone="logo-whatsapp"
            corIcone={cores.whatsapp}
            aoTocar={() => aoEscrever(pessoa)}
          />
        )}
        <TeclaCartao
          texto="Contato"
          icone="copy-outline"
          corIcone={cores.apoio}
          aoTocar={() => void copiarContatoCliente(pessoa)}
        />
        <TeclaCartao
          soIcone
          texto="Campanha"
          icone="megaphone-outline"
          cor={tons.violeta.texto}
          style={estilos.campanha}
          aoTocar={() => aoCampanha(filtroCampanhaCliente(pessoa, hoje), pessoa.id)}
        />
      </View>
    </Cartao>
  );
});

/** Shown only where there is more than one record, or a package. */
function Resumo({ pessoa: { cliente } }: { pessoa: Pessoa }) {
  const juntos = relacionados(cliente);
  const pacotes = numeroSeguro(cliente.pacotes_ativos);
  if (juntos <= 1 && pacotes <= 0) return null;
  return (
    <View style={estilos.resumo}>
      {juntos > 1 && <Pilula icone="git-merge-outline" texto={`${juntos} cadastros relacionados`} />}
      {pacotes > 0 && (
        <Pilula
          tom="violeta"
          icone="sparkles"
          texto={`${pacotes} pacote(s) · ${numeroSeguro(cliente.creditos_pacote_disponiveis)} créditos`}
        />
      )}
    </View>
  );
}

const estilos = StyleSheet.create({
  cartao: { overflow: 'hidden' },
  identidade: { flexDirection: 'row', gap: 12 },
  textos: { flex: 1, minWidth: 0 },
  nome: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  resumo: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginTop: 8 },
  figuras: { flexDirection: 'row', gap: 8, marginTop: 8 },
  linhas: { marginTop: 8 },
  teclas: { flexDirection: 'row', gap: 6, marginTop: 8 },
  campanha: { width: 52, backgroundColor: tons.violeta.fundo, marginLeft: 'auto' },
});
