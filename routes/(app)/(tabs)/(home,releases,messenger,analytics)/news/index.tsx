export { NewsScreen as default } from '@/modules/news/components/news-screen';
