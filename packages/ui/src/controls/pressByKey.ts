import type { KeyboardEvent } from 'react';

/**
 * A browser presses only buttons by itself: Enter would do nothing on links, since ours have no address, and Space would
 * scroll the page. A key that is held down presses once, and not also what comes up under it, such as "Yes, pay".
 */
export function pressByKey(event: KeyboardEvent<HTMLElement>) {
  const { key, repeat, target, currentTarget: control } = event;
  if (target !== control || (key !== 'Enter' && key !== ' ')) return;
  const role = control.getAttribute('role');
  const isLeftOut = key === 'Enter' ? role === 'link' : role !== 'button';
  if (repeat) event.stopPropagation();
  if (repeat || isLeftOut) event.preventDefault();
  if (!repeat && isLeftOut && control.ariaDisabled !== 'true') control.click();
}
