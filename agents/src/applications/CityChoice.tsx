/*
 * A searchable list of cities that reports the chosen id to its caller. The field stays disabled
 * until cities have arrived, and a failed read puts an alert with a retry under it.
 */
import { InlineAlert, Select } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { citiesQuery } from './applicationCalls';

interface CityChoiceProps {
  cityId?: string;
  disabled: boolean;
  onChoose: (cityId: string) => void;
}

export function CityChoice({ cityId, disabled, onChoose }: CityChoiceProps) {
  // Cities from an earlier read remain in data when a later read fails, so the alert can stand
  // under a field that still works.
  const { data: cities, isError, isFetching, refetch } = useQuery(citiesQuery);
  return (
    <>
      <Select
        label="City"
        placeholder="Choose city"
        searchable
        options={cities?.map(({ city_id, name }) => ({ value: city_id, label: name })) ?? []}
        value={cityId}
        disabled={disabled || !cities}
        onValueChange={onChoose}
      />
      {isError && (
        <InlineAlert tone="alert" action={{ label: 'Try again', loading: isFetching, onPress: () => void refetch() }}>
          Could not load cities. Try again.
        </InlineAlert>
      )}
    </>
  );
}
