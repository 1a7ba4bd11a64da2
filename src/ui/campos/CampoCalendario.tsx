import { CalendarioMes, type EscolhaDia } from '../base/CalendarioMes';
import { CampoEscolha, type CampoEscolhaProps } from './CampoEscolha';
import { Janela } from '../janelas/Janela';
import { useAbertura } from '../janelas/useAbertura';

type Props = Omit<EscolhaDia, 'titulo'> &
  Pick<CampoEscolhaProps, 'rotulo' | 'nome' | 'texto' | 'erro' | 'ajuda' | 'style'> & {
    /** Above the month, where the label is too short for it. */
    titulo?: string;
  };

/** A day out of the app's own calendar, which has no first and no last one. `CampoData` opens the phone's. */
export function CampoCalendario({
  rotulo,
  nome,
  texto,
  erro,
  ajuda,
  style,
  titulo = rotulo,
  ...escolha
}: Props) {
  const calendario = useAbertura();
  return (
    <>
      <CampoEscolha
        rotulo={rotulo}
        nome={nome}
        texto={texto}
        erro={erro}
        icone="calendar-outline"
        ajuda={ajuda}
        aoTocar={() => calendario.abrir(true)}
        style={style}
      />
      <Janela de={calendario}>
        {(_, janela) => <CalendarioMes {...janela} {...escolha} titulo={titulo} />}
      </Janela>
    </>
  );
}
