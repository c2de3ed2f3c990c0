import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { startSession } from '@/modules/session/lib/session-life';
import { useAuthLogin } from '@/shared/api/generated/endpoints/auth/auth';
import { usePalette } from '@/shared/theme/appearance';
import { SCREEN_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Button } from '@/shared/ui/button';

export function SignInScreen() {
  const palette = usePalette();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const login = useAuthLogin({
    request: { skipAuthRefresh: true },
    mutation: { onSuccess: startSession },
  });
  const fieldStyle = { color: palette.textPrimary };

  return (
    <View style={styles.page}>
      <TextInput aria-label="Email" value={email} onChangeText={setEmail} style={fieldStyle} />
      <TextInput
        aria-label="Пароль"
        secureTextEntry
        value={password}
        onChangeText={setPassword}
        style={fieldStyle}
      />
      <AppText tone="danger">{login.error?.message}</AppText>
      <Button
        label="Войти в аккаунт"
        isLoading={login.isPending}
        onPress={() => login.mutate({ data: { email, password } })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: SPACE.md, padding: SCREEN_GUTTER },
});
