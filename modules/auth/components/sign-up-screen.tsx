import { AppText } from '@/shared/ui/app-text';

export function SignUpScreen() {
  return <AppText>Регистрация</AppText>;
}
