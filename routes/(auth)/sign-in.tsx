export { SignInScreen as default } from '@/modules/auth/components/sign-in-screen';
