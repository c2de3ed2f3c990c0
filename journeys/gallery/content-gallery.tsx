/*
 * Fills sections, lists, strips and pictures with sample content, chosen to strain the layout:
 * long titles, missing values, a zero count and an image that can't load. Fixed samples are
 * written straight into `ContentGallery`. The parts that change on a press keep their state in
 * `Settings` and `Pictures`, so a press there redraws only that part. Sizes shared by a strip and
 * its covers are constants, because the snapping is reckoned from them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GalleryGroup } from '@/journeys/gallery/gallery-group';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { AudioWave } from '@/shared/ui/audio-wave';
import { Button } from '@/shared/ui/button';
import { ContentSection } from '@/shared/ui/content-section';
import { FactRow } from '@/shared/ui/fact-row';
import { FadedStrip } from '@/shared/ui/faded-strip';
import { FramedGroup } from '@/shared/ui/framed-group';
import { BellSolidIcon } from '@/shared/ui/icons/bell-solid-icon';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { DoorOutSolidIcon } from '@/shared/ui/icons/door-out-solid-icon';
import { KeySolidIcon } from '@/shared/ui/icons/key-solid-icon';
import { InfoCard } from '@/shared/ui/info-card';
import { STRIP_FADE_WIDTH } from '@/shared/ui/overview-layout';
import { ProfileAvatar } from '@/shared/ui/profile-avatar';
import { QuietFact } from '@/shared/ui/quiet-fact';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { SettingsRow, SettingsSection, SettingsToggleRow } from '@/shared/ui/settings-list';
import { getSnapOffsets } from '@/shared/ui/snap-offsets';
import { StatusDot } from '@/shared/ui/status-dot';
import { TextField } from '@/shared/ui/text-field';
import { UserAvatar } from '@/shared/ui/user-avatar';
import { UserBadge } from '@/shared/ui/user-badge';

/**
 * Plain names stand next to values of the form "prefix:value", so both shapes of badge are drawn.
 * The strings are also the keys, so they must not repeat.
 */
const BADGES = [
  'team',
  'verified_artist',
  'resident',
  'logo:7aa2ff',
  'emoji:1f525',
  'emoji:110000',
];
/**
 * Gives "covers/1.jpg" to "covers/8.jpg": the index starts at 0, the file names at 1.
 */
const COVERS = Array.from({ length: 8 }, (_, index) => `covers/${index + 1}.jpg`);
const COVER_SIZE = 120;
/**
 * Also the `gap` in the `covers` style. A gap changed in only one of the two places would make the
 * strip snap beside the covers.
 */
const COVER_GAP = 12;

/** No server has anything there. */
const DEAD_PICTURE = 'blob:nothing';

/** What screens are filled with: sections, facts, settings, strips, people and covers. */
export function ContentGallery() {
  // Some samples take a colour as a plain value and not as a role name, so it is read from the
  // palette here and follows the current appearance.
  const palette = usePalette();
  return (
    <>
      <GalleryGroup title="ContentSection, FadedStrip">
        <ContentSection
          caption="топовые релизы"
          title="Популярное в сообществе за эту неделю"
          gutter={0}
          onMore={() => {}}
        >
          <Covers />
        </ContentSection>
        <ContentSection title="Новинки недели в чартах" gutter={0} onMore={() => {}} />
        <ContentSection title="Без ссылки заголовок переносится на новую строку" gutter={0} />
      </GalleryGroup>
      <GalleryGroup title="FramedGroup, QuietFact, FactRow, StatusDot">
        <FramedGroup title="К оплате">
          <View style={styles.facts}>
            <QuietFact label="Сумма" value="12 480 ₽" />
            <QuietFact label="Способ оплаты" value="Карта, которую вы привязали в прошлый раз" />
          </View>
          {null}
          <View style={styles.facts}>
            <QuietFact isStrong label="Итого" value="12 480 ₽" />
          </View>
        </FramedGroup>
        <InfoCard title="О релизе" count={0}>
          <FactRow label="Модерация" value="Пройдена" />
          <StatusDot label="опубликована" color={palette.accent} />
          <StatusDot label="черновик" color={palette.warning} />
        </InfoCard>
      </GalleryGroup>
      <GalleryGroup title="SettingsList">
        <Settings />
      </GalleryGroup>
      <GalleryGroup title="ProfileAvatar, UserAvatar, ReleaseCover">
        <Pictures />
      </GalleryGroup>
      <GalleryGroup title="UserBadge, AudioWave" style={styles.line}>
        {BADGES.map((badge) => (
          <UserBadge key={badge} badge={badge} size={20} />
        ))}
        <AudioWave color={palette.handwriting} />
      </GalleryGroup>
    </>
  );
}

/**
 * A cover and its gap make a step of 120 + 12 = 132, so counted from the start of the row the
 * third cover begins at 264. The offsets are built from the same constants as the row, which keeps
 * the resting points at the edges of the covers.
 */
function Covers() {
  return (
    <FadedStrip
      fadeWidth={STRIP_FADE_WIDTH}
      snapToOffsets={getSnapOffsets(COVERS.length, COVER_SIZE + COVER_GAP)}
      contentContainerStyle={styles.covers}
    >
      {COVERS.map((key) => (
        <ReleaseCover key={key} imageKey={key} size={COVER_SIZE} radius={12} />
      ))}
    </FadedStrip>
  );
}

/**
 * A settings list in working order. The "Форумы" row opens and closes a password field that is
 * drawn inside the "Пароль" row, so content can be seen appearing in the middle of the section.
 * The line beneath the list shows how many times a switch has reported a change.
 */
function Settings() {
  // A log of reported changes and not a single flag: the last entry is the state of the switch,
  // the length is the number of reports. After on and off it holds [true, false], so the switch is
  // off and the line says 2. While the log is empty, `at(-1)` gives undefined and the switch
  // starts off.
  const [changes, setChanges] = useState<boolean[]>([]);
  const [isOpen, setIsOpen] = useState(false);
  // Adds to the latest log, so two reports before a redraw are both kept. The disabled switch gets
  // this function as well: if it did report, the number below would rise and the live switch would
  // take over its value.
  const change = (isEnabled: boolean) => setChanges((all) => [...all, isEnabled]);
  return (
    <>
      <SettingsSection title="Аккаунт" gutter={0}>
        <SettingsRow
          icon={ChatSolidIcon}
          title="Форумы"
          meta="Последнее сообщение не помещается рядом со счётчиком"
          accessory={<AppText variant="counter">12</AppText>}
          accessoryLabel="непрочитанных: 12"
          onPress={() => setIsOpen(!isOpen)}
        />
        <SettingsRow isDisabled icon={ChatSolidIcon} title="Недоступно" onPress={() => {}} />
        <SettingsRow
          icon={KeySolidIcon}
          title="Пароль"
          meta="Проверьте почту: адрес не подтверждён"
          isMetaWarning
          trailing={<Button size="compact" label="Изменить" />}
        >
          {isOpen ? (
            <View style={styles.facts}>
              <TextField label="Текущий пароль" isSecure />
            </View>
          ) : null}
        </SettingsRow>
        <SettingsToggleRow
          icon={BellSolidIcon}
          title="Уведомления"
          meta="О модерации и ответах поддержки"
          isEnabled={changes.at(-1) ?? false}
          onChange={change}
        />
        <SettingsToggleRow
          isDisabled
          isEnabled
          icon={BellSolidIcon}
          title="Важные уведомления"
          onChange={change}
        />
        <SettingsRow tone="danger" icon={DoorOutSolidIcon} title="Выйти" onPress={() => {}} />
      </SettingsSection>
      <AppText tone="secondary">{`Переключений: ${changes.length}`}</AppText>
    </>
  );
}

/**
 * One value feeds all the pictures, so avatars and covers of every size change together. The
 * buttons switch between no picture, one that fails to load and an ordinary key. The components
 * stay mounted in between, so each has to recover from a failure when a new key arrives, and not
 * only start well.
 */
function Pictures() {
  // Null means that there is no picture at all, which is a different case from `DEAD_PICTURE`,
  // where there is an address but nothing behind it.
  const [picture, setPicture] = useState<string | null>(null);
  return (
    <>
      <View style={styles.line}>
        <Button size="compact" label="Нет" onPress={() => setPicture(null)} />
        <Button size="compact" label="Битая" onPress={() => setPicture(DEAD_PICTURE)} />
        <Button size="compact" label="Новая" onPress={() => setPicture('covers/new.jpg')} />
      </View>
      <View style={styles.line}>
        <ProfileAvatar avatar={picture} size={36} />
        <ProfileAvatar avatar={picture} size={72} />
        <UserAvatar name="Лея Норд" imageKey={picture} size={36} />
        <UserAvatar name="Лея Норд" imageKey={picture} size={72} />
      </View>
      <View style={styles.line}>
        <ReleaseCover imageKey={picture} size={40} radius={6} />
        <ReleaseCover imageKey={picture} size={80} radius={8} />
        <ReleaseCover imageKey={picture} size={120} radius={12} />
      </View>
    </>
  );
}

/**
 * `facts` brings its own padding and is used both in the framed group and around the password
 * field, so a change to it shows in both places.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACE.md },
  covers: { gap: COVER_GAP },
  facts: { gap: SPACE.sm, padding: SPACE.lg },
});
