import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { SparklesIcon } from '@/shared/ui/icons/sparkles-icon';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

type UpcomingScreenProps = { title: string; isRoot?: boolean };

/** Stands where a section of the cabinet is still being built. */
export function UpcomingScreen({ title, isRoot }: UpcomingScreenProps) {
  return (
    <CabinetScreen title={title} isRoot={isRoot} isSectionHeader>
      <QuietEmpty icon={SparklesIcon} title="Скоро здесь" text="Этот раздел ещё готовится" />
    </CabinetScreen>
  );
}
