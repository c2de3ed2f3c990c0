export { NewsArticleScreen as default } from '@/modules/news/components/news-article-screen';
