/*
 * Assembles the form for the member's public page around one editor object from useProfileEditor.
 * The blocks read the draft from its values and send back small patches, while the links and the
 * slug have calls of their own. The loaded profile is passed alongside for what the draft does not
 * supply: the pseudonym and the account type. Nothing is saved from a block; the save bar, shown
 * while the draft differs, calls save or discard for the whole form.
 */
import { StyleSheet, View } from 'react-native';

import { getAccountTypeNote } from '@/modules/public-profile/lib/profile-format';
import { AddressBlock } from '@/modules/settings/components/address-block';
import { FormBlock } from '@/modules/settings/components/form-block';
import { PinnedTracksPicker } from '@/modules/settings/components/pinned-tracks-picker';
import { ProfileBadgeField } from '@/modules/settings/components/profile-badge-field';
import { ProfileLinksEditor } from '@/modules/settings/components/profile-links-editor';
import { SAVE_BAR_HEIGHT, SaveBar } from '@/modules/settings/components/save-bar';
import {
  areReleasesVisible,
  BIO_MAX_LENGTH,
  DISPLAY_NAME_MAX_LENGTH,
  isParticipationVisible,
  PINNED_TRACKS_LIMIT,
  suggestSlug,
  withParticipationVisible,
  withReleasesVisible,
} from '@/modules/settings/lib/public-profile-form';
import { usePinnableTracks } from '@/modules/settings/lib/public-profile-queries';
import { type ProfileEditor, useProfileEditor } from '@/modules/settings/lib/use-profile-editor';
import type { UserProfile } from '@/shared/api/generated/endpoints/user/user';
import { FIELD_LABEL_GAP, PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BadgeCheckSolidIcon } from '@/shared/ui/icons/badge-check-solid-icon';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { GlobeSolidIcon } from '@/shared/ui/icons/globe-solid-icon';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { UsersSolidIcon } from '@/shared/ui/icons/users-solid-icon';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { KeptRoom } from '@/shared/ui/kept-room';
import { QueryView } from '@/shared/ui/query-view';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { SettingsSection, SettingsToggleRow } from '@/shared/ui/settings-list';
import { TextAreaField } from '@/shared/ui/text-area-field';
import { TextField } from '@/shared/ui/text-field';

/**
 * The draft and the loaded profile travel together: a block shows and edits the draft, and takes
 * only fallbacks and fixed facts from the profile.
 */
type EditorPartProps = { editor: ProfileEditor; profile: UserProfile };

export function PublicProfileEditor({ profile }: { profile: UserProfile }) {
  // Called once here and handed down. A second call in a block would make a separate hook
  // instance, apart from the one that the save bar watches.
  const editor = useProfileEditor(profile);
  const { values, change, links, isChanged, isSaving, save, discard } = editor;

  // The save bar is a sibling of the scroll page, not a child, so it stays in place while the form
  // scrolls. Its height is reserved at the end of the page even when the bar is hidden, so the
  // last rows are not covered and the content does not jump when it appears. The badge field is
  // keyed by editor.round: a new round remounts it and drops its pressed emoji tab and refusal
  // message, which live outside the draft.
  return (
    <>
      <ScrollPage
        gutter={PAGE_GUTTER}
        gap={SPACE.xl}
        keyboardGap={SAVE_BAR_HEIGHT}
        endSpace={SAVE_BAR_HEIGHT}
      >
        <PublicSwitch editor={editor} profile={profile} />
        <AddressBlock editor={editor} profile={profile} />
        <AboutBlock editor={editor} profile={profile} />
        <FormBlock title="Бейдж у имени">
          <ProfileBadgeField
            key={editor.round}
            badge={values.badge}
            onChange={(badge) => change({ badge })}
          />
        </FormBlock>
        <FormBlock
          title="Ссылки"
          trailing={
            <QuietChip isInline label="Добавить" icon={PlusSolidIcon} onPress={links.add} />
          }
        >
          <ProfileLinksEditor
            links={values.links}
            openLinkId={links.openId}
            pointedLink={links.pointed}
            onOpenChange={links.open}
            onChange={links.change}
            onRemove={links.remove}
          />
        </FormBlock>
        <PinnedBlock editor={editor} />
        <PageSection editor={editor} profile={profile} />
      </ScrollPage>
      {isChanged ? <SaveBar isSaving={isSaving} onDiscard={discard} onSave={save} /> : null}
    </>
  );
}

/**
 * Opening the page and giving it an address are one step here, because both values go to
 * changeSlug in the same call.
 */
function PublicSwitch({ editor, profile }: EditorPartProps) {
  const { isPublicProfile, publicSlug } = editor.values;
  // An address is suggested only when the switch goes on and the slug is empty. With a slug of
  // 'my-name', switching off and on again keeps 'my-name'; with an empty one, the suggestion is
  // built from the pseudonym, or from an empty text when that is null.
  return (
    <SettingsSection gutter={0}>
      <SettingsToggleRow
        icon={GlobeSolidIcon}
        title="Публичный профиль"
        meta={isPublicProfile ? 'Страница открыта всем по ссылке' : 'Страницу видите только вы'}
        isEnabled={isPublicProfile}
        onChange={(isPublic) =>
          editor.changeSlug({
            isPublicProfile: isPublic,
            publicSlug: isPublic && !publicSlug ? suggestSlug(profile.pseudonym ?? '') : publicSlug,
          })
        }
      />
    </SettingsSection>
  );
}

/**
 * The pseudonym serves only as the placeholder of the display name, so an empty field stays empty
 * in the draft. A null pseudonym becomes undefined, which leaves the field without a placeholder.
 */
function AboutBlock({ editor: { values, change }, profile }: EditorPartProps) {
  return (
    <FormBlock title="О себе">
      <TextField
        label="Отображаемое имя"
        placeholder={profile.pseudonym ?? undefined}
        maxLength={DISPLAY_NAME_MAX_LENGTH}
        value={values.displayName}
        onChangeText={(displayName) => change({ displayName })}
      />
      <View style={styles.bio}>
        <AppText variant="callout" tone="secondary">
          Биография
        </AppText>
        <TextAreaField
          placeholder="Расскажите о себе и своём творчестве"
          maxLength={BIO_MAX_LENGTH}
          value={values.bio}
          onChangeText={(bio) => change({ bio })}
        />
      </View>
    </FormBlock>
  );
}

/**
 * The counter and the clear chip depend on the draft alone and stand outside the QueryView, so
 * they work even while the releases are loading or have failed to load.
 */
function PinnedBlock({ editor: { values, change } }: Pick<EditorPartProps, 'editor'>) {
  // Track ids in the order of pinning: a newly pinned id goes to the end, and unpinning filters it
  // out without moving the rest. From ['a', 'b'], pinning 'c' gives ['a', 'b', 'c'], and then
  // unpinning 'a' gives ['b', 'c'].
  const pinned = values.featuredTracks;
  // The hook call inside the JSX below is allowed because it runs on every render of this block;
  // putting it under a condition would break the order of hooks. The limit is only passed on to
  // the picker and shown in the counter: the toggle handler does not check it.
  return (
    <FormBlock
      title="Закреплённое"
      trailing={
        <>
          <KeptRoom isHidden={pinned.length === 0}>
            <QuietChip
              isInline
              label="Очистить"
              icon={XmarkSolidIcon}
              onPress={() => change({ featuredTracks: [] })}
            />
          </KeptRoom>
          <AppText variant="composerCounter" tone="tertiary">
            {`${pinned.length}/${PINNED_TRACKS_LIMIT}`}
          </AppText>
        </>
      }
    >
      <QueryView
        query={usePinnableTracks()}
        errorMessage="Не удалось загрузить релизы"
        errorStyle={styles.failure}
        waitingDelay={0}
      >
        {(tracks) => (
          <PinnedTracksPicker
            tracks={tracks}
            selectedIds={pinned}
            limit={PINNED_TRACKS_LIMIT}
            onToggle={(id, isPinned) =>
              change({
                featuredTracks: isPinned ? [...pinned, id] : pinned.filter((other) => other !== id),
              })
            }
          />
        )}
      </QueryView>
    </FormBlock>
  );
}

function PageSection({ editor: { values, change }, profile }: EditorPartProps) {
  // The draft stores what is hidden, while the switches show what is visible, so the helpers
  // translate in both directions. The releases and participation switches share this one value,
  // and each starts from its current state so as to keep the other's choice.
  const { hiddenTabs, allowDirectMessages } = values;
  // Comes from the loaded profile, not from the draft: the form can show or hide the account type
  // but not change it.
  const typeNote = getAccountTypeNote({ accountType: profile.accountType });
  return (
    <SettingsSection title="На странице" gutter={0}>
      <SettingsToggleRow
        icon={BadgeCheckSolidIcon}
        title="Тип аккаунта"
        meta={`Подпись «${typeNote}» над именем`}
        isEnabled={values.showAccountType}
        onChange={(showAccountType) => change({ showAccountType })}
      />
      <SettingsToggleRow
        icon={MusicAlbumSolidIcon}
        title="Релизы"
        meta="Сетка ваших релизов"
        isEnabled={areReleasesVisible(hiddenTabs)}
        onChange={(isVisible) => change({ hiddenTabs: withReleasesVisible(hiddenTabs, isVisible) })}
      />
      <SettingsToggleRow
        icon={UsersSolidIcon}
        title="Участие"
        meta="Чужие релизы, где вы приглашённый исполнитель"
        isEnabled={isParticipationVisible(hiddenTabs)}
        onChange={(isVisible) =>
          change({ hiddenTabs: withParticipationVisible(hiddenTabs, isVisible) })
        }
      />
      <SettingsToggleRow
        icon={ChatSolidIcon}
        title="Сообщения в директ"
        meta={allowDirectMessages ? 'Другие могут вам написать' : 'Написать вам никто не сможет'}
        isEnabled={allowDirectMessages}
        onChange={(isAllowed) => change({ allowDirectMessages: isAllowed })}
      />
    </SettingsSection>
  );
}

/**
 * The failure style removes the message's own padding.
 */
const styles = StyleSheet.create({
  bio: { gap: FIELD_LABEL_GAP },
  failure: { paddingTop: 0, paddingHorizontal: 0 },
});
