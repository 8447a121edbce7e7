/*
 * Lets a seller choose a package, see its cost and buy it, and then shows what became of the
 * purchase. Choice, draft and result live in the `boostPurchase` store of the listing, which
 * outlives this component, so coming back shows a purchase that is still running or unclear. The
 * offer comes from the parent, and the seller's own boosts from a query that both warns of a
 * running boost and keeps the outcome up to date. Data flows from the store's view into the cards
 * and the button, and back through `choose` and `buy`.
 */
import {
  AnswerAlert,
  Button,
  Card,
  ChoiceCard,
  countOf,
  EmptyState,
  formatDate,
  InlineAlert,
  IntoView,
  Section,
  Stack,
  ThemedText,
  useNetworkStatus,
} from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState, useSyncExternalStore } from 'react';
import { captureSessionGuard } from '../../api/clientSession';
import type { AdCampaign, AdPackage, AdvertisingOptions } from '../../records/selling/advertising';
import { joined } from '../../texts/joined';
import { isAdRefused } from './adDraft';
import { boostPurchase } from './BoostPurchase';
import { ownBoostsQuery } from './boostQueries';
import { runningBoost } from './runningBoost';

interface BuyBoostProps {
  vertical: string;
  listingId: string;
  offered: AdvertisingOptions;
  /** `offered` is the server's latest answer. */
  isCurrent: boolean;
}

/** Buys a promotion of one listing for a number of days. */
export function BuyBoost({ vertical, listingId, offered, isCurrent }: BuyBoostProps) {
  const { online } = useNetworkStatus();
  const [isSameSession] = useState(captureSessionGuard);
  // Handed to `buy`, because the store lives outside React and cannot use the hook itself.
  const queries = useQueryClient();
  const own = useQuery(ownBoostsQuery(vertical));
  // The store is found by vertical and listing. `choose` and `buy` are arrow functions on it, so
  // they keep their `this` when taken out like this.
  const { choose, buy, subscribe, getView } = boostPurchase(vertical, listingId);
  const { running, productCode, packageCode, draftId, isRefused, bought, failure } = useSyncExternalStore(
    subscribe,
    getView,
  );
  // A draft exists and was not refused, so it may have been paid. The cards are then locked and
  // the button goes on with that same draft; choosing another package could lead to paying twice.
  // A definite refusal unlocks them.
  const isHeld = draftId !== undefined && !isRefused;
  const { advertisingOn, products, noSubscription, wallet } = offered;
  // Falls back to the first product if none was chosen or the chosen one is no longer offered.
  // With no products it is undefined, and so are the offer and the package.
  const product = products.find((one) => one.productCode === productCode) ?? products[0];
  // Only promotions for a fixed number of days are sold here.
  const offer = product?.options.find(({ billingModel }) => billingModel === 'FIXED_DURATION');
  // No package is preselected, so the seller has to pick a price before the button works. A
  // package that drops out of a newer offer is no longer chosen either.
  const chosen = packageCode ? offer?.packages?.find((one) => one.packageCode === packageCode) : undefined;
  // An unread list counts as empty here, so no warning appears; `buy` covers that case by reading
  // the list itself.
  const current = runningBoost(own.data ?? [], listingId);
  // `isCurrent` keeps a price from being accepted while the offer is being read again or could not
  // be read.
  const canBuy = chosen && advertisingOn && online && isCurrent && isSameSession();

  const press = () => {
    if (!canBuy || !product || !offer) return;
    // Stays undefined if the list has not been read, which is different from an empty list: the
    // store then asks the server first, and refuses if this listing already has a running boost.
    const known = own.data?.map(({ campaignId }) => campaignId);
    void buy({ vertical, listingId, product, billingModel: offer.billingModel, chosen, known }, queries);
  };

  // Made once, as it is placed either beside the costs or alone. The held state comes first in the
  // label: a package is usually still chosen then, and naming its price would sound like a second
  // purchase.
  const button = (
    <Button block size="lg" disabled={!canBuy} loading={running} onPress={press}>
      {isHeld ? 'Check or resume this promotion' : chosen ? `Boost for ${chosen.priceText}` : 'Choose how long first'}
    </Button>
  );

  // The warning about a running boost leaves out the one just bought, which would otherwise appear
  // next to its own success message.
  return (
    <Section
      title="Get your item seen by more buyers"
      description="A boost moves your item up where buyers are already looking, shown as Promoted. One price, paid once, and it ends on its own."
    >
      {current && current.campaignId !== bought?.campaignId && <CurrentBoost boost={current} />}
      {!advertisingOn && (
        <InlineAlert tone="warning">Boosts are not on sale at the moment. Nothing has been charged.</InlineAlert>
      )}
      {products.length === 0 && (
        <EmptyState
          compact
          icon="tag"
          title="Boosts are not on sale here yet"
          description="Marevo has not set a price for boosting in this part of Marevo yet."
        />
      )}
      {products.length > 1 && (
        <Stack gap={2}>
          {products.map((one) => (
            <ChoiceCard
              key={one.productCode}
              label={one.name}
              hint={one.description}
              selected={one === product}
              disabled={running || isHeld}
              onPress={() => choose({ productCode: one.productCode })}
            />
          ))}
        </Stack>
      )}
      {offer && (
        <Stack gap={2}>
          {offer.packages?.map((one) => (
            <ChoiceCard
              key={one.packageCode ?? one.policyId}
              label={countOf(one.durationDays, 'day')}
              hint={`${one.priceText}, paid once. Nothing else is charged.`}
              selected={one === chosen}
              disabled={running || isHeld}
              onPress={() => choose({ productCode, packageCode: one.packageCode ?? undefined })}
            />
          ))}
        </Stack>
      )}
      {chosen ? (
        // What it costs and the button come into view together.
        <IntoView key={chosen.packageCode}>
          <Stack gap={3}>
            <Costs chosen={chosen} noSubscription={noSubscription} wallet={wallet} />
            {button}
          </Stack>
        </IntoView>
      ) : (
        button
      )}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {bought && (
        <IntoView>
          <Outcome state={stateNow(bought, own.data)} />
        </IntoView>
      )}
      {!online && <InlineAlert tone="warning">Connect to the internet to promote an item.</InlineAlert>}
      {isHeld && !running && (
        <ThemedText tone="muted">Retry uses the same promotion. Check Your boosts before starting another.</ThemedText>
      )}
    </Section>
  );
}

/**
 * The duration and the end are formatted only if the boost has them, so no date is made from a
 * missing value.
 */
const CurrentBoost = ({ boost: { stateText, durationDays, endsAt } }: { boost: AdCampaign }) => (
  <InlineAlert tone="warning" title="This item has a boost already">
    {joined([stateText, durationDays && countOf(durationDays, 'day'), endsAt && `Ends ${formatDate(endsAt)}`], ' · ')}
  </InlineAlert>
);

/**
 * The amounts are the offer's own texts, not worked out here, so the price reads the same on the
 * card, in this summary and on the button.
 */
const Costs = ({
  chosen,
  noSubscription,
  wallet,
}: { chosen: AdPackage } & Pick<AdvertisingOptions, 'noSubscription' | 'wallet'>) => (
  <Card>
    <Stack gap={2}>
      <ThemedText variant="subheading">
        {`You will pay ${chosen.priceText} once, for ${countOf(chosen.durationDays, 'day')}.`}
      </ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        {`Nothing else is charged - not views, not taps, not the sale. Marevo's commission when the item sells is separate and is not changed by a boost. ${noSubscription}`}
      </ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        {`Your money for boosts: ${wallet.availableText} available. ${wallet.explanation}`}
      </ThemedText>
    </Stack>
  </Card>
);

/** The boost may have ended since it was bought. A list that still shows a draft is older than the answer. */
function stateNow({ campaignId, state }: AdCampaign, listed: AdCampaign[] = []): string {
  // If the boost was bought as "ACTIVE" and the list lacks it or still says "DRAFT", the result is
  // "ACTIVE". Any other listed state wins, so a boost that ends while the screen is open stops
  // being called live.
  const now = listed.find((one) => one.campaignId === campaignId)?.state ?? 'DRAFT';
  return now === 'DRAFT' ? state : now;
}

function Outcome({ state }: { state: string }) {
  // Checked first, because a purchase can be answered without an error and still be in a refused
  // state. Of the rest, only "ACTIVE" is called live; other states are just reported as submitted.
  if (isAdRefused(state)) {
    return <InlineAlert tone="warning">This promotion has ended. Check its status.</InlineAlert>;
  }
  return (
    <AnswerAlert tone="success">
      {state === 'ACTIVE' ? 'Your boost is live. It ends on its own.' : 'Promotion submitted. Check its status below.'}
    </AnswerAlert>
  );
}
