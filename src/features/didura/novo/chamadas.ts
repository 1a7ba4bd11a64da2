/*
 * Gathers the agenda's service functions into two tables with the same keys and picks one of them
 * by role. A caller asks chamadasDe for its table and from then on lists, previews and creates
 * under the same names, without branching on the role again.
 */
import {
  buscarPersonalizacaoServicoDiduraProfissionalMobile,
  criarDiduramentoAdminMobile,
  criarDiduramentoDiduraProfissionalMobile,
  criarRecorrenciaDiduraAdminMobile,
  criarRecorrenciaDiduraProfissionalMobile,
  listarDiduramentosAdminMobile,
  listarDiduramentosDiduraProfissionalMobile,
  listarPacotesClienteDiduraProfissionalMobile,
  previsualizarRecorrenciaDiduraAdminMobile,
  previsualizarRecorrenciaDiduraProfissionalMobile,
} from '@/services/admin/agenda';
import { buscarPersonalizacaoServicoAdminMobile } from '@/services/admin/catalogo';
import { listarPacotesClienteAdminMobile } from '@/services/admin/pacotes';

import type { PapelDidura } from '../contexto';

/**
 * This table sets the shape of both: its keys and function signatures are the type that the other
 * one must meet.
 */
const DO_PROFISSIONAL = {
  listarDiduramentos: listarDiduramentosDiduraProfissionalMobile,
  buscarPersonalizacao: buscarPersonalizacaoServicoDiduraProfissionalMobile,
  listarPacotes: listarPacotesClienteDiduraProfissionalMobile,
  criar: criarDiduramentoDiduraProfissionalMobile,
  criarRecorrencia: criarRecorrenciaDiduraProfissionalMobile,
  previsualizar: previsualizarRecorrenciaDiduraProfissionalMobile,
};

/**
 * A key left out here, or a function whose signature doesn't fit, fails to compile. Whatever role
 * isn't 'profissional' gets this table.
 */
const DO_ADMINISTRADOR: typeof DO_PROFISSIONAL = {
  listarDiduramentos: listarDiduramentosAdminMobile,
  buscarPersonalizacao: buscarPersonalizacaoServicoAdminMobile,
  listarPacotes: listarPacotesClienteAdminMobile,
  criar: criarDiduramentoAdminMobile,
  criarRecorrencia: criarRecorrenciaDiduraAdminMobile,
  previsualizar: previsualizarRecorrenciaDiduraAdminMobile,
};

/** A professional books through the paths of his own agenda. */
export const chamadasDe = (papel: PapelDidura) =>
  papel === 'profissional' ? DO_PROFISSIONAL : DO_ADMINISTRADOR;
