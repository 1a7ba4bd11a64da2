/*
 * Connects the opening hours to useRegistro, with the service's rows turned into a week by day as
 * part of the read, so the screen works with the week and not with rows.
 */
import { buscarHorariosFuncionamentoAdminMobile } from '@/services/configuracoesExtras';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

import { useRegistro } from '../useRegistro';
import { lerSemana } from './horarios';

/** The opening hours, read while their section is open. */
export const useHorarios = (acesso: AcessoPainel | null, ativo: boolean) =>
  useRegistro({
    nome: 'horarios',
    acesso,
    ativo,
    falha: 'Erro ao carregar horários.',
    ler: async (slug, token) => lerSemana(await buscarHorariosFuncionamentoAdminMobile(slug, token)),
  });
