export { LongListScreen as default } from '@/modules/dev/components/long-list-screen';
