/*
 * Shows the cart button of the search header and the floating cart bar with different counts. The
 * header button gets no count as a property; its numbers are seeded in a query cache, while the
 * floating bar takes its count directly.
 */
import { BrowseFloatingCart, BrowseHeaderCart } from '@marevo/consumer/parts';
import { customerTheme, ThemeProvider } from '@marevo/ui';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

const nothing = () => undefined;

/** A customer with this many things in the cart and in the second-hand basket. */
function Customer({ items, children }: { items: number; children: ReactNode }) {
  // One client per customer keeps the counts apart, since all of them write to the same keys. The
  // initializer runs once, so a later change of `items` would not reach the cache.
  const [queries] = useState(() => {
    const client = new QueryClient();
    // The cart holds one line with the whole number as quantity.
    client.setQueryData(['cart'], { items: [{ quantity: items }] });
    // The basket instead holds one entry per thing: 3 gives three entries.
    client.setQueryData(['c2c-basket'], { items: Array(items).fill({}) });
    return client;
  });
  return <QueryClientProvider client={queries}>{children}</QueryClientProvider>;
}

export function Page() {
  return (
    <ThemeProvider theme={customerTheme}>
      <Sample name="In the search header: cart of 0, 1, 150, basket of 3">
        <View style={styles.row}>
          {[0, 1, 150].map((items) => (
            <Customer key={items} items={items}>
              <BrowseHeaderCart onOpen={nothing} />
            </Customer>
          ))}
          <Customer items={3}>
            <BrowseHeaderCart kind="used" onOpen={nothing} />
          </Customer>
        </View>
      </Sample>
      {[1, 1250].map((count) => (
        <Sample key={count} name={`Over the browse screens, with ${count}`}>
          <View style={styles.screen}>
            <BrowseFloatingCart kind="cart" count={count} onCheckout={nothing} onDismiss={nothing} />
          </View>
        </Sample>
      ))}
    </ThemeProvider>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 24 },
  screen: { height: 120 },
});
