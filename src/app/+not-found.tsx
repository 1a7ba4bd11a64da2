export { default } from '@/components/tela/PaginaDesconhecida';
