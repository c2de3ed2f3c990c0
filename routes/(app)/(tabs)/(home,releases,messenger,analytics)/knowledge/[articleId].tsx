export { KnowledgeArticleScreen as default } from '@/modules/knowledge/components/knowledge-article-screen';
