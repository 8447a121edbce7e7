/*
 * Lets the user choose where to look and write down needs, then shows the matches. The wishes and
 * the result belong to the search object from the parent; this component works out which kinds are
 * on offer, which others to suggest and whether a search can start. Edits go out through change as
 * partial updates, and find starts the search.
 */
import { AnswerAlert, Button, errorMessage, IntoView, Row, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { Keyboard } from 'react-native';
import type { BusinessMarketKind, BusinessMarketOptions } from '../../records/business/marketplace';
import { marketKindLabel } from '../market/marketKinds';
import { TownSelect } from '../market/TownSelect';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { SupplyMatchCard } from './SupplyMatchCard';
import { sourcingHints } from './sourcingHints';
import type { SupplySearch } from './useSupplySearch';

interface FindSuppliesProps {
  options: BusinessMarketOptions;
  search: SupplySearch;
}

/** Looks for all that the business has written down, line by line. */
export function FindSupplies({ options: { kinds, cities }, search }: FindSuppliesProps) {
  // Decides whether WHOLESALE is offered at all; the other kinds depend on their status in the
  // market options.
  const canWholesale = useOpenBusiness().permissions.includes('purchasing.view');
  const { wishes, change, found, isFinding } = search;
  const { kind, townId, needs } = wishes;
  // Used for the choices, the hints and the check before a search, so that all three agree on what
  // can be searched.
  const onOffer: BusinessMarketKind[] = [
    ...kinds.filter(({ status }) => status === 'DISCOVERY').map((one) => one.kind),
    ...(canWholesale ? (['WHOLESALE'] as const) : []),
  ];
  // The kind already chosen is taken out, as a button for it would change nothing.
  const hints = sourcingHints(needs, onOffer).filter((hint) => hint !== kind);
  // Needs some text that isn't blank, a kind that is on offer and, for EATS, a town. Checking the
  // kind matters because wishes come from outside: a kept WHOLESALE choice without the permission
  // leaves the button disabled.
  const canFind = needs.trim() !== '' && onOffer.includes(kind) && (kind !== 'EATS' || townId !== '');
  // The keyboard is put away first so that it doesn't cover the results. These are keyed by
  // dataUpdatedAt, so a new answer mounts IntoView afresh, even when the matches are the same as
  // before.
  const find = () => {
    Keyboard.dismiss();
    search.find();
  };
  return (
    <Stack>
      <ThemedText>
        Write what your business needs, one thing on each line. Check the size, quantity and delivery cost before
        choosing.
      </ThemedText>
      <Select
        label="Where to look"
        options={onOffer.map((value) => ({ value, label: marketKindLabel(value) }))}
        value={kind}
        onValueChange={(value) => change({ kind: value as BusinessMarketKind })}
      />
      <TownSelect towns={cities} kind={kind} townId={townId} onChange={(id) => change({ townId: id })} />
      <TextInput
        label="What do you need?"
        placeholder={'We need office chairs\nPrinter paper'}
        multiline
        maxLength={400}
        value={needs}
        onChangeText={(text) => change({ needs: text })}
      />
      {hints.length > 0 && (
        <Stack gap={2}>
          <ThemedText tone="muted">You can also look here:</ThemedText>
          <Row wrap gap={2}>
            {hints.map((hint) => (
              <Button key={hint} size="sm" variant="secondary" onPress={() => change({ kind: hint })}>
                {marketKindLabel(hint)}
              </Button>
            ))}
          </Row>
        </Stack>
      )}
      <Button block icon="search" loading={isFinding} disabled={!canFind} onPress={find}>
        {isFinding ? 'Looking…' : 'Find things'}
      </Button>
      {found.error && !isFinding && (
        <AnswerAlert tone="alert">{errorMessage(found.error, 'Could not complete this action.')}</AnswerAlert>
      )}
      {found.data && (
        <IntoView key={found.dataUpdatedAt}>
          <Stack>
            {found.data.matches.map((match, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the same thing may be needed twice, and the order stays
              <SupplyMatchCard key={place} match={match} />
            ))}
          </Stack>
        </IntoView>
      )}
    </Stack>
  );
}
