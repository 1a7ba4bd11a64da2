/** A dialog drawn in the page, for the browser's versions of the phone's own dialogs. */
interface Dialogo {
  papel: 'alertdialog' | 'dialog';
  titulo: string;
  mensagem?: string;
  conteudo?: HTMLElement;
  /** Their names, in the order shown. */
  botoes: string[];
  /** The button that Escape stands for; -1 leaves Escape without effect. */
  aoEscapar: number;
}

const ESTILO = `
.dialogo-navegador { border: 0; border-radius: 20px; padding: 24px; width: min(320px, calc(100vw - 48px));
  box-sizing: border-box; font: 16px/1.4 system-ui, sans-serif; color: CanvasText; background: Canvas; }
.dialogo-navegador::backdrop { background: rgb(0 0 0 / 0.45); }
.dialogo-navegador h2 { font-size: 19px; margin: 0 0 8px; }
.dialogo-navegador p { margin: 0 0 16px; white-space: pre-wrap; overflow-wrap: anywhere; }
.dialogo-navegador input { font: inherit; width: 100%; min-height: 48px; box-sizing: border-box; margin-bottom: 16px; }
.dialogo-navegador footer { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 8px; }
.dialogo-navegador button { font: inherit; font-weight: 600; min-height: 44px; min-width: 64px; padding: 0 16px;
  border: 0; border-radius: 12px; cursor: pointer; }
`;

let serie = 0;

/** Opens above everything else on the page and gives the position of the button pressed. */
export function abrirDialogo(opcoes: Dialogo): Promise<number> {
  if (!document.getElementById('estilo-dialogo-navegador')) {
    const estilo = criar('style', ESTILO);
    estilo.id = 'estilo-dialogo-navegador';
    document.head.append(estilo);
  }
  const id = `dialogo-navegador-${++serie}`;
  const dialogo = criar('dialog');
  dialogo.className = 'dialogo-navegador';
  dialogo.setAttribute('role', opcoes.papel);
  const titulo = criar('h2', opcoes.titulo);
  titulo.id = `${id}-titulo`;
  dialogo.setAttribute('aria-labelledby', titulo.id);
  dialogo.append(titulo);
  if (opcoes.mensagem) {
    const mensagem = criar('p', opcoes.mensagem);
    mensagem.id = `${id}-mensagem`;
    dialogo.setAttribute('aria-describedby', mensagem.id);
    dialogo.append(mensagem);
  }
  if (opcoes.conteudo) dialogo.append(opcoes.conteudo);

  return new Promise((resolver) => {
    const fechar = (escolhido: number) => {
      dialogo.close();
      dialogo.remove();
      resolver(escolhido);
    };
    const rodape = criar('footer');
    opcoes.botoes.forEach((nome, i) => {
      const botao = criar('button', nome);
      botao.type = 'button';
      botao.addEventListener('click', () => fechar(i));
      rodape.append(botao);
    });
    dialogo.append(rodape);
    const escapar = () => opcoes.aoEscapar >= 0 && fechar(opcoes.aoEscapar);
    dialogo.addEventListener('cancel', (evento) => {
      evento.preventDefault();
      escapar();
    });
    // Keys belong to this dialog alone, not to a sheet of the app that listens beneath it. Escape acts when
    // it is released: closed any earlier, the release would reach that sheet and close it too.
    dialogo.addEventListener('keydown', (evento) => {
      evento.stopPropagation();
      if (evento.key === 'Escape') evento.preventDefault();
    });
    dialogo.addEventListener('keyup', (evento) => {
      evento.stopPropagation();
      if (evento.key === 'Escape') escapar();
    });
    document.body.append(dialogo);
    dialogo.showModal();
  });
}

function criar<K extends keyof HTMLElementTagNameMap>(nome: K, texto = ''): HTMLElementTagNameMap[K] {
  const elemento = document.createElement(nome);
  elemento.textContent = texto;
  return elemento;
}
