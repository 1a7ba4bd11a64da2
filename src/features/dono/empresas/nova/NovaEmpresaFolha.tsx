import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { comEsseNome } from '@/lib/texto';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { criarEmpresaDono, listarSegmentos, type EmpresaDono } from '@/services/dono/empresas';
import { dialogos } from '@/ui/dialogos';
import { EditorTelaCheia } from '@/ui/EditorTelaCheia';
import type { PropsJanela } from '@/ui/Janela';
import { Sobreposicao } from '@/ui/Sobreposicao';

import { useDono } from '../../contexto';
import { useAcoesDono } from '../../useCargaDono';
import { AcessoCriado } from './AcessoCriado';
import { CamposEmpresa } from './CamposEmpresa';
import {
  conferir,
  FORMULARIO,
  grupoDoErro,
  lerAcesso,
  montarPayload,
  type DadosAcesso,
  type Erros,
  type Formulario,
  type Grupo,
} from './formulario';

const SEM_GUARDAR = {
  titulo: 'Fechar sem guardar a senha?',
  mensagem: 'A senha provisória não aparece de novo. Copie ou envie o acesso antes de fechar.',
  textoConfirmar: 'Fechar mesmo assim',
  textoCancelar: 'Voltar',
  perigo: true,
};

interface Props extends PropsJanela {
  /** Those that there are; null where nothing was read. */
  empresas: readonly EmpresaDono[] | null;
  /** Reads the lists again. */
  aoCriar: () => Promise<boolean>;
}

/** A new customer: its company, who answers for it, its login and its price; then the access to hand over. */
export function NovaEmpresaFolha({ empresas, aoCriar, visivel, aoFechar, aoSumir }: Props) {
  const { token, parceiros } = useDono();
  const { data: segmentos = [] } = useQuery({ queryKey: ['segmentos-publicos'], queryFn: listarSegmentos });
  const [formulario, setFormulario] = useState(FORMULARIO);
  const [erros, setErros] = useState<Erros>({});
  const [acesso, setAcesso] = useState<DadosAcesso | null>(null);
  const [entregue, setEntregue] = useState(false);
  const rolagem = useRef<ScrollView>(null);
  const alturas = useRef<Partial<Record<Grupo, number>>>({});
  const acoes = useAcoesDono({
    recarregar: aoCriar,
    avisar: (texto) => dialogos.toast({ tipo: 'error', texto }),
  });

  function mudar(mudanca: Partial<Formulario>) {
    setFormulario((antes) => ({ ...antes, ...mudanca }));
    // What is being mended isn't called wrong any more; the next try tells.
    const mudados = Object.keys(mudanca);
    setErros((antes) =>
      Object.fromEntries(Object.entries(antes).filter(([campo]) => !mudados.includes(campo))),
    );
  }

  function cadastrar() {
    const faltas = conferir(formulario, segmentos.length > 0);
    setErros(faltas);
    const grupo = grupoDoErro(faltas);
    if (grupo) {
      rolagem.current?.scrollTo({ y: alturas.current[grupo] ?? 0, animated: true });
      return;
    }
    const dados = montarPayload(formulario, parceiros);
    void acoes.executar('nova', {
      chamar: () => criarEmpresaDono(token, dados),
      aoConcluir: (resposta) => setAcesso(lerAcesso(resposta, formulario)),
      falha: 'Erro ao cadastrar a empresa.',
      conferirEm: 'a lista de empresas',
      parecidos: () => comEsseNome(empresas, formulario.nome, ({ slug }) => slug && `/${slug}`),
    });
  }

  const cadastrando = acoes.ocupado('nova');
  // A password that nobody kept is lost: while it may still come, and until it was handed over, the window stays.
  const [fechar] = useAcaoUnica(async () => {
    if (cadastrando && !acesso) return;
    if (!acesso?.senha || entregue || (await dialogos.confirmar(SEM_GUARDAR))) aoFechar();
  });

  return (
    <Sobreposicao
      rotulo={acesso ? 'Empresa cadastrada' : 'Nova empresa'}
      lugar="tela"
      visivel={visivel}
      aoPedirFechar={() => void fechar()}
      aoSumir={aoSumir}
    >
      {acesso ? (
        <AcessoCriado acesso={acesso} aoEntregar={() => setEntregue(true)} aoFechar={() => void fechar()} />
      ) : (
        <EditorTelaCheia
          sobretitulo="Clientes"
          titulo="Nova empresa"
          textoSalvar="Cadastrar"
          textoSalvando="Cadastrando..."
          textoCancelar="Cancelar"
          salvando={cadastrando}
          aoSalvar={cadastrar}
          aoFechar={() => void fechar()}
          refRolagem={rolagem}
        >
          <CamposEmpresa
            formulario={formulario}
            erros={erros}
            segmentos={segmentos}
            parceiros={parceiros}
            aoMudar={mudar}
            aoMedir={(grupo, y) => {
              alturas.current[grupo] = y;
            }}
          />
        </EditorTelaCheia>
      )}
    </Sobreposicao>
  );
}
