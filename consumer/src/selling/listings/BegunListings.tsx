import { Button, Card, countOf, Stack, ThemedText } from '@marevo/ui';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { SellerListingRow } from '../../api/calls/sellerHub';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { joined } from '../../texts/joined';
import { type BegunListing, readBegunListings } from '../form/keptListing';
import { ItemHead } from '../ItemHead';

/**
 * What the seller has begun and the phone keeps, read each time that the page is in front; undefined until then. `listed`
 * is what Marevo has, once that is known.
 */
export function useBegunListings(listed?: readonly SellerListingRow[]): readonly BegunListing[] | undefined {
  const [begun, setBegun] = useState<readonly BegunListing[]>();
  useFocusEffect(
    useCallback(() => {
      let isInFront = true;
      void readBegunListings().then((found) => isInFront && setBegun(found));
      return () => {
        isInFront = false;
      };
    }, []),
  );
  // What was sent may have become a draft that the phone was not told of. If it stood here twice, a seller who tidies up
  // would delete the photos that the draft still lacks.
  const isListed = ({ changes }: BegunListing['form']) =>
    !listed || listed.some(({ state, title }) => state === 'DRAFT' && title === changes.title?.trim());
  return begun?.filter(({ form }) => !form.isTried || !isListed(form));
}

interface BegunListingsProps {
  begun: readonly BegunListing[];
  mayList: boolean;
}

export const BegunListings = ({ begun, mayList }: BegunListingsProps) =>
  begun.map((one) => <BegunCard key={one.form.clientRequestId} {...one} mayList={mayList} />);

function BegunCard({ isPart, form: { changes, photos }, mayList }: BegunListing & Pick<BegunListingsProps, 'mayList'>) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { title } = changes;
  const state = joined(['Not finished yet', photos.length > 0 && countOf(photos.length, 'photo')], ' · ');
  const goOn = () =>
    navigation.navigate('SellListing', { ...(isPart && { presentation: 'MOTORS' }), finishAt: Date.now() });
  return (
    <Card padding="sm">
      <Stack gap={3} evenButtons>
        <ItemHead photo={photos[0]?.uri} title={title || state}>
          {title && <ThemedText>{state}</ThemedText>}
        </ItemHead>
        <Button variant="secondary" about={title} disabled={!mayList} onPress={goOn}>
          Finish selling
        </Button>
      </Stack>
    </Card>
  );
}
