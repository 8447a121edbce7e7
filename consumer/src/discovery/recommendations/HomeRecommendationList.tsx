import { Button, LoadingSkeleton, Screen, ThemedText } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { VERTICALS } from '../../verticals/verticals';
import { useFeedScope } from '../useFeedScope';
import { RecommendationGrid } from './RecommendationGrid';

/** All that is recommended in one marketplace. */
export function HomeRecommendationList({ route, navigation }: ConsumerScreenProps<'HomeRecommendationList'>) {
  const scope = useFeedScope();
  const vertical = VERTICALS.find(({ key }) => key === route.params?.vertical);
  if (!vertical) {
    return (
      <Screen title="Recommendations">
        <ThemedText>This section is unavailable.</ThemedText>
        <Button variant="secondary" onPress={() => navigation.navigate('Home')}>
          Home
        </Button>
      </Screen>
    );
  }
  if (!scope) return <LoadingSkeleton />;
  // Begins anew for another customer or place: nobody has seen the offers there yet.
  return <RecommendationGrid key={scope} scope={scope} vertical={vertical} navigation={navigation} />;
}
