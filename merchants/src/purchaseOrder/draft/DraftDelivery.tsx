import { InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { moneyText } from '../../records/moneyText';
import { DraftChoice } from './DraftChoice';
import type { Draft } from './useDraft';
import { VehicleChoice } from './VehicleChoice';

/** Who brings the goods of a draft, and at what price. */
export function DraftDelivery({ draft }: { draft: Draft }) {
  const { quote, quoteRead, isPriced, mayPlace, isCurrent } = draft;
  if (!quote) {
    // The page already says elsewhere why there is no price.
    if (quoteRead.isError && !quoteRead.isFetching) return null;
    return (
      <Stack gap={2}>
        <ThemedText variant="subheading">Who delivers?</ThemedText>
        <ThemedText tone="muted">Checking delivery…</ThemedText>
      </Stack>
    );
  }
  const { MAREVO_DELIVERY: marevo, WHOLESALER_FREE_DELIVERY: free } = quote.delivery_options;
  const isMarevo = quote.chosen_delivery_mode === 'MAREVO_DELIVERY';
  // The server keeps this choice even for a place to which the shop doesn't deliver.
  const isFree = free.available && quote.chosen_delivery_mode === 'WHOLESALER_FREE_DELIVERY';
  const isClosed = !isCurrent || !mayPlace;
  return (
    <Stack gap={2}>
      <ThemedText variant="subheading">Who delivers?</ThemedText>
      {marevo.available ? (
        <DraftChoice
          draft={draft}
          label={`Marevo delivers: ${quote.wholesaler_pays_marevo_delivery ? 'Shop pays' : moneyText(marevo.fee)}`}
          icon="truck"
          selected={isMarevo}
          disabled={isClosed}
          name="marevo"
          change={{ delivery_mode: 'MAREVO_DELIVERY' }}
        />
      ) : marevo.vehicle_choice_required ? (
        !isFree &&
        mayPlace && (
          <InlineAlert tone="warning">These goods need a bigger vehicle or more motorcycles. Choose below.</InlineAlert>
        )
      ) : (
        // Until the new price is there, the old reason may be wrong, such as a place that was missing.
        <ThemedText tone="muted">
          {isPriced ? marevo.reason || 'Marevo delivery is unavailable.' : 'Checking delivery…'}
        </ThemedText>
      )}
      {marevo.inter_city && (
        <ThemedText variant="bodySmall" tone="muted">
          Goods travel between cities through Marevo pickup facilities. Marevo arranges the transport.
        </ThemedText>
      )}
      {mayPlace && <VehicleChoice draft={draft} quote={quote} />}
      {free.available && (
        <DraftChoice
          draft={draft}
          label="Shop delivers free"
          icon="truck"
          selected={isFree}
          disabled={isClosed}
          name="free"
          change={{ delivery_mode: 'WHOLESALER_FREE_DELIVERY', delivery_options: {} }}
        />
      )}
      {isMarevo && marevo.available && marevo.notices.length > 0 && (
        <ThemedText variant="bodySmall" tone="muted">
          {marevo.notices.join(' ')}
        </ThemedText>
      )}
    </Stack>
  );
}
