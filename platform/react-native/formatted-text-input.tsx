import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useReducer,
  useRef,
  type ComponentProps,
  type KeyboardEvent,
} from 'react';
import BrowserTextInput from 'react-native-web/dist/exports/TextInput/index';
import createDOMProps from 'react-native-web/dist/modules/createDOMProps/index';

import {
  areDrawn,
  drawRuns,
  listRuns,
  readSelection,
  select,
  type TextRange,
} from '@/platform/react-native/drawn-runs';

type Shown = TextRange & { text: string };

/**
 * A `TextInput` whose text is made of nested `Text`s. The browser's own fields know one style only, so
 * this is an element that can be edited: caret, selection and composition are those of the very text
 * that is drawn.
 */
export function FormattedTextInput({
  ref,
  children,
  selection,
  maxLength = Infinity,
  editable = true,
  autoFocus,
  placeholder,
  placeholderTextColor,
  style,
  onChangeText,
  onSelectionChange,
  onFocus,
  onBlur,
  'aria-label': label,
}: ComponentProps<typeof BrowserTextInput>) {
  const field = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => field.current as never);
  /** The selection outlives the focus. */
  const shown = useRef<Shown>({ text: '', start: 0, end: 0 });
  const reported = useRef<TextRange | null>({ start: 0, end: 0 });
  // What the user typed, to go back to. The browser's own memory doesn't survive the drawing.
  const past = useRef<Shown[]>([]);
  const future = useRef<Shown[]>([]);
  const lastEdit = useRef({ kind: '', end: 0 });
  const isComposing = useRef(false);
  const [drawing, redraw] = useReducer((count: number) => count + 1, 0);
  const runs = listRuns(children);

  useLayoutEffect(() => {
    const element = field.current!;
    // Whoever changes the text under a composition ends it. It is drawn when the word is complete.
    if (isComposing.current || (!selection && areDrawn(element, runs))) return;
    const isFocused = document.activeElement === element;
    const { length } = element.textContent;
    // As on the phone: `selection` is a place in the old text. When the new one comes, a caret keeps its
    // distance from the end, and a selected range its place.
    let { start, end = start } =
      selection ?? (isFocused ? readSelection(element) : null) ?? shown.current;
    drawRuns(element, runs);
    const text = element.textContent;
    if (start === end) start = end = Math.max(0, end + text.length - length);
    shown.current = { text, start, end };
    // The owner has taken the last edit back.
    if (text === past.current.at(-1)?.text) past.current.pop();
    // As the phone does, the field tells that it has selected what it was told to.
    if (selection) reported.current = null;
    if (isFocused) select(element, shown.current);
  }, [runs, selection, drawing]);

  const takeInput = (inputType: string) => {
    const element = field.current!;
    const before = shown.current;
    const { end } = readSelection(element)!;
    redraw();
    let text = element.textContent;
    const excess = text.length - Math.max(maxLength, before.text.length);
    if (excess > 0) {
      const kept = text.slice(0, end - excess).replace(/[\uD800-\uDBFF]$/, '');
      text = kept + text.slice(end);
    }
    if (text === before.text) return;
    // Typing on is one step.
    const { kind, end: lastEnd } = lastEdit.current;
    if (kind !== inputType || lastEnd !== before.end) past.current.push(before);
    future.current = [];
    lastEdit.current = { kind: inputType, end };
    shown.current = { text, start: end, end };
    onChangeText?.(text);
  };

  const travel = (from: Shown[], to: Shown[]) => {
    const next = from.pop();
    if (!next) return;
    to.push(shown.current);
    lastEdit.current.kind = '';
    shown.current = next;
    drawRuns(field.current!, listRuns(next.text));
    select(field.current!, next);
    onChangeText?.(next.text);
    redraw();
  };

  const takeKey = (event: KeyboardEvent) => {
    // No control around the field takes its keys for a press.
    event.stopPropagation();
    // The browser knows of nothing to redo, and asks for nothing.
    const isRedo = event.code === 'KeyY' || (event.code === 'KeyZ' && event.shiftKey);
    if (!isRedo || !(event.ctrlKey || event.metaKey)) return;
    event.preventDefault();
    travel(future.current, past.current);
  };

  const takeOver = useEffectEvent((event: InputEvent) => {
    if (event.inputType.startsWith('history')) {
      event.preventDefault();
      travel(past.current, future.current);
    } else if (event.inputType === 'insertText' && event.data?.includes('\n')) {
      // Several lines from a keyboard's clipboard: the browser would make each a block of its own.
      event.preventDefault();
      const place = document.getSelection()!;
      const range = place.getRangeAt(0);
      range.deleteContents();
      range.insertNode(document.createTextNode(event.data));
      place.collapseToEnd();
      takeInput(event.inputType);
    }
  });

  const reportSelection = useEffectEvent(() => {
    const now = document.activeElement === field.current && readSelection(field.current!);
    const last = reported.current;
    if (!now || (now.start === last?.start && now.end === last.end)) return;
    reported.current = now;
    shown.current = { ...shown.current, ...now };
    onSelectionChange?.({ nativeEvent: { selection: now } } as never);
  });

  useEffect(() => {
    const element = field.current!;
    const listening = new AbortController();
    const { signal } = listening;
    element.addEventListener('beforeinput', (event) => takeOver(event), { signal });
    document.addEventListener('selectionchange', () => reportSelection(), { signal });
    if (autoFocus) element.focus();
    return () => listening.abort();
    // The field takes the focus once.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const look = {
    '--placeholderTextColor': placeholderTextColor,
    boxSizing: 'border-box',
    overflowWrap: 'break-word',
    overflowY: 'auto',
    whiteSpace: 'pre-wrap',
  };

  return (
    <div
      {...createDOMProps('div', { role: 'textbox', focusable: editable, style: [look, style] })}
      ref={field}
      contentEditable={editable ? 'plaintext-only' : false}
      aria-disabled={!editable}
      aria-label={label}
      aria-multiline
      aria-placeholder={placeholder}
      dir="auto"
      onInput={({ nativeEvent }) => takeInput((nativeEvent as InputEvent).inputType)}
      onKeyDown={takeKey}
      onCompositionStart={() => (isComposing.current = true)}
      onCompositionEnd={() => {
        isComposing.current = false;
        redraw();
      }}
      onFocus={(event) => {
        BrowserTextInput.State.focusTextInput?.(field.current as never);
        select(field.current!, shown.current);
        onFocus?.(event as never);
      }}
      onBlur={(event) => onBlur?.(event as never)}
    />
  );
}
