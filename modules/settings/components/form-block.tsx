/*
 * Lays out one titled group of a form: a heading line with an optional element at its far end, and
 * the content below.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { GroupTitle } from '@/shared/ui/group-title';

type FormBlockProps = {
  title: string;
  /** Stands at the end of the title's line. */
  trailing?: ReactNode;
  /**
   * Placed straight into the block's column, so each top-level child is set apart by the same gap
   * as the heading.
   */
  children: ReactNode;
};

/**
 * Without `trailing` its wrapper is left out as well. When the line is too narrow for both, the
 * wrapper drops below the title.
 */
export const FormBlock = ({ title, trailing, children }: FormBlockProps) => (
  <View style={styles.block}>
    <View style={styles.head}>
      <GroupTitle title={title} />
      {trailing ? <View style={styles.trailing}>{trailing}</View> : null}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  block: { gap: SPACE.md },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.sm,
  },
  trailing: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
});
