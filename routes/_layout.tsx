export { RootLayout as default } from '@/modules/navigation/components/root-layout';
export { AppFailure as ErrorBoundary } from '@/modules/navigation/components/screen-failure';
