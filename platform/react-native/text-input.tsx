import type { ComponentProps } from 'react';
import BrowserTextInput from 'react-native-web/dist/exports/TextInput/index';

import { FormattedTextInput } from '@/platform/react-native/formatted-text-input';
import '@/platform/react-native/text-input.css';

/**
 * The browser's `TextInput` with the phone's colours, growing with its text, out of reach when it
 * can't be edited, and with nested `Text`s as its content; fields draw their own focus.
 */
function TextInput({
  cursorColor,
  selectionColor,
  style,
  ...props
}: ComponentProps<typeof BrowserTextInput>) {
  const Field = props.children === undefined ? BrowserTextInput : FormattedTextInput;
  return (
    <Field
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
