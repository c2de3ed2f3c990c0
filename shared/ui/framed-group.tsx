/*
 * Stacks an optional title over a rounded card of rows. The stroke comes last in the card, so that
 * it is drawn over the rows' own fills.
 */
import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { RADIUS } from '@/shared/theme/tokens';
import { GROUP_TITLE_GAP, GroupTitle } from '@/shared/ui/group-title';
import { InnerStroke } from '@/shared/ui/inner-stroke';

type FramedGroupProps = {
  title?: string;
  style?: StyleProp<ViewStyle>;
  /** The rows. A line parts each from the next; empty ones are left out. */
  children?: ReactNode;
};

/**
 * `toArray` drops null and booleans and keys each element by its place: of A, null, B the one line
 * lies above B, and B keeps its key and state if the null becomes a row. A fragment counts as one
 * row.
 */
export function FramedGroup({ title, style, children }: FramedGroupProps) {
  const palette = usePalette();
  return (
    <View style={[styles.group, style]}>
      {title ? <GroupTitle title={title} /> : null}
      <View style={[styles.card, { backgroundColor: palette.framedFill }]}>
        {Children.toArray(children).map((row, index) => (
          <Fragment key={isValidElement(row) ? row.key : index}>
            {index > 0 ? (
              <View style={[styles.separator, { backgroundColor: palette.contentSeparator }]} />
            ) : null}
            {row}
          </Fragment>
        ))}
        <InnerStroke color={palette.composerEdge} radius={RADIUS.lg} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: GROUP_TITLE_GAP },
  card: { borderRadius: RADIUS.lg, overflow: 'hidden' },
  separator: { height: 1 },
});
