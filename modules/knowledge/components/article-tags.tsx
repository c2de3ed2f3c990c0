/*
 * Draws the tags of an article as a wrapping row of colored dots with names.
 */
import { StyleSheet, View } from 'react-native';

import type { KnowledgeTag } from '@/shared/api/generated/endpoints/knowledge/knowledge';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { StatusDot } from '@/shared/ui/status-dot';

/**
 * Takes 3, 4, 6 or 8 digits after the hash, in either case: `#abc` passes, `abc` and `#abcde`
 * don't and get the quiet palette color.
 */
const HEX_COLOR = /^#(?:[\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i;

export function ArticleTags({ tags }: { tags: readonly KnowledgeTag[] }) {
  // An empty row would still take up a `gap` in the parent.
  if (tags.length === 0) return null;
  return (
    <View style={styles.tags}>
      {tags.map((tag) => (
        <KnowledgeTagChip key={tag.id} tag={tag} />
      ))}
    </View>
  );
}

function KnowledgeTagChip({ tag: { name, color } }: { tag: KnowledgeTag }) {
  const { composerQuiet } = usePalette();
  return <StatusDot label={name} color={HEX_COLOR.test(color) ? color : composerQuiet} />;
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.md, rowGap: SPACE.xs },
});
