/*
 * Shows the consent sentence with links to the terms and the privacy policy inside its text.
 */
import { openWebPage } from '@/shared/lib/external-links';
import { SITE_LINKS } from '@/shared/lib/site-links';
import { AppText } from '@/shared/ui/app-text';

export function LegalText({ align = 'left' }: { align?: 'left' | 'center' }) {
  return (
    <AppText
      variant="footnote"
      tone="tertiary"
      textBreakStrategy="balanced"
      style={{ textAlign: align }}
    >
      Продолжая, вы соглашаетесь с <PageLink label="условиями" url={SITE_LINKS.terms} /> и{' '}
      <PageLink label="политикой конфиденциальности" url={SITE_LINKS.privacy} />
    </AppText>
  );
}

/**
 * Nested in the outer text, so the link wraps with the sentence. A failed opening is swallowed,
 * leaving the page as it was without an unhandled rejection.
 */
function PageLink({ label, url }: { label: string; url: string }) {
  return (
    <AppText
      variant="footnote"
      tone="secondary"
      role="link"
      onPress={() => openWebPage(url).catch(() => undefined)}
    >
      {label}
    </AppText>
  );
}
