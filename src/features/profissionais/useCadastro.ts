import { useState } from 'react';

import { textosFotoTarde, useFoto } from '@/components/foto/useFoto';
import { perfisFoto } from '@/components/foto/perfis';
import type { AvisoFoto } from '@/components/foto/fotoDoRascunho';
import { lerPercentual } from '@/lib/dinheiro';
import { useLigaJunto } from '@/lib/useLigaJunto';
import { uploadFotoProfissionalAdminMobile } from '@/services/admin/imagens';
import type { PropsJanela } from '@/ui/janelas/Janela';
import { useFaltas } from '@/ui/campos/useFaltas';

import { diaInvalido, problemaDaEtapa, type Cadastro } from './cadastro';
import { horasDe } from './horas';
import {
  comDiasMudados,
  diasFeitos,
  montarJornadaEditor,
  validarJornadaEditor,
  type DiaJornadaEditor,
} from './semana';
import { avisarEquipe, dizerProblema, type Equipe, type TelaEquipe } from './useEquipe';
import { useSalvarCadastro } from './useSalvarCadastro';

export interface AberturaCadastro {
  cadastro: Cadastro;
  /** The record's own picture. */
  foto: string;
  etapa: number;
}

interface Props extends PropsJanela {
  tela: TelaEquipe;
  equipe: Equipe;
  abertura: AberturaCadastro;
}

/** The registration form, where it stands, and its photo. */
export function useCadastro({ tela, equipe, abertura, ...janela }: Props) {
  const [cadastro, setCadastro] = useState(abertura.cadastro);
  const [etapa, setEtapa] = useState(abertura.etapa);
  const [diaAberto, setDiaAberto] = useState<number | null>(null);
  /** What the services are searched by stays while the form is open. */
  const [buscaServicos, setBuscaServicos] = useState('');
  const faltas = useFaltas();
  const foto = useFoto({
    rascunho: 0,
    inicial: abertura.foto || equipe.logo,
    perfil: perfisFoto.profissional,
    quando: 'salvar',
    enviar: (arquivo) => {
      const { slug = '', token = '' } = tela.carga.acesso ?? {};
      return uploadFotoProfissionalAdminMobile(slug, token, arquivo);
    },
    aoAvisar: avisarFoto,
  });

  const salvas = cadastro.id ? horasDe(equipe.horas, cadastro.id) : [];
  /** The week as it is stored: null when it was never read, and nothing may be saved over it. */
  const lidos = salvas && montarJornadaEditor(salvas, cadastro.id ?? 0);
  const semana = comDiasMudados(lidos, cadastro.dias);
  // Of somebody new nothing is stored yet: all of the week is sent.
  const guardados = cadastro.guardado && lidos;
  const dias = diasFeitos(guardados, cadastro.dias);

  const mudar = (mudanca: Partial<Cadastro> | ((antes: Cadastro) => Cadastro)) =>
    setCadastro((antes) => (typeof mudanca === 'function' ? mudanca(antes) : { ...antes, ...mudanca }));

  // Here, so that what went on by itself is known after a look at another step.
  const comServico = useLigaJunto<Cadastro>('comissaoServico', (c) => [
    lerPercentual(c.percentualServico) || 0,
  ]);
  const comProduto = useLigaJunto<Cadastro>('comissaoProduto', (c) => [
    lerPercentual(c.percentualProduto) || 0,
  ]);

  /** Says what is wrong with a step. It is marked there, and the step on screen stays. */
  function validarEtapa(numero: number): boolean {
    const problema = problemaDaEtapa(numero, cadastro, { equipe: equipe.profissionais, dias });
    const falta = faltas.apontar(problema, dizerProblema);
    if (falta && numero === 2) setDiaAberto(validarJornadaEditor(dias)?.dia ?? null);
    if (falta && numero === 3 && diaInvalido(cadastro)) mudar({ pagamentoAVista: true });
    return !falta;
  }

  const [salvar, salvando] = useSalvarCadastro({
    tela,
    equipe,
    cadastro,
    salvas,
    foto,
    mudar,
    irPara: setEtapa,
    aoFechar: janela.aoFechar,
  });

  return {
    cadastro,
    mudar,
    /** A percentage that is typed switches its commission on. */
    mudarComissoes: (campos: Partial<Cadastro>) => mudar(comServico(cadastro, comProduto(cadastro, campos))),
    semana,
    mudarDia: (dia: DiaJornadaEditor) =>
      mudar((antes) => ({ ...antes, dias: { ...antes.dias, [dia.dia_semana]: dia } })),
    diaAberto,
    setDiaAberto,
    buscaServicos,
    setBuscaServicos,
    faltas,
    foto,
    etapa,
    salvando,
    /** Back at once; ahead only past a step that holds. */
    ir: (para: number) => {
      if (para <= etapa || validarEtapa(etapa)) setEtapa(para);
    },
    fechar: () => {
      if (!salvando && !foto.ocupado) janela.aoFechar();
    },
    salvar: () => {
      if ([1, 2, 3, 4].every(validarEtapa)) salvar();
    },
  };
}

/** What each step of the form gets. */
export interface PropsEtapa extends Pick<TelaEquipe, 'carga'> {
  estado: ReturnType<typeof useCadastro>;
  equipe: Equipe;
}

function avisarFoto(aviso: AvisoFoto, detalhe: string) {
  switch (aviso) {
    case 'semAcesso':
      return avisarEquipe(
        'warning',
        'Permissão necessária',
        'Permita o acesso à galeria para escolher uma foto.',
      );
    case 'invalida':
      return avisarEquipe('error', 'Imagem inválida', 'Escolha outra foto e tente novamente.');
    case 'escolhida':
      return avisarEquipe(
        'info',
        'Foto selecionada',
        'A imagem será enviada somente quando você salvar o profissional.',
      );
    case 'falhou':
      return avisarEquipe(
        'error',
        'Erro ao preparar foto',
        detalhe || 'Não foi possível preparar a foto selecionada.',
      );
    case 'tarde':
      return avisarEquipe('warning', 'Foto selecionada', textosFotoTarde.mesmoFormulario);
    default:
  }
}
