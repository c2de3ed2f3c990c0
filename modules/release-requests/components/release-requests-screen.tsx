/*
 * Shows the releases in which others have named the user: requests by publisher, then the answered
 * ones, then the publishers whose releases appear without asking. One hook holds the lists and the
 * actions, and the screen spreads its result into all three parts. A press in one part therefore
 * shows in the others at once: a request answered in its group also turns up among the answered
 * ones.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { CompactRow } from '@/modules/release-requests/components/compact-row';
import { PublisherGroup } from '@/modules/release-requests/components/publisher-group';
import { Section } from '@/modules/release-requests/components/section';
import { useReleaseRequests } from '@/modules/release-requests/lib/release-requests-queries';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { CONTENT_GUTTER, RADIUS, SPACE } from '@/shared/theme/tokens';
import { FramedGroup } from '@/shared/ui/framed-group';
import { EyeClosedIcon } from '@/shared/ui/icons/eye-closed-icon';
import { EyeOpenIcon } from '@/shared/ui/icons/eye-open-icon';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { UndoSolidIcon } from '@/shared/ui/icons/undo-solid-icon';
import { QueryView } from '@/shared/ui/query-view';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { UserAvatar } from '@/shared/ui/user-avatar';

/**
 * Shared by covers and avatars, so that the rows of both lists line up.
 */
const THUMB_SIZE = 40;

/**
 * Taken from the hook itself, so the parts below follow when it returns something new.
 */
type ReleaseRequests = ReturnType<typeof useReleaseRequests>;

export function ReleaseRequestsScreen() {
  // Called once, here, and handed down. The presses live in the hook's own state, so a part that
  // called it again would not see what was pressed in another.
  const releaseRequests = useReleaseRequests();
  // An answered request leaves `pending` at once but can stay in its group. The heading may thus
  // have lost its number while groups still stand under it.
  const { pending, answered } = releaseRequests;

  return (
    <CabinetScreen title="Релизы" isSectionHeader>
      <ScrollPage gutter={CONTENT_GUTTER} gap={SPACE.xxl}>
        <Section
          note={pending.length > 0 ? `запросы · ${pending.length}` : 'запросы'}
          hint="Другие пользователи указали вас в своих релизах. Принятый релиз появится в вашем профиле. «Всегда показывать» покажет и этот релиз, и все следующие от этого человека."
        >
          <WaitingRequests {...releaseRequests} />
        </Section>
        {answered.length > 0 && <AnsweredRequests {...releaseRequests} />}
        <TrustedPublishers {...releaseRequests} />
      </ScrollPage>
    </CabinetScreen>
  );
}

/**
 * Draws the groups once the requests have loaded, or a notice that there are none. The notice
 * waits until the last group is gone, and a group answered on this screen isn't: it stays with its
 * closing line, where trust can still be undone.
 */
function WaitingRequests({
  requests,
  groups,
  isTrustedHere,
  answerInGroup,
  trustPublisher,
  stopTrusting,
}: ReleaseRequests) {
  // One moment for all groups, so their relative times are reckoned alike.
  const now = useCurrentTime(60000);

  return (
    <QueryView
      query={requests}
      errorMessage="Не удалось загрузить запросы"
      waitingDelay={0}
      errorStyle={styles.error}
    >
      {() =>
        groups.length > 0 ? (
          groups.map((group) => (
            <PublisherGroup
              key={group.publisher.id}
              group={group}
              now={now}
              isTrusted={isTrustedHere(group.publisher.id)}
              onAnswer={answerInGroup}
              onTrust={() => trustPublisher(group.publisher, group.requests)}
              onUndoTrust={() => stopTrusting(group.publisher.id)}
            />
          ))
        ) : (
          <QuietEmpty
            icon={MusicAlbumSolidIcon}
            title="Новых запросов нет"
            text="Когда другой артист укажет вас в своём релизе, запрос появится здесь"
          />
        )
      }
    </QueryView>
  );
}

/**
 * Lists accepted and declined requests together, each with a button for the opposite answer. The
 * caller leaves this part out when there are none, so it has no empty state.
 */
function AnsweredRequests({ answered, changeAnswer }: ReleaseRequests) {
  return (
    <Section
      note="чужие релизы с вами"
      hint="Можно убрать релиз из профиля или вернуть отклонённый"
    >
      <FramedGroup>
        {answered.map((request) => {
          const { id, release, publisher } = request;
          // Text, label, icon and action all follow from this one value. An accepted release
          // offers «Убрать» and sends false; a declined one offers «Показать» and sends true.
          const isShown = request.status === 'accepted';
          return (
            <CompactRow
              key={id}
              thumb={
                <ReleaseCover imageKey={release.coverKey} size={THUMB_SIZE} radius={RADIUS.sm} />
              }
              title={release.name}
              meta={`${publisher.name} · ${isShown ? 'в профиле' : 'отклонён'}`}
              actionLabel={isShown ? 'Убрать' : 'Показать'}
              actionIcon={isShown ? EyeClosedIcon : EyeOpenIcon}
              onAction={() => changeAnswer(request, !isShown)}
            />
          );
        })}
      </FramedGroup>
    </Section>
  );
}

/** Failed to load, and hasn't come since: also while it is being tried again. */
const isMissing = ({ data, errorUpdateCount }: UseQueryResult<unknown>) =>
  data === undefined && errorUpdateCount > 0;

/**
 * Lists the publishers trusted already, each with a button to be asked again. The section comes
 * and goes with its contents, heading included.
 */
function TrustedPublishers({ requests, trusted, trustedProfiles, stopTrusting }: ReleaseRequests) {
  // One notice is enough when both lists failed: its "Повторить" loads both.
  const isNoticeNeeded = isMissing(trusted) && !isMissing(requests);
  // An empty list hides the section, and so does one still on its first load. The exception is a
  // list that failed while the requests didn't: the section then appears with no rows, so that the
  // error has a place to stand.
  if (trustedProfiles.length === 0 && !isNoticeNeeded) return null;

  return (
    <Section
      note="всегда показывать"
      hint="Релизы этих пользователей появляются в профиле без вопросов"
    >
      <QueryView
        query={trusted}
        errorMessage="Не удалось загрузить список"
        errorStyle={styles.error}
      >
        {() => (
          <FramedGroup>
            {trustedProfiles.map(({ id, name, slug, avatarUrl }) => (
              <CompactRow
                key={id}
                thumb={<UserAvatar name={name} imageKey={avatarUrl} size={THUMB_SIZE} />}
                title={name}
                meta={slug ? `@${slug}` : 'Закрытый профиль'}
                actionLabel="Спрашивать снова"
                actionIcon={UndoSolidIcon}
                onAction={() => stopTrusting(id)}
              />
            ))}
          </FramedGroup>
        )}
      </QueryView>
    </Section>
  );
}

const styles = StyleSheet.create({
  // The page has the gutter already.
  error: { paddingHorizontal: 0 },
});
