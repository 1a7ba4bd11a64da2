import { ajustesDoBuild, projetoDoServicoDeBuild, urlDoComputador } from './device/ambiente';

const PORTA_LOCAL = 4000;
const ajustes = ajustesDoBuild();

/** The service's base URL, without a trailing "/". */
export const URL_SERVICO = enderecoDoServico();

/** The raw setting of the diagnostic step log. */
export const DEBUG_LOGIN: unknown = ajustes.debugLogin;

/** The push project's identifier, or an empty text. */
export const PROJETO_PUSH =
  String((ajustes.eas as { projectId?: string } | undefined)?.projectId ?? '').trim() ||
  projetoDoServicoDeBuild();

function enderecoDoServico(): string {
  const definido = String(ajustes.urlServico ?? '').trim();
  if (definido) return definido.replace(/\/+$/, '');
  const computador = urlDoComputador();
  if (computador) return `${computador}:${PORTA_LOCAL}`;
  throw new Error(
    'Endereço do serviço não configurado. Defina QAV_URL_SERVICO ao gerar a versão de produção do app.',
  );
}
