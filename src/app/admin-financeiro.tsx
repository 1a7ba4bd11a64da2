export { default } from '@/features/financeiro/AdminFinanceiroScreen';
