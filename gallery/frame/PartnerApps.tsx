import { Stack, Tabs } from '@marevo/ui';
import { PartnerApplicantHome } from '@marevo/ui/partners';
import { useState } from 'react';
import { noteInAddress } from './address';
import { Column } from './Column';
import { type App, PartnerApp } from './PartnerApp';

const APPS: Partial<Record<App, string>> = {
  MERCHANT: 'Merchants',
  RIDER: 'Delivery',
  PARTNER_ORG_USER: 'Pickup points',
  OPERATOR: 'Operations',
  MAREVO_AGENT: 'Agents',
};

interface PartnerAppsProps {
  situation: string;
  forVisitors?: boolean;
}

/** Becoming a partner of any app of the family. The app may stand in the address: `&app=RIDER`. */
export function PartnerApps({ situation, forVisitors }: PartnerAppsProps) {
  const [app, setApp] = useState((new URLSearchParams(window.location.search).get('app') ?? 'MERCHANT') as App);
  return (
    <Column>
      <Stack gap={5}>
        <Tabs
          // Visitors don't see the agents' app: its user is an agent already, and has nothing to apply for.
          tabs={Object.entries(APPS)
            .filter(([key]) => !forVisitors || key !== 'MAREVO_AGENT')
            .map(([key, label]) => ({ key, label }))}
          active={app}
          onChange={(key) => {
            noteInAddress({ app: key });
            setApp(key as App);
          }}
          accessibilityLabel="App"
        />
        <PartnerApp key={`${app} ${situation}`} app={app} situation={situation} forVisitors={forVisitors}>
          {(host) => <PartnerApplicantHome {...host} />}
        </PartnerApp>
      </Stack>
    </Column>
  );
}
