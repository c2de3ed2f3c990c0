import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { CompactRow } from '@/modules/release-requests/components/compact-row';
import { PublisherGroup } from '@/modules/release-requests/components/publisher-group';
import { Section } from '@/modules/release-requests/components/section';
import { useReleaseRequests } from '@/modules/release-requests/lib/release-requests-queries';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { usePalette } from '@/shared/theme/appearance';
import { CONTENT_GUTTER, RADIUS, SPACE } from '@/shared/theme/tokens';
import { useBottomInset } from '@/shared/ui/bottom-inset';
import { FramedGroup } from '@/shared/ui/framed-group';
import { EyeClosedIcon } from '@/shared/ui/icons/eye-closed-icon';
import { EyeOpenIcon } from '@/shared/ui/icons/eye-open-icon';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { UndoSolidIcon } from '@/shared/ui/icons/undo-solid-icon';
import { LoadError } from '@/shared/ui/load-error';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { UserAvatar } from '@/shared/ui/user-avatar';

const THUMB_SIZE = 40;

type ReleaseRequests = ReturnType<typeof useReleaseRequests>;

export function ReleaseRequestsScreen() {
  const bottomInset = useBottomInset();
  const releaseRequests = useReleaseRequests();
  const { pending, answered, trustedProfiles } = releaseRequests;

  return (
    <CabinetScreen title="Релизы" isSectionHeader>
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: bottomInset + SPACE.xxl }]}
      >
        <Section
          note={pending.length > 0 ? `запросы · ${pending.length}` : 'запросы'}
          hint="Другие пользователи указали вас в своих релизах. Принятый релиз появится в вашем профиле. «Всегда показывать» покажет и этот релиз, и все следующие от этого человека."
        >
          <WaitingRequests {...releaseRequests} />
        </Section>
        {answered.length > 0 && <AnsweredRequests {...releaseRequests} />}
        {trustedProfiles.length > 0 && <TrustedPublishers {...releaseRequests} />}
      </ScrollView>
    </CabinetScreen>
  );
}

function WaitingRequests({
  requests,
  groups,
  isTrustedHere,
  answerInGroup,
  trustPublisher,
  stopTrusting,
}: ReleaseRequests) {
  const { accent } = usePalette();
  const now = useCurrentTime(60000);

  if (requests.isError) {
    return (
      <LoadError
        error={requests.error}
        fallbackMessage="Не удалось загрузить запросы"
        onRetry={requests.refetch}
        style={styles.error}
      />
    );
  }
  if (!requests.data) return <ActivityIndicator color={accent} style={styles.spinner} />;
  if (groups.length === 0) {
    return (
      <QuietEmpty
        icon={MusicAlbumSolidIcon}
        title="Новых запросов нет"
        text="Когда другой артист укажет вас в своём релизе, запрос появится здесь"
      />
    );
  }
  return groups.map((group) => (
    <PublisherGroup
      key={group.publisher.id}
      group={group}
      now={now}
      isTrusted={isTrustedHere(group.publisher.id)}
      onAnswer={answerInGroup}
      onTrust={() => trustPublisher(group.publisher, group.requests)}
      onUndoTrust={() => stopTrusting(group.publisher.id)}
    />
  ));
}

function AnsweredRequests({ answered, changeAnswer }: ReleaseRequests) {
  return (
    <Section
      note="чужие релизы с вами"
      hint="Можно убрать релиз из профиля или вернуть отклонённый"
    >
      <FramedGroup>
        {answered.map((request) => {
          const { id, release, publisher } = request;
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

function TrustedPublishers({ trustedProfiles, stopTrusting }: ReleaseRequests) {
  return (
    <Section
      note="всегда показывать"
      hint="Релизы этих пользователей появляются в профиле без вопросов"
    >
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
    </Section>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.xxl, paddingTop: SPACE.lg, paddingHorizontal: CONTENT_GUTTER },
  // The page has the gutter already.
  error: { paddingHorizontal: 0 },
  spinner: { marginVertical: SPACE.xxl },
});
