import {
  AnswerAlert,
  Badge,
  Button,
  Card,
  codeText,
  failureOf,
  LoadError,
  lookUp,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { savedLocationsQuery } from '../../places/placeQueries';
import {
  DESTINATION_OPTION_LABELS,
  type DestinationGroup,
  type DestinationOption,
  type DestinationPoint,
  differenceText,
} from '../../records/orders/destinationOptions';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { Muted } from '../Muted';
import { shopsByDelivery } from '../shopsByDelivery';
import { PickupPointField } from './PickupPointField';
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
  // Not read here: the page of the order reads it.
  const { data: order } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  const deliveries = shopsByDelivery(order?.lines ?? []);
  const shopsOf = (groupId: string) =>
    deliveries.find(({ fulfillmentGroupId }) => fulfillmentGroupId === groupId)?.shops;
  const outcome = (problem || result) && (
    <AnswerAlert tone={problem ? 'alert' : 'success'}>{problem ?? result}</AnswerAlert>
  );
  // After a change, the parcel may have left the pickup point.
  if (groups.length === 0) return outcome;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="heading">Your parcel is in your city. How do you want to receive it?</ThemedText>
        <PickupPointField
          value={typed}
          onChange={setTyped}
          error={isUnknown ? "Your parcel can't go to this PUDO." : undefined}
        />
        {failure && <LoadError compact title="Could not load the options" {...failureOf(failure)} />}
        {groups.map((group) => (
          <GroupOptions
            key={group.fulfillment_group_id}
            group={group}
            point={point}
            shops={deliveries.length > 1 ? shopsOf(group.fulfillment_group_id) : undefined}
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

const labelOf = (option: string) => lookUp(DESTINATION_OPTION_LABELS, option) ?? codeText(option);

interface GroupOptionsProps {
  group: DestinationGroup;
  point?: DestinationPoint;
  /** The shops whose goods are in the parcel, if an order has several parcels. */
  shops?: string;
  disabled: boolean;
  onChoose: (option: DestinationOption) => void;
}

function GroupOptions({ group, point, shops, disabled, onChoose }: GroupOptionsProps) {
  const { current, can_change, options } = group;
  const navigation = useNavigation<ConsumerNavigation>();
  const places = useQuery(savedLocationsQuery);
  // Without a saved place, nobody knows the door.
  const needsPlace = ({ option, available }: DestinationOption) =>
    option === 'DOOR' && available && !point && places.data?.length === 0;
  const others = options.filter(({ option }) => option !== current);
  return (
    <Stack gap={2}>
      {shops ? <ThemedText variant="subheading">{`Parcel from ${shops}`}</ThemedText> : null}
      <Badge>{`Now: ${labelOf(current)}`}</Badge>
      {!can_change && <Muted text="The last part of the delivery has started, so it can no longer be changed." />}
      {others.some((one) => one.available && !needsPlace(one)) && <ThemedText>One tap changes it at once.</ThemedText>}
      {others.map((one) =>
        needsPlace(one) ? (
          <Muted key={one.option} text={`${labelOf(one.option)}: add a place first`} />
        ) : one.available ? (
          <Button
            key={one.option}
            variant="secondary"
            block
            about={shops}
            disabled={disabled || places.isLoading}
            onPress={() => onChoose(one)}
          >
            {`${labelOf(one.option)} (${differenceText(one.difference)})`}
          </Button>
        ) : (
          <Muted key={one.option} text={`${labelOf(one.option)}: ${one.reason || 'not available'}`} />
        ),
      )}
      {others.some(needsPlace) && (
        <Button variant="secondary" block about={shops} onPress={() => navigation.navigate('SavedLocations')}>
          My places
        </Button>
      )}
    </Stack>
  );
}
