export { default } from '@/routes/(app)/(tabs)/(releases)/releases/index';
