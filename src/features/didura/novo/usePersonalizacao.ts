import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { textoFalha } from '@/lib/falhas';
import type { Servico } from '@/services/admin/catalogo';
import { dialogos } from '@/ui/dialogos/dialogos';

import type { ContextoDidura } from '../contexto';
import { chamadasDe } from './chamadas';
import type { EstadoNovo } from './tipos';

/** The options of the customisable service, if one is chosen. */
export function usePersonalizacao(contexto: ContextoDidura, estado: EstadoNovo, servico: Servico | null) {
  const { slug, token, papel } = contexto;
  const tentarDeNovo = useTentarDeNovo();
  const servicoId = servico ? Number(servico.id) : null;
  const carregarPersonalizacaoNovo = () => chamadasDe(papel).buscarPersonalizacao(slug, token, servicoId!);
  const consulta = useQuery({
    queryKey: ['novoDiduramento', estado.abertura, 'personalizacao', { slug, token, papel, servicoId }],
    queryFn: carregarPersonalizacaoNovo,
    enabled: servicoId !== null,
  });

  const { error: erro } = consulta;
  useEffect(() => {
    if (!erro) return;
    void dialogos.avisar({
      tipo: 'error',
      titulo: 'Personalização indisponível',
      mensagem: textoFalha(erro, 'Não foi possível carregar as opções deste serviço.'),
    });
  }, [erro]);

  return {
    registro: consulta.data ?? null,
    carregando: consulta.isFetching,
    /** Another with each answer or failure. */
    resposta: consulta.dataUpdatedAt + consulta.errorUpdatedAt,
    falhou: consulta.isError,
    tentar: () => void tentarDeNovo(consulta),
  };
}
