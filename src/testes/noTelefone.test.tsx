/*
 * Tries the layout check in two ways: on each screen of `TELAS`, opened on a service whose clock
 * is fixed, and on four small trees whose outcome is known. A screen's session is saved or cleared
 * before its route opens, and its texts must have come before it is measured. The small trees need
 * neither session nor route.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { limparSessao, salvarSessao } from '@/services/session';

import { TELAS } from '../../e2e/roteiro';
import { usarServico } from '../../local-service/paraTestes';
import { abrirTela, tudoLido } from './abrirTela';
import { caberNoTelefone } from './noTelefone';

const servico = usarServico({ agora: '2026-03-18T10:07' });

test.each(TELAS)('$nome has room for its texts on a phone', async ({ quem, rota, espera }) => {
  await (quem ? salvarSessao(servico.sessao(quem)) : limparSessao());
  abrirTela(rota);
  await screen.findAllByText(espera);
  await tudoLido();
  // It throws by itself when a text lacks room, so no `expect` is needed.
  caberNoTelefone();
});

/**
 * 61 letters at the default size of 14 count as 61 × 14 / 2 = 427 points on one line.
 */
const longo = 'Um texto que não cabe na largura de um telefone e não encolhe';
// In the first case the explicit `flexGrow: 0` wins over the growth in `flex: 1`, whose basis of 0
// stays, so the list gets no width.
test.each<[string, ReactElement, string | null]>([
  [
    'flex beside flexGrow: 0',
    <View key="" style={{ flexDirection: 'row' }}>
      <ScrollView horizontal style={[{ flexGrow: 0 }, { flex: 1 }]}>
        <Text>Todos</Text>
      </ScrollView>
    </View>,
    '“Todos” (0 ×',
  ],
  [
    'a text that can’t shrink beside a key',
    <View key="" style={{ flexDirection: 'row' }}>
      <Text>{longo}</Text>
      <Text>Editar</Text>
    </View>,
    'for “Editar” (0 ×',
  ],
  [
    'flex: 1 in a column without a height',
    <View key="">
      <View style={{ flex: 1 }}>
        <Text>Salvar</Text>
      </View>
    </View>,
    '“Salvar”',
  ],
  [
    'what shrinks, scrolls and has a height',
    <View key="" style={{ flex: 1 }}>
      <View style={{ flexDirection: 'row' }}>
        <Text style={{ flexShrink: 1 }}>{longo}</Text>
        <Text>Editar</Text>
      </View>
      <ScrollView>
        <Text style={{ marginTop: 2000 }}>Salvar</Text>
      </ScrollView>
    </View>,
    null,
  ],
])('%s', (_, tela, falta) => {
  render(tela);
  // `toThrow` looks for a part of the message, so a case gives just the text's name and, where it
  // matters, the width of 0.
  if (falta) expect(caberNoTelefone).toThrow(falta);
  else caberNoTelefone();
});
