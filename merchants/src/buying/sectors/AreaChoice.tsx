/*
 * Draws the town label, a note for a search that was widened, and the area buttons from the
 * browser's shared state. A press only dispatches the chosen scope; the reducer then goes back to
 * the first page.
 */
import { Stack, ThemedText } from '@marevo/ui';
import { ScopeButtons } from '../offers/ScopeButtons';
import type { BrowserPart } from './BrowserPart';

/** Says for which town goods are shown, and lets the buyer look everywhere. */
export function AreaChoice({ state: { scope }, dispatch, goods: { level, isReady, isAssisted } }: BrowserPart) {
  // Stays undefined until the level is read, so the label falls back to the wording without a
  // town.
  const city = level.data?.buyer_city;
  const who = isAssisted ? 'your Agent area' : 'your business';
  const place = isAssisted ? 'Agent area' : 'Buying for';
  const anywhere = isAssisted ? 'All areas' : 'Buying for your business';
  return (
    <Stack gap={2}>
      <ThemedText variant="label">{city ? `${place}: ${city}` : anywhere}</ThemedText>
      {isReady && scope === 'local' && level.data?.scope === 'all' && (
        <ThemedText variant="bodySmall" tone="muted">{`Showing all areas because ${who} has no city.`}</ThemedText>
      )}
      <ScopeButtons scope={scope} onChoose={(chosen) => dispatch({ type: 'scopeChosen', scope: chosen })} />
    </Stack>
  );
}
