/*
 * Builds the blocks of a settings page: a section frames its rows, and both kinds of row share one
 * inner layout of icon, texts, accessory and trailing element. `SettingsRow` takes its shape from
 * `onPress`: with it the whole row is a button, without it a line that can wrap. The rows keep no
 * state of their own: a toggle row shows `isEnabled` and asks for a change through `onChange`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Switch, useWindowDimensions, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { ChevronRightSolidIcon } from '@/shared/ui/icons/chevron-right-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { restOfRow } from '@/shared/ui/rest-of-row';

/** Where the button of a row leaves less for its texts, it goes below them. */
const TEXT_ROOM = 128;

type SettingsSectionProps = {
  title?: string;
  gutter?: number;
  children?: ReactNode;
};

export function SettingsSection({
  title,
  gutter = CONTENT_GUTTER,
  children,
}: SettingsSectionProps) {
  return (
    <FramedGroup title={title} style={{ paddingHorizontal: gutter }}>
      {children}
    </FramedGroup>
  );
}

type RowContentProps = {
  icon: IconView;
  title: string;
  /** A second line: the current value, a state or an explanation. */
  meta?: string | null;
  /**
   * Colours `meta` alone, so it has no effect without one.
   */
  isMetaWarning?: boolean;
  /**
   * `danger` recolours the icon and the title, and takes the default chevron away from a row that
   * is a button.
   */
  tone?: 'default' | 'danger';
  /**
   * Stands between the texts and the trailing element, and holds `meta` to one line.
   */
  accessory?: ReactNode;
  trailing?: ReactNode;
};

/**
 * `textRoom` decides how the texts get their width. Without it they take what is left in a row
 * that doesn't wrap; a number goes to `restOfRow`, for a row whose trailing element may go below.
 */
function RowContent({
  icon: Icon,
  title,
  meta,
  isMetaWarning = false,
  tone = 'default',
  accessory,
  trailing,
  textRoom,
}: RowContentProps & { textRoom?: number }) {
  const palette = usePalette();
  // Any scale above 1, say 1.15, allows the title two lines; at 1 or less it gets one.
  const { fontScale } = useWindowDimensions();
  const isDanger = tone === 'danger';

  return (
    <>
      <Icon size={18} color={isDanger ? palette.danger : palette.composerQuiet} />
      <View style={[styles.texts, textRoom === undefined ? styles.rest : restOfRow(textRoom)]}>
        <AppText
          variant="contentName"
          // Larger text leaves too little of some titles.
          numberOfLines={fontScale > 1 ? 2 : 1}
          style={{ color: isDanger ? palette.danger : palette.contentText }}
        >
          {title}
        </AppText>
        {meta ? (
          <AppText
            variant="composerChip"
            numberOfLines={accessory ? 1 : undefined}
            style={{ color: isMetaWarning ? palette.warning : palette.coverTextFaint }}
          >
            {meta}
          </AppText>
        ) : null}
      </View>
      {accessory}
      {trailing}
    </>
  );
}

type SettingsRowProps = {
  /** Makes the row a button. */
  onPress?: () => void;
  /**
   * Matters only together with `onPress`.
   */
  isDisabled?: boolean;
  /** What the accessory says to a screen reader. */
  accessoryLabel?: string | null;
  /** Stands below a row that is no button. */
  children?: ReactNode;
} & RowContentProps;

export function SettingsRow({
  onPress,
  isDisabled = false,
  accessoryLabel,
  children,
  trailing,
  ...content
}: SettingsRowProps) {
  const palette = usePalette();
  const { fontScale } = useWindowDimensions();

  // The line itself is no `Pressable`, so a button given as `trailing` isn't nested in another.
  // The room for the texts grows with the font: 128 at a scale of 1, 192 at 1.5.
  if (!onPress) {
    return (
      <View>
        <View style={[styles.row, styles.wrapping]}>
          <RowContent
            {...content}
            textRoom={TEXT_ROOM * fontScale}
            trailing={trailing && <View style={styles.end}>{trailing}</View>}
          />
        </View>
        {children}
      </View>
    );
  }

  // Stands in when `trailing` is null or undefined; a `trailing` of `false` leaves the end of the
  // row empty.
  const chevron =
    content.tone === 'danger' ? null : (
      <ChevronRightSolidIcon size={12} color={palette.composerQuiet} />
    );
  // The name is joined from the parts that exist: the title `Язык` with the meta `Русский` and no
  // accessory label gives `Язык, Русский`. Without the filter, a missing part would leave a stray
  // comma.
  return (
    <Pressable
      role="button"
      aria-label={[content.title, content.meta, accessoryLabel].filter(Boolean).join(', ')}
      disabled={isDisabled}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.row,
        pressed && { backgroundColor: palette.neutralFillPressed },
        isDisabled && { opacity: palette.disabledOpacity },
      ]}
    >
      <RowContent {...content} trailing={trailing ?? chevron} />
    </Pressable>
  );
}

type SettingsToggleRowProps = {
  isEnabled: boolean;
  /**
   * Gets the wanted state, not the current one.
   */
  onChange: (isEnabled: boolean) => void;
  isDisabled?: boolean;
} & Omit<RowContentProps, 'trailing'>;

export function SettingsToggleRow({
  isEnabled,
  onChange,
  isDisabled = false,
  ...content
}: SettingsToggleRowProps) {
  const palette = usePalette();

  // The row and the switch report through the same `onChange`: the row passes the opposite of
  // `isEnabled`, the switch its own new value. `meta` is spoken as a hint, and `||` turns null or
  // an empty string into no hint. When disabled, the switch alone fades.
  return (
    <Pressable
      role="switch"
      aria-label={content.title}
      accessibilityHint={content.meta || undefined}
      aria-checked={isEnabled}
      disabled={isDisabled}
      onPress={() => onChange(!isEnabled)}
      style={({ pressed }) => [
        styles.row,
        pressed && { backgroundColor: palette.neutralFillPressed },
      ]}
    >
      <RowContent
        {...content}
        trailing={
          // The row speaks for the switch and takes the keyboard's presses. In colours of its own
          // the platform's switch looks the same when it is disabled.
          <View aria-hidden style={isDisabled && { opacity: palette.disabledOpacity }}>
            <Switch
              value={isEnabled}
              disabled={isDisabled}
              focusable={false}
              thumbColor={palette.onCoverShade}
              trackColor={{ false: palette.checkboxBorder, true: palette.accent }}
              onValueChange={onChange}
            />
          </View>
        }
      />
    </Pressable>
  );
}

/**
 * Rows have a minimum height, so a second line or larger text makes them taller instead of being
 * cut.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 60,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.md,
  },
  wrapping: { flexWrap: 'wrap', rowGap: SPACE.sm },
  // At the right edge below the texts too.
  end: { marginLeft: 'auto' },
  texts: { gap: 2 },
  rest: { flex: 1 },
});
