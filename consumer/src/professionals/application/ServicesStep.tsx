/*
 * Edits the list of services of the current profile, plus its general pricing note. The list is
 * saved as a whole: adding sends the present services with the new one at the end, and tapping a
 * row sends them without that row, with no question asked first. The pricing note is different: it
 * belongs to the application's form and waits for the step's own save button.
 */
import { AmountInput, Button, lookUp, Section, TextInput, ThemedText, typedAmount } from '@marevo/ui';
import type { CustomerForm } from '../../shared/useCustomerForm';
import { joined } from '../../texts/joined';
import { Chips } from '../Chips';
import { PRICING_MODEL_LABEL, servicePrice } from '../professionalWords';
import { WholeTextRow } from '../WholeTextRow';
import { pricingNoteOf } from './applicationSteps';
import { StepList } from './StepList';
import { FormField, ProfileChooser, SaveStep, type StepProps } from './StepParts';

/**
 * QUOTE needs no price, so a name alone is enough to add a service.
 */
export const NO_SERVICE = { name: '', description: '', pricing_model: 'QUOTE', price: '' };

/**
 * The models that come with an amount. For the others the price field is hidden and whatever it
 * holds is ignored.
 */
const PRICED_MODELS = ['FIXED', 'FROM', 'HOURLY'];

interface ServicesStepProps extends StepProps {
  service: CustomerForm<typeof NO_SERVICE>;
}

/** What customers can ask for. Each change of the list is saved at once. */
export function ServicesStep({ application, service }: ServicesStepProps) {
  const { current, profession, saveList, work } = application;
  const { name, description, pricing_model, price } = service.values;
  // Rows are removed by object identity, so of two services with the same name only the tapped one
  // goes.
  const services = current.services ?? [];
  // Also decides whether a typed price keeps the user from leaving the step: a hidden one must
  // not, since nobody could see what to delete.
  const hasPrice = PRICED_MODELS.includes(pricing_model);
  // Undefined means a price that cannot be read, and disables the add button. Without a priced
  // model it is an empty string, so a leftover "abc" in the hidden field blocks nothing.
  const amount = hasPrice ? typedAmount(price) : '';
  const edit = service.change;
  const add = () => {
    // An empty amount becomes undefined: switching from FIXED with 5000 typed to QUOTE adds the
    // service without a price.
    const added = { name, description, pricing_model, price: amount || undefined };
    void saveList('services', [...services, added], service);
  };
  return (
    <Section
      title="Services"
      description="What customers can ask you for, and how you price it. Prices are yours; Marevo does not collect them."
    >
      <ProfileChooser application={application} />
      <StepList
        application={application}
        key={current.partner_id}
        rows={services}
        // Two services may have one name, and a new one has no code yet.
        keyOf={(_, place) => place}
        renderRow={(one) => (
          <WholeTextRow
            role="button"
            title={one.name}
            text={joined([servicePrice(one), one.description], ' · ')}
            disabled={work.busy}
            onPress={() =>
              void saveList(
                'services',
                services.filter((other) => other !== one),
              )
            }
          />
        )}
      />
      {services.length > 0 && <ThemedText tone="muted">Tap a service to remove it.</ThemedText>}
      <Chips
        options={profession?.services ?? []}
        label={(suggestion) => suggestion}
        onChange={(suggestion = '') => edit({ name: suggestion })}
      />
      <TextInput label="Service name" value={name} onChangeText={(text) => edit({ name: text })} />
      <TextInput
        label="Description"
        multiline
        value={description}
        onChangeText={(text) => edit({ description: text })}
      />
      <Chips
        options={Object.keys(PRICING_MODEL_LABEL)}
        label={(model) => lookUp(PRICING_MODEL_LABEL, model) ?? model}
        value={pricing_model}
        onChange={(model = 'QUOTE') => edit({ pricing_model: model })}
      />
      {hasPrice && <AmountInput label="Price (UGX)" value={price} onChange={(typed) => edit({ price: typed })} />}
      <Button
        variant="secondary"
        disabled={name.trim() === '' || amount === undefined || work.busy}
        loading={work.running === 'services'}
        onPress={add}
      >
        Add service
      </Button>
      <FormField
        application={application}
        name={pricingNoteOf(current.partner_id)}
        label="General pricing note (optional)"
        multiline
      />
      <SaveStep application={application} typed={[name, description, hasPrice ? price : '']} addLabel="Add service" />
    </Section>
  );
}
