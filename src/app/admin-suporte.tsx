export { default } from '@/features/suporte/AdminSuporteScreen';
