/*
 * Loads the areas, lets the customer choose one and saves it, then reports through `onDone`: true
 * once the area is saved, false if the customer declines. Loading and saving share one error text,
 * which each clears as it starts. Results that arrive after the sheet has closed are ignored.
 */
import { Button, Card, errorMessage, InlineAlert, Select, ThemedText, usePhoneBack } from '@marevo/ui';
import { useIsMounted, useOneAction } from '@marevo/ui/writes';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { chooseArea, listWards, type Ward } from '../api/calls/areas';
import { noSuchArea } from '../texts/noSuchArea';
import type { AreaPrompt } from './areaQuestion';

/**
 * Its empty value equals the first state of `chosen`, so picking it takes a choice back and
 * disables Continue again.
 */
const NONE = { value: '', label: 'Choose an area' };

/** Asks where the customer wants to shop: some calls need to know. */
export function AreaSheet({ onDone }: Pick<AreaPrompt, 'onDone'>) {
  // Undefined until a load succeeds, which keeps the field disabled. An empty list counts as
  // loaded.
  const [wards, setWards] = useState<Ward[]>();
  const [chosen, setChosen] = useState('');
  const [error, setError] = useState('');
  const { running, run } = useOneAction();
  const isMounted = useIsMounted();
  const decline = () => onDone(false);
  // The phone's way back would otherwise leave the shop, or a screen behind the question.
  usePhoneBack(() => {
    decline();
    return true;
  });

  const load = useCallback(async () => {
    // Also turns the placeholder back to the loading text during a retry.
    setError('');
    try {
      const loaded = await listWards();
      if (isMounted()) setWards(loaded);
    } catch {
      if (isMounted()) setError('Could not load places. Try again.');
    }
  }, [isMounted]);

  // `load` keeps its identity while `isMounted` does, so the areas are not read again on each
  // render.
  useEffect(() => void load(), [load]);

  const save = async () => {
    setError('');
    try {
      await chooseArea(chosen);
    } catch (failure) {
      if (isMounted()) setError(errorMessage(failure, 'Could not save your area'));
      // The sheet stays open with the choice kept, so Continue can be pressed again.
      return;
    }
    // A customer who declined while the save was running has already answered with false; a second
    // answer must not follow.
    if (isMounted()) onDone(true);
  };

  return (
    <Card elevation="raised" style={styles.card}>
      <ThemedText variant="heading" accessibilityLiveRegion="polite">
        Choose your area
      </ThemedText>
      <ThemedText tone="muted">Choose where you want to shop.</ThemedText>
      <Select
        label="Area"
        searchable
        options={wards ? [NONE, ...wards.map(({ ward_id, name }) => ({ value: ward_id, label: name }))] : []}
        placeholder={error ? NONE.label : 'Loading places…'}
        disabled={!wards}
        value={chosen}
        onValueChange={setChosen}
        emptyText={noSuchArea(wards)}
      />
      {error !== '' && (
        <>
          <InlineAlert tone="alert">{error}</InlineAlert>
          <Button block variant="secondary" onPress={() => void load()}>
            Try again
          </Button>
        </>
      )}
      <Button
        size="lg"
        block
        disabled={chosen === ''}
        loading={running === 'save'}
        onPress={() => void run('save', save)}
      >
        Continue
      </Button>
      <Button block variant="secondary" onPress={decline}>
        Not now
      </Button>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
