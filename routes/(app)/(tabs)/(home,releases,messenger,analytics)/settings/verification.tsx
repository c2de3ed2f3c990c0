export { VerificationScreen as default } from '@/modules/verification/components/verification-screen';
