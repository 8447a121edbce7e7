/*
 * Rebuilds the page's element tree as a tree of Yoga nodes and reads from it the widths that a
 * phone would give. `yogaWidths` sends `layOut` into the browser, so that function can use nothing
 * from outside its own body. There `build` makes a node for each element it visits, `setStyle`
 * carries the React Native style over, and Yoga calls `measure` back while it calculates. The
 * result stays in the page as a handle, since its keys are live elements.
 */
import type { JSHandle, Page } from '@playwright/test';
import type { Style } from './nativeStyles';

/**
 * The part of yoga-layout that is used here. It also has a constant for each word of a style, such as `ALIGN_CENTER`.
 */
export interface Yoga {
  Config: { create: () => { setErrata: (errata: number) => void } };
  Node: { create: (config: object) => YogaNode };
}

interface YogaNode {
  [setter: `set${string}`]: ((...values: unknown[]) => void) | undefined;
  insertChild: (child: YogaNode, index: number) => void;
  calculateLayout: (width: number, height: number) => void;
  getComputedWidth: () => number;
  freeRecursive: () => void;
}

/** How wide a phone makes each element. */
export const yogaWidths = (page: Page, parts: { yoga: JSHandle<Yoga>; styles: JSHandle<Map<Element, Style>> }) =>
  page.evaluateHandle(layOut, parts);

/** Runs in the page. */
function layOut({ yoga, styles }: { yoga: Yoga; styles: Map<Element, Style> }): Map<HTMLElement, number> {
  const FAMILIES: Record<string, string> = {
    alignContent: 'ALIGN',
    alignItems: 'ALIGN',
    alignSelf: 'ALIGN',
    flexDirection: 'FLEX_DIRECTION',
    flexWrap: 'WRAP',
    justifyContent: 'JUSTIFY',
  };
  const GUTTERS: Record<string, string> = { gap: 'ALL', rowGap: 'ROW', columnGap: 'COLUMN' };
  // Turns a style word into the name of a Yoga constant: `alignItems: 'flex-start'` reads
  // `ALIGN_FLEX_START`. An unknown family or word gives undefined, by which `setStyle` tells words
  // from values.
  const constant = (family: string | undefined, word: string) =>
    (yoga as unknown as Record<string, number>)[`${family}_${word.replace('-', '_').toUpperCase()}`];

  const config = yoga.Config.create();
  config.setErrata(constant('ERRATA', 'ALL') ?? 0);
  const nodes = new Map<HTMLElement, YogaNode>();
  // Copies of texts are measured in here, out of sight. It must stay in the document until
  // `calculateLayout` is done, because that calls `measure`.
  const desk = document.body.appendChild(document.createElement('div'));
  desk.style.cssText = 'position: fixed; width: 9999px; height: 9999px; visibility: hidden; contain: strict';

  function setStyle(node: YogaNode, name: string, value: unknown) {
    const set = (key: string, ...values: unknown[]) =>
      node[`set${key.charAt(0).toUpperCase()}${key.slice(1)}`]?.(...values);
    const word = constant(FAMILIES[name], String(value));
    if (word !== undefined) return set(name, word);
    // Drops what is no length, such as a colour or `position: 'absolute'`; `build` takes the
    // latter from the computed style.
    if (typeof value !== 'number' && !/^(auto|-?[\d.]+%)$/.test(String(value))) return;
    // `borderTopWidth` gives `border` and `Top`, `marginLeft` gives `margin` and `Left`, and plain
    // `padding` falls back to `all`. `borderRadius` doesn't match, since a border needs `Width` at
    // its end.
    const [, box, edge = 'all'] = /^(margin|padding|border(?=.*Width$))([A-Z][a-z]+?)??(?:Width)?$/.exec(name) ?? [];
    const side = constant('EDGE', name);
    if (box) set(box, constant('EDGE', edge), value);
    else if (GUTTERS[name]) set('gap', constant('GUTTER', GUTTERS[name]), value);
    else if (side !== undefined) set('position', side, value);
    else set(name, value);
  }

  /** How large a text becomes if it may be this wide. */
  function measure(text: HTMLElement, width: number) {
    const copy = desk.appendChild(text.cloneNode(true) as HTMLElement);
    // The width is NaN if nothing limits it. Padding and border go because Yoga adds those of the
    // node itself.
    copy.style.cssText += `; position: absolute; margin: 0; padding: 0; border: 0; min-width: 0; min-height: 0;
      width: max-content; height: auto; max-width: ${Number.isNaN(width) ? 'none' : `${width}px`}; max-height: none`;
    const size = copy.getBoundingClientRect();
    copy.remove();
    return size;
  }

  function build(element: HTMLElement): YogaNode {
    const node = yoga.Node.create(config);
    nodes.set(element, node);
    const { display, position, overflow, paddingTop, paddingBottom } = getComputedStyle(element);
    const style = position === 'fixed' ? undefined : styles.get(element);
    // An element that only the web has, such as the page itself, keeps the size that it has there.
    const { width, height } = element.getBoundingClientRect();
    for (const [name, value] of Object.entries(style ?? { width, height })) setStyle(node, name, value);
    if (display === 'none') node.setDisplay?.(constant('DISPLAY', 'NONE'));
    if (/auto|scroll/.test(overflow)) node.setOverflow?.(constant('OVERFLOW', 'SCROLL'));
    if (/absolute|fixed/.test(position)) node.setPositionType?.(constant('POSITION_TYPE', 'ABSOLUTE'));
    // Yoga allows no children on a node that measures itself, so a text is a leaf, and elements
    // nested in it get no width.
    if (element.matches('[dir=auto]')) node.setMeasureFunc?.((most: number) => measure(element, most));
    else if (element.matches('input, textarea')) {
      // Without the padding, which Yoga adds again. The width of 0 leaves a field with what its
      // style and its parent give it.
      const inside = element.clientHeight - Number.parseFloat(paddingTop) - Number.parseFloat(paddingBottom);
      node.setMeasureFunc?.(() => ({ width: 0, height: inside }));
    } else if (element instanceof HTMLElement) {
      for (const [index, child] of [...element.children].entries())
        node.insertChild(build(child as HTMLElement), index);
    }
    return node;
  }

  const root = build(document.querySelector('#root') as HTMLElement);
  root.calculateLayout(innerWidth, innerHeight);
  const widths = new Map([...nodes].map(([element, node]) => [element, node.getComputedWidth()]));
  // The widths must be read before this, as it frees the nodes that hold them.
  root.freeRecursive();
  desk.remove();
  return widths;
}
