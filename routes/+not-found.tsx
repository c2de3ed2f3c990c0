export { UnknownRoute as default } from '@/modules/navigation/components/unknown-route';
