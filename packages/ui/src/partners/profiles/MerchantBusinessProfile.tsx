import { OptionsGate } from '../fields/OptionsGate';
import { useFormOptions } from '../fields/useFormOptions';
import { MerchantProfileForm } from './MerchantProfileForm';
import { merchantProfile } from './profileCalls';
import { RestaurantProfileForm } from './RestaurantProfileForm';
import { Shell } from './Shell';
import { useProfiles } from './useProfiles';

interface MerchantBusinessProfileProps {
  onOpenPayouts: () => void;
  /** Only what a restaurant may change by itself. */
  restaurant?: boolean;
}

/** The business details of an approved merchant. */
export function MerchantBusinessProfile({ onOpenPayouts, restaurant = false }: MerchantBusinessProfileProps) {
  const choices = useFormOptions(merchantProfile.options);
  const source = useProfiles(merchantProfile.read);
  const texts = restaurant
    ? { title: 'Your restaurant', intro: 'Your restaurant name, location and contact details.' }
    : {
        title: 'Business information',
        intro: "Your merchant's registered details, location, contacts and payout accounts.",
      };
  return (
    <Shell {...texts} source={source} testID="merchant-business-profile">
      {([profile]) =>
        profile && (
          <OptionsGate {...choices}>
            {(options) => {
              const form = { profiles: source.store, profile, options };
              return restaurant ? (
                <RestaurantProfileForm {...form} />
              ) : (
                <MerchantProfileForm {...form} onOpenPayouts={onOpenPayouts} />
              );
            }}
          </OptionsGate>
        )
      }
    </Shell>
  );
}
