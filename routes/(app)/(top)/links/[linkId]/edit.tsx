export { SmartLinkEditorScreen as default } from '@/modules/smart-links/components/smart-link-editor-screen';
