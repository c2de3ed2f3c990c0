export { SmartLinkScreen as default } from '@/modules/smart-links/components/smart-link-screen';
