import type { Href } from 'expo-router';
import { Pressable, View } from 'react-native';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { useAccountSummary } from '@/modules/cabinet/lib/use-account-summary';
import { formatRubles } from '@/modules/payments/lib/payment-format';
import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import { useSignOut } from '@/modules/session/lib/use-sign-out';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE, TOUCH_TARGET } from '@/shared/theme/tokens';
import { ActionTile } from '@/shared/ui/action-tile';
import { AppText } from '@/shared/ui/app-text';
import { FloatingSheet } from '@/shared/ui/floating-sheet';
import { Handwriting, toNote } from '@/shared/ui/handwriting';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { ChevronRightSolidIcon } from '@/shared/ui/icons/chevron-right-solid-icon';
import { CircleUserSolidIcon } from '@/shared/ui/icons/circle-user-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { LeaveEditorDialog } from '@/shared/ui/leave-editor-dialog';
import { ProfileAvatar } from '@/shared/ui/profile-avatar';

/**
 * The parent owns the open state; the sheet asks to be closed through `onClose` and keeps no flag
 * of its own.
 */
export function ProfileMenuSheet({ onClose }: { onClose: () => void }) {
  const styles = useThemedStyles();
  const openInTab = useOpenInTab();
  // Missing values are treated differently. The tariff note waits for loading to end, so "Нет
  // тарифа" doesn't flash up before the answer, and an empty name counts as no tariff. The
  // pseudonym falls back on null or undefined, but an empty string would be shown as it is. An
  // empty email takes no line.
  const account = useAccountSummary();
  // Being blocked removes the profile tile; the messenger tile stays. Without a public slug the
  // profile tile opens the public profile settings instead.
  const { isBlocked } = useCommunityAccess();
  // `leaving` gathers the remaining fields of the hook, which drive the dialog: whether it is
  // asking, and the answers to leave or stay. The button is disabled while signing out, so a
  // second press can't start it again.
  const { isSigningOut, signOut, ...leaving } = useSignOut();

  // Compared with null, not by truthiness, so that a balance of 0 is formatted as an amount and
  // the dots mean an unknown one. The label uses this string as it is, while the visible text
  // swaps its spaces for no-break ones to keep the amount in one piece.
  const balance = account.availableBalance === null ? '…' : formatRubles(account.availableBalance);

  const open = (target: Href) => {
    // Without this the menu would stay mounted in the header, as opening a target doesn't reset
    // the parent's state.
    onClose();
    openInTab(target);
  };

  // `accessible` on the identity block makes a screen reader take the picture, tariff, name and
  // email as one element.
  return (
    <FloatingSheet accessibilityLabel="Профиль" onClose={onClose}>
      <View accessible style={styles.identity}>
        <ProfileAvatar avatar={account.avatar} size={72} />
        <View style={styles.names}>
          {!account.isTariffLoading && (
            <View>
              <Handwriting
                variant="profileNote"
                color={account.tariffName ? styles.note.color : styles.faintText.color}
              >
                {toNote(account.tariffName || 'Нет тарифа')}
              </Handwriting>
            </View>
          )}
          <AppText variant="endTitle" numberOfLines={1} style={styles.text}>
            {account.pseudonym ?? 'Пользователь'}
          </AppText>
          {account.email ? (
            <AppText variant="dialogText" numberOfLines={1} style={styles.faintText}>
              {account.email}
            </AppText>
          ) : null}
        </View>
      </View>
      <Pressable
        role="button"
        aria-label={`Баланс, ${balance}`}
        onPress={() => open('/payments')}
        style={({ pressed }) => [styles.balance, pressed && styles.pressed]}
      >
        <View style={styles.balanceTexts}>
          <Handwriting variant="sectionNote" color={styles.note.color} isTilted={false}>
            баланс
          </Handwriting>
          <AppText variant="priceValue" numberOfLines={1} style={styles.text}>
            {balance.replaceAll(' ', '\u00A0')}
          </AppText>
        </View>
        <ChevronRightSolidIcon size={12} color={styles.icon.color} />
        <InnerStroke color={styles.balanceEdge.color} radius={RADIUS.lg} />
      </Pressable>
      <View style={styles.tiles}>
        {!isBlocked && (
          <ActionTile
            icon={CircleUserSolidIcon}
            label="Мой профиль"
            onPress={() =>
              open(
                account.publicSlug
                  ? getProfileHref(account.publicSlug)
                  : '/settings/public-profile',
              )
            }
          />
        )}
        <ActionTile icon={ChatSolidIcon} label="Мессенджер" onPress={() => open('/messenger')} />
      </View>
      <Pressable
        role="button"
        disabled={isSigningOut}
        onPress={signOut}
        style={({ pressed }) => [styles.signOut, pressed && styles.pressedSignOut]}
      >
        <AppText variant="dialogQuietAction" tone="danger">
          {isSigningOut ? 'Выходим…' : 'Выйти'}
        </AppText>
      </Pressable>
      {leaving.isAsking ? (
        <LeaveEditorDialog onLeave={leaving.leave} onStay={leaving.stay} />
      ) : null}
    </FloatingSheet>
  );
}

/**
 * The balance card's radius is also passed to its InnerStroke, so the two have to change together.
 * The names stretch across the sheet although their column centres its children, which gives long
 * names the full width before they are cut.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  identity: { alignItems: 'center', gap: SPACE.md, paddingTop: SPACE.xs },
  names: { alignSelf: 'stretch', alignItems: 'center' },
  note: { color: palette.handwriting },
  text: { color: palette.contentText },
  faintText: { color: palette.composerFaint },
  icon: { color: palette.composerQuiet },
  pressed: { backgroundColor: palette.neutralFillPressed },
  balance: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.md,
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
  },
  balanceTexts: { flex: 1 },
  balanceEdge: { color: palette.composerEdge },
  tiles: { flexDirection: 'row', gap: SPACE.sm },
  signOut: { minHeight: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
  pressedSignOut: { opacity: 0.6 },
}));
