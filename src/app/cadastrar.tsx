export { default } from '@/features/cadastro/CadastrarScreen';
