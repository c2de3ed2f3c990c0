export { KnowledgeScreen as default } from '@/modules/knowledge/components/knowledge-screen';
