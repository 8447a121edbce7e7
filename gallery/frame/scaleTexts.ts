/** Enlarges every text as a phone with a larger font size does: size and line height, nothing else. */
export function scaleTexts(factor: number): () => void {
  const scaled = new WeakSet<Element>();
  const scale = (element: Element) => {
    const holdsText = [...element.childNodes].some((node) => node.nodeType === Node.TEXT_NODE);
    const isField = element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement;
    if (!(element instanceof HTMLElement) || scaled.has(element) || !(holdsText || isField)) return;
    scaled.add(element);
    const { fontSize, lineHeight } = getComputedStyle(element);
    element.style.fontSize = `${Number.parseFloat(fontSize) * factor}px`;
    if (lineHeight !== 'normal') element.style.lineHeight = `${Number.parseFloat(lineHeight) * factor}px`;
  };
  const scaleAll = () => document.querySelectorAll('#root *, [role=dialog] *').forEach(scale);
  const observer = new MutationObserver(scaleAll);
  observer.observe(document.body, { childList: true, subtree: true });
  scaleAll();
  return () => observer.disconnect();
}
