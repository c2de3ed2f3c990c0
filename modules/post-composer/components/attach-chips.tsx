import { StyleSheet, View } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { ReleaseStackIcon } from '@/shared/ui/icons/release-stack-icon';
import { SmartLinkIcon } from '@/shared/ui/icons/smart-link-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';

type AttachChipsProps = {
  isDisabled: boolean;
  onPickSmartLink: () => void;
  onPickRelease: () => void;
};

export const AttachChips = ({ isDisabled, onPickSmartLink, onPickRelease }: AttachChipsProps) => (
  <View style={styles.row}>
    <QuietChip
      label="Смартлинк"
      icon={SmartLinkIcon}
      isDisabled={isDisabled}
      onPress={onPickSmartLink}
    />
    <QuietChip
      label="Релиз"
      icon={ReleaseStackIcon}
      isDisabled={isDisabled}
      onPress={onPickRelease}
    />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: SPACE.sm } });
