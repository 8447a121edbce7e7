/** How each of our commands starts Chromium. */
export const CHROMIUM_FLAGS = [
  // Texts are as wide as on a phone; the headless shell would round each letter to whole pixels.
  '--font-render-hinting=none',
  // No calls home, which a closed network would refuse one by one.
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--no-first-run',
];
