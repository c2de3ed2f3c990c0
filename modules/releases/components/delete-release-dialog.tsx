import { useEffect, useEffectEvent } from 'react';

import { useGoBack } from '@/modules/navigation/lib/use-go-back';
import { useDeleteRelease, useForgetRelease } from '@/modules/releases/lib/release-commands';
import type { ReleaseDialogProps } from '@/modules/releases/lib/release-dialog-kind';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import { CommandDialog } from '@/shared/ui/command-dialog';

export function DeleteReleaseDialog({ release, onClose }: ReleaseDialogProps) {
  const goBack = useGoBack();
  const deletion = useDeleteRelease(release.id);
  const forgetRelease = useEffectEvent(useForgetRelease(release.id));

  const { isDone } = deletion;
  useEffect(() => {
    if (!isDone) return;
    // Only once the screen has gone: as long as it shows the release, it would ask for it again.
    return () => forgetRelease();
  }, [isDone]);

  return (
    <CommandDialog
      command={deletion}
      note="Действие необратимо"
      title="Удалить релиз?"
      text="Это действие нельзя отменить. Релиз и все связанные файлы (обложка и аудиофайлы) будут безвозвратно удалены из базы данных и хранилища."
      subject={getReleaseTitle(release)}
      subjectTone="danger"
      confirmLabel="Удалить"
      confirmingLabel="Удаление…"
      confirmVariant="softDanger"
      success={{
        title: 'Релиз успешно удален',
        text: 'Релиз и все связанные файлы были безвозвратно удалены.',
      }}
      onDone={goBack}
      onClose={onClose}
    />
  );
}
