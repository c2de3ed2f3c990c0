import type { ComponentProps } from 'react';
import BrowserTextInput from 'react-native-web/dist/exports/TextInput/index';

import '@/platform/react-native/text-input.css';

/**
 * The browser's `TextInput` with the phone's colours, growing with its text, out of reach when it
 * can't be edited; fields draw their own focus.
 */
function TextInput({
  cursorColor,
  selectionColor,
  style,
  ...props
}: ComponentProps<typeof BrowserTextInput>) {
  return (
    <BrowserTextInput
      {...props}
      {...{ disabled: props.editable === false }}
      style={[
        {
          '--selectionColor': selectionColor,
          caretColor: cursorColor,
          fieldSizing: props.multiline ? 'content' : undefined,
          outlineStyle: 'none',
        } as object,
        style,
      ]}
    />
  );
}

TextInput.State = BrowserTextInput.State;

export default TextInput;
