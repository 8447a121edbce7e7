import { Button, Screen } from '@marevo/ui';
import { useState } from 'react';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { DIRECTORY_TITLE } from '../professionalWords';
import { DirectoryNeeds } from './DirectoryNeeds';
import { DirectoryResults } from './DirectoryResults';
import { DirectorySearch } from './DirectorySearch';
import { ListingHelp } from './ListingHelp';
import { useDirectory } from './useDirectory';

/** Finds independent professionals for vehicles or property. */
export function AssetProfessionals({ route: { params }, navigation }: ConsumerScreenProps<'AssetProfessionals'>) {
  const vertical = params.vertical.toUpperCase() === 'PROPERTY' ? 'PROPERTY' : 'MOTORS';
  const { listingId } = params;
  const directory = useDirectory({ ...params, vertical });
  const [isSearchShown, setSearchShown] = useState(false);
  return (
    <Screen
      title={DIRECTORY_TITLE[vertical]}
      subtitle="Professionals approved by Marevo after reviewing their documents. Their work and findings are their own."
      testID="professionals"
    >
      {listingId && <ListingHelp directory={directory} />}
      <DirectoryNeeds
        directory={directory}
        isSearchShown={isSearchShown}
        onToggleSearch={() => setSearchShown(!isSearchShown)}
      />
      {isSearchShown && <DirectorySearch directory={directory} />}
      <DirectoryResults
        directory={directory}
        onOpen={(partnerId) => navigation.navigate('ProfessionalProfile', { partnerId, listingId })}
      />
      <Button variant="secondary" onPress={() => navigation.navigate('BecomeProfessional', { vertical })}>
        Are you a professional? Register
      </Button>
    </Screen>
  );
}
