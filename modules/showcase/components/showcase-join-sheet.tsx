/*
 * Explains in a sheet, as numbered steps, how a release reaches the showcase, and offers to start
 * one. The transition object ties the sheet together: BottomSheet is driven by it, both footer
 * buttons leave through its dismiss, and it is given the parent's onClose. The steps are plain
 * data, so their text can change without touching the layout.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { SheetActions } from '@/shared/ui/sheet-actions';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * The order of the entries is the order of the numbers shown, since each badge prints its index
 * plus one. Titles serve as React keys and so must differ from one another.
 */
export const SHOWCASE_JOIN_STEPS = [
  {
    title: 'Выпустите релиз',
    text: 'Загрузите треки и обложку, отправьте на проверку.',
  },
  {
    title: 'Оставьте «Разместить на Dorudiе»',
    text: 'Отметка стоит в разделе «Площадки» и включена сразу. В день выхода релиз найдётся в поиске витрины.',
  },
  {
    title: 'Попадите в подборки',
    text: 'Баннеры и плейлисты витрины собирает редакция Dorudiа из этих релизов.',
  },
] as const;

/** How a release gets onto the showcase. */
export function ShowcaseJoinSheet({ onClose }: { onClose: () => void }) {
  const styles = useThemedStyles();
  const router = useRouter();
  // isVisible is constant, so this component cannot be reopened by a prop. The parent mounts it to
  // show it and unmounts it after onClose.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const { dismiss } = transition;

  return (
    <BottomSheet
      transition={transition}
      title="Как попасть на витрину"
      footer={
        <SheetActions
          cancelLabel="Понятно"
          confirmLabel="Выпустить релиз"
          onCancel={dismiss}
          onConfirm={() => {
            // Confirming also leaves the sheet, so that it does not stay open over the showcase
            // when the user returns from the editor.
            dismiss();
            router.push('/release-editor/new');
          }}
        />
      }
    >
      <View style={styles.body}>
        <AppText variant="callout" tone="secondary">
          Здесь музыка, которую выпустили через Dorudi.
        </AppText>
        {SHOWCASE_JOIN_STEPS.map(({ title, text }, index) => (
          <View key={title} style={styles.step}>
            <View style={styles.badge}>
              <AppText variant="captionStrong" maxFontSizeMultiplier={1.5}>
                {index + 1}
              </AppText>
            </View>
            <View style={styles.texts}>
              <AppText variant="bodyStrong">{title}</AppText>
              <AppText tone="secondary">{text}</AppText>
            </View>
          </View>
        ))}
      </View>
    </BottomSheet>
  );
}

/**
 * The circle is fixed at 28 points with a radius of 14. The number inside has its font scaling
 * capped at 1.5 because the circle does not grow with the text.
 */
const BADGE_SIZE = 28;

/**
 * The texts take the width beside the badge, so long steps wrap there instead of running under the
 * number.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  body: { gap: SPACE.lg, paddingHorizontal: SHEET_CONTENT_INSET },
  step: { flexDirection: 'row', gap: SPACE.md },
  badge: {
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: palette.pillFill,
  },
  texts: { flex: 1 },
}));
