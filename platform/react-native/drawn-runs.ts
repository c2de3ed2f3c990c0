import { Children, isValidElement, type ReactNode } from 'react';
import type { StyleProp, TextProps, TextStyle } from 'react-native';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index';
import createDOMProps from 'react-native-web/dist/modules/createDOMProps/index';

/** A stretch of text in one style. */
type Run = { text: string; style: StyleProp<TextStyle>; styleKey: string };

/** Positions in the text, in UTF-16 units. */
export type TextRange = { start: number; end: number };

/** The runs that nested `Text`s stand for. */
export const listRuns = (children: ReactNode, style?: StyleProp<TextStyle>): Run[] => {
  const runs: Run[] = [];
  Children.forEach(children, (child) => {
    if (isValidElement<TextProps>(child)) {
      runs.push(...listRuns(child.props.children, [style, child.props.style]));
    } else if (child != null && child !== '') {
      runs.push({
        text: String(child),
        style,
        styleKey: JSON.stringify(StyleSheet.flatten(style)),
      });
    }
  });
  return runs;
};

const styleKeys = new WeakMap<Node, string>();

/** Over a selection of several looks the browser types into an element of its own, in the first of them. */
const shows = (node: Node, { text, styleKey }: Run) =>
  styleKeys.get(node) === styleKey &&
  node.textContent === text &&
  node.firstChild!.nodeType === Node.TEXT_NODE;

function createSpan({ text, style, styleKey }: Run): HTMLElement {
  const span = document.createElement('span');
  const { className = '', style: inlineStyle } = createDOMProps('span', { style });
  span.className = className;
  Object.assign(span.style, inlineStyle);
  span.textContent = text;
  styleKeys.set(span, styleKey);
  return span;
}

/** Mostly true after a key: the browser has typed into the right run. */
export const areDrawn = (element: HTMLElement, runs: Run[]) =>
  element.childNodes.length === runs.length + 1 &&
  element.lastChild!.nodeName === 'BR' &&
  runs.every((run, index) => shows(element.childNodes[index]!, run));

/** Makes an element show the runs. Those that it shows already stay. */
export function drawRuns(element: HTMLElement, runs: Run[]): void {
  // Without it an empty last line has no height, and no place for the caret.
  if (element.lastChild?.nodeName !== 'BR') element.append(document.createElement('br'));

  const nodes = [...element.childNodes].slice(0, -1);
  const most = Math.min(nodes.length, runs.length);
  let head = 0;
  while (head < most && shows(nodes[head]!, runs[head]!)) head++;
  let tail = 0;
  while (tail < most - head && shows(nodes.at(-1 - tail)!, runs.at(-1 - tail)!)) tail++;

  nodes.slice(head, nodes.length - tail).forEach((node) => node.remove());
  element.childNodes[head]!.before(...runs.slice(head, runs.length - tail).map(createSpan));
}

/** Where the selection stands in the element's text, or null when it is elsewhere. */
export function readSelection(element: HTMLElement): TextRange | null {
  const selection = document.getSelection();
  if (!selection?.rangeCount || !element.contains(selection.anchorNode)) return null;
  const range = selection.getRangeAt(0);
  const before = range.cloneRange();
  before.setStart(element, 0);
  const end = before.toString().length;
  return { start: end - range.toString().length, end };
}

function findPlace(element: HTMLElement, position: number): [Node, number] {
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  let rest = position;
  while (texts.nextNode()) {
    const { data } = texts.currentNode as Text;
    // After a line break the caret belongs to the next line, and so to the next node.
    if (rest < data.length || (rest === data.length && !data.endsWith('\n'))) {
      return [texts.currentNode, rest];
    }
    rest -= data.length;
  }
  return [element, element.childNodes.length - 1];
}

export function select(element: HTMLElement, { start, end }: TextRange): void {
  document
    .getSelection()
    ?.setBaseAndExtent(...findPlace(element, start), ...findPlace(element, end));
}
