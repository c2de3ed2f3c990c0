export { PasswordResetScreen as default } from '@/modules/auth/components/password-reset-screen';
