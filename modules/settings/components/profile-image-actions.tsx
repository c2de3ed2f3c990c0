/*
 * Shows two chips side by side that start a change of the cover and of the avatar. Each chip takes
 * its busy state and its action from the ProfileImageChange passed in, so nothing is stored here,
 * and one image can upload while the other chip stays ready.
 */
import { StyleSheet, View } from 'react-native';

import type { ProfileImageChange } from '@/modules/settings/lib/use-profile-image-change';
import { SPACE } from '@/shared/theme/tokens';
import { ImageMountainSolidIcon } from '@/shared/ui/icons/image-mountain-solid-icon';
import { SquareUserSolidIcon } from '@/shared/ui/icons/square-user-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';

type ProfileImageActionsProps = {
  avatar: ProfileImageChange;
  cover: ProfileImageChange;
  /**
   * The two flags choose only between the "add" and "change" labels; the press does the same in
   * both cases.
   */
  hasAvatar: boolean;
  hasCover: boolean;
};

export function ProfileImageActions({
  avatar,
  cover,
  hasAvatar,
  hasCover,
}: ProfileImageActionsProps) {
  return (
    <View style={styles.row}>
      <QuietChip
        label={hasCover ? 'Изменить фон' : 'Добавить фон'}
        icon={ImageMountainSolidIcon}
        maxLines={2}
        isBusy={cover.isUploading}
        onPress={() => void cover.change()}
      />
      <QuietChip
        label={hasAvatar ? 'Изменить аватар' : 'Добавить аватар'}
        icon={SquareUserSolidIcon}
        maxLines={2}
        isBusy={avatar.isUploading}
        onPress={() => void avatar.change()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: SPACE.sm } });
