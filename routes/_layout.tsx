export { RootLayout as default } from '@/modules/navigation/components/root-layout';
