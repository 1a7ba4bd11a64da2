export { default } from '@/features/dono/DonoScreen';
