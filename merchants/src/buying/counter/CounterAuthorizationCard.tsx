import { Section, Stack } from '@marevo/ui';
import { useState } from 'react';
import { PanelToggle } from '../../shared/PanelToggle';
import { CounterPointChoice } from './CounterPointChoice';

/** Lets somebody at a pickup point buy for the business, once: they need the code that is shown here. */
export function CounterAuthorizationCard() {
  const [isOpen, setIsOpen] = useState(false);
  const [search, setSearch] = useState('');
  return (
    <Section
      title="Buy with help at a pickup point"
      description="Choose the pickup point where you want help. Give the code only to the person helping you buy. It works once, for 30 minutes."
    >
      <Stack gap={3}>
        <PanelToggle isOpen={isOpen} onToggle={() => setIsOpen(!isOpen)} labels={['Choose pickup point', 'Hide']} />
        {isOpen && <CounterPointChoice search={search} onSearch={setSearch} />}
      </Stack>
    </Section>
  );
}
