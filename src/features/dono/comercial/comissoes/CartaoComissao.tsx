import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarData } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { ComissaoDono } from '@/services/dono/parceiros';
import { Cartao } from '@/ui/pagina/Cartao';
import { Pilula } from '@/ui/pagina/Pilula';
import { TeclaLarga } from '@/ui/teclas/TeclaLarga';
import { Texto } from '@/ui/Texto';

import { LogoEmpresa } from '../../LogoEmpresa';
import { BotoesComprovante } from '../pagar/BotoesComprovante';
import { statusComissao } from '../situacoes';
import { ValorSituacao } from '../ValorSituacao';
import { estaAberta, foraDaqui } from './comissoes';

interface Props {
  comissao: ComissaoDono;
  pagando: boolean;
  aoPagar: (comissao: ComissaoDono) => void;
}

const data = (valor: unknown) => formatarData(valor, { ilegivel: '—' });

export const CartaoComissao = memo(function CartaoComissao({ comissao, pagando, aoPagar }: Props) {
  const { id, empresa_nome, empresa_id, logo_url, parceiro_nome, pagamento_id, pago_em } = comissao;
  const aberta = estaAberta(comissao);
  const nota = foraDaqui(comissao);
  const nome = empresa_nome || `Empresa #${empresa_id}`;
  return (
    <Cartao elevado>
      <View style={estilos.linha}>
        <LogoEmpresa nome={empresa_nome} url={logo_url} tamanho={40} />
        <View style={estilos.textos}>
          <Texto papel="nome" linhas={2}>
            {nome}
          </Texto>
          <Texto papel="apoio">{`${parceiro_nome || 'Parceiro'} · pagamento #${pagamento_id}`}</Texto>
        </View>
        <ValorSituacao
          valor={comissao.valor_comissao}
          aberto={aberta}
          situacao={statusComissao(comissao.status)}
        />
      </View>
      <View style={estilos.etiquetas}>
        <Pilula texto={`Mensalidade ${formatarMoeda(numeroSeguro(comissao.valor_pagamento))}`} />
        <Pilula texto={`Base ${formatarMoeda(numeroSeguro(comissao.valor_base_plataforma))}`} />
        <Pilula texto={pago_em ? `Paga em ${data(pago_em)}` : `Gerada em ${data(comissao.criado_em)}`} />
      </View>
      {comissao.observacao ? (
        <Texto papel="apoio" style={estilos.nota}>
          {`“${comissao.observacao}”`}
        </Texto>
      ) : null}
      {comissao.comprovante_url ? <BotoesComprovante tipo="comissao" id={id} /> : null}
      {aberta && nota && (
        <Texto papel="apoio" style={estilos.nota}>
          {nota}
        </Texto>
      )}
      {!nota && (
        <View style={estilos.teclas}>
          <TeclaLarga
            reparte
            texto="Marcar como paga"
            rotulo={`Marcar como paga, ${nome}`}
            icone="checkmark-done"
            ocupado={pagando}
            aoTocar={() => aoPagar(comissao)}
          />
        </View>
      )}
    </Cartao>
  );
});

const estilos = StyleSheet.create({
  linha: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  textos: { flex: 1, minWidth: 0 },
  etiquetas: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 8 },
  nota: { marginTop: 8, fontStyle: 'italic' },
  teclas: { flexDirection: 'row', marginTop: 8 },
});
