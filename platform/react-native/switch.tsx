import type { ComponentProps, SyntheticEvent } from 'react';
import BrowserSwitch from 'react-native-web/dist/exports/Switch/index';
import View from 'react-native-web/dist/exports/View/index';

type SwitchProps = ComponentProps<typeof BrowserSwitch>;

/** The view around the switch keeps the press to itself, as the phone's switch does. */
const OWN_PRESS: object = {
  onStartShouldSetResponder: () => true,
  onClick: (event: SyntheticEvent) => event.stopPropagation(),
  onMouseDown: (event: SyntheticEvent) => event.preventDefault(),
};

/** The browser's `Switch`: one thumb colour for both states, and it can be left out of the tab order. */
export default function Switch({ focusable = true, thumbColor, ...props }: SwitchProps) {
  const thumb = { thumbColor, activeThumbColor: thumbColor };
  const setInput = (input: unknown) => {
    if (input) (input as HTMLInputElement).tabIndex = focusable ? 0 : -1;
  };

  return (
    <View {...OWN_PRESS}>
      <BrowserSwitch {...props} {...thumb} ref={setInput} />
    </View>
  );
}
