export { AuthLayout as default } from '@/modules/auth/components/auth-layout';
