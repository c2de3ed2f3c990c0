import { Text } from 'react-native';

export default function EntryRoute() {
  return <Text>Dorudi</Text>;
}
