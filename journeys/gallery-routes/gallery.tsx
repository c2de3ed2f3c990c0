export { GalleryScreen as default } from '@/modules/dev/components/gallery-screen';
