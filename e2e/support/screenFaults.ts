import type { Page } from '@playwright/test';

/** The least width and height of what a finger must hit, in points. */
const FINGER = 44;

/**
 * What axe-core does not tell of a screen: controls too small for a finger, several buttons with one name, texts that are
 * cut off or go on in the next line within a word, and fields that cut off the tails of letters.
 */
export const screenFaults = (page: Page) =>
  page.evaluate((finger) => {
    type Fiber = { type: unknown; memoizedProps: Record<string, unknown>; return: Fiber };

    const isSeen = (element: Element) =>
      element.getBoundingClientRect().width > 0 &&
      element.checkVisibility({ visibilityProperty: true, opacityProperty: true });
    const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)].filter(isSeen);
    const nameOf = (element: HTMLElement) => (element.ariaLabel ?? element.textContent ?? '').trim();

    /** A property of the component around an element that only phones obey: the page itself doesn't show it. */
    function onPhones(element: Element, property: string) {
      const key = Object.keys(element).find((one) => one.startsWith('__reactFiber$')) as keyof Element;
      let fiber = (element[key] as unknown as Fiber).return;
      while (typeof fiber.type !== 'string' && fiber.memoizedProps?.[property] === undefined) fiber = fiber.return;
      return typeof fiber.type === 'string' ? undefined : fiber.memoizedProps[property];
    }

    function isTooSmall(control: HTMLElement) {
      const slop = (onPhones(control, 'hitSlop') ?? 0) as number | Record<string, number>;
      const beyond = (side: string) => (typeof slop === 'number' ? slop : (slop[side] ?? 0));
      const { width, height } = control.getBoundingClientRect();
      const sides = [width + beyond('left') + beyond('right'), height + beyond('top') + beyond('bottom')];
      return Math.round(Math.min(...sides)) < finger;
    }

    function isCut(element: HTMLElement) {
      const { clientWidth, clientHeight, scrollWidth, scrollHeight } = element;
      const isOver = scrollWidth > clientWidth + 1 || scrollHeight > clientHeight + 2;
      return isOver && getComputedStyle(element).overflowX !== 'visible';
    }

    /** Whether this is the one line of a row that may be cut off: the whole text stands in the row's name. */
    const isPreview = (element: HTMLElement) =>
      onPhones(element, 'numberOfLines') === 1 &&
      element.closest('[role=link]')?.ariaLabel?.includes(element.textContent ?? '') === true;

    /** Whether a word or an amount goes on in the next line. */
    const breaksWord = (text: Node) =>
      [...(text.textContent ?? '').matchAll(/[\p{L}\p{N}]+(,\d+)*/gu)].some(({ 0: word, index }) => {
        const range = document.createRange();
        range.setStart(text, index);
        range.setEnd(text, index + word.length);
        return new Set([...range.getClientRects()].map(({ top }) => Math.round(top))).size > 1;
      });

    function isHardToRead(element: HTMLElement) {
      const texts = [...element.childNodes].filter(({ nodeType }) => nodeType === Node.TEXT_NODE);
      if (texts.length === 0 || onPhones(element, 'adjustsFontSizeToFit')) return false;
      return (isCut(element) && !isPreview(element)) || texts.some(breaksWord);
    }

    /** Whether the line of a field is too low for letters such as "g": browsers cut off what hangs out of it. */
    function cutsTails(field: HTMLElement) {
      const { font, lineHeight } = getComputedStyle(field);
      const pen = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
      pen.font = font;
      const { fontBoundingBoxAscent, fontBoundingBoxDescent, actualBoundingBoxDescent } = pen.measureText('gjpqy');
      const fontHeight = fontBoundingBoxAscent + fontBoundingBoxDescent;
      // A "normal" line is as high as the font says.
      const spare = (Number.parseFloat(lineHeight) || fontHeight) - fontHeight;
      return actualBoundingBoxDescent > fontBoundingBoxDescent + spare / 2;
    }

    const buttons = all('[role=button], button').map((button) =>
      [nameOf(button), onPhones(button, 'accessibilityHint')].filter(Boolean).join(', '),
    );
    const controls = all(
      'button, [role=button], [role=link], [role=tab], [role=radio], [role=checkbox], [role=switch]',
    );
    return [
      ...controls.filter(isTooSmall).map((control) => `too small: ${nameOf(control)}`),
      ...buttons.filter((name, place) => buttons.indexOf(name) < place).map((name) => `same name: ${name}`),
      ...all('#root *')
        .filter(isHardToRead)
        .map((text) => `cut off or broken: ${nameOf(text)}`),
      ...all('input, textarea')
        .filter(cutsTails)
        .map((field) => `cuts off the tails of letters: ${nameOf(field)}`),
    ];
  }, FINGER);
