export { AppTabs as default } from '@/modules/navigation/components/app-tabs';
