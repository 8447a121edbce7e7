/*
 * Draws the first screen for motors: picture cards that lead to vehicles or spare parts, and
 * buttons for selling, for the customer's own activity and for services. It keeps no state. A
 * press hands over to another screen, with MOTORS passed along as the vertical or the
 * presentation.
 */
import { Button, MetaText, NameText, Row, Screen, Section } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { CardRow } from '../../search/cards/CardRow';
import { Frame } from '../../search/cards/Frame';
import { isRouteOpen } from '../../session/isRouteOpen';
import { AssetDiscoveryGroupPicture } from '../AssetDiscoveryGroupPicture';

/**
 * The section serves as key, as route parameter and as the end of the test ID, so it must be
 * unique, and renaming one changes all three. With "as const" its type stays the exact word, not
 * any string.
 */
const WAYS = [
  { section: 'vehicles', title: 'Vehicles', text: 'Cars, motorcycles, trucks and more', photoId: 'vehicles' },
  {
    section: 'parts',
    title: 'Spare parts',
    text: 'Parts, tyres, oils and accessories',
    photoId: 'automotive-motorcycle',
  },
] as const;

/** Leads to vehicles, to their parts, and to what the customer sells. */
export function MotorsHome() {
  const navigation = useNavigation<ConsumerNavigation>();
  // The cards push, so a new AssetMarket screen is added even if one is already open, and Back
  // returns here. Vehicles are sold through AssetSell, parts through Sell. The services button
  // appears only while isRouteOpen allows its route.
  return (
    <Screen title="Marevo Motors" testID="motors-home">
      <Section title="What are you looking for?">
        <CardRow>
          {WAYS.map(({ section, title, text, photoId }) => (
            <Frame
              key={section}
              testID={`motors-home-${section}`}
              label={`${title}: ${text}`}
              onPress={() => navigation.push('AssetMarket', { vertical: 'MOTORS', motorSection: section })}
            >
              <AssetDiscoveryGroupPicture fill photoId={photoId} icon="category-auto" />
              <NameText>{title}</NameText>
              <MetaText>{text}</MetaText>
            </Frame>
          ))}
        </CardRow>
      </Section>
      <Row gap={2} evenButtons>
        <Button
          variant="secondary"
          testID="motors-home-sell"
          onPress={() => navigation.navigate('AssetSell', { vertical: 'MOTORS' })}
        >
          Sell a vehicle
        </Button>
        <Button
          variant="secondary"
          testID="motors-home-sell-part"
          onPress={() => navigation.navigate('Sell', { presentation: 'MOTORS' })}
        >
          Sell a spare part
        </Button>
        <Button
          variant="secondary"
          testID="motors-home-activity"
          onPress={() => navigation.navigate('AssetWorkspace', { vertical: 'MOTORS' })}
        >
          My vehicles and activity
        </Button>
        {isRouteOpen('AssetProfessionals') && (
          <Button
            variant="secondary"
            testID="pro-entry-motors"
            onPress={() => navigation.navigate('AssetProfessionals', { vertical: 'MOTORS' })}
          >
            Vehicle services
          </Button>
        )}
      </Row>
    </Screen>
  );
}
