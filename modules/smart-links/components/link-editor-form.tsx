/*
 * Holds the whole form for a new or an existing link and keeps it open across saves. The fields
 * share one form through its provider, while the link and values last agreed on by a save are kept
 * beside it in state. Saving goes through a hook that gets the form, that saved state, the artwork
 * and the leave guard, and reports back with a new saved state. For a new link the slug is made
 * from the title until the user edits it or the link exists.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { useRef, useState } from 'react';
import { FormProvider, useFieldArray, useForm, useFormState } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';

import { getTodayIsoDay } from '@/modules/release-editor/lib/release-days';
import { AddressField } from '@/modules/smart-links/components/address-field';
import { ArtworkField } from '@/modules/smart-links/components/artwork-field';
import { ReleaseDateField } from '@/modules/smart-links/components/release-date-field';
import { RemindersField } from '@/modules/smart-links/components/reminders-field';
import { TargetsField } from '@/modules/smart-links/components/targets-field';
import { UpcField } from '@/modules/smart-links/components/upc-field';
import { slugifyTitle } from '@/modules/smart-links/lib/slug';
import {
  linkEditorSchema,
  NAME_MAX_LENGTH,
  type SmartLinkFormValues,
} from '@/modules/smart-links/lib/smart-link-editor';
import type { SavedLink } from '@/modules/smart-links/lib/smart-link-editor-queries';
import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { useLinkArtwork } from '@/modules/smart-links/lib/use-link-artwork';
import { useLinkSaving } from '@/modules/smart-links/lib/use-link-saving';
import { useLeaveGuard } from '@/shared/navigation/use-leave-guard';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { EditorDock } from '@/shared/ui/editor-dock';
import { FormTextField } from '@/shared/ui/form-text-field';
import { InfoCard } from '@/shared/ui/info-card';
import { LeaveEditorDialog } from '@/shared/ui/leave-editor-dialog';
import { PillAction } from '@/shared/ui/pill-action';

type LinkEditorFormProps = {
  /** Null for a new link. */
  link: SmartLink | null;
  /**
   * Read on the first render only. Another link needs another mounted form, or the old values
   * would stay in the fields.
   */
  initialValues: SmartLinkFormValues;
  sourceReleaseId: string | null;
  /** Called when the editor stays open after it made the link. */
  onCreated?: () => void;
};

export function LinkEditorForm({
  initialValues,
  sourceReleaseId,
  onCreated,
  ...given
}: LinkEditorFormProps) {
  // Changes are judged by the link that filled the form: one that was loaded later may hold more.
  const [saved, setSaved] = useState<SavedLink>({ link: given.link, values: initialValues });
  // Taken from the state, not from the prop: after a new link is made, the labels, the reminder
  // counts and the slug rule follow the made one.
  const { link } = saved;
  // Fixed when the form mounts, so it doesn't move while the form is open.
  const [today] = useState(getTodayIsoDay);
  const [dockHeight, setDockHeight] = useState(0);
  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  // Refs, as neither this offset nor the flag below is drawn; a change needs no render.
  const addressTop = useRef(0);
  const followsTitle = useRef(true);

  const form = useForm<SmartLinkFormValues>({
    defaultValues: initialValues,
    resolver: zodResolver(linkEditorSchema),
  });
  const { control, getFieldState, setValue } = form;
  // Subscribes this component to the dirty flag, so the guard below gets its current value.
  const { isDirty } = useFormState({ control });
  // Two lists of the same field would renew each other's rows, and take the focus from them.
  const targets = useFieldArray({ control, name: 'targets' });
  // `setValue` doesn't mark a field as changed by itself. Without `shouldDirty`, a new cover alone
  // wouldn't count as an unsaved change.
  const artwork = useLinkArtwork((url) => setValue('artworkUrl', url, { shouldDirty: true }));
  // Artwork that is still being worked on counts as unsaved too, even before its address reaches
  // the form.
  const guard = useLeaveGuard(isDirty || artwork.isBusy);
  const { isSaving, save, address } = useLinkSaving({
    form,
    saved,
    // `link` is still the one from the render that made this callback, since `setSaved` doesn't
    // change it in place. It is therefore null on the save that creates the link, and `onCreated`
    // is called then.
    onSaved: (agreed) => {
      setSaved(agreed);
      if (!link) onCreated?.();
    },
    sourceReleaseId,
    artwork,
    guard,
    showAddress: () => scroller.current?.scrollTo({ y: addressTop.current, animated: true }),
  });

  // Stops for an existing link, whose address must not change with its title, and after the user
  // has edited the slug by hand.
  const followTitle = (title: string) => {
    if (link || !followsTitle.current) return;
    // Checks the slug again only if it already has an error, so typing a title can clear that
    // error but doesn't raise a first one early.
    const shouldValidate = getFieldState('slug').invalid;
    setValue('slug', slugifyTitle(title), { shouldDirty: true, shouldValidate });
  };

  // Zero plus the margin until the dock is measured. It serves as both the bottom padding and the
  // keyboard offset, which keeps the last field and the focused one clear of the dock.
  const endSpace = dockHeight + SPACE.lg;
  const [idleLabel, busyLabel] = link
    ? ['Сохранить', 'Сохраняем…']
    : ['Создать ссылку', 'Создаём…'];

  return (
    <FormProvider {...form}>
      <KeyboardAwareScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        bottomOffset={endSpace}
        contentContainerStyle={[styles.content, { paddingBottom: endSpace }]}
      >
        <InfoCard title="Площадки">
          <UpcField today={today} addTargets={targets.append} />
          <TargetsField targets={targets} deadUrls={link?.deadUrls} />
        </InfoCard>
        <InfoCard title="О релизе">
          <FormTextField
            control={control}
            name="title"
            label="Название релиза"
            maxLength={NAME_MAX_LENGTH}
            onTyped={followTitle}
          />
          <FormTextField
            control={control}
            name="artistName"
            label="Артист"
            maxLength={NAME_MAX_LENGTH}
          />
          <ArtworkField artwork={artwork} />
          <ReleaseDateField />
        </InfoCard>
        <View
          onLayout={({ nativeEvent }) => {
            // Relative to the scrolled content, as this view is its direct child, so it can be
            // used as a scroll position as it is.
            addressTop.current = nativeEvent.layout.y;
          }}
        >
          <InfoCard title="Адрес ссылки">
            <AddressField
              savedAddress={address}
              onSlugEdited={() => {
                // Never set back to true while the form is mounted: emptying the slug doesn't make
                // it follow the title again.
                followsTitle.current = false;
              }}
            />
          </InfoCard>
        </View>
        <InfoCard title="Напоминание о выходе">
          <RemindersField linkId={link?.id ?? null} />
        </InfoCard>
      </KeyboardAwareScrollView>
      <EditorDock onMeasure={setDockHeight}>
        <PillAction
          tone="accent"
          label={isSaving ? busyLabel! : idleLabel!}
          isLoading={isSaving}
          onPress={save}
        />
      </EditorDock>
      {guard.isAsking ? <LeaveEditorDialog onLeave={guard.leave} onStay={guard.stay} /> : null}
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.lg, paddingHorizontal: PAGE_GUTTER },
});
