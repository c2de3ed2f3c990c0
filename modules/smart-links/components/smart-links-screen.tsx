/*
 * Lists the smart links and leads on to the routes that create or open one. A single query result
 * drives the screen: its rows decide whether the intro shows a create chip, and the same result,
 * wrapped by toPagedList, goes to PagedList together with what to show for waiting, failure and
 * emptiness. The chip and the button of the empty state share one callback, so both end at the
 * same route.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { SmartLinkRow } from '@/modules/smart-links/components/smart-link-row';
import { SMART_LINK_LIST_KEY, useSmartLinks } from '@/modules/smart-links/lib/smart-link-queries';
import { toPagedList } from '@/shared/api/whole-list';
import { usePalette } from '@/shared/theme/appearance';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { SmartLinkIcon } from '@/shared/ui/icons/smart-link-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

export function SmartLinksScreen() {
  const router = useRouter();
  const { handwriting } = usePalette();
  const query = useSmartLinks();
  // The chip needs at least one row in query.data. While the data is undefined, or is an empty
  // array, it stays away, and NoLinks carries the action for the empty list instead, so the two
  // buttons don't compete.
  const createLink = () => router.push('/links/new');

  // The chip's condition ends in an explicit null: a bare length check with && would yield 0 for
  // an empty list, and React Native can't render a number outside a text element. A pressed row
  // passes on its id alone, as the linkId of the route.
  return (
    <CabinetScreen title="Dorudi Link" isSectionHeader>
      <View style={styles.intro}>
        <View style={styles.note}>
          <Handwriting variant="sectionNote" color={handwriting} isTilted={false} numberOfLines={3}>
            все площадки релиза в одной ссылке
          </Handwriting>
        </View>
        {query.data?.length ? (
          <QuietChip isInline icon={PlusSolidIcon} label="Создать" onPress={createLink} />
        ) : null}
      </View>
      <PagedList
        list={toPagedList(query, SMART_LINK_LIST_KEY)}
        rows={query.data}
        getKey={({ id }) => id}
        renderRow={(link) => (
          <SmartLinkRow
            link={link}
            onPress={({ id }) =>
              router.push({ pathname: '/links/[linkId]', params: { linkId: id } })
            }
          />
        )}
        waiting={
          <AppText tone="tertiary" style={styles.waiting}>
            Загружаем ссылки…
          </AppText>
        }
        empty={<NoLinks onCreate={createLink} />}
        errorMessage="Не удалось загрузить ссылки"
        gutter={CONTENT_GUTTER}
        endSpace={SPACE.xxl}
      />
    </CabinetScreen>
  );
}

/**
 * Gets the action from the screen instead of calling the router, so the target route is written
 * down once, in createLink.
 */
function NoLinks({ onCreate }: { onCreate: () => void }) {
  return (
    <View style={styles.empty}>
      <QuietEmpty
        icon={SmartLinkIcon}
        title="Ссылок пока нет"
        text="Вставьте UPC релиза — площадки подтянутся сами"
      >
        <PillAction tone="accent" label="Создать ссылку" isInline onPress={onCreate} />
      </QuietEmpty>
    </View>
  );
}

/**
 * The intro and the waiting text set CONTENT_GUTTER themselves, the same token that the list gets
 * as its gutter; change them together or their left edges part.
 */
const styles = StyleSheet.create({
  intro: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: CONTENT_GUTTER,
    paddingBottom: SPACE.sm,
  },
  note: { flex: 1 },
  waiting: { paddingHorizontal: CONTENT_GUTTER, paddingTop: SPACE.lg },
  empty: { flex: 1, justifyContent: 'center' },
});
