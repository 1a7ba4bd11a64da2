export { default } from '@/features/nivi/AdminNiviScreen';
