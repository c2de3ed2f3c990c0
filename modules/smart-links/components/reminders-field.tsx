/*
 * Lets the user choose the channels for release-day reminders once the form has a release date,
 * and asks for the date until then. Each checkbox is bound to its own field of the surrounding
 * form, and the counts of those waiting come from a separate query.
 */
import { useController, useWatch } from 'react-hook-form';

import { useReminderCounts } from '@/modules/smart-links/lib/smart-link-editor-queries';
import { useLinkForm } from '@/modules/smart-links/lib/use-link-form';
import { AppText } from '@/shared/ui/app-text';
import { Checkbox } from '@/shared/ui/checkbox';

/**
 * Each `name` is also a key under `reminders` in the form. `as const` keeps the names literal, so
 * the field path built from them is type-checked.
 */
const CHANNELS = [
  { name: 'telegram', label: 'Через Telegram (@vuduvu_bot)' },
  { name: 'email', label: 'На почту' },
] as const;

/** `linkId` is null for a new link. */
export function RemindersField({ linkId }: { linkId: string | null }) {
  const { control } = useLinkForm();
  // Watched, so the checkboxes come and go as the date is set or cleared elsewhere in the form.
  const releaseDate = useWatch({ control, name: 'releaseDate' });
  // Undefined until there are counts; the caption then tells about email addresses instead.
  const { data: counts } = useReminderCounts(linkId);

  return (
    <>
      <AppText variant="callout" tone="secondary">
        Для тех, кому пресейв неудобен: бот или письмо в день выхода.
      </AppText>
      {releaseDate ? (
        <>
          {CHANNELS.map((channel) => (
            <ReminderChannel key={channel.name} {...channel} />
          ))}
          <AppText variant="caption" tone="tertiary">
            {counts
              ? `Ждут выхода: ${counts.telegram} в Telegram · ${counts.email} на почте.`
              : 'Адреса почты нужны только для одного письма — после отправки удаляются.'}
          </AppText>
        </>
      ) : (
        <AppText variant="caption" tone="tertiary">
          Укажите дату выхода — появится напоминание.
        </AppText>
      )}
    </>
  );
}

/**
 * One component per channel, as each needs its own `useController` call.
 */
function ReminderChannel({ name, label }: (typeof CHANNELS)[number]) {
  const { control } = useLinkForm();
  const { field } = useController({ control, name: `reminders.${name}` });
  return (
    <Checkbox tone="quiet" isChecked={field.value} onChange={field.onChange}>
      <AppText variant="callout">{label}</AppText>
    </Checkbox>
  );
}
