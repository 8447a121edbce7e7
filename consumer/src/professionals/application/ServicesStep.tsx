import { AmountInput, Button, ListGroup, Section, TextInput, ThemedText, typedAmount } from '@marevo/ui';
import { joined } from '../../texts/joined';
import { lookUp } from '../../texts/lookUp';
import { Chips } from '../Chips';
import { PRICING_MODEL_LABEL, servicePrice } from '../professionalWords';
import { WholeTextRow } from '../WholeTextRow';
import { FormField, ProfileChooser, SaveStep, type StepProps } from './StepParts';

export const NO_SERVICE = { name: '', description: '', pricing_model: 'QUOTE', price: '' };

const PRICED_MODELS = ['FIXED', 'FROM', 'HOURLY'];

interface ServicesStepProps extends StepProps {
  service: typeof NO_SERVICE;
  onChange: (service: typeof NO_SERVICE) => void;
}

/** What customers can ask for. Each change of the list is saved at once. */
export function ServicesStep({ application, service, onChange }: ServicesStepProps) {
  const { current, profession, saveList, work } = application;
  const { name, description, pricing_model, price } = service;
  const services = current.services ?? [];
  const hasPrice = PRICED_MODELS.includes(pricing_model);
  const amount = hasPrice ? typedAmount(price) : '';
  const edit = (change: Partial<typeof NO_SERVICE>) => onChange({ ...service, ...change });
  const add = async () => {
    const added = { name, description, pricing_model, price: amount || undefined };
    if (await saveList('services', [...services, added])) onChange(NO_SERVICE);
  };
  return (
    <Section
      title="Services"
      description="What customers can ask you for, and how you price it. Prices are yours; Marevo does not collect them."
    >
      <ProfileChooser application={application} />
      {services.length > 0 && (
        <>
          <ListGroup>
            {services.map((one, place) => (
              <WholeTextRow
                // biome-ignore lint/suspicious/noArrayIndexKey: two may have one name, and a new one has no code yet
                key={place}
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
            ))}
          </ListGroup>
          <ThemedText tone="muted">Tap a service to remove it.</ThemedText>
        </>
      )}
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
        onPress={() => void add()}
      >
        Add service
      </Button>
      <FormField application={application} name="pricing_note" label="General pricing note (optional)" multiline />
      <SaveStep application={application} />
    </Section>
  );
}
