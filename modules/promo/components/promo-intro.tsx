import { usePalette } from '@/shared/theme/appearance';
import { AppText } from '@/shared/ui/app-text';

/** What a part of the promo section is for. */
export function PromoIntro({ text }: { text: string }) {
  const { contentMuted } = usePalette();
  return (
    <AppText variant="dialogText" style={{ color: contentMuted }}>
      {text}
    </AppText>
  );
}
