/*
 * Shows the user's tariff in a framed group with a chip that leads to the shop. The query has four
 * outcomes, checked in a fixed order: failed, not loaded yet, no tariff, and a tariff. The last
 * two share the same head and check list, muted when there is no subscription. Facts and features
 * of a tariff are worked out by the helpers of `tariff-view`, so this code just lays them out.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useMyTariff } from '@/modules/payments/lib/payment-queries';
import { listTariffFacts, listTariffFeatures } from '@/modules/payments/lib/tariff-view';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { ArrowUpRightSolidIcon } from '@/shared/ui/icons/arrow-up-right-solid-icon';
import { CheckSolidIcon } from '@/shared/ui/icons/check-solid-icon';
import { LoadError } from '@/shared/ui/load-error';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { QuietFact } from '@/shared/ui/quiet-fact';
import { restOfRow } from '@/shared/ui/rest-of-row';
import { useWordRoom } from '@/shared/ui/whole-words';

const TITLE = 'Тариф';

export function TariffGroup() {
  const styles = useThemedStyles();
  const router = useRouter();
  const { data: tariff, isError, error } = useMyTariff();
  const openShop = () => router.push('/shop');

  // Checked first, because a failed first load also leaves the data undefined and would otherwise
  // look like endless waiting.
  if (isError) {
    return (
      <FramedGroup title={TITLE}>
        <LoadError error={error} fallbackMessage="Ошибка загрузки тарифа" style={styles.error} />
      </FramedGroup>
    );
  }
  // Undefined means that no answer has come yet, while null below is an answer: there is no
  // tariff. The strict comparisons keep the two apart; a loose `== null` here would leave a user
  // without a subscription looking at the dots.
  if (tariff === undefined) {
    return (
      <FramedGroup title={TITLE}>
        <AppText variant="contentName" style={[styles.row, styles.waiting]}>
          …
        </AppText>
      </FramedGroup>
    );
  }
  // The two features are fixed examples of what a subscription gives, drawn in faint colours so
  // they don't read as already active.
  if (tariff === null) {
    return (
      <FramedGroup title={TITLE}>
        <TariffHead name="Нет подписки" meta={null} actionLabel="Выбрать" onAction={openShop} />
        <CheckList isMuted items={['Безлимитные релизы', 'Приоритетная модерация']} />
      </FramedGroup>
    );
  }
  // May come out empty, and then the check list is skipped, as its padded row would leave a blank
  // gap in the frame.
  const features = listTariffFeatures(tariff);
  return (
    <FramedGroup title={TITLE}>
      <TariffHead
        name={tariff.name}
        meta={tariff.description ?? 'Тариф активен'}
        actionLabel="Улучшить"
        onAction={openShop}
      />
      <View style={[styles.row, styles.lines]}>
        {listTariffFacts(tariff).map((fact) => (
          <QuietFact key={fact.label} {...fact} />
        ))}
      </View>
      {features.length > 0 ? <CheckList items={features} /> : null}
    </FramedGroup>
  );
}

type TariffHeadProps = {
  name: string;
  /**
   * Null or an empty string draws no second line. A tariff with a missing description gets the
   * default text from the caller, but an empty one passes through `??` and ends up hidden here.
   */
  meta: string | null;
  actionLabel: string;
  onAction: () => void;
};

function TariffHead({ name, meta, actionLabel, onAction }: TariffHeadProps) {
  const styles = useThemedStyles();
  // The hook has to run on every render, so a missing text is measured as an empty string instead
  // of skipping the call. The name isn't measured because it may be cut to one line, while the
  // description has no line limit. The result sets the room of the text column, and the wrapping
  // row can put the chip below it.
  const metaRoom = useWordRoom([meta ?? ''], 'composerChip');
  return (
    <View style={[styles.row, styles.head]}>
      <View style={[styles.names, restOfRow(metaRoom)]}>
        <AppText variant="contentName" numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
        {meta ? (
          <AppText variant="composerChip" style={styles.meta}>
            {meta}
          </AppText>
        ) : null}
      </View>
      <QuietChip label={actionLabel} icon={ArrowUpRightSolidIcon} isInline onPress={onAction} />
    </View>
  );
}

/**
 * The text of an item is also its React key, so the items must not repeat within one list.
 */
function CheckList({ items, isMuted = false }: { items: string[]; isMuted?: boolean }) {
  const styles = useThemedStyles();
  return (
    <View style={[styles.row, styles.lines]}>
      {items.map((item) => (
        <View key={item} style={styles.check}>
          <CheckSolidIcon size={12} color={isMuted ? styles.faint.color : styles.accent.color} />
          <AppText variant="dialogText" style={isMuted ? styles.mutedItem : styles.item}>
            {item}
          </AppText>
        </View>
      ))}
    </View>
  );
}

/**
 * `faint` and `accent` are never applied as styles: they carry theme colours to the icons, which
 * take a colour as a prop. `flexShrink` on the item texts lets a long one wrap beside its check
 * mark instead of running out of the row.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: { paddingVertical: SPACE.md + SPACE.xxs, paddingHorizontal: SPACE.lg },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.md },
  names: { gap: SPACE.xxs },
  name: { color: palette.contentText },
  meta: { color: palette.composerFaint },
  waiting: { color: palette.contentMuted },
  lines: { gap: SPACE.sm },
  check: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm + SPACE.xxs },
  item: { flexShrink: 1, color: palette.contentBody },
  mutedItem: { flexShrink: 1, color: palette.composerQuiet },
  faint: { color: palette.composerFaint },
  accent: { color: palette.handwriting },
  error: { paddingBottom: SPACE.lg, paddingHorizontal: SPACE.lg },
}));
