import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { Select } from '../../controls/inputs/Select';
import { Stack } from '../../layout/Stack';
import { FormText } from './FormText';
import { type FormHold, textOf } from './useValues';

interface MerchantBusinessFieldsProps extends FormHold {
  options: Pick<ApplicationFormOptions, 'merchantTypes' | 'businessTypes'>;
}

const MERCHANT_TYPES = [
  { value: 'INDIVIDUAL', label: 'Individual' },
  { value: 'BUSINESS', label: 'Business' },
];

/** Who a single merchant is. */
export function MerchantBusinessFields({ options, values, set }: MerchantBusinessFieldsProps) {
  const { merchantType } = values;
  const hold = { values, set };
  const chooseType = (type: string) => {
    set('merchantType', type);
    if (type !== 'INDIVIDUAL') return;
    set('registeredBusinessName', '');
    set('businessType', '');
  };
  return (
    <Stack>
      <Select
        label="Register as"
        options={options.merchantTypes?.length ? options.merchantTypes : MERCHANT_TYPES}
        value={textOf(merchantType)}
        onValueChange={chooseType}
        testID="merchant-type"
      />
      {merchantType === 'INDIVIDUAL' && (
        <>
          <FormText {...hold} name="legalName" label="Your legal name" testID="biz-legal-name" />
          <FormText {...hold} name="businessName" label="Store name customers will see" testID="biz-trade" />
        </>
      )}
      {merchantType === 'BUSINESS' && (
        <>
          <FormText {...hold} name="registeredBusinessName" label="Registered business name" testID="biz-registered" />
          <FormText {...hold} name="businessName" label="Business trade name" testID="biz-trade" />
          <Select
            label="Business type"
            options={options.businessTypes}
            value={textOf(values.businessType)}
            onValueChange={(type) => set('businessType', type)}
            testID="biz-type"
          />
          {values.businessType === 'OTHER' && (
            <FormText {...hold} name="businessTypeOther" label="Describe the business type" testID="biz-type-other" />
          )}
        </>
      )}
    </Stack>
  );
}
