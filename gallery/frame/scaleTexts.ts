/** Enlarges every text as a phone with a larger font size does: size and line height, as far as the text lets it. */
export function scaleTexts(factor: number): () => void {
  interface Fiber {
    type: unknown;
    memoizedProps: { allowFontScaling?: boolean; maxFontSizeMultiplier?: number };
    return: Fiber;
  }

  /** How far a text may grow stands with its component: the page itself doesn't show it. */
  function allowed(element: Element) {
    const key = Object.keys(element).find((name) => name.startsWith('__reactFiber$')) as keyof Element | undefined;
    let fiber = key && (element[key] as unknown as Fiber).return;
    while (fiber && typeof fiber.type !== 'string') {
      const { allowFontScaling, maxFontSizeMultiplier } = fiber.memoizedProps ?? {};
      if (allowFontScaling === false) return 1;
      if (maxFontSizeMultiplier) return Math.min(factor, maxFontSizeMultiplier);
      fiber = fiber.return;
    }
    return factor;
  }

  const scaled = new WeakSet<Element>();
  const scale = (element: Element) => {
    const holdsText = [...element.childNodes].some((node) => node.nodeType === Node.TEXT_NODE);
    const isField = element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement;
    if (!(element instanceof HTMLElement) || scaled.has(element) || !(holdsText || isField)) return;
    scaled.add(element);
    const { fontSize, lineHeight } = getComputedStyle(element);
    const times = allowed(element);
    element.style.fontSize = `${Number.parseFloat(fontSize) * times}px`;
    if (lineHeight !== 'normal') element.style.lineHeight = `${Number.parseFloat(lineHeight) * times}px`;
  };
  const scaleAll = () => document.querySelectorAll('#root *, [role=dialog] *').forEach(scale);
  const observer = new MutationObserver(scaleAll);
  observer.observe(document.body, { childList: true, subtree: true });
  scaleAll();
  return () => observer.disconnect();
}
