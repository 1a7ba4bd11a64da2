export { default } from '@/features/produtos/AdminProdutosScreen';
