/*
 * Lays out the optional part of the client form inside a folding group. The draft and its change
 * callback come from the parent and go down to every field, so nothing typed is kept here. Free
 * text goes through `CampoTexto`, while gender and origin use `Escolha`, which writes the code of
 * the chosen chip into the draft. Whether the group is open is also the parent's to hold.
 */
import { StyleSheet, View } from 'react-native';

import { Chips } from '@/ui/escolhas/Chips';
import { GrupoDobrado } from '@/ui/pagina/GrupoDobrado';
import { Pilula } from '@/ui/pagina/Pilula';
import { Texto } from '@/ui/Texto';

import { GENEROS, ORIGENS } from '../escolhas';
import { CampoTexto, type CampoEscolhido, type CamposDoRascunho } from './CampoTexto';

/**
 * Adds the folding state to what the fields need; the rest is inherited, so a new shared field
 * prop reaches them through `campos`.
 */
interface Props extends CamposDoRascunho {
  aberto: boolean;
  /**
   * Gets the state asked for. The group doesn't open by itself: the parent has to pass the new
   * value back as `aberto`.
   */
  aoAbrir: (aberto: boolean) => void;
}

/** What few salons need of a client. */
export function CadastroCompleto({ aberto, aoAbrir, ...campos }: Props) {
  // `campos` is whatever remains once `aberto` and `aoAbrir` are taken out, and is spread into
  // each field; `campo` then says which entry of the draft it edits.
  return (
    <GrupoDobrado
      aberto={aberto}
      aoMudar={aoAbrir}
      icone={aberto ? 'remove' : 'add'}
      sobretitulo="Dados complementares"
      titulo={aberto ? 'Ocultar cadastro completo' : 'Cadastro completo'}
      apoio="CPF, endereço, gênero, profissão, responsável e emergência."
    >
      <View style={estilos.titulo}>
        <Texto papel="tituloCartao" titulo style={{ flexShrink: 1 }}>
          Cadastro ampliado
        </Texto>
        <Pilula texto="Todos opcionais" />
      </View>
      <CampoTexto {...campos} campo="cpf" />
      <CampoTexto {...campos} campo="rg" />
      <Escolha {...campos} campo="genero" rotulo="Gênero" opcoes={GENEROS} />
      <CampoTexto {...campos} campo="profissao" />
      <Subtitulo texto="Endereço" />
      <View style={estilos.linha}>
        <View style={estilos.metade}>
          <CampoTexto {...campos} campo="cep" />
        </View>
        <View style={estilos.metade}>
          <CampoTexto {...campos} campo="endereco_numero" />
        </View>
      </View>
      <CampoTexto {...campos} campo="logradouro" />
      <CampoTexto {...campos} campo="complemento" />
      <CampoTexto {...campos} campo="bairro" />
      <View style={estilos.linha}>
        <View style={estilos.metade}>
          <CampoTexto {...campos} campo="cidade" />
        </View>
        <View style={{ width: 88 }}>
          <CampoTexto {...campos} campo="uf" />
        </View>
      </View>
      <Escolha {...campos} campo="origem_cliente" rotulo="Origem do cliente" opcoes={ORIGENS} />
      <Subtitulo texto="Responsável" />
      <CampoTexto {...campos} campo="responsavel_nome" />
      <CampoTexto {...campos} campo="responsavel_cpf" />
      <CampoTexto {...campos} campo="responsavel_telefone" />
      <Subtitulo texto="Contato de emergência" />
      <CampoTexto {...campos} campo="emergencia_nome" />
      <CampoTexto {...campos} campo="emergencia_telefone" />
      <CampoTexto {...campos} campo="emergencia_parentesco" />
    </GrupoDobrado>
  );
}

interface PropsEscolha extends CamposDoRascunho {
  /**
   * Narrower than a text field's name: the same key reads the chosen code from the draft and
   * writes it back.
   */
  campo: CampoEscolhido;
  rotulo: string;
  /**
   * Both `GENEROS` and `ORIGENS` fit. Their first option has an empty code, so choosing "Não
   * informado" clears the field.
   */
  opcoes: readonly { valor: string; texto: string }[];
}

/** A stored code that isn't offered leaves all of them unchosen, and stays. */
function Escolha({ campo, rotulo, opcoes, rascunho, aoMudar }: PropsEscolha) {
  // The 14 given to `Chips` and the -14 around it belong together: the row is widened by as much
  // as its margin. Change both or neither.
  return (
    <View style={{ gap: 6 }}>
      <Texto papel="subrotulo">{rotulo}</Texto>
      <Chips
        margem={14}
        opcoes={opcoes}
        escolhido={rascunho[campo]}
        aoEscolher={(codigo) => aoMudar(campo, codigo)}
        style={{ marginHorizontal: -14 }}
      />
    </View>
  );
}

const Subtitulo = ({ texto }: { texto: string }) => (
  <Texto papel="rotulo" titulo style={{ marginTop: 8 }}>
    {texto}
  </Texto>
);

/**
 * `minWidth: 0` lets the halves shrink below the width of their content, so the two stay equal.
 * Beside the city, the state field has a fixed 88 and the city takes the rest.
 */
const estilos = StyleSheet.create({
  titulo: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  linha: { flexDirection: 'row', gap: 8 },
  metade: { flex: 1, minWidth: 0 },
});
