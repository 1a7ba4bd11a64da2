import { alternar } from '@/lib/valores';
import { Botao } from '@/ui/teclas/Botao';
import { Campo } from '@/ui/campos/Campo';
import { Chip } from '@/ui/escolhas/Chips';
import { AosPoucos } from '@/ui/pagina/AosPoucos';
import { Nota } from '@/ui/pagina/Nota';
import { Texto } from '@/ui/Texto';

import { itemEssencial } from '../etapas';
import { B, Fala } from '../Fala';
import type { Assistente } from '../useAssistente';
import type { useProfissional } from '../useFormularios';
import { ATE_A_LINHA, CartaoPasso, FilaChips, FotoOpcional, ItemSituacao, Rotulado } from './pecas';

interface Props {
  nivi: Assistente;
  formulario: ReturnType<typeof useProfissional>;
  enviandoFoto: boolean;
}

export function Profissional({ nivi, formulario, enviandoFoto }: Props) {
  const { status, executar, aviso, ocupado, recarregarStatus } = nivi;
  const { acessosCriados, aplicarHorarioProf } = formulario;
  const feito = itemEssencial(status, 'profissional')?.feito;
  const usarHorario = (id: number) =>
    executar(async () => {
      // A colleague may have entered hours meanwhile: those stay.
      const agora = await recarregarStatus();
      const atual = agora.dados.profissionais.find((p) => p.id === id);
      if (!atual || atual.tem_horario) return;
      await aplicarHorarioProf(id, agora);
      aviso('Horário aplicado! ✅', 'ok');
    });
  return (
    <>
      <Fala>
        {feito ? (
          'Perfeito, sua equipe já tem gente atendendo! ✅ Quer cadastrar mais alguém? Se não, continue.'
        ) : (
          <>
            Agora, <B>quem atende</B>. Cadastre pelo menos <B>1 profissional</B> (pode ser você!). Ele já sai
            com o horário da empresa e os serviços que você marcar.
          </>
        )}
      </Fala>
      <CartaoPasso
        titulo={feito ? 'Sua equipe' : 'Primeiro profissional'}
        apoio="Comissão e folgas você ajusta depois em Profissionais."
      >
        <AosPoucos ateOFim itens={status.dados.profissionais}>
          {({ id, nome, tem_horario }) =>
            tem_horario ? (
              <ItemSituacao
                key={id}
                situacao="feito"
                titulo={nome}
                texto={acessosCriados[id] ? `Acesso ao app: ${acessosCriados[id]}` : 'Com horário'}
              />
            ) : (
              <ItemSituacao key={id} situacao="alerta" titulo={nome} texto="Sem horário de trabalho">
                <Botao
                  variante="pequeno"
                  texto="Usar horário da empresa"
                  rotulo={`Usar horário da empresa para ${nome}`}
                  desabilitado={ocupado}
                  aoTocar={() => void usarHorario(id)}
                />
              </ItemSituacao>
            )
          }
        </AosPoucos>
        {status.dados.servicos.length ? (
          <Formulario nivi={nivi} formulario={formulario} enviandoFoto={enviandoFoto} />
        ) : (
          <Nota
            tipo="warning"
            icone="warning-outline"
            texto="Cadastre primeiro um serviço, para eu saber o que esse profissional faz."
          />
        )}
      </CartaoPasso>
    </>
  );
}

function Formulario({ nivi, formulario, enviandoFoto }: Props) {
  const { rascunho, mudar, foto, salvarProfissional } = formulario;
  const { status, executar, ocupado } = nivi;
  const escolher = (id: number) => mudar({ servicos: alternar(rascunho.servicos, id) });
  const horario = itemEssencial(status, 'horario')?.feito
    ? 'O horário de trabalho será igual ao horário de funcionamento da empresa.'
    : 'Como o horário da empresa ainda não foi informado, vou usar segunda a sábado, 9h às 18h.';
  return (
    <>
      <Campo
        nome="nome"
        rotulo="Nome e sobrenome"
        dica="Ex.: Ana Souza"
        valor={rascunho.nome}
        aoMudar={(nome) => mudar({ nome })}
        maxLength={150}
        autoCapitalize="words"
      />
      <Campo
        nome="senha"
        rotulo="Senha para o app"
        secreto
        autoComplete="new-password"
        valor={rascunho.senha}
        aoMudar={(senha) => mudar({ senha })}
        maxLength={60}
        ajuda="Mínimo 6 caracteres. Com ela o profissional vê a própria agenda no app."
      />
      <Rotulado rotulo="Serviços que faz" nome="servicos" valor={rascunho.servicos}>
        <FilaChips>
          {status.dados.servicos.map(({ id, nome = '' }) => {
            const marcado = rascunho.servicos.includes(id);
            return (
              <Chip
                key={id}
                cheio
                texto={`${marcado ? '✓ ' : ''}${nome}`}
                rotulo={nome}
                escolhido={marcado}
                style={ATE_A_LINHA}
                aoTocar={() => escolher(id)}
              />
            );
          })}
        </FilaChips>
      </Rotulado>
      <FotoOpcional
        titulo="Foto"
        rotulo="Foto do profissional"
        redonda
        foto={foto}
        enviandoFoto={enviandoFoto}
      />
      <Botao
        variante="pequeno"
        icone="add"
        texto={itemEssencial(status, 'profissional')?.feito ? 'Salvar' : 'Salvar e adicionar outro'}
        desabilitado={ocupado}
        aoTocar={() => void executar(() => salvarProfissional(true))}
      />
      <Texto papel="apoio">{`🕘 ${horario} Folgas e horários diferentes você ajusta em Profissionais.`}</Texto>
    </>
  );
}
