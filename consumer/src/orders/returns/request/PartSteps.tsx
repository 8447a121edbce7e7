import { Button, ChoiceCard, InlineAlert, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import { Muted } from '../../Muted';
import { PART_CONDITIONS, PART_RETURN_REASONS } from '../partReturns';
import { QuantityChoice } from './QuantityChoice';
import { NoReturnPoint } from './ReturnPointChoice';
import type { ReturnFormState } from './useReturnForm';

interface StepProps {
  state: ReturnFormState;
}

export function PartReasonStep({ state: { form, change }, bought }: StepProps & { bought: number }) {
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">What went wrong?</ThemedText>
      <QuantityChoice
        bought={bought}
        value={form.quantity}
        onChange={(quantity) => change({ quantity })}
        disabled={false}
      />
      {PART_RETURN_REASONS.map(([code, text]) => (
        <ChoiceCard
          key={code}
          label={text}
          selected={form.reasonCode === code}
          onPress={() => form.reasonCode !== code && change({ reasonCode: code, details: '' })}
        />
      ))}
      {form.reasonCode === 'OTHER' && (
        <TextInput
          label="Tell us what happened"
          value={form.details}
          onChangeText={(details) => change({ details })}
          multiline
        />
      )}
    </Stack>
  );
}

export function PartConditionStep({ state: { form, change } }: StepProps) {
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">What is the part like now?</ThemedText>
      {PART_CONDITIONS.map(([code, text]) => (
        <ChoiceCard
          key={code}
          label={text}
          selected={form.condition === code}
          onPress={() => change({ condition: code })}
        />
      ))}
      <ThemedText variant="subheading">Do you still have the box or original packaging?</ThemedText>
      <Row>
        {(['yes', 'no'] as const).map((answer) => (
          <Button
            key={answer}
            variant={form.packaging === answer ? 'primary' : 'secondary'}
            selected={form.packaging === answer}
            onPress={() => change({ packaging: answer })}
          >
            {answer === 'yes' ? 'Yes' : 'No'}
          </Button>
        ))}
      </Row>
    </Stack>
  );
}

export function PartPointStep({ state: { points, isToMerchant, pointId, change } }: StepProps) {
  const options = points.data?.options ?? [];
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">Where will you take it?</ThemedText>
      {points.isError && (
        <InlineAlert
          tone="alert"
          action={{ label: 'Try again', loading: points.isFetching, onPress: () => void points.refetch() }}
        >
          Could not check return points. Try again.
        </InlineAlert>
      )}
      {points.isPending && points.isFetching && <ThemedText tone="muted">Checking return points…</ThemedText>}
      {isToMerchant ? (
        <ThemedText>{options[0]?.name ?? 'The shop where you collected it'}</ThemedText>
      ) : (
        options.map(({ id, name, address }) => (
          <ChoiceCard
            key={id}
            label={address ? `${name} · ${address}` : name}
            selected={id === pointId}
            onPress={() => change({ pickedPointId: id })}
          />
        ))
      )}
      {points.data && options.length === 0 && !isToMerchant ? (
        <NoReturnPoint />
      ) : (
        <Muted text="Take the part there. There is no home pickup." />
      )}
    </Stack>
  );
}
