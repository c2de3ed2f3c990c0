/*
 * Binds the file picker to the form's `artworkUrl`. A picked file goes to `choose` from the
 * `artwork` prop, while the preview reads the form's value and removal writes null to it. While
 * the artwork is busy, a spinner takes the preview's place.
 */
import { useController } from 'react-hook-form';
import { ActivityIndicator } from 'react-native';

import { LinkCover } from '@/modules/smart-links/components/link-cover';
import type { LinkArtwork } from '@/modules/smart-links/lib/use-link-artwork';
import { useLinkForm } from '@/modules/smart-links/lib/use-link-form';
import { usePalette } from '@/shared/theme/appearance';
import { RADIUS } from '@/shared/theme/tokens';
import { FilePickField } from '@/shared/ui/file-pick-field';
import { ImagePlusIcon } from '@/shared/ui/icons/image-plus-icon';

/**
 * Used for both the empty and the filled state, so the advice stays put once a cover is there.
 */
const HINT = 'По обложке соберётся фон страницы — начните с неё.';
const PREVIEW_SIZE = 48;

export function ArtworkField({ artwork }: { artwork: LinkArtwork }) {
  const { accent } = usePalette();
  const { control } = useLinkForm();
  const { field } = useController({ control, name: 'artworkUrl' });
  // Being busy counts as having a file even with no value yet, so a first upload shows its
  // progress at once. It also withholds `onRemove`, so the value can't be cleared from here while
  // work is under way.
  const { isBusy, choose } = artwork;

  return (
    <FilePickField
      icon={ImagePlusIcon}
      title="Загрузить обложку"
      hint={HINT}
      file={
        field.value || isBusy
          ? {
              name: 'Заменить файл',
              hint: HINT,
              preview: isBusy ? (
                <ActivityIndicator color={accent} />
              ) : (
                <LinkCover artworkUrl={field.value} size={PREVIEW_SIZE} radius={RADIUS.md} />
              ),
            }
          : null
      }
      onPick={choose}
      onRemove={field.value && !isBusy ? () => field.onChange(null) : undefined}
    />
  );
}
