export { SmartLinksScreen as default } from '@/modules/smart-links/components/smart-links-screen';
