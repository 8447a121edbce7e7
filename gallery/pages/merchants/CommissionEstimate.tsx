/*
 * Shows the commission estimate for one typed price under different rates. The sample's name
 * doubles as the product id, and the rates are put into the query cache beforehand under that id.
 * Editing the price updates every estimate at once.
 */
import { CommissionEstimate0211 } from '@marevo/merchants/parts';
import { TextInput } from '@marevo/ui';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const RATES = {
  'A fixed rate': { status: 'SET', rate: '0.125', rate_percent: '12.5' },
  'A rate that may change': { status: 'PROVISIONAL', rate: '0.1', rate_percent: '10' },
  'No rate yet': { status: 'NOT_SET', rate: null, rate_percent: null },
};

/**
 * With this network mode a query runs even when the browser is offline, so it can fail instead of
 * waiting for a connection.
 */
const queries = new QueryClient({ defaultOptions: { queries: { networkMode: 'always' } } });
// Must run before the first render, under the same key that the estimate reads, or a sample finds
// no rate.
for (const [name, rate] of Object.entries(RATES)) queries.setQueryData(['commission-rate', 'product', name], rate);

/** Nothing answers here, so a product without a rate above fails to load. */
export function Page() {
  const [price, setPrice] = useState('10000');
  return (
    <QueryClientProvider client={queries}>
      <TextInput label="Price (UGX)" value={price} onChangeText={setPrice} />
      {[...Object.keys(RATES), 'It could not be loaded'].map((name) => (
        <Sample key={name} name={name}>
          <CommissionEstimate0211 productId={name} price={price} />
        </Sample>
      ))}
    </QueryClientProvider>
  );
}
