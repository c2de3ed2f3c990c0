/*
 * Shows notices, loading, failure and emptiness as a user meets them. Most samples are fixed by
 * their props; `Loading` and `RefreshedList` run on timers that play the part of requests, with
 * the outcome chosen beforehand. Each of those two keeps its own state, so they can be tried side
 * by side.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GalleryGroup } from '@/journeys/gallery/gallery-group';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';
import { AppText } from '@/shared/ui/app-text';
import { Button } from '@/shared/ui/button';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { BellSolidIcon } from '@/shared/ui/icons/bell-solid-icon';
import { NewspaperSolidIcon } from '@/shared/ui/icons/newspaper-solid-icon';
import { LoadError } from '@/shared/ui/load-error';
import { LoadMoreFooter } from '@/shared/ui/load-more-footer';
import { Notice } from '@/shared/ui/notice';
import { PillAction } from '@/shared/ui/pill-action';
import { PullRefreshControl } from '@/shared/ui/pull-refresh-control';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

/** How a screen tells where its data stands. */
export function StatesGallery() {
  return (
    <>
      <GalleryGroup title="Notice">
        <Notice tone="danger" message="Неверный email или пароль" />
        <Notice
          tone="accent"
          icon={BellSolidIcon}
          title="Подтвердите email"
          message="Откройте письмо, которое мы отправили."
        >
          <View style={styles.buttons}>
            <Button variant="link" size="compact" label="Отправить повторно" />
          </View>
        </Notice>
      </GalleryGroup>
      <GalleryGroup title="useDelayedFlag, ContentReveal, LoadError">
        <Loading />
      </GalleryGroup>
      <GalleryGroup title="PullRefreshControl">
        <RefreshedList />
      </GalleryGroup>
      <GalleryGroup title="LoadMoreFooter">
        <LoadMoreFooter isLoading onRetry={() => {}} />
        <LoadMoreFooter isFailed onRetry={() => {}} />
      </GalleryGroup>
      <GalleryGroup title="QuietEmpty">
        <QuietEmpty
          icon={NewspaperSolidIcon}
          title="Пока нет новостей"
          text="Здесь появятся новости площадок и сервиса."
        >
          <PillAction isInline tone="accent" label="На главную" />
        </QuietEmpty>
        <QuietEmpty icon={BellSolidIcon} title="Уведомлений пока нет и ещё долго не будет" />
      </GalleryGroup>
    </>
  );
}

/**
 * Exactly one of these holds at a time, so an error and the content can't be on the screen
 * together.
 */
type LoadState = 'pending' | 'failed' | 'loaded';

function Loading() {
  const [state, setState] = useState<LoadState>('loaded');
  // Delays the indicator by 300 ms. The quick load takes 200 and ends before that, so no indicator
  // flashes up; the slow one of 1500 shows it for about 1200, and the failing one of 600 for about
  // 300.
  const isIndicatorShown = useDelayedFlag(state === 'pending', 300);

  // Goes to pending first, which takes away the old content or error, and moves to the given
  // outcome when the time is up. The retry after an error passes `loaded`, so it succeeds.
  const load = (duration: number, outcome: LoadState) => {
    setState('pending');
    setTimeout(() => setState(outcome), duration);
  };

  return (
    <>
      <View style={styles.buttons}>
        <Button size="compact" label="Быстро" onPress={() => load(200, 'loaded')} />
        <Button size="compact" label="Долго" onPress={() => load(1500, 'loaded')} />
        <Button size="compact" label="С ошибкой" onPress={() => load(600, 'failed')} />
      </View>
      <View style={styles.screen}>
        {isIndicatorShown ? <AppText tone="secondary">Загружаем…</AppText> : null}
        {state === 'failed' ? (
          <LoadError
            error={null}
            fallbackMessage="Не удалось загрузить новости"
            onRetry={() => load(600, 'loaded')}
          />
        ) : null}
        {state === 'loaded' ? (
          <ContentReveal>
            <AppText>Содержимое</AppText>
          </ContentReveal>
        ) : null}
      </View>
    </>
  );
}

/** Every refresh of it fails. */
function RefreshedList() {
  // Drawn inside the list as proof that a pull reached `refresh`, since the refresh itself brings
  // no new content.
  const [refreshes, setRefreshes] = useState(0);

  // Waits half a second so that the spinner can be seen, then rejects. The promise goes to
  // `PullRefreshControl`, which has to deal with the failure.
  const refresh = async () => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    setRefreshes((count) => count + 1);
    // Comes after the count, because nothing past a throw would run and the number would stay at
    // 0.
    throw new Error();
  };

  // The list is a scroll view meant to sit within a scrolling page, and Android needs
  // `nestedScrollEnabled` for the inner one to scroll.
  return (
    <ScrollView
      nestedScrollEnabled
      refreshControl={<PullRefreshControl onRefresh={refresh} />}
      style={styles.list}
    >
      <AppText>{`Обновлений: ${refreshes}`}</AppText>
    </ScrollView>
  );
}

/**
 * The fixed height of `screen` keeps the samples below from jumping while the box is empty during
 * the first 300 ms of a load. The height of `list` bounds it, so it is a scroll area of its own.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 8 },
  screen: { height: 140 },
  list: { height: 160 },
});
