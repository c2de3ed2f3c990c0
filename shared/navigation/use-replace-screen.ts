import { type NativeStackNavigationProp, useNavigation } from 'expo-router';
import { type ParamListBase, StackActions } from 'expo-router/react-navigation';

/** Puts another screen in the place of this one, also while others lie over it: they stay. */
export function useReplaceScreen(): (name: string, params: object) => void {
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();

  return (name, params) =>
    navigation.dispatch({
      ...StackActions.replace(name, params),
      target: navigation.getState().key,
    });
}
