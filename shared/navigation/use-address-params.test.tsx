/*
 * Opens real addresses in a test router and reads the parameters back from the screen's text.
 */
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { useAddressParams } from '@/shared/navigation/use-address-params';

function Chat() {
  return <Text>{JSON.stringify(useAddressParams())}</Text>;
}

// "50%2525" becomes "50%25" and must not be decoded twice; a lone "%" can't be decoded and stays.
it.each([
  ['/chats/5?draft=a', { id: '5', draft: 'a' }],
  ['/chats/5?draft=a&draft=b', { id: '5' }],
  ['/chats/a%2Fb?draft=50%2525', { id: 'a/b', draft: '50%25' }],
  ['/chats/%?draft=50%', { id: '%', draft: '50%' }],
])('%s brings its screen texts alone', async (initialUrl, params) => {
  await renderRouter({ 'chats/[id]': Chat }, { initialUrl });
  expect(JSON.parse(screen.getByText(/id/).props.children)).toEqual(params);
});
