/*
 * Opens a form for stock alerts that starts from the present category and search words.
 */
import { Button } from '@marevo/ui';
import { useBuyer } from '../../session/useBuyer';
import { WholesaleNotifyMe } from '../offers/WholesaleNotifyMe';
import type { BrowserPart } from './BrowserPart';

/** Lets the business ask to be told about goods that no shop has yet. */
export function StockAlertsPanel({ state: { typed, categoryId, open }, dispatch, goods }: BrowserPart) {
  const { key } = useBuyer();
  // Trimmed because the words are part of the form's key: another category, buyer or wording gives
  // a fresh form, while a space typed at the end leaves the present one in place.
  const words = typed.trim();
  return (
    <>
      <Button
        variant="secondary"
        block
        icon="bell"
        expanded={open.alerts === true}
        onPress={() => dispatch({ type: 'toggled', panel: 'alerts' })}
      >
        {open.alerts ? 'Hide stock alerts' : 'Tell me when stock is available'}
      </Button>
      {open.alerts && goods.isReady && (
        <WholesaleNotifyMe
          key={JSON.stringify([...key, categoryId, words])}
          categoryId={categoryId}
          initialWords={words}
        />
      )}
    </>
  );
}
