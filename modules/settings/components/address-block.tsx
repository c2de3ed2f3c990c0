/*
 * Edits the address of a public profile and offers to copy or open the saved one. Typed text goes
 * through `sanitizeSlug` into the editor, comes back as the field's value and feeds the slug
 * check, whose result picks the error, the hint or the tick. The line below previews the draft,
 * with a placeholder word while it is empty. The actions under it work on the saved slug instead,
 * so they never lead to an address that is still being typed.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import {
  getProfileAddress,
  sanitizeSlug,
  SLUG_MAX_LENGTH,
  trimSlug,
} from '@/modules/settings/lib/public-profile-form';
import { useSlugCheck } from '@/modules/settings/lib/public-profile-queries';
import { useCopy } from '@/modules/settings/lib/use-copy';
import type { ProfileEditor } from '@/modules/settings/lib/use-profile-editor';
import type { UserProfile } from '@/shared/api/generated/endpoints/user/user';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ArrowUpRightIcon } from '@/shared/ui/icons/arrow-up-right-icon';
import { CheckSolidIcon } from '@/shared/ui/icons/check-solid-icon';
import { CopySolidIcon } from '@/shared/ui/icons/copy-solid-icon';
import { KeptRoom } from '@/shared/ui/kept-room';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { TextField } from '@/shared/ui/text-field';

/**
 * `editor` holds the draft and `profile` what was saved; the block needs both to tell one from the
 * other.
 */
type AddressBlockProps = { editor: ProfileEditor; profile: UserProfile };

/** The address of the public page, and the way there while it is as it was saved. */
export function AddressBlock({ editor, profile }: AddressBlockProps) {
  const { handwriting } = usePalette();
  // Turns true with the first change and false when the field loses focus, so the check can tell a
  // half-typed slug from a finished one.
  const [isTyping, setIsTyping] = useState(false);
  const { publicSlug: slug, isPublicProfile } = editor.values;
  const check = useSlugCheck({
    slug,
    savedSlug: profile.publicSlug,
    isPublic: isPublicProfile,
    isTouched: editor.isSlugTouched,
    isTyping,
  });
  // Taken from the saved profile and not from the form: switching the profile to public in the
  // draft brings up no actions. A private profile gets none either, even when it has a slug.
  const savedSlug = profile.isPublicProfile ? profile.publicSlug : null;

  return (
    <View style={styles.block}>
      <TextField
        label="Адрес профиля"
        placeholder="адрес"
        maxLength={SLUG_MAX_LENGTH}
        autoCapitalize="none"
        autoCorrect={false}
        value={slug}
        onChangeText={(text) => {
          setIsTyping(true);
          // The field is controlled, so characters that `sanitizeSlug` takes out never stay in it.
          editor.changeSlug({ publicSlug: sanitizeSlug(text) });
        }}
        onBlur={() => {
          setIsTyping(false);
          // `trimSlug` waits for the blur so that it does not interfere with typing. This runs
          // even when the field is left without a change.
          editor.changeSlug({ publicSlug: trimSlug(slug) });
        }}
        error={check.kind === 'invalid' ? check.message : undefined}
        hint={check.kind === 'checking' ? 'Проверяем адрес…' : 'Латиница, цифры и дефисы'}
        trailing={check.kind === 'valid' ? <CheckSolidIcon size={18} color={handwriting} /> : null}
      />
      <AppText selectable variant="composerChip" tone="tertiary">
        {getProfileAddress(slug || 'адрес')}
      </AppText>
      {savedSlug ? <SavedAddressActions slug={savedSlug} isHidden={editor.isChanged} /> : null}
    </View>
  );
}

type SavedAddressActionsProps = { slug: string; isHidden: boolean };

function SavedAddressActions({ slug, isHidden }: SavedAddressActionsProps) {
  const router = useRouter();
  const { isCopied, copy } = useCopy();
  return (
    <KeptRoom isHidden={isHidden} style={styles.chips}>
      <QuietChip
        isInline
        label={isCopied ? 'Скопировано' : 'Скопировать'}
        icon={isCopied ? CheckSolidIcon : CopySolidIcon}
        onPress={() => void copy(`https://${getProfileAddress(slug)}`)}
      />
      <QuietChip
        isInline
        label="Открыть"
        icon={ArrowUpRightIcon}
        onPress={() => router.push(getProfileHref(slug))}
      />
    </KeptRoom>
  );
}

const styles = StyleSheet.create({
  block: { gap: SPACE.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
});
