/*
 * Shows the consent checkbox with links to the two documents it refers to. The checked state
 * belongs to the parent, and the links open web pages without touching it. They stand outside the
 * checkbox, so pressing one doesn't also toggle the consent.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { openWebPage } from '@/shared/lib/external-links';
import { SITE_LINKS } from '@/shared/lib/site-links';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Checkbox, QUIET_CHECKBOX_INDENT } from '@/shared/ui/checkbox';
import { ArrowUpRightIcon } from '@/shared/ui/icons/arrow-up-right-icon';

/**
 * Used both as the visible text and as the accessibility label, which keeps the two the same.
 */
const CONSENT = 'Я согласен с публичной офертой и политикой конфиденциальности';

type TermsConsentProps = {
  isChecked: boolean;
  onChange: (isChecked: boolean) => void;
  /**
   * Disables only the checkbox, so the documents can still be opened while a request runs.
   */
  isDisabled?: boolean;
};

export function TermsConsent({ isChecked, onChange, isDisabled }: TermsConsentProps) {
  return (
    <View style={styles.block}>
      <Checkbox
        tone="quiet"
        isChecked={isChecked}
        onChange={onChange}
        isDisabled={isDisabled}
        accessibilityLabel={CONSENT}
      >
        <AppText variant="field" tone="tertiary">
          {CONSENT}
        </AppText>
      </Checkbox>
      <View style={styles.links}>
        <DocumentLink label="Оферта" url={SITE_LINKS.terms} />
        <DocumentLink label="Политика конфиденциальности" url={SITE_LINKS.privacy} />
      </View>
    </View>
  );
}

/**
 * The label and the arrow change colour together while pressed. The touch area grows sideways and
 * downwards but not upwards, where the checkbox is. A page that fails to open is ignored quietly,
 * which also avoids an unhandled rejection.
 */
function DocumentLink({ label, url }: { label: string; url: string }) {
  const palette = usePalette();
  return (
    <Pressable
      role="link"
      aria-label={label}
      hitSlop={{ bottom: SPACE.md, left: SPACE.sm, right: SPACE.sm }}
      onPress={() => openWebPage(url).catch(() => undefined)}
      style={styles.link}
    >
      {({ pressed }) => (
        <>
          <AppText
            variant="footnote"
            tone={pressed ? 'secondary' : 'tertiary'}
            style={styles.linkLabel}
          >
            {label}
          </AppText>
          <ArrowUpRightIcon
            size={12}
            color={pressed ? palette.textSecondary : palette.textTertiary}
          />
        </>
      )}
    </Pressable>
  );
}

/**
 * The links wrap onto a second row when they don't fit side by side. The width limit on a link and
 * the shrinking label let a long title break into lines and leave room for the arrow.
 */
const styles = StyleSheet.create({
  block: { gap: SPACE.md, marginTop: SPACE.xs },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: SPACE.lg,
    rowGap: SPACE.sm,
    paddingLeft: QUIET_CHECKBOX_INDENT,
  },
  link: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs, maxWidth: '100%' },
  linkLabel: { flexShrink: 1 },
});
