import { useMemo, useState } from 'react';
import { type Path, type PathValue, useForm, useFormState, useWatch } from 'react-hook-form';

import { createEditableLink, type EditableLink } from '@/modules/settings/lib/profile-links';
import {
  buildPublicProfileUpdate,
  formatLinks,
  getSlugProblem,
  isPublicProfileChanged,
  type PublicProfileForm,
  toPublicProfileForm,
} from '@/modules/settings/lib/public-profile-form';
import { CHECK_ADDRESS, useSavePublicProfile } from '@/modules/settings/lib/public-profile-queries';
import type { UserProfile } from '@/shared/api/generated/endpoints/user/user';
import { applyOwnChanges } from '@/shared/lib/own-changes';
import { showToast } from '@/shared/lib/show-toast';
import { useFormSaving } from '@/shared/lib/use-form-saving';

/** The public page while its owner edits it, from the first change to the save. */
export function useProfileEditor(profile: UserProfile) {
  // Made once for each profile: its links get new ids every time.
  const loaded = useMemo(() => toPublicProfileForm(profile), [profile]);
  const form = useForm<PublicProfileForm>({ defaultValues: loaded });
  const { control, getValues, reset, setValue } = form;
  const values = useWatch({ control }) as PublicProfileForm;
  const saved = useFormState({ control }).defaultValues as PublicProfileForm;
  const isChanged = isPublicProfileChanged(values, saved);
  // Links that say the same keep their ids: one of them may be open.
  const withOwnLinks = { ...loaded, links: values.links };
  const stored = isPublicProfileChanged(withOwnLinks, loaded) ? loaded : withOwnLinks;
  const [openLinkId, setOpenLinkId] = useState<string | null>(null);
  const [pointedLink, setPointedLink] = useState<EditableLink | null>(null);
  const [round, setRound] = useState(0);
  const [isSlugTouched, setIsSlugTouched] = useState(false);

  const change = (changes: Partial<PublicProfileForm>) => {
    for (const [name, value] of Object.entries(changes)) {
      setValue(
        name as Path<PublicProfileForm>,
        value as PathValue<PublicProfileForm, Path<PublicProfileForm>>,
        { shouldDirty: true },
      );
    }
  };

  const pointToLink = (link: EditableLink) => {
    setOpenLinkId(link.id);
    setPointedLink(link);
  };

  const beginAnew = () => {
    setRound(round + 1);
    setIsSlugTouched(false);
  };

  const command = useSavePublicProfile(profile.publicSlug);
  const send = useFormSaving({
    form,
    command,
    stored,
    isChanged,
    // The profile was changed in the cache before the save counted as done.
    getSaved: () => stored,
    onSaved: ({ isUpToDate }) => {
      if (isUpToDate) beginAnew();
      return false;
    },
  });

  const save = () => {
    const links = formatLinks(getValues('links'));
    change({ links });
    const broken = links.find(({ error }) => error);
    if (broken) {
      pointToLink(broken);
      showToast(broken.error!);
      return;
    }
    const edited = getValues();
    if (getSlugProblem(edited.publicSlug, edited.isPublicProfile)) {
      setIsSlugTouched(true);
      showToast(CHECK_ADDRESS);
      return;
    }
    // Most fields are always sent: what another device has changed meanwhile would be undone.
    const merged = applyOwnChanges({ own: edited, found: saved, stored });
    send(buildPublicProfileUpdate(merged, stored, profile.pseudonym));
  };

  return {
    values,
    isChanged,
    /** Grows whenever the form becomes what is saved. */
    round,
    change,
    isSlugTouched,
    changeSlug: (changes: Partial<PublicProfileForm>) => {
      setIsSlugTouched(true);
      change(changes);
    },
    links: {
      openId: openLinkId,
      open: setOpenLinkId,
      /** New, or wrong: its row may be out of sight. Another object each time. */
      pointed: pointedLink,
      add: () => {
        // One empty link is enough, however often it is asked for.
        const added = getValues('links').find(({ title, url }) => !title && !url);
        const link = added ?? createEditableLink();
        if (!added) change({ links: [...getValues('links'), link] });
        pointToLink({ ...link });
      },
      change: (changed: EditableLink) =>
        change({
          links: getValues('links').map((link) => (link.id === changed.id ? changed : link)),
        }),
      remove: (id: string) => {
        change({ links: getValues('links').filter((link) => link.id !== id) });
        if (id === openLinkId) setOpenLinkId(null);
      },
    },
    isSaving: command.isRunning,
    save,
    discard: () => {
      reset(stored);
      setOpenLinkId(null);
      beginAnew();
    },
  };
}

export type ProfileEditor = ReturnType<typeof useProfileEditor>;
