import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { TEXT_STYLE } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';

const { fontSize: FULL_SIZE, letterSpacing, lineHeight } = TEXT_STYLE.authTitle;
const SMALLEST_SIZE = 19;

/** A page's title, which shrinks step by step until it fits on one line. */
export function AuthTitle({ title }: { title: string }) {
  const { fontScale } = useWindowDimensions();
  const [fontSize, setFontSize] = useState(FULL_SIZE);

  return (
    <AppText
      // A new text for every size, since a text reports its layout only when its box changes.
      key={fontSize}
      variant="authTitle"
      role="heading"
      onLayout={({ nativeEvent }) => {
        const isWrapped = nativeEvent.layout.height > lineHeight * fontScale * 1.5;
        if (isWrapped && fontSize > SMALLEST_SIZE) setFontSize(fontSize - 1);
      }}
      style={{
        fontSize,
        letterSpacing: (letterSpacing / FULL_SIZE) * fontSize,
        marginVertical: -2,
      }}
    >
      {title}
    </AppText>
  );
}
