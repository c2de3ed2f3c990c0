/*
 * Shows the user's support chats with a search field, archive tabs and a way to open a new ticket.
 * Two queries feed it, the whole list and the search, and `source` is the one on screen: the rows
 * and the load state both come from it. The tools above the list appear once the user has a chat.
 * Before that, the empty list itself offers the button and the support hours.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ArchiveTabs } from '@/modules/messenger/components/archive-tabs';
import { SupportChatsList } from '@/modules/messenger/components/support-chats-list';
import { SupportHoursLine } from '@/modules/messenger/components/support-hours-note';
import { refreshSupportChats } from '@/modules/messenger/lib/support-cache';
import { useCreateSupportChat } from '@/modules/messenger/lib/support-chat-mutations';
import { isLongEnough, listHeldChats, listShownChats } from '@/modules/messenger/lib/support-list';
import { useSupportChats, useSupportChatSearch } from '@/modules/messenger/lib/support-queries';
import { toPagedList } from '@/shared/api/whole-list';
import { usePalette } from '@/shared/theme/appearance';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { CircleAction } from '@/shared/ui/circle-action';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { SearchPill } from '@/shared/ui/search-pill';

const CREATE_LABEL = 'Новое обращение';

/** The user's support chats. */
export function SupportSection() {
  const cache = useQueryClient();
  const router = useRouter();
  const palette = usePalette();
  const [text, setText] = useState('');
  const [isArchive, setIsArchive] = useState(false);
  const chats = useSupportChats();
  const { search, isSearching } = useSupportChatSearch(text);
  const creation = useCreateSupportChat();

  // Counted from the whole list even during a search, so the search field does not vanish when
  // nothing is found.
  const held = listHeldChats(chats.data);
  // The length is checked on the text as it stands now, so deleting letters brings the whole list
  // back at once, whatever `isSearching` still says.
  const isSearchShown = isSearching && isLongEnough(text);
  const source = isSearchShown ? search : chats;
  // A search outranks the archive tab here, but `isArchive` is still passed to `listShownChats`
  // along with the results.
  const mode = isSearchShown ? 'search' : isArchive ? 'archive' : 'all';
  // Shared by the round button and the one in the empty list; both show `creation.isRunning` as
  // busy.
  const create = () => creation.run({});

  // `held.length > 0` matters: a bare `held.length` would render the number 0 outside a text
  // element, which React Native rejects. The array given to `toPagedList` names `isArchive` beside
  // `mode`, because the mode is 'search' on both tabs and would not tell them apart.
  return (
    <View style={styles.section}>
      {held.length > 0 && (
        <>
          <View style={styles.tools}>
            <SearchPill
              value={text}
              placeholder="Поиск по обращениям"
              accessibilityLabel="Поиск по обращениям"
              clearLabel="Очистить поиск"
              onChangeText={setText}
              style={styles.search}
            />
            {!isArchive && (
              <CircleAction
                icon={PlusSolidIcon}
                iconColor={palette.handwriting}
                label={CREATE_LABEL}
                isBusy={creation.isRunning}
                onPress={create}
              />
            )}
          </View>
          <ArchiveTabs
            isArchive={isArchive}
            archivedCount={held.filter(({ userArchived }) => userArchived).length}
            onChange={setIsArchive}
          />
          <SupportHoursLine />
        </>
      )}
      <SupportChatsList
        list={toPagedList(source, ['support-section', mode, isArchive])}
        chats={listShownChats(source.data, isArchive)}
        mode={mode}
        createAction={
          <PillAction
            tone="accent"
            label={CREATE_LABEL}
            isLoading={creation.isRunning}
            onPress={create}
            style={styles.create}
          />
        }
        onRefresh={() => refreshSupportChats(cache)}
        onOpenChat={({ id }) =>
          router.push({ pathname: '/messenger/support/[chatId]', params: { chatId: id } })
        }
      />
    </View>
  );
}

/**
 * `search` takes the width that the round button leaves, and all of it in the archive, where that
 * button is absent.
 */
const styles = StyleSheet.create({
  section: { flex: 1 },
  tools: {
    flexDirection: 'row',
    gap: SPACE.sm,
    paddingHorizontal: CONTENT_GUTTER,
    paddingBottom: SPACE.md,
  },
  search: { flex: 1 },
  create: { width: 240 },
});
