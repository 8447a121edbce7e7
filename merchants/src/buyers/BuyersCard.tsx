/*
 * Switches between the list of buyers and one opened buyer, under a single query and a single
 * BuyerWork that both views share. The search, the last opened id and the open state live here,
 * because each view is unmounted while the other shows. With a product in focus, the card also
 * shows that product, and both views accept active buyers only. Messages and failures of the work
 * are drawn around the two views, so they stay visible when the view changes.
 */
import { AnswerAlert, InlineAlert, IntoView, Section, Stack, useNetworkStatus } from '@marevo/ui';
import { type ComponentProps, useState } from 'react';
import type { MerchantTools } from '../navigation/MerchantTools';
import { BackToList } from '../shared/BackToList';
import { BuyerQuery } from '../shared/BuyerQuery';
import { BuyerDetail } from './BuyerDetail';
import { BuyerList, FIRST_PAGE } from './BuyerList';
import { isActive } from './buyerState';
import { FocusedGoods } from './prices/FocusedGoods';
import { usePricedGoods } from './prices/usePricedGoods';
import { useBuyerWork } from './useBuyerWork';

type BuyersCardProps = ComponentProps<NonNullable<MerchantTools['BuyersCard']>>;

/** The regular buyers of a shop and what each of them pays; or, for one product, who gets a price of their own. */
export function BuyersCard({ focused }: BuyersCardProps) {
  const { online } = useNetworkStatus();
  const work = useBuyerWork();
  const goods = usePricedGoods(focused);
  const [search, setSearch] = useState(FIRST_PAGE);
  /** The buyer who was opened last: the list scrolls back to them. */
  const [buyerId, setBuyerId] = useState<string>();
  // Apart from buyerId, so that closing a buyer keeps the id the list scrolls back to.
  const [isOpen, setIsOpen] = useState(false);
  const { message, failure } = work;
  const open = (id: string) => {
    work.clearDone();
    setBuyerId(id);
    setIsOpen(true);
  };
  // Also forgets how the last change went; a refusal about this buyer would otherwise still stand
  // below the list.
  const close = () => {
    work.clear();
    setIsOpen(false);
  };
  return (
    <Section title={focused ? 'Special price for a buyer' : 'My buyers & special prices'}>
      <Stack>
        {focused && <FocusedGoods goods={goods} />}
        {message && <AnswerAlert>{message}</AnswerAlert>}
        <BuyerQuery query={work.query} finding="Finding your buyers…">
          {(buyers) => {
            if (!isOpen) {
              const list = { buyers, work, search, onSearch: setSearch, onOpen: open, lastId: buyerId };
              return <BuyerList {...list} activeOnly={!!focused} />;
            }
            // Looked up afresh at each drawing, so the details follow the newest data. A declined
            // request may have left the list by then: the lookup gives undefined, and the warning
            // takes the place of the details.
            const buyer = buyers.relationships.find(({ relationship_id: id }) => id === buyerId);
            return (
              <>
                <BackToList label="All buyers" disabled={work.busy} onBack={close} />
                {buyer && (!focused || isActive(buyer)) ? (
                  <IntoView key={buyerId}>
                    <BuyerDetail buyer={buyer} work={work} focused={focused && goods} />
                  </IntoView>
                ) : (
                  <InlineAlert tone="warning">This buyer is no longer available. Go back to All buyers.</InlineAlert>
                )}
              </>
            );
          }}
        </BuyerQuery>
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
        {!online && <InlineAlert tone="warning">Connect to change buyers or prices.</InlineAlert>}
      </Stack>
    </Section>
  );
}
