/*
 * Draws a small link that opens the page on how data is encrypted in the browser.
 */
import { Pressable, StyleSheet } from 'react-native';

import { openWebPage } from '@/shared/lib/external-links';
import { SITE_LINKS } from '@/shared/lib/site-links';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ArrowUpRightIcon } from '@/shared/ui/icons/arrow-up-right-icon';

const LABEL = 'Как мы шифруем данные';

export function PrivacyLink() {
  const { composerQuiet, disabledOpacity } = usePalette();
  // The spoken label adds that the browser will open, which sighted users gather from the arrow. A
  // failed opening is swallowed, so the press then has no visible effect.
  return (
    <Pressable
      role="link"
      aria-label={`${LABEL}, откроется в браузере`}
      onPress={() => openWebPage(SITE_LINKS.verificationPrivacy).catch(() => undefined)}
      style={({ pressed }) => [styles.link, pressed && { opacity: disabledOpacity }]}
    >
      <AppText variant="composerChip" style={[styles.label, { color: composerQuiet }]}>
        {LABEL}
      </AppText>
      <ArrowUpRightIcon size={12} color={composerQuiet} />
    </Pressable>
  );
}

/**
 * Both the link and its label may shrink, so in a narrow row the text gives way instead of pushing
 * the arrow out.
 */
const styles = StyleSheet.create({
  link: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: SPACE.xs,
  },
  label: { flexShrink: 1 },
});
