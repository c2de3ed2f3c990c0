/*
 * Chooses what the verification screen shows from the status of the application. Approved and
 * pending applications get a centred status with a privacy link below and no form; anything else
 * gets the hero followed by the form. The hero is shared by all branches and differs only in its
 * tone and texts, while the user id and the rejected application go on to the form.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { PrivacyLink } from '@/modules/verification/components/privacy-link';
import { VerificationForm } from '@/modules/verification/components/verification-form';
import {
  VerificationHero,
  type VerificationHeroProps,
} from '@/modules/verification/components/verification-hero';
import { describePending } from '@/modules/verification/lib/describe-pending';
import type { VerificationApplication } from '@/modules/verification/lib/verification-api';
import type { ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { LockSolidIcon } from '@/shared/ui/icons/lock-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';

/**
 * The const assertion keeps the tone a literal type instead of a plain string, which spreading the
 * object into the hero's props depends on.
 */
const REJECTED = {
  tone: 'rejected',
  title: 'Заявка отклонена',
  description: 'Проверьте причину и отправьте повторно',
} as const;

const NOT_FILED = {
  tone: 'none',
  title: 'Верификация аккаунта',
  description: 'Подайте заявку на верификацию для получения всех возможностей платформы',
} as const;

type VerificationContentProps = {
  verification: VerificationApplication | null;
  userId: string | undefined;
  avatar: ImageRef | null;
};

/** What became of the application, and the form while one may be filed. */
export function VerificationContent({ verification, userId, avatar }: VerificationContentProps) {
  const router = useRouter();

  // A missing application has an undefined status and so falls to the default branch.
  switch (verification?.status) {
    case 'approved':
      return (
        <StatusOnly
          tone="approved"
          avatar={avatar}
          title="Аккаунт верифицирован"
          description="Всё готово, можно загружать релизы."
        >
          <PillAction
            tone="accent"
            label="Создать релиз"
            isInline
            onPress={() => router.push('/release-editor/new')}
            style={styles.action}
          />
        </StatusOnly>
      );
    // The submission time is used only here, to word the description of the wait.
    case 'pending':
      return (
        <StatusOnly
          tone="pending"
          avatar={avatar}
          title="Заявка на рассмотрении"
          description={describePending(verification.created_at)}
        />
      );
    // Catches a null application, a rejected one and any status not named above, so an unknown
    // status also leads to the form.
    default: {
      // One value steers both parts: when set, the hero shows the rejection texts and the form
      // receives the application; when null, both treat the user as not having filed.
      const rejection = verification?.status === 'rejected' ? verification : null;
      return (
        <View style={styles.withForm}>
          <VerificationHero avatar={avatar} {...(rejection ? REJECTED : NOT_FILED)} />
          <VerificationForm userId={userId} rejection={rejection} />
        </View>
      );
    }
  }
}

/** Nothing is left to fill in: the status stands in the middle of the screen. */
function StatusOnly(hero: VerificationHeroProps) {
  // The hero's props are passed on whole, children included, which is how the release button of
  // the approved state gets inside it.
  const { composerFaint } = usePalette();
  return (
    <View style={styles.statusOnly}>
      <View style={styles.middle}>
        <VerificationHero {...hero} />
      </View>
      <View style={styles.footer}>
        <LockSolidIcon size={12} color={composerFaint} />
        <PrivacyLink />
      </View>
    </View>
  );
}

/**
 * The middle takes all height above the footer, so the status is centred in what is left and the
 * footer rests at the bottom. This works only when the parent gives the view a height to fill.
 */
const styles = StyleSheet.create({
  action: { marginTop: SPACE.xs },
  withForm: { gap: SPACE.xxl },
  statusOnly: { flex: 1 },
  middle: { flex: 1, justifyContent: 'center', paddingBottom: SPACE.xl },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    paddingVertical: SPACE.md,
  },
});
