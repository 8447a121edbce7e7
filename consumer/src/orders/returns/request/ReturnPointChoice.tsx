import { InlineAlert, placeText, Select, ThemedText } from '@marevo/ui';
import type { ReturnPoint } from '../../../api/calls/returns';
import type { ReturnFormState } from './useReturnForm';

/** Where the item goes. What was chosen stays while the points are read again. */
export function ReturnPointChoice({ state, disabled }: { state: ReturnFormState; disabled: boolean }) {
  const { points, isToMerchant, pointId, change } = state;
  return (
    <>
      {points.isError && (
        <InlineAlert
          tone="alert"
          action={{ label: 'Try again', loading: points.isFetching, onPress: () => void points.refetch() }}
        >
          Could not check return points.
        </InlineAlert>
      )}
      {points.data && (
        <Choice
          options={points.data.options}
          isToMerchant={isToMerchant}
          value={pointId}
          onChange={(pickedPointId) => change({ pickedPointId })}
          disabled={disabled}
        />
      )}
    </>
  );
}

interface ChoiceProps {
  options: readonly ReturnPoint[];
  isToMerchant: boolean;
  value: string;
  onChange: (pointId: string) => void;
  disabled: boolean;
}

function Choice({ options, isToMerchant, value, onChange, disabled }: ChoiceProps) {
  const [first] = options;
  if (isToMerchant) {
    return (
      <ThemedText tone="muted">
        {`You collected this item from the merchant, so you take it back to the same merchant: ${first?.name ?? ''}.`}
      </ThemedText>
    );
  }
  if (!first) {
    return <NoReturnPoint />;
  }
  if (options.length === 1 && value) {
    return <ThemedText>{`Take it to ${placeText(first.name, first.address)}.`}</ThemedText>;
  }
  return (
    <Select
      label="Where will you take the item?"
      options={options.map((point) => ({ value: point.id, label: pointLabel(point) }))}
      value={value}
      onValueChange={onChange}
      disabled={disabled}
    />
  );
}

function pointLabel({ name, address, nearest, original }: ReturnPoint): string {
  const mark = `${nearest ? ' (nearest)' : ''}${original ? ' (where you collected it)' : ''}`;
  return `${name}${mark}${address ? ` · ${address}` : ''}`;
}

export const NoReturnPoint = () => (
  <InlineAlert tone="warning">
    No return point is available. Ask Marevo for help before taking the items anywhere.
  </InlineAlert>
);
