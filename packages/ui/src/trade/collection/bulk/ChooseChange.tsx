import { Button } from '../../../controls/buttons/Button';
import { AmountInput } from '../../../controls/inputs/AmountInput';
import { Select } from '../../../controls/inputs/Select';
import { TextInput } from '../../../controls/inputs/TextInput';
import { ThemedText } from '../../../controls/text/ThemedText';
import { Row } from '../../../layout/Row';
import { Stack } from '../../../layout/Stack';
import type { SellerList } from '../useSellerCollection';
import { sentValue, valueField } from './bulkTexts';

const MOST_MATCHING = 2000;

/** How many items are chosen, and what is to be done with them. */
export function ChooseChange({ list }: { list: SellerList }) {
  const { state, dispatch, actions, bulk } = list;
  const { chosen, isAllChosen, action, value } = state;
  const { total, chosenCount, isBusy } = bulk;
  const change = actions.find((one) => one.action === action);
  const isIncomplete = !change || (!!change.value && !sentValue(change, value));
  return (
    <Stack gap={3}>
      <Row wrap gap={2}>
        <ThemedText variant="subheading">
          {isAllChosen ? `All ${total} matching` : `${chosen.length} selected`}
        </ThemedText>
        {!isAllChosen && total > chosen.length && total <= MOST_MATCHING && (
          <Button
            size="sm"
            variant="secondary"
            disabled={isBusy}
            onPress={() => dispatch({ type: 'allChosen' })}
            testID="collection-select-matching"
          >
            {`Select all ${total} matching`}
          </Button>
        )}
        {bulk.isReady && (
          <Button
            size="sm"
            variant="secondary"
            disabled={isBusy || chosenCount === 0}
            onPress={() => dispatch({ type: 'choiceCleared' })}
          >
            Clear selection
          </Button>
        )}
      </Row>
      {bulk.isReady && (
        <>
          <Select
            label="Change"
            options={[{ value: '', label: 'Choose a change' }, ...actions.map(optionOf)]}
            value={action}
            disabled={isBusy}
            onValueChange={(chosenAction) => dispatch({ type: 'changeChosen', action: chosenAction })}
            testID="collection-action"
          />
          {change?.value && <ChangeValue list={list} change={change} />}
          <Button
            block
            loading={bulk.running === 'preview'}
            disabled={chosenCount === 0 || isIncomplete || isBusy || bulk.isStopped}
            onPress={bulk.previewChosen}
            testID="collection-preview"
          >
            Preview change
          </Button>
        </>
      )}
    </Stack>
  );
}

type Change = SellerList['actions'][number];

const optionOf = ({ action, label }: Change) => ({ value: action, label });

/** What the change asks for, chosen or typed. */
function ChangeValue({ list: { state, dispatch, bulk }, change }: { list: SellerList; change: Change }) {
  const { value, valueLabel, choices = [] } = change;
  const give = (given: string) => dispatch({ type: 'valueGiven', value: given });
  if (value === 'choice') {
    return (
      <Select
        label={valueLabel ?? 'Value'}
        options={[{ value: '', label: 'Choose' }, ...choices]}
        value={state.value}
        disabled={bulk.isBusy}
        onValueChange={give}
      />
    );
  }
  if (value === 'price') {
    return (
      <AmountInput
        cents
        label={valueLabel ?? 'New price (UGX)'}
        value={state.value}
        editable={!bulk.isBusy}
        onChange={give}
        testID="collection-action-value"
      />
    );
  }
  const { label, read, problem } = valueField(change);
  return (
    <TextInput
      label={valueLabel ?? label}
      keyboardType="numeric"
      value={state.value}
      error={read(state.value) === undefined ? problem : undefined}
      editable={!bulk.isBusy}
      onChangeText={give}
      testID="collection-action-value"
    />
  );
}
