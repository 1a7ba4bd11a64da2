/*
 * Edits the company's main data: name, line of business, contact and address, followed by the
 * opening hours. The fields show the company's record and write each change back to it through
 * `mudar`, while the hours come from a part of the settings of their own. The line of business
 * isn't typed: its field opens a window with the registered ones, and the choice made there lands
 * in the same record, from which the field is drawn again.
 */
import { FolhaSegmentos } from '@/components/FolhaSegmentos';
import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Campo } from '@/ui/campos/Campo';
import { CampoCodigo } from '@/ui/campos/CampoCodigo';
import { CampoEmail } from '@/ui/campos/CampoEmail';
import { CampoEscolha } from '@/ui/campos/CampoEscolha';
import { CampoTelefone } from '@/ui/campos/CampoTelefone';
import { Cartao } from '@/ui/pagina/Cartao';
import { Janela } from '@/ui/janelas/Janela';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { HorarioFuncionamentoConfig } from '../horarios/HorarioFuncionamentoConfig';
import { LadoALado, lados, useMetade } from '../pecas/LadoALado';
import type { PropsSecao } from '../useConfiguracoes';
import { segmentosEmOrdem } from './segmentos';

/** How the company is called, what it does, where it is and how to reach it. */
export function SecaoEmpresa({ config }: PropsSecao) {
  // `segmento` is the line of business with its id, name and slug, unlike `dados.segmento`, which
  // is only a text. Where there is none, the field shows its hint and the window marks no choice,
  // as the id counts as 0.
  const { registro, segmento, segmentos, consultaSegmentos } = config.empresa;
  const seletor = useAbertura();
  const metade = useMetade();
  const { dados, mudar } = registro;
  // An empty list may mean that loading failed or isn't done, so opening asks for it again; with a
  // list at hand no request is made. The window doesn't wait for the answer: it gets the query
  // itself and can show how that goes.
  const abrirModalSegmento = () => {
    if (segmentos.length === 0) void consultaSegmentos.refetch();
    seletor.abrir(true);
  };
  // Must stay below the hooks: React needs the same hooks in the same order at each render, with
  // or without a record.
  if (!dados) return null;
  // Two changes do more than copy the text. The state is cut to two capitals as it is typed, so
  // "spx" becomes "SP". A chosen line of business replaces number, slug and name in one go,
  // because the number is looked up first: a new slug beside the old number would still give the
  // old line. A missing name takes the slug.
  return (
    <>
      <CabecaPetala
        icone="business-outline"
        tom="azul"
        sobretitulo="Identidade"
        titulo="Dados principais"
        apoio="Defina como sua empresa aparece no aplicativo."
      />
      <Cartao style={{ gap: 8 }}>
        <Campo
          rotulo="Nome da empresa"
          nome="nome"
          dica="Ex.: Barbearia Elite"
          valor={dados.nome}
          aoMudar={(nome) => mudar({ nome })}
          autoCapitalize="words"
        />
        <CampoEscolha
          rotulo="Tipo de negócio"
          nome="segmento"
          texto={segmento?.nome ?? ''}
          dica="Selecionar tipo de negócio"
          ajuda={segmento?.slug ?? 'Toque para escolher um segmento cadastrado'}
          aoTocar={abrirModalSegmento}
        />
        <LadoALado>
          <CampoTelefone
            rotulo="Telefone"
            dica="Telefone"
            valor={dados.telefone}
            aoMudar={(telefone) => mudar({ telefone })}
            style={metade}
          />
          <CampoTelefone
            rotulo="WhatsApp"
            dica="WhatsApp"
            valor={dados.whatsapp}
            aoMudar={(whatsapp) => mudar({ whatsapp })}
            style={metade}
          />
        </LadoALado>
        <CampoEmail
          rotulo="E-mail"
          dica="contato@suaempresa.com.br"
          valor={dados.email}
          aoMudar={(email) => mudar({ email })}
        />
      </Cartao>
      <Cartao style={{ gap: 8 }}>
        <LadoALado>
          <Campo
            rotulo="Endereço"
            dica="Rua ou avenida"
            valor={dados.endereco}
            aoMudar={(endereco) => mudar({ endereco })}
            style={lados.largo}
          />
          <Campo
            keyboardType="number-pad"
            rotulo="Número"
            dica="Nº"
            valor={dados.numero}
            aoMudar={(numero) => mudar({ numero })}
            style={lados.estreito}
          />
        </LadoALado>
        <Campo
          rotulo="Bairro"
          dica="Ex.: Centro, Savassi, Funcionários"
          valor={dados.bairro}
          aoMudar={(bairro) => mudar({ bairro })}
        />
        <LadoALado>
          <Campo
            rotulo="Cidade"
            dica="Cidade"
            valor={dados.cidade}
            aoMudar={(cidade) => mudar({ cidade })}
            style={lados.largo}
          />
          <CampoCodigo
            rotulo="UF"
            dica="UF"
            valor={dados.estado}
            aoMudar={(estado) => mudar({ estado: estado.toUpperCase().slice(0, 2) })}
            style={lados.estreito}
          />
        </LadoALado>
      </Cartao>
      <HorarioFuncionamentoConfig acesso={config.acesso} horarios={config.horarios} />
      <Janela de={seletor}>
        {(_, janela) => (
          <FolhaSegmentos
            janela={janela}
            sobretitulo="Tipo de negócio"
            titulo="Selecionar segmento"
            apoio="Use os segmentos cadastrados para manter relatórios e filtros padronizados."
            vazio={{
              titulo: 'Nenhum segmento encontrado',
              texto: 'Confira se existem segmentos ativos cadastrados no backend.',
            }}
            segmentos={segmentosEmOrdem(segmentos)}
            consulta={consultaSegmentos}
            escolhido={Number(segmento?.id) || 0}
            aoEscolher={({ id, nome, slug }) =>
              mudar({ segmento_id: Number(id) || 0, segmento: slug, segmento_nome: nome || slug })
            }
          />
        )}
      </Janela>
    </>
  );
}
