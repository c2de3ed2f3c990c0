export { default } from '@/routes/(app)/(tabs)/(analytics)/analytics/index';
