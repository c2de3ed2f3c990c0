export { EntryRoute as default } from '@/modules/navigation/components/entry-route';
