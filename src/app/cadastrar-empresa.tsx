export { default } from '@/features/cadastro/CadastrarEmpresaScreen';
