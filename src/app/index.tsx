export { default } from '@/features/inicio/Index';
