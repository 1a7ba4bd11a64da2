import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { comEsseNome } from '@/lib/texto';
import { criarEmpresaDono, listarSegmentos, type EmpresaDono } from '@/services/dono/empresas';
import { dialogos } from '@/ui/dialogos/dialogos';
import { EditorTelaCheia } from '@/ui/janelas/EditorTelaCheia';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { Sobreposicao } from '@/ui/janelas/Sobreposicao';
import { soNosCampos, useFaltas } from '@/ui/campos/useFaltas';

import { useDono } from '../../contexto';
import { useAcoesDono } from '../../useCargaDono';
import { AcessoCriado } from './AcessoCriado';
import { CamposEmpresa } from './CamposEmpresa';
import { conferir, FORMULARIO, lerAcesso, montarPayload, type DadosAcesso } from './formulario';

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
  const { token, parceiros, parceirosLidos, carregandoParceiros, recarregarParceiros } = useDono();
  const { data: segmentos, isFetching: buscandoSegmentos } = useQuery({
    queryKey: ['segmentos-publicos'],
    queryFn: listarSegmentos,
  });
  const [formulario, setFormulario] = useState(FORMULARIO);
  const faltas = useFaltas();
  // Without the partners, nobody's sale is the platform's own unless its owner says so.
  const [escolheuVendedor, setEscolheuVendedor] = useState(false);
  const temVendedor = parceirosLidos || escolheuVendedor;
  useEffect(() => {
    if (!parceirosLidos && !carregandoParceiros) void recarregarParceiros();
    // At the opening; after that, at the owner's own tap.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  const [acesso, setAcesso] = useState<DadosAcesso | null>(null);
  const [entregue, setEntregue] = useState(false);
  const acoes = useAcoesDono({
    recarregar: aoCriar,
    avisar: (texto) => dialogos.toast({ tipo: 'error', texto }),
  });

  function cadastrar() {
    const listas = { temSegmentos: Boolean(segmentos?.length), semVendedor: !temVendedor };
    if (faltas.apontar(conferir(formulario, listas), soNosCampos)) return;
    const dados = montarPayload(formulario, parceiros);
    void acoes.executar('nova', {
      chamar: () => criarEmpresaDono(token, dados),
      aoConcluir: (resposta) => setAcesso(lerAcesso(resposta, formulario)),
      falha: 'Erro ao cadastrar a empresa.',
      registro: formulario.nome,
      conferirEm: 'a lista de empresas',
      parecidos: () => comEsseNome(empresas, formulario.nome, ({ slug }) => slug && `/${slug}`),
    });
  }

  const cadastrando = acoes.ocupado('nova');
  // A password that nobody kept is lost: while it may still come, and until it was handed over, the window stays.
  async function fechar() {
    if (cadastrando && !acesso) return;
    if (!acesso?.senha || entregue || (await dialogos.confirmar(SEM_GUARDAR))) aoFechar();
  }

  return (
    <Sobreposicao
      rotulo={acesso ? 'Empresa cadastrada' : 'Nova empresa'}
      lugar="tela"
      visivel={visivel}
      semPerda={cadastrando || acesso !== null}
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
          salvarDesabilitado={buscandoSegmentos}
          aoSalvar={cadastrar}
          aoFechar={() => void fechar()}
          faltas={faltas}
        >
          <CamposEmpresa
            formulario={formulario}
            segmentos={segmentos}
            temVendedor={temVendedor}
            aoMudar={(mudanca) => {
              setFormulario((antes) => ({ ...antes, ...mudanca }));
              if (mudanca.parceiro_id !== undefined) setEscolheuVendedor(true);
            }}
          />
        </EditorTelaCheia>
      )}
    </Sobreposicao>
  );
}
