export { default } from '@/features/cadastro/CadastrarParceiroScreen';
