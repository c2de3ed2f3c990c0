/*
 * Explains in a bottom sheet why a release can't be started, choosing the text by verification
 * status. The sheet has no visible flag of its own: it is shown for as long as the parent keeps it
 * mounted, and `onClose` is handed to the transition that both buttons dismiss. The verification
 * button also leads to the settings page.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { PillAction } from '@/shared/ui/pill-action';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * Without `action` the sheet has only the «Назад» button, which suits a state where the user can
 * do nothing but wait.
 */
type Explanation = { title: string; text: string; action?: string };

const MISSING: Explanation = {
  title: 'Нужна верификация',
  text: 'Чтобы загружать релизы, подайте заявку на верификацию. Это займёт пару минут — только паспорт и базовые данные.',
  action: 'Пройти верификацию',
};

/**
 * `Partial` makes the type of a lookup include undefined, so the compiler asks for a fallback when
 * a status has no entry.
 */
const EXPLANATIONS: Partial<Record<string, Explanation>> = {
  pending: {
    title: 'Заявка на проверке',
    text: 'Дождитесь решения по поданной заявке. Как только администраторы проверят документы, релиз можно будет загрузить.',
  },
  rejected: {
    title: 'Верификация отклонена',
    text: 'Заявка не прошла. Обновите данные и отправьте повторно — после одобрения вы сможете загружать релизы.',
    action: 'Обновить заявку',
  },
};

type VerificationRequiredSheetProps = { status: string | null; onClose: () => void };

/** Why a new release can't be started yet, and the way to mend it where there is one. */
export function VerificationRequiredSheet({ status, onClose }: VerificationRequiredSheetProps) {
  const router = useRouter();
  const transition = useOverlayTransition({ isVisible: true, onClose });
  // A null status, meaning none is known, and a status without an entry both end in `MISSING`;
  // `pending` gets its own text and no action.
  const { title, text, action } = EXPLANATIONS[status ?? ''] ?? MISSING;

  const verify = () => {
    // Dismissed before the move, so that the sheet isn't left open on the screen beneath the
    // settings.
    transition.dismiss();
    router.push('/settings/verification');
  };

  return (
    <BottomSheet
      transition={transition}
      title={title}
      footer={
        <View style={styles.actions}>
          {action && <PillAction tone="accent" label={action} onPress={verify} />}
          <PillAction tone="quiet" label="Назад" onPress={transition.dismiss} />
        </View>
      }
    >
      <AppText variant="callout" tone="secondary" style={styles.text}>
        {text}
      </AppText>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  text: { paddingHorizontal: SHEET_CONTENT_INSET },
  actions: { gap: SPACE.sm },
});
