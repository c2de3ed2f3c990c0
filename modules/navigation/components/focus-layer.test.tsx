/*
 * Checks that a section opened from a screen over the tabs waits until that screen is gone. A
 * small router with two tabs and an editor over them stands for the app. The editor holds back its
 * removal while it has changes, and the tests press its texts in turn and look at the final path.
 */
import { type NativeStackNavigationProp, useNavigation } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import {
  type NavigationAction,
  type ParamListBase,
  usePreventRemove,
} from 'expo-router/react-navigation';
import { Stack } from 'expo-router/stack';
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { useState } from 'react';
import { Text } from 'react-native';

import { FocusLayer } from '@/modules/navigation/components/focus-layer';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';

/** An editor that asks before its changes are lost. */
function Editor() {
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const openInTab = useOpenInTab();
  const [hasChanges, setHasChanges] = useState(false);
  const [exit, setExit] = useState<NavigationAction | null>(null);
  // The first attempt to leave is stopped and its action kept. Keeping it lifts the guard, so
  // dispatching the same action again goes through; clearing it on a decision to stay puts the
  // guard back.
  usePreventRemove(hasChanges && !exit, ({ data }) => setExit(data.action));

  return (
    <>
      <Text onPress={() => setHasChanges(true)}>Изменить</Text>
      <Text onPress={() => openInTab('/messenger')}>Сообщения</Text>
      <Text onPress={() => exit && navigation.dispatch(exit)}>Выйти</Text>
      <Text onPress={() => setExit(null)}>Остаться</Text>
      <Text onPress={() => navigation.goBack()}>Назад</Text>
    </>
  );
}

/**
 * The anchor puts the tabs beneath the editor although the app starts at its address, so there is
 * something to pop to.
 */
const openEditor = () =>
  renderRouter(
    {
      _layout: {
        unstable_settings: { anchor: '(tabs)' },
        default: () => (
          <Stack
            screenLayout={({ route, navigation, children }) =>
              route.name === '(tabs)' ? (
                children
              ) : (
                <FocusLayer navigation={navigation}>{children}</FocusLayer>
              )
            }
          />
        ),
      },
      '(tabs)/_layout': () => (
        <Tabs>
          <Tabs.Screen name="(home)/home" />
          <Tabs.Screen name="(messenger)/messenger" />
        </Tabs>
      ),
      '(tabs)/(home)/home': () => null,
      '(tabs)/(messenger)/messenger': () => null,
      editor: Editor,
    },
    { initialUrl: '/editor' },
  );

const press = async (text: string) => {
  await fireEvent.press(screen.getByText(text));
  // Lets the navigation that a press has set off settle before the next press or check.
  await act(async () => jest.advanceTimersByTime(0));
};

// In the second row the editor still holds the pop to the tabs, so the path stays; the third
// dispatches that held action.
it.each([
  ['closes the layer and opens the section', ['Сообщения'], '/messenger'],
  ['waits for an editor with changes', ['Изменить', 'Сообщения'], '/editor'],
  ['opens once the changes are given up', ['Изменить', 'Сообщения', 'Выйти'], '/messenger'],
])('a press on a section %s', async (_, presses, path) => {
  const router = await openEditor();
  for (const text of presses) await press(text);
  expect(router.getPathname()).toBe(path);
});

it('a section is forgotten when the user stays', async () => {
  const router = await openEditor();
  // The held pop is dropped by staying. Going back is then held in its place, and leaving
  // dispatches that, so the user lands on the home tab and not in the messenger.
  for (const text of ['Изменить', 'Сообщения', 'Остаться', 'Назад', 'Выйти']) await press(text);
  expect(router.getPathname()).toBe('/home');
});
