import { Select, Tabs } from '@marevo/ui';
import { PartnerApplicantHome } from '@marevo/ui/partners';
import { type ComponentProps, useState } from 'react';
import { PartnerApp } from '../../frame/PartnerApp';

type App = ComponentProps<typeof PartnerApp>['app'];

const APPS: Partial<Record<App, string>> = {
  MERCHANT: 'Merchants',
  RIDER: 'Delivery',
  PARTNER_ORG_USER: 'Pickup points',
  OPERATOR: 'Operations',
  MAREVO_AGENT: 'Agents',
};

const WORLDS = [
  'nobody yet',
  'invited by companies',
  'returned applications',
  'refused applications',
  'sixty pickup points',
  'approved partner',
  'a company that grows',
];

/** The app and the world may stand in the address: `&app=RIDER&situation=nobody yet`. */
export function Page() {
  const query = new URLSearchParams(window.location.search);
  const [app, setApp] = useState((query.get('app') ?? 'MERCHANT') as App);
  const [situation, setSituation] = useState(query.get('situation') ?? 'nobody yet');
  return (
    <>
      <Tabs
        tabs={Object.entries(APPS).map(([key, label]) => ({ key, label }))}
        active={app}
        onChange={(key) => setApp(key as App)}
        accessibilityLabel="App"
      />
      <Select
        label="World"
        options={WORLDS.map((name) => ({ value: name, label: name }))}
        value={situation}
        onValueChange={setSituation}
      />
      <PartnerApp key={`${app} ${situation}`} app={app} situation={situation}>
        {(host) => <PartnerApplicantHome {...host} />}
      </PartnerApp>
    </>
  );
}
