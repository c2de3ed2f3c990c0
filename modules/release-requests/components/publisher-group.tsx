/*
 * Draws one publisher's requests in a frame: who asks and when, then a block with buttons for each
 * request that still waits. Once none waits, a single line sums up the answers and, if the
 * publisher has been trusted, offers to undo that. Nothing is stored here: presses go up through
 * the callbacks, and the group comes back with changed statuses, which moves it from one form to
 * the other.
 */
import { View } from 'react-native';

import { PublisherName } from '@/modules/release-requests/components/publisher-name';
import {
  describeAnsweredGroup,
  describeRequest,
  getLatestRequestDate,
  isPending,
  type ReleaseRequestGroup,
} from '@/modules/release-requests/lib/release-requests';
import type { ReleaseRequest } from '@/shared/api/generated/endpoints/release-profiles/release-profiles';
import { formatRelativeTime } from '@/shared/lib/format-relative-time';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { CheckDoubleSolidIcon } from '@/shared/ui/icons/check-double-solid-icon';
import { CheckSolidIcon } from '@/shared/ui/icons/check-solid-icon';
import { UndoSolidIcon } from '@/shared/ui/icons/undo-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { PillRow } from '@/shared/ui/pill-row';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { UserAvatar } from '@/shared/ui/user-avatar';

type PublisherGroupProps = {
  /**
   * Holds the waiting requests and may also hold answered ones, from which the closing line is
   * made.
   */
  group: ReleaseRequestGroup;
  now: Date;
  /**
   * Matters only after the last request is answered: it picks the closing sentence and brings up
   * the undo button.
   */
  isTrusted: boolean;
  onAnswer: (request: ReleaseRequest, accept: boolean) => void;
  /**
   * Concerns the publisher, not one request, so it is told of none, whichever request's button was
   * pressed.
   */
  onTrust: () => void;
  onUndoTrust: () => void;
};

/** What one publisher asks for; once everything is answered, what has come of it. */
export function PublisherGroup({
  group: { publisher, requests },
  now,
  isTrusted,
  onAnswer,
  onTrust,
  onUndoTrust,
}: PublisherGroupProps) {
  const styles = useThemedStyles();
  const waiting = requests.filter(isPending);
  // A single waiting request needs no count, and the line then holds the time alone. From two on
  // the phrase goes first, in the form that the number asks for: «релиза ждут» for two, «релизов
  // ждут» for five.
  const waitingText =
    waiting.length > 1
      ? `${pluralizeRu(waiting.length, ['релиз ждёт', 'релиза ждут', 'релизов ждут'])} ответа · `
      : '';

  // The time is that of the latest request in the whole group, answered ones included, so
  // answering one doesn't change which request it is taken from. The blocks and the closing line
  // exclude each other, as the line needs an empty `waiting`.
  return (
    <FramedGroup>
      <View style={styles.line}>
        <UserAvatar name={publisher.name} imageKey={publisher.avatarUrl} size={32} />
        <View style={styles.texts}>
          <PublisherName publisher={publisher} />
          <AppText variant="composerChip" style={styles.quiet}>
            {waitingText + formatRelativeTime(getLatestRequestDate(requests), now)}
          </AppText>
        </View>
      </View>
      {waiting.map((request) => (
        <WaitingRequest
          key={request.id}
          request={request}
          onAnswer={(accept) => onAnswer(request, accept)}
          onTrust={onTrust}
        />
      ))}
      {waiting.length === 0 && (
        <View style={styles.line}>
          <CheckSolidIcon size={16} color={styles.check.color} />
          <AppText variant="composerChip" style={[styles.texts, styles.quiet]}>
            {`${describeAnsweredGroup(requests)} ${
              isTrusted
                ? `Следующие релизы ${publisher.name} появятся сразу`
                : 'О следующих спросим'
            }`}
          </AppText>
          {isTrusted && (
            <QuietChip label="Отменить" icon={UndoSolidIcon} isInline onPress={onUndoTrust} />
          )}
        </View>
      )}
    </FramedGroup>
  );
}

type WaitingRequestProps = {
  request: ReleaseRequest;
  onAnswer: (accept: boolean) => void;
  onTrust: () => void;
};

/**
 * One request with its three ways out: decline, accept, or trust the publisher. The first two come
 * back as false and true to a callback already bound to this request; the third acts on the group
 * around it.
 */
function WaitingRequest({ request, onAnswer, onTrust }: WaitingRequestProps) {
  const styles = useThemedStyles();
  const { release } = request;

  return (
    <View style={styles.request}>
      <View style={styles.release}>
        <ReleaseCover imageKey={release.coverKey} size={48} radius={RADIUS.sm} />
        <View style={styles.texts}>
          <AppText variant="contentNameSmall" numberOfLines={1} style={styles.name}>
            {release.name}
          </AppText>
          <AppText variant="composerChip" numberOfLines={1} style={styles.quiet}>
            {describeRequest(request)}
          </AppText>
        </View>
      </View>
      <PillRow>
        <PillAction tone="quiet" label="Отклонить" onPress={() => onAnswer(false)} />
        <PillAction tone="accent" label="Показать" onPress={() => onAnswer(true)} />
      </PillRow>
      <QuietChip
        label="Всегда показывать от этого артиста"
        icon={CheckDoubleSolidIcon}
        isInline
        onPress={onTrust}
      />
    </View>
  );
}

/**
 * `texts` takes the width that the picture or icon beside it leaves, which gives long names an
 * edge to be cut at. `check` is never used as a style: only its colour is read, for the icon.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, padding: SPACE.md },
  texts: { flex: 1, gap: SPACE.xxs },
  name: { color: palette.contentText },
  quiet: { color: palette.composerQuiet },
  check: { color: palette.handwriting },
  request: { gap: SPACE.md, padding: SPACE.md },
  release: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
}));
