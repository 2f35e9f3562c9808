import { spansOf } from './spans';

interface Piece {
  readonly node: Node;
  /** Where the node begins in the text of the whole page. */
  readonly start: number;
}

interface PageText {
  readonly text: string;
  readonly pieces: readonly Piece[];
}

export type Place = StaticRangeInit;

let known: PageText | undefined;

/** Reading a large report takes a second, so its text is kept until this is called. */
export function forgetText(): void {
  known = undefined;
}

/** The places where the reader sees `wanted`, in the order of the page. One may run through several inline elements. */
export function placesOf(wanted: string): Place[] {
  known ??= visibleText();
  const { text, pieces } = known;
  let cursor = 0;
  const pieceAt = (position: number) => {
    while ((pieces[cursor + 1]?.start ?? Infinity) <= position) cursor++;
    return pieces[cursor];
  };

  return spansOf(wanted, text).flatMap(({ start, end }) => {
    const [first, last] = [pieceAt(start), pieceAt(end - 1)];
    if (!first || !last || (first !== last && blockOf(first.node) !== blockOf(last.node))) return [];
    return {
      startContainer: first.node,
      startOffset: start - first.start,
      endContainer: last.node,
      endOffset: end - last.start,
    };
  });
}

function visibleText(): PageText {
  const pieces: Piece[] = [];
  let text = '';
  const collect = (parent: Node, isDrawnLate: boolean) => {
    for (let node = parent.firstChild; node; node = node.nextSibling) {
      if (node instanceof Text) {
        pieces.push({ node, start: text.length });
        text += node.data;
      } else if (node instanceof Element && isShown(node, isDrawnLate)) {
        collect(node, isDrawnLate || getComputedStyle(node).contentVisibility === 'auto');
      }
    }
  };
  collect(document.body, false);
  return { text, pieces };
}

function isShown(element: Element, isDrawnLate: boolean): boolean {
  // The tooltip of a drawing passes for visible.
  if (element instanceof SVGTitleElement) return false;
  // What the browser leaves out while it is out of sight would be styled anew at each question.
  if (isDrawnLate) return !element.hasAttribute('hidden');
  return element.checkVisibility({ visibilityProperty: true }) || getComputedStyle(element).display === 'contents';
}

function blockOf({ parentElement: parent }: Node): Element | null {
  return parent && getComputedStyle(parent).display === 'inline' ? blockOf(parent) : parent;
}
