import { AppText } from '@/shared/ui/app-text';

export function PasswordResetScreen() {
  return <AppText>Сброс</AppText>;
}
