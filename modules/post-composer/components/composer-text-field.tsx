/*
 * Renders the editable text of a post as styled runs inside a multiline input, with attachments
 * and toolbar in the same frame. The text is passed as children rather than as `value`: typing and
 * caret moves go to `text`, and a changed post is cut into runs and drawn again. The helpers after
 * the component turn each run's format into a style.
 */
import { useMemo, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, Text, TextInput, type TextInputInstance } from 'react-native';

import { type FormattedRun, toFormattedRuns } from '@/modules/post-composer/lib/post-formatting';
import type { FormattedTextState } from '@/modules/post-composer/lib/use-formatted-text';
import { POST_MAX_LENGTH } from '@/modules/posts/lib/editable-post';
import { usePalette } from '@/shared/theme/appearance';
import type { Palette } from '@/shared/theme/palettes';
import { FONT_FAMILY, interWeight, OPTICAL_SIZE, TEXT_STYLE } from '@/shared/theme/typography';
import { getCaretColors } from '@/shared/ui/field-style';
import { TextFrame } from '@/shared/ui/text-frame';

/**
 * Serves upright bold only; bold italic has a font family of its own.
 */
const BOLD_WEIGHT = 650;
const MIN_HEIGHT = 200;

type ComposerTextFieldProps = {
  text: FormattedTextState;
  isDisabled: boolean;
  attachments: ReactNode;
  toolbar: ReactNode;
  onFocusChange: (isFocused: boolean) => void;
};

/** Where a post is written: its text in its formats, with what is attached to it. */
export function ComposerTextField({
  text,
  isDisabled,
  attachments,
  toolbar,
  onFocusChange,
}: ComposerTextFieldProps) {
  const palette = usePalette();
  const input = useRef<TextInputInstance>(null);
  const [isFocused, setIsFocused] = useState(false);

  // The frame draws focus from the local state and the caller hears of it through the callback, so
  // both must change together.
  const changeFocus = (next: boolean) => {
    setIsFocused(next);
    onFocusChange(next);
  };

  // The phone sets the whole text anew for other runs: the same post keeps the same ones.
  const content = useMemo(
    () =>
      toFormattedRuns(text.post).map((run, index) => (
        <Text key={index} style={getRunStyle(run, palette)}>
          {run.text}
        </Text>
      )),
    [text.post, palette],
  );

  // `selection` is set only while `text` has a placed one; otherwise undefined leaves the caret to
  // the input.
  return (
    <TextFrame input={input} isFocused={isFocused} isDisabled={isDisabled} minHeight={MIN_HEIGHT}>
      <TextInput
        ref={input}
        multiline
        autoFocus
        scrollEnabled={false}
        aria-label="Текст поста"
        placeholder="Что расскажете на этот раз?"
        placeholderTextColor={palette.composerFaint}
        {...getCaretColors(palette)}
        maxLength={POST_MAX_LENGTH}
        editable={!isDisabled}
        selection={text.placedSelection ?? undefined}
        onChangeText={text.changeText}
        onSelectionChange={({ nativeEvent }) => text.changeSelection(nativeEvent.selection)}
        onFocus={() => changeFocus(true)}
        onBlur={() => changeFocus(false)}
        style={[TEXT_STYLE.composerText, styles.text, { color: palette.contentBody }]}
      >
        {content}
      </TextInput>
      {attachments}
      {toolbar}
    </TextFrame>
  );
}

/** Plain text has none of its own: the field's style is enough. */
function getRunStyle({ format }: FormattedRun, palette: Palette) {
  const { isBold, isItalic, isQuote, href } = format;
  if (!isBold && !isItalic && !isQuote && href === null) return undefined;
  // Later entries win and false ones are skipped, so the order ranks the colours: a bold quoted
  // link passes from `headingText` to `contentMuted` to `handwriting`, ends in the last, and keeps
  // its bold face.
  return [
    isBold && { color: palette.headingText },
    isQuote && { color: palette.contentMuted },
    getFace(isBold, isItalic),
    href !== null && { color: palette.handwriting },
  ];
}

/**
 * Weight and slant both come from the font face, so the pair is checked before either one alone.
 * With neither the result is false, which the style list ignores.
 */
function getFace(isBold: boolean, isItalic: boolean) {
  if (isBold && isItalic) return { fontFamily: FONT_FAMILY.semiboldItalic };
  if (isBold) return interWeight(BOLD_WEIGHT, OPTICAL_SIZE.max);
  return isItalic && { fontFamily: FONT_FAMILY.mediumItalic };
}

const styles = StyleSheet.create({
  text: {
    // The toolbar keeps to the bottom of the frame.
    flexGrow: 1,
    padding: 0,
    textAlignVertical: 'top',
    includeFontPadding: false,
  },
});
