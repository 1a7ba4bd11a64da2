import { EsperaPainel } from '@/components/tela/TelaPainel';

import { Guardada } from './Guardada';
import { SecaoFidelidade } from './fidelidade/SecaoFidelidade';
import { SecaoPacotes } from './pacotes/SecaoPacotes';
import { HERO } from './Pagina';
import { useTelaPacotes } from './useTelaPacotes';

export default function AdminPacotesScreen() {
  const tela = useTelaPacotes();
  const { carga, aba } = tela;
  const { acesso, dados } = carga;

  if (!dados || !acesso)
    return <EsperaPainel carga={carga} hero={HERO} frase="Carregando Pacotes e Fidelidade..." />;
  return (
    <>
      <Guardada aberta={aba === 'pacotes'}>
        <SecaoPacotes acesso={acesso} tela={tela} dados={dados} />
      </Guardada>
      <Guardada aberta={aba === 'fidelidade'}>
        <SecaoFidelidade acesso={acesso} tela={tela} dados={dados} />
      </Guardada>
    </>
  );
}
