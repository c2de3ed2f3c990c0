export { default } from '@/routes/(app)/(tabs)/(home)/home/index';
