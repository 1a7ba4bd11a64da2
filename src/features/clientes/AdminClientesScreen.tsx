import { EsperaPainel } from '@/components/tela/TelaPainel';
import { Janela } from '@/ui/janelas/Janela';

import { DetalheCliente } from './detalhe/DetalheCliente';
import { FormularioCliente } from './formulario/FormularioCliente';
import { ListaClientes } from './ListaClientes';
import { MensagemRapida } from './MensagemRapida';
import { HERO, PaginaClientes } from './PaginaClientes';
import { useConsulta } from './useConsulta';
import { useTelaClientes } from './useTelaClientes';

export default function AdminClientesScreen() {
  const tela = useTelaClientes();
  const consulta = useConsulta(tela);
  const { carga } = tela;
  if (!carga.dados) return <EsperaPainel carga={carga} hero={HERO} />;
  return (
    <>
      <PaginaClientes tela={tela} base={carga.dados} consulta={consulta} />
      <Janela de={tela.formulario}>
        {(pessoa, janela) => <FormularioCliente {...janela} tela={tela} pessoa={pessoa} />}
      </Janela>
      <Janela de={tela.listaCompleta}>
        {(_aberta, janela) => <ListaClientes {...janela} tela={tela} pessoas={consulta.clientesOrdenados} />}
      </Janela>
      <Janela de={tela.detalhe}>
        {(pessoa, janela) => <DetalheCliente {...janela} tela={tela} aberta={pessoa} />}
      </Janela>
      <Janela de={tela.mensagem}>{(pessoa, janela) => <MensagemRapida {...janela} pessoa={pessoa} />}</Janela>
    </>
  );
}
