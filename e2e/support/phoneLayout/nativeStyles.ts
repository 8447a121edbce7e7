import type { Page } from '@playwright/test';

export type Style = Record<string, unknown>;

/** The React Native style of each element that has one: the page itself only shows what Chromium made of it. */
export const nativeStyles = (page: Page) => page.evaluateHandle(readStyles);

/** Runs in the page. */
function readStyles(): Map<Element, Style> {
  interface Fiber {
    type: { displayName?: string } | null;
    memoizedProps: { style?: unknown };
    stateNode: unknown;
    child: Fiber | null;
    sibling: Fiber | null;
  }
  const styles = new Map<Element, Style>();

  /** Each of these controls draws one element, which has its style. */
  function visit(first: Fiber | null, control?: Style) {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      const { type, memoizedProps, stateNode, child } = fiber;
      const isControl = ['View', 'Text', 'TextInput'].includes(type?.displayName ?? '');
      const style = isControl ? Object.assign({}, ...[memoizedProps.style].flat(Number.POSITIVE_INFINITY)) : control;
      if (stateNode instanceof Element && style) styles.set(stateNode, style);
      visit(child, stateNode instanceof Element ? undefined : style);
    }
  }

  const root = document.querySelector('#root') as Element;
  const key = Object.keys(root).find((name) => name.startsWith('__reactContainer$')) as keyof Element;
  visit((root[key] as unknown as { stateNode: { current: Fiber } }).stateNode.current);
  return styles;
}
