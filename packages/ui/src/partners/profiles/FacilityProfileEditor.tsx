import { InlineAlert } from '../../controls/cards/InlineAlert';
import { OptionsGate } from '../fields/OptionsGate';
import { useFormOptions } from '../fields/useFormOptions';
import { FacilityCard } from './FacilityCard';
import { FoldedFacility } from './FoldedFacility';
import { facilityName } from './partnerProfiles';
import { facilityProfiles } from './profileCalls';
import { Shell } from './Shell';
import { useProfiles } from './useProfiles';

interface FacilityProfileEditorProps {
  showPayoutAccounts?: boolean;
  /** Shows only this facility. */
  facilityId?: string;
}

const INTRO =
  "Your facility's name, location, capacity, contacts and payout accounts. PUDO routes, schedules and intercity bookings are managed by Marevo Operations.";
const INTRO_WITHOUT_PAYOUTS = 'Change your pickup point details here. To manage payment accounts, open Money.';

/** How many facilities are shown in full. More would make a page without end: a company may have hundreds. */
const MOST_UNFOLDED = 3;

/** The pickup points and stations of an approved partner. */
export function FacilityProfileEditor({ showPayoutAccounts = true, facilityId }: FacilityProfileEditorProps) {
  const choices = useFormOptions(facilityProfiles.options);
  const source = useProfiles(facilityProfiles.read);
  return (
    <Shell
      title="Facility profile"
      intro={showPayoutAccounts ? INTRO : INTRO_WITHOUT_PAYOUTS}
      source={source}
      testID="facility-profile-editor"
    >
      {(all) => {
        const shown = facilityId === undefined ? all : all.filter(({ id }) => id === facilityId);
        if (shown.length === 0) return <InlineAlert>No facility is linked to your account yet.</InlineAlert>;
        return (
          <OptionsGate {...choices}>
            {(options) =>
              shown.map((profile) => {
                const { id } = profile;
                const props = { profiles: source.store, profile, options, showPayoutAccounts };
                if (shown.length <= MOST_UNFOLDED) return <FacilityCard key={id} {...props} />;
                return (
                  <FoldedFacility key={id} name={facilityName(profile)}>
                    <FacilityCard {...props} />
                  </FoldedFacility>
                );
              })
            }
          </OptionsGate>
        );
      }}
    </Shell>
  );
}
