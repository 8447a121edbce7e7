/*
 * Shows a button that opens the form for a new request, and the form itself while it is open.
 * Values, sending and saving belong to the creation object that the parent holds; this component
 * only draws them and reports changes. So a form can be closed and opened without losing them
 * here, and a card in the list can fill it.
 */
import {
  AmountInput,
  AnswerAlert,
  Button,
  Card,
  InlineAlert,
  IntoView,
  Select,
  Stack,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import type { BuyingOverview } from '../../../records/business/buying';
import { SendingOutcome } from '../../page/SendingOutcome';
import { amountProblem } from '../buyingAmount';
import { isOffered, type RequestCreation } from './useNewRequest';

const TITLE_LENGTH = 160;

interface NewRequestProps {
  overview: BuyingOverview;
  creation: RequestCreation;
}

/** Asks for permission to buy something. */
export function NewRequest({ overview, creation }: NewRequestProps) {
  const { values, change, busy, isUnclear, isSaved } = creation;
  // The Select knows only strings, so a source of kind K with id 7 becomes "K:7", and the choice
  // is found again by building the same string for each offered source. The first option matches
  // none of them and gives null: the title alone then says what is wanted.
  const { source } = values;
  // While it is unclear whether the request arrived, the fields stay locked, because the same
  // values must go again. Saving and closing stay possible then.
  const disabled = busy || isUnclear;
  // The note about a saved request is seen only while the form is closed; opening it resets
  // isSaved.
  if (!values.isOpen) {
    return (
      <Stack gap={2}>
        <Button block onPress={() => creation.open()}>
          Ask to buy something
        </Button>
        {isSaved && <AnswerAlert tone="success">Request saved. Nothing has been ordered or paid.</AnswerAlert>}
      </Stack>
    );
  }
  // A request that may have arrived is sent again as it was.
  const isGone = source !== null && !isUnclear && !isOffered(overview, source);
  // The count grows with each opening, so a new key mounts the form again and brings it into view
  // even if it was open already. The typed values survive this, as they are held in creation.
  return (
    <IntoView key={creation.opening}>
      <Card>
        <Stack gap={3}>
          <ThemedText variant="subheading">What do you need?</ThemedText>
          <TextInput
            label="Things you need"
            maxLength={TITLE_LENGTH}
            value={values.title}
            onChangeText={(title) => change({ title })}
            editable={!disabled}
          />
          <Select
            label="Use something you saved (optional)"
            options={[
              { value: '', label: 'Describe what we need' },
              ...overview.sources.map(({ kind, id, label }) => ({ value: `${kind}:${id}`, label })),
            ]}
            value={source ? `${source.kind}:${source.id}` : ''}
            onValueChange={(chosen) =>
              change({ source: overview.sources.find(({ kind, id }) => `${kind}:${id}` === chosen) ?? null })
            }
            disabled={disabled}
          />
          {isGone && <InlineAlert tone="warning">What you chose is not saved any more. Choose again.</InlineAlert>}
          <AmountInput
            isGiven
            label="Maximum amount to spend (UGX), including delivery"
            value={values.amount}
            error={amountProblem(values.amount)}
            onChange={(amount) => change({ amount })}
            editable={!disabled}
          />
          <SendingOutcome
            sending={creation}
            unclear="Your request may have been saved. Save it again to be sure: it is made only once."
          />
          <Button block loading={busy} disabled={isGone} waitsFor={creation.missing} onPress={creation.save}>
            Save request
          </Button>
          <Button block variant="secondary" disabled={busy} onPress={creation.close}>
            Close
          </Button>
        </Stack>
      </Card>
    </IntoView>
  );
}
