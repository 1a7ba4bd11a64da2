export { default } from '@/features/profissionais/AdminProfissionaisScreenV2';
