export { SearchScreen as default } from '@/modules/search/components/search-screen';
