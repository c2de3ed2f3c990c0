export { ReleaseEditorScreen as default } from '@/modules/release-editor/components/release-editor-screen';
