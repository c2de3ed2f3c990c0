/*
 * Lets the user choose the domain and type the slug that together form a link's address. Both
 * values live in the surrounding form, and on each render the pair goes to the availability check,
 * whose state feeds the hint, the spinner and the refusal text. A validation error from the form
 * takes precedence over that refusal. If the current domain is not among those offered, no chip is
 * selected and a line asks for a new choice.
 */
import { useController } from 'react-hook-form';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { describeAddress, describeRefusal } from '@/modules/smart-links/lib/address-texts';
import { LINK_DOMAINS } from '@/modules/smart-links/lib/smart-link-editor';
import {
  type LinkAddress,
  useSlugAvailability,
} from '@/modules/smart-links/lib/smart-link-editor-queries';
import { useLinkForm } from '@/modules/smart-links/lib/use-link-form';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ChoiceChip } from '@/shared/ui/choice-chip';
import { TextField } from '@/shared/ui/text-field';

/**
 * The parent owns the saved address and learns of manual edits; the field itself keeps no state of
 * its own.
 */
type AddressFieldProps = {
  /** That of the link being edited. */
  savedAddress: LinkAddress | null;
  /** Called for what is typed, not for an address that follows the title. */
  onSlugEdited: () => void;
};

/**
 * Has to be rendered inside the link form, since `control` and `trigger` come from `useLinkForm`
 * rather than from props.
 */
export function AddressField({ savedAddress, onSlugEdited }: AddressFieldProps) {
  const { accent } = usePalette();
  const { control, trigger } = useLinkForm();
  const domain = useController({ control, name: 'domain' });
  const slug = useController({ control, name: 'slug' });
  // Read from the form's live values, so a slug filled in from elsewhere is checked and described
  // just like a typed one.
  const address = { slug: slug.field.value, domain: domain.field.value };
  // The saved address goes along so the check can tell the link's own address from a new one.
  const state = useSlugAvailability({ ...address, savedAddress });

  // The new domain is set before validation runs, so the slug is judged against it. Validation is
  // repeated only if the slug already shows an error; a slug not yet found invalid gets no early
  // complaint from a change of domain.
  const chooseDomain = (name: string) => {
    domain.field.onChange(name);
    // An address that is taken on one domain may be free on another.
    if (slug.fieldState.invalid) void trigger('slug');
  };

  return (
    <>
      <View style={styles.domains}>
        <AppText variant="callout" tone="secondary">
          Домен ссылки
        </AppText>
        <View collapsable={false} role="radiogroup" aria-label="Домен ссылки" style={styles.chips}>
          {LINK_DOMAINS.map((name) => (
            <ChoiceChip
              key={name}
              label={name}
              isSelected={name === address.domain}
              onPress={() => chooseDomain(name)}
            />
          ))}
        </View>
        {LINK_DOMAINS.includes(address.domain) ? null : (
          <AppText variant="caption" tone={domain.fieldState.error ? 'danger' : 'tertiary'}>
            {`Сейчас страница на домене ${address.domain}. Чтобы сохранить изменения, выберите один из этих.`}
          </AppText>
        )}
      </View>
      <TextField
        label="Адрес страницы"
        placeholder="adres"
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="url"
        value={address.slug}
        onChangeText={(text) => {
          onSlugEdited();
          // Lower-cased before it is stored, so the field shows what will be used: typing 'MyLink'
          // gives 'mylink'.
          slug.field.onChange(text.toLowerCase());
        }}
        onBlur={slug.field.onBlur}
        inputRef={slug.field.ref}
        error={slug.fieldState.error?.message ?? describeRefusal(state.availability)}
        hint={describeAddress(address, state)}
        trailing={state.isChecking ? <ActivityIndicator size="small" color={accent} /> : null}
      />
    </>
  );
}

const styles = StyleSheet.create({
  domains: { gap: SPACE.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
});
