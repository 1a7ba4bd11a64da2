/*
 * Shows one client of the ranking, with place, phone, visits, amount spent and last visit, and
 * offers a WhatsApp chat when the phone holds digits. A tap builds the link, asks the device
 * whether it can open it, and then opens it; a step that fails ends in an alert.
 */
import { formatarData } from '@/lib/datas';
import { abrirLink, podeAbrir } from '@/lib/device/links';
import { formatarTelefone, linkWhatsapp, somenteDigitos } from '@/lib/telefone';
import { numeroSeguro } from '@/lib/valores';
import type { LinhaCliente } from '@/services/admin/financeiro';
import { Botao } from '@/ui/teclas/Botao';
import { Cartao } from '@/ui/pagina/Cartao';
import { Texto } from '@/ui/Texto';

import { abrirAlertaFinanceiro } from '../alertas';
import { CabecaCartao } from './CabecaCartao';

/**
 * The order matters: each check returns early, so at most one alert appears and nothing is opened
 * after a failed step. Success is silent.
 */
async function abrirWhatsappCliente({ telefone }: LinhaCliente) {
  // The button's own test looks just for digits, so a phone that has some but yields no link is
  // still caught here.
  const link = linkWhatsapp(telefone);
  if (!link) {
    return abrirAlertaFinanceiro('Atenção', 'Este cliente não possui telefone cadastrado.', 'warning');
  }
  if (!(await podeAbrir(link))) {
    return abrirAlertaFinanceiro(
      'Atenção',
      'Não foi possível abrir o WhatsApp neste dispositivo.',
      'warning',
    );
  }
  // Being able to open the link does not mean that opening it succeeds, hence a second check with
  // its own message.
  if (!(await abrirLink(link))) {
    abrirAlertaFinanceiro('Erro', 'Não foi possível abrir o WhatsApp.', 'error');
  }
}

export function CartaoCliente({ linha, posicao }: { linha: LinhaCliente; posicao: number }) {
  return (
    <Cartao elevado>
      <CabecaCartao
        nome={`${posicao}. ${linha.nome || 'Cliente'}`}
        apoio={`${formatarTelefone(linha.telefone, { vazio: 'Sem telefone' })} · ${numeroSeguro(linha.quantidade)}\u00a0atendimento(s)`}
        valor={linha.total_gasto}
      />
      <Texto papel="apoio">
        {`Última visita: ${formatarData(linha.ultima_visita, { vazio: 'Não informado' })}`}
      </Texto>
      {somenteDigitos(linha.telefone) !== '' && (
        <Botao
          variante="pequeno"
          icone="logo-whatsapp"
          texto="Chamar no WhatsApp"
          aoTocar={() => void abrirWhatsappCliente(linha)}
          style={{ marginTop: 10 }}
        />
      )}
    </Cartao>
  );
}
