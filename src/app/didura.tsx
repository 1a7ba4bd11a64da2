export { default } from '@/features/didura/DiduraScreen';
