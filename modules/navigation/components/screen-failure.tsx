import type { ErrorBoundaryProps } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { queryClient } from '@/shared/api/query-client';
import { usePalette } from '@/shared/theme/appearance';
import { LoadError } from '@/shared/ui/load-error';

/** Stands in for a screen that broke while it was drawn; the rest of the app goes on. */
export function ScreenFailure({ retry }: ErrorBoundaryProps) {
  return (
    // The account's own record may be what breaks: nothing here reads it.
    <CabinetScreen title="Экран не открылся" isSectionHeader headerActions={null}>
      <Failure retry={retry} />
    </CabinetScreen>
  );
}

/** Stands in for the whole app. */
export function AppFailure({ retry }: ErrorBoundaryProps) {
  const { canvas } = usePalette();
  return (
    <View style={[styles.app, { backgroundColor: canvas }]}>
      <Failure retry={retry} />
    </View>
  );
}

function Failure({ retry }: Pick<ErrorBoundaryProps, 'retry'>) {
  const startAfresh = async () => {
    // The record that broke the view would break it again.
    queryClient.removeQueries({ type: 'inactive' });
    await queryClient.invalidateQueries();
    await retry();
  };

  return (
    <LoadError
      error={null}
      fallbackMessage="Что-то пошло не так. Попробуйте ещё раз"
      onRetry={startAfresh}
    />
  );
}

const styles = StyleSheet.create({ app: { flex: 1, justifyContent: 'center' } });
