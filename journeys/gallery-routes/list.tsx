export { LongListScreen as default } from '@/journeys/gallery/long-list-screen';
