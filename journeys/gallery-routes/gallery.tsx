export { GalleryScreen as default } from '@/journeys/gallery/gallery-screen';
