import { useEffect } from 'react';
import type { PlaceOptions } from '../../account/onboarding/applicationFormOptions';
import { Button } from '../../controls/buttons/Button';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Select } from '../../controls/inputs/Select';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { toggled } from './toggled';
import { type FormHold, textOf } from './useValues';

interface LocationFieldsProps extends FormHold {
  options: PlaceOptions;
  /** Several areas of one town, as for a rider. */
  multiWard?: boolean;
  hideSingleCountry?: boolean;
  testID?: string;
}

const choices = (places: readonly { id: string; name: string }[]) =>
  places.map(({ id, name }) => ({ value: id, label: name }));

/** Country, town and area. */
export function LocationFields({
  options: { countries, cities, wards },
  values,
  set,
  multiWard = false,
  hideSingleCountry = true,
  testID = 'loc',
}: LocationFieldsProps) {
  const countryId = textOf(values.countryId);
  const cityId = textOf(values.cityId);
  const [first, ...others] = countries;
  const single = others.length === 0 ? first?.id : undefined;
  useEffect(() => {
    if (single && !countryId) set('countryId', single);
  }, [single, countryId, set]);

  const choose = (name: 'countryId' | 'cityId' | 'wardId', id: string) => {
    // A pin that was confirmed for one area says nothing about another. Before the first area is chosen, it stays confirmed.
    const isAnotherArea = textOf(values.wardId) !== '' && textOf(values[name]) !== id;
    if (values.locationConfirmed === true && isAnotherArea) set('locationConfirmed', false);
    set(name, id);
    if (name === 'countryId') set('cityId', '');
    if (name === 'wardId') return;
    if (multiWard) set('serviceWardIds', []);
    else set('wardId', '');
  };
  const towns = cities.filter((city) => city.countryId === countryId);
  const areas = wards.filter((ward) => ward.cityId === cityId);

  return (
    <Stack>
      {!(hideSingleCountry && single) && (
        <Select
          label="Country"
          options={choices(countries)}
          value={countryId}
          onValueChange={(id) => choose('countryId', id)}
          testID={`${testID}-country`}
        />
      )}
      {countryId !== '' && towns.length === 0 && <InlineAlert>Marevo is not available here yet.</InlineAlert>}
      {countryId !== '' && towns.length > 0 && (
        <Select
          searchable
          label="City or town"
          options={choices(towns)}
          value={cityId}
          onValueChange={(id) => choose('cityId', id)}
          testID={`${testID}-city`}
        />
      )}
      {cityId !== '' && areas.length === 0 && <InlineAlert>No areas are available in this town yet.</InlineAlert>}
      {cityId !== '' && areas.length > 0 && !multiWard && (
        <Select
          searchable
          label="Area"
          options={choices(areas)}
          value={textOf(values.wardId)}
          onValueChange={(id) => choose('wardId', id)}
          testID={`${testID}-ward`}
        />
      )}
      {cityId !== '' && areas.length > 0 && multiWard && (
        <AreaButtons areas={areas} values={values} set={set} testID={testID} />
      )}
    </Stack>
  );
}

interface AreaButtonsProps extends FormHold {
  areas: readonly { id: string; name: string }[];
  testID: string;
}

function AreaButtons({ areas, values, set, testID }: AreaButtonsProps) {
  const chosen: unknown[] = Array.isArray(values.serviceWardIds) ? values.serviceWardIds : [];
  return (
    <Stack gap={2}>
      <ThemedText variant="label">Areas where you work</ThemedText>
      <Row wrap gap={2} testID={`${testID}-wards`}>
        {areas.map(({ id, name }) => {
          const isChosen = chosen.includes(id);
          return (
            <Button
              key={id}
              size="sm"
              variant={isChosen ? 'primary' : 'secondary'}
              accessibilityLabel={isChosen ? `${name}, selected` : name}
              onPress={() => set('serviceWardIds', toggled(chosen, id))}
              testID={`${testID}-ward-${id}`}
            >
              {name}
            </Button>
          );
        })}
      </Row>
    </Stack>
  );
}
