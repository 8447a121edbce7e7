import { Button, useBackCloses, useStartAtTop } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { useAuth } from '../../session/MerchantAuthContext';
import { WholesaleSectorBrowser } from './WholesaleSectorBrowser';

interface WholesaleSectorsProps {
  initialSearch?: string;
  /** Spare parts alone. */
  parts?: boolean;
  /** Stand under the search box while nothing is searched. */
  shortcuts?: ReactNode;
}

/** Finds wholesale goods by category and by words. Medicines and health products have a browser of their own. */
export function WholesaleSectors({ parts = false, ...browser }: WholesaleSectorsProps) {
  const { assistedDiscovery } = useAuth();
  const [isHealth, setHealth] = useState(false);
  useStartAtTop(String(isHealth));
  // Back asks the browser below first: it is drawn anew for the health stock, so its handler is newer than this one.
  useBackCloses(useIsFocused() && isHealth && (() => setHealth(false)));
  if (parts) return <WholesaleSectorBrowser kind="PARTS" {...browser} />;
  return (
    <>
      <Button
        size="lg"
        block
        variant={isHealth || assistedDiscovery ? 'secondary' : 'primary'}
        onPress={() => setHealth(!isHealth)}
      >
        {isHealth ? 'Shop all wholesale products' : 'Buy health stock'}
      </Button>
      <WholesaleSectorBrowser key={String(isHealth)} kind={isHealth ? 'HEALTH' : 'ALL'} {...browser} />
    </>
  );
}
