/*
 * Draws one partner form at a time, chosen by a tab or by `form` in the address. The chosen name
 * picks an entry of `FORMS`, and `Form` gives that entry the loaded option lists together with the
 * values and the setter that its fields share. The gate stands between loading and drawing, so an
 * entry runs only with options in hand. Codes and payout accounts are played by timers and fixed
 * lists.
 */
import { Tabs, ThemedText } from '@marevo/ui';
import {
  BusinessCategoryGrid,
  ContactFields,
  FacilityFields,
  MerchantBusinessFields,
  OptionsGate,
  onboardingOptionsApi,
  PartnerOwnershipFields,
  PayoutFields,
  RiderVehicleFields,
  SelectedCategorySummary,
  useFormOptions,
  useValues,
} from '@marevo/ui/partners';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { PartnerApp } from '../../frame/PartnerApp';
import { Sample } from '../../frame/Sample';

/**
 * `options` can't be null here, because an entry of `FORMS` is called only inside `OptionsGate`,
 * with the options that the gate passes on.
 */
type FormProps = Pick<ComponentProps<typeof MerchantBusinessFields>, 'values' | 'set'> & {
  options: NonNullable<ReturnType<typeof useFormOptions>['options']>;
};

const later = () => new Promise((resolve) => setTimeout(resolve, 800));
const sendCode = () => later().then(() => ({ resendAfterSeconds: 30 }));
/**
 * Rejects after 800 ms. It serves both the code check and the removal in the `full` payout sample,
 * so both show how a failure looks.
 */
const verify = () => later().then(() => Promise.reject(new Error('Network request failed')));
const contacts = {
  email: { value: 'ruth.akello@example.com', verified: true },
  whatsapp: { value: '+256701234567', verified: false },
};

const MTN = { id: 'mtn', accountType: 'MOBILE_MONEY', provider: 'MTN', msisdnMasked: '•••• 4567' } as const;
const BANK = {
  id: 'bank',
  accountType: 'BANK',
  bankName: 'Centenary Rural Development Bank',
  accountNumberMasked: '•••• 8901',
  accountHolderName: 'Nakibuuka Margaret Josephine',
} as const;

/**
 * The grid and the summary read the same `chosen` and call the same `toggle`, so a category
 * removed in the summary is also unmarked in the grid.
 */
function Categories({ options, values, set }: FormProps) {
  const chosen = (values.businessCategoryIds ?? []) as string[];
  // Makes a new array each time: an id that is present is filtered out, one that is missing goes
  // to the end. From `['food', 'motors']`, toggling `food` gives `['motors']`, and toggling it
  // again gives `['motors', 'food']`.
  const toggle = (id: string) =>
    set('businessCategoryIds', chosen.includes(id) ? chosen.filter((one) => one !== id) : [...chosen, id]);
  const categories = options.businessCategories ?? [];
  return (
    <>
      <BusinessCategoryGrid
        categories={categories}
        selected={chosen}
        onToggle={toggle}
        statusOf={(id) => (id === 'food' ? 'Can sell' : null)}
      />
      <SelectedCategorySummary categories={categories} selected={chosen} onRemove={toggle} />
    </>
  );
}

/**
 * Each key is the label of a tab and also the value that `form` takes in the address, so renaming
 * one changes both.
 */
const FORMS: Record<string, (props: FormProps) => ReactNode> = {
  // In the second copy `values` comes after the spread and wins: it stays INDIVIDUAL whatever is
  // chosen, though its changes still go to the shared `set`.
  Owner: (props) => (
    <>
      <PartnerOwnershipFields
        {...props}
        prefix="company"
        fieldError={(name) => (name === 'businessType' ? 'Choose the business type.' : null)}
      />
      <PartnerOwnershipFields {...props} values={{ ownershipType: 'INDIVIDUAL' }} prefix="person" plainPudo />
    </>
  ),
  Merchant: (props) => <MerchantBusinessFields {...props} />,
  Categories,
  Rider: (props) => <RiderVehicleFields guided {...props} />,
  'Company vehicle': (props) => <RiderVehicleFields {...props} testID="vehicle" />,
  'Rider profile': (props) => (
    <RiderVehicleFields guided profileEdit lockedVehicleType="VAN" {...props} accountPhone="+256701234567" />
  ),
  'Pickup point': (props) => <FacilityFields plainPudo {...props} />,
  Contacts: (props) => (
    <ContactFields
      {...props}
      contacts={contacts}
      emailKey="companyEmail"
      whatsappKey="companyWhatsapp"
      sendCode={sendCode}
      verify={verify}
    />
  ),
  // Leaves out the shared values. The account lists are constants, so an addition that succeeds
  // doesn't lengthen the list passed in.
  Payout: () => (
    <>
      <PayoutFields required accounts={[]} onAdd={later} onRemove={later} testID="empty" />
      <PayoutFields required={false} accounts={[MTN, BANK]} onAdd={later} onRemove={verify} testID="full" />
    </>
  ),
};

const START = {
  merchantType: 'BUSINESS',
  tradingSameAsRegistered: false,
  businessType: 'OTHER',
  vehicleType: 'VAN',
  facilityType: 'PUDO',
  contactMode: 'DIFFERENT',
  companyEmail: 'ruth.akello@example.com',
  businessCategoryIds: ['food', 'motors'],
};

/**
 * A name that `FORMS` doesn't have leaves the sample empty, because `?.` skips the call.
 */
function Form({ name }: { name: string }) {
  const choices = useFormOptions(onboardingOptionsApi.options);
  const hold = useValues(START);
  return (
    <OptionsGate {...choices}>
      {(options) => <Sample name={name}>{FORMS[name]?.({ options, ...hold })}</Sample>}
    </OptionsGate>
  );
}

/** The pieces of the partner forms, with the choices of the local platform API. */
export function Page() {
  // The address counts only for the first drawing; a tab changes this state alone. The name is
  // also the `key` of `Form`, so each change of tab starts again from `START` and drops what was
  // typed.
  const [name, setName] = useState(new URLSearchParams(window.location.search).get('form') ?? 'Owner');
  return (
    <>
      <Tabs
        tabs={Object.keys(FORMS).map((key) => ({ key, label: key }))}
        active={name}
        onChange={setName}
        accessibilityLabel="Form"
      />
      <PartnerApp app="MERCHANT" situation="nobody yet">
        {() => <Form key={name} name={name} />}
      </PartnerApp>
      <ThemedText variant="caption" tone="muted">
        Codes and removals fail here.
      </ThemedText>
    </>
  );
}
