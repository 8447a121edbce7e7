/** Stands beside the button for a new PIN: somebody who comes to collect with the old one would stand there in vain. */
export const newPinText = (isShown: boolean): string =>
  isShown
    ? 'If you get a new PIN, this one stops working.'
    : 'A PIN was given before. If you get a new one, the old one stops working.';
