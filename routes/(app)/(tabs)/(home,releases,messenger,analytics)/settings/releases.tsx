export { ReleaseRequestsScreen as default } from '@/modules/release-requests/components/release-requests-screen';
