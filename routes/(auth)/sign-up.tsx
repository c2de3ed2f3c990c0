export { SignUpScreen as default } from '@/modules/auth/components/sign-up-screen';
