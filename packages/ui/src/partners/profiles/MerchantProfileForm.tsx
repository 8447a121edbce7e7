import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Stack } from '../../layout/Stack';
import { GpsFields } from '../fields/GpsFields';
import { LocationFields } from '../fields/LocationFields';
import { MerchantBusinessFields } from '../fields/MerchantBusinessFields';
import { UnaddedContext } from '../fields/unadded';
import { ContactsCard } from './ContactsCard';
import { type MerchantFormProps, merchantForm } from './merchantForm';
import { MERCHANT_PROFILE, merchantProfile } from './profileCalls';
import { SaveRow } from './SaveRow';
import { useProfileForm } from './useProfileForm';
import { useSave } from './useSave';

/** All that a merchant says of its business. */
export function MerchantProfileForm({ onOpenPayouts, ...props }: MerchantFormProps & { onOpenPayouts: () => void }) {
  const { profiles, profile, options } = props;
  const form = useProfileForm(merchantForm(props));
  const save = useSave(form, { send: merchantProfile.save });
  const fields = { values: form.values, set: form.set };
  return (
    <>
      <Card>
        <Stack>
          {profile.locationMissing && (
            <InlineAlert tone="alert">Add your business place so we can find you.</InlineAlert>
          )}
          <MerchantBusinessFields {...fields} options={options} />
          <LocationFields {...fields} options={options} testID="profile-loc" />
          <UnaddedContext value={form.setUnadded}>
            <GpsFields {...fields} testID="profile-gps" />
          </UnaddedContext>
          <SaveRow save={save} />
        </Stack>
      </Card>
      <ContactsCard profiles={profiles} profile={profile} path={`${MERCHANT_PROFILE}/contacts`} />
      <Button block variant="secondary" icon="wallet" onPress={onOpenPayouts} testID="profile-payouts">
        Payout account
      </Button>
    </>
  );
}
