/*
 * Shows the area fields, the GPS fields and the pin map, each in the states that its starting
 * values lead to. `Form` and `Place` hold values of their own, so a change in one sample doesn't
 * reach another. The map token is set while the module loads, before `Page` draws a map.
 */
import { settings } from '@marevo/device';
import { type PlacePoint, setMapboxPublicToken } from '@marevo/ui';
import { GpsFields, LocationFields, PinMap, useValues } from '@marevo/ui/partners';
import { type ComponentProps, useState } from 'react';
import { useSampleAccountKit } from '../../frame/AccountSample';
import { Sample } from '../../frame/Sample';

const HERE = { latitude: 0.3326, longitude: 32.5686 };
/**
 * All wards belong to Kampala, which makes Moyo the town without areas.
 */
const OPTIONS = {
  countries: [{ id: 'ug', name: 'Uganda' }],
  cities: [
    { id: 'kampala', name: 'Kampala', countryId: 'ug' },
    { id: 'moyo', name: 'Moyo', countryId: 'ug' },
  ],
  wards: ['Bukoto', 'Kabalagala', 'Kisenyi', 'Lubaga and Ndeeba near the old railway station', 'Ntinda'].map(
    (name) => ({
      id: name,
      name,
      cityId: 'kampala',
    }),
  ),
};

type FormProps = Omit<ComponentProps<typeof LocationFields>, 'options' | 'set'> & {
  countries?: { id: string; name: string }[];
};

/**
 * `initial` only fills the first state; later changes live in `useValues`. A sample may replace
 * the countries while towns and wards stay the same: Kenya is added that way, and as no city has
 * `ke`, it is a country without towns.
 */
function Form({ values: initial, countries = OPTIONS.countries, ...props }: FormProps) {
  const { values, set } = useValues(initial);
  return <LocationFields options={{ ...OPTIONS, countries }} values={values} set={set} {...props} />;
}

/**
 * Called with nothing, with a point, and with a point that is already confirmed, which gives the
 * three steps of the GPS fields.
 */
function Place({ initial }: { initial: object }) {
  const { values, set } = useValues({ ...initial });
  return <GpsFields values={values} set={set} what="restaurant" />;
}

setMapboxPublicToken(settings.mapToken);

export function Page() {
  useSampleAccountKit(() => Promise.resolve());
  const [pin, setPin] = useState<PlacePoint>(HERE);
  return (
    <>
      <Sample name="One area">
        <Form values={{ cityId: 'kampala' }} testID="one" />
      </Sample>
      <Sample name="Several areas">
        <Form multiWard values={{ cityId: 'kampala', serviceWardIds: ['Ntinda'] }} testID="several" />
      </Sample>
      <Sample name="A town without areas">
        <Form values={{ cityId: 'moyo' }} testID="none" />
      </Sample>
      <Sample name="A country without towns">
        <Form
          values={{ countryId: 'ke' }}
          countries={[...OPTIONS.countries, { id: 'ke', name: 'Kenya' }]}
          testID="countries"
        />
      </Sample>
      <Sample name="No place yet">
        <Place initial={{}} />
      </Sample>
      <Sample name="To confirm">
        <Place initial={HERE} />
      </Sample>
      <Sample name="Confirmed">
        <Place initial={{ ...HERE, locationConfirmed: true }} />
      </Sample>
      <Sample name="Pin map">
        <PinMap value={pin} onChange={setPin} />
      </Sample>
    </>
  );
}
