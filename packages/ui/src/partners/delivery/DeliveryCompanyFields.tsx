import type { DeliveryCompanyView } from '../../account/onboarding/companyViews';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { CompanyOwner } from '../fields/CompanyOwner';
import type { CompanyForm } from '../fields/companyForm';
import { FormStage } from '../fields/FormStage';
import { PayoutFields } from '../fields/PayoutFields';
import { CompanyVehicles } from './CompanyVehicles';
import { VehicleReview } from './VehicleReview';

interface DeliveryCompanyFieldsProps extends CompanyForm {
  view?: DeliveryCompanyView | null;
  /** The stage of a form that leads step by step; without it, all parts are shown. */
  stage?: number;
}

/** The form of a company with delivery vehicles. */
export function DeliveryCompanyFields({ view, stage, ...form }: DeliveryCompanyFieldsProps) {
  const { options, values, setValues, addPayout, removePayout } = form;
  const isChange = Boolean(view?.changeForOrganizationId);
  const isShown = (part: number) => stage === undefined || stage === part;
  return (
    <>
      <FormStage visible={isShown(0)}>
        {isChange ? (
          <InlineAlert>Add or change vehicles for review.</InlineAlert>
        ) : (
          <CompanyOwner form={form} prefix="dco" />
        )}
      </FormStage>
      <FormStage visible={isShown(2)}>
        {isChange ? (
          <ThemedText tone="muted">No new payout account is needed for a vehicle change.</ThemedText>
        ) : (
          <>
            <ThemedText variant="heading">Payout account (optional)</ThemedText>
            <ThemedText tone="muted">
              MTN Mobile Money, Airtel Money or a bank account. You can submit without it and add it later in the Fleet
              workspace.
            </ThemedText>
            <PayoutFields
              required={false}
              accounts={view?.payoutAccounts ?? []}
              onAdd={addPayout}
              onRemove={removePayout}
              testID="dco-payout"
            />
          </>
        )}
      </FormStage>
      <FormStage visible={isShown(1)}>
        <CompanyVehicles
          options={options}
          values={values}
          setValues={setValues}
          fewest={view?.minVehicles ?? 1}
          guided={stage !== undefined}
        />
      </FormStage>
      {isShown(4) && <VehicleReview options={options} values={values} view={view} />}
    </>
  );
}
