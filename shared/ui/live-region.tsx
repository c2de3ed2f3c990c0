import { View, type ViewProps } from 'react-native';

/** A screen reader tells what comes or changes in it; what has the role "alert" interrupts it. */
export function LiveRegion(props: ViewProps) {
  return (
    <View
      aria-live={props.role === 'alert' ? 'assertive' : 'polite'}
      // The phone does without views that only lay out others, and would lose the region with them.
      collapsable={false}
      {...props}
    />
  );
}
