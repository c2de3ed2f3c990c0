import type { ComponentProps } from 'react';
import BrowserTextInput from 'react-native-web/dist/exports/TextInput/index';

import { FormattedTextInput } from '@/platform/react-native/formatted-text-input';
import '@/platform/react-native/text-input.css';

/** The browser puts the caret after a text that the app has changed while it was typed. */
function keepCaret(field: HTMLInputElement): void {
  const { value: typed, selectionEnd } = field;
  // Fields for e-mail addresses don't say where it is.
  if (selectionEnd === null) return;
  queueMicrotask(() => {
    if (field.value === typed || document.activeElement !== field) return;
    const caret = Math.max(0, field.value.length - (typed.length - selectionEnd));
    field.setSelectionRange(caret, caret);
  });
}

/**
 * The browser's `TextInput` with the phone's colours, growing with its text, out of reach when it
 * can't be edited, and with nested `Text`s as its content; fields draw their own focus. The caret
 * stays where it is while the app corrects what is typed.
 */
function TextInput({
  cursorColor,
  selectionColor,
  style,
  onChange,
  ...props
}: ComponentProps<typeof BrowserTextInput>) {
  const Field = props.children === undefined ? BrowserTextInput : FormattedTextInput;
  return (
    <Field
      {...props}
      {...{ disabled: props.editable === false }}
      onChange={(event) => {
        keepCaret(event.target as unknown as HTMLInputElement);
        onChange?.(event);
      }}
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
