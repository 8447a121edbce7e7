import {
  AnswerAlert,
  Badge,
  Button,
  Card,
  failureOf,
  LoadError,
  lookUp,
  Stack,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import { useState } from 'react';
import {
  DESTINATION_OPTION_LABELS,
  type DestinationGroup,
  type DestinationOption,
  type DestinationPoint,
  differenceText,
} from '../../records/orders/destinationOptions';
import { Muted } from '../Muted';
import { useDestinationChoice } from './useDestinationChoice';
import { useDestinationOptions } from './useDestinationOptions';

interface DestinationChoiceSectionProps {
  orderId: string;
  /** Where a parcel would be brought. */
  point?: DestinationPoint;
}

/** Where a parcel that waits at a pickup point may go instead. */
export const DestinationChoiceSection = (props: DestinationChoiceSectionProps) => (
  <DestinationChoices key={props.orderId} {...props} />
);

function DestinationChoices({ orderId, point }: DestinationChoiceSectionProps) {
  const [typed, setTyped] = useState('');
  const stationId = typed.trim();
  const { groups, isCurrent, failure, isUnknown } = useDestinationOptions({ orderId, stationId, point });
  const { busy, problem, result, choose } = useDestinationChoice(orderId, point);
  const outcome = (problem || result) && (
    <AnswerAlert tone={problem ? 'alert' : 'success'}>{problem ?? result}</AnswerAlert>
  );
  // After a change, the parcel may have left the pickup point.
  if (groups.length === 0) return outcome;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Your parcel is in your city. How do you want to receive it?</ThemedText>
        <TextInput
          label="Another PUDO (optional, its id)"
          autoCapitalize="none"
          autoCorrect={false}
          value={typed}
          onChangeText={setTyped}
          error={isUnknown ? 'Your parcel can’t go to this PUDO.' : undefined}
        />
        {failure && <LoadError compact title="Could not load the options" {...failureOf(failure)} />}
        {groups.map((group) => (
          <GroupOptions
            key={group.fulfillment_group_id}
            group={group}
            disabled={busy || !isCurrent}
            onChoose={({ option, difference }) =>
              choose(group.fulfillment_group_id, {
                option,
                ...(stationId && { stationId }),
                ...(point && { point }),
                expectedDifference: difference,
              })
            }
          />
        ))}
        {outcome}
      </Stack>
    </Card>
  );
}

const labelOf = (option: string) => lookUp(DESTINATION_OPTION_LABELS, option) ?? option;

interface GroupOptionsProps {
  group: DestinationGroup;
  disabled: boolean;
  onChoose: (option: DestinationOption) => void;
}

const GroupOptions = ({ group: { current, can_change, options }, disabled, onChoose }: GroupOptionsProps) => (
  <Stack gap={2}>
    <Badge>{`Now: ${labelOf(current)}`}</Badge>
    {!can_change && <Muted text="The last part of the delivery has started, so it can no longer be changed." />}
    {options
      .filter(({ option }) => option !== current)
      .map((one) =>
        one.available ? (
          <Button key={one.option} variant="secondary" block disabled={disabled} onPress={() => onChoose(one)}>
            {`${labelOf(one.option)} (${differenceText(one.difference)})`}
          </Button>
        ) : (
          <Muted key={one.option} text={`${labelOf(one.option)}: ${one.reason || 'not available'}`} />
        ),
      )}
  </Stack>
);
