import { useLayoutEffect, useRef } from 'react';
import { Text, type TextInstance, type TextProps } from 'react-native';

const STEP = 0.5;

/** Shrinks a text to the width and the lines it has, as the phone does by itself. */
export function FittingText({ minimumFontScale = 0, ...props }: TextProps) {
  const ref = useRef<TextInstance>(null);
  /** The size that the style gives the text itself, if any, and the last one that was set here. */
  const sizes = useRef({ given: '', fitted: '' });

  useLayoutEffect(() => {
    const node = ref.current as unknown as HTMLElement;
    const line = document.createRange();
    line.selectNodeContents(node);
    // In fractions of a pixel: the smallest overflow cuts the text.
    const isCut = () =>
      line.getBoundingClientRect().width > node.getBoundingClientRect().width ||
      node.scrollHeight - node.clientHeight > parseFloat(getComputedStyle(node).lineHeight) / 2;
    const fit = () => {
      if (node.style.fontSize !== sizes.current.fitted) sizes.current.given = node.style.fontSize;
      node.style.fontSize = sizes.current.given;
      node.style.letterSpacing = '';
      if (isCut()) shrink();
      sizes.current.fitted = node.style.fontSize;
    };
    const shrink = () => {
      const { fontSize, letterSpacing } = getComputedStyle(node);
      let size = parseFloat(fontSize);
      // The letters draw together as they shrink, not more.
      node.style.letterSpacing = `${(parseFloat(letterSpacing) || 0) / size}em`;
      const smallest = size * minimumFontScale;
      while (isCut() && size > smallest) {
        size = Math.max(size - STEP, smallest);
        node.style.fontSize = `${size}px`;
      }
    };
    // Tells the first size as well, once the page is laid out and before it is painted.
    const observer = new ResizeObserver(fit);
    observer.observe(node);
    return () => observer.disconnect();
  });

  return <Text ref={ref} {...props} />;
}
