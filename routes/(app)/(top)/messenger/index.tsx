export { default } from '@/routes/(app)/(tabs)/(messenger)/messenger/index';
