/*
 * Renders gallery samples of ProductTiles and BrowseTile from fixed data. The products are built
 * once at module load from a base offer that each merchant entry spreads and overrides, and the
 * whole array goes to the tiles as one prop. Both samples sit under one category picture provider
 * and one navigation container, which stand in for the surroundings of the app. The page keeps no
 * state of its own.
 */
import { BrowseTile, NavigationContainer, ProductTiles } from '@marevo/consumer/parts';
import { CategoryPicturesProvider } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

type Product = ComponentProps<typeof ProductTiles>['products'][number];

/**
 * The spread of this base comes first in each merchant entry, so the fields after it win: the oil
 * entry keeps the price 26000 but replaces the name and the status.
 */
const offer: Product['merchants'][number] = {
  merchant_product_id: 'rice',
  merchant_id: 'owino',
  business_name: 'Owino Traders',
  price: '26000',
  availability_status: 'AVAILABLE',
};

/**
 * The campaign figures are typed in, not computed, so change them together: 26000 - 24000 = 2000
 * saved, and 2000 / 26000 is 7.7 %, rounded to 8.
 */
const PRODUCTS: Product[] = [
  {
    product_id: 'rice',
    name: 'Super Rice 5 kg',
    photo_url: drawnPicture({ width: 300, height: 300, color: '#0F766E' }),
    merchants: [
      {
        ...offer,
        sponsored: true,
        campaign_label: {
          name: 'Harvest prices',
          campaign_price: '24000',
          reference_price: '26000',
          savings: '2000',
          discount_percent: 8,
          min_quantity: 1,
        },
        video: { url: 'https://videos.invalid/rice.mp4', duration_seconds: 75 },
      },
      offer,
    ],
  },
  {
    product_id: 'oil',
    name: 'Sunflower cooking oil, refined twice, with vitamins A and D, in a can of twenty litres',
    merchants: [
      {
        ...offer,
        business_name: 'Kampala Wholesale and Retail Traders Association',
        availability_status: 'UNCONFIRMED',
        highlights: ['NEAREST', 'CONSOLIDATES_WITH_CART'],
        proximity_basis: 'ROAD',
        road_distance_km: 2.4,
        delivered_total: 31_000,
        budget_status: 'OVER',
        rating: { average: 4.4, count: 31 },
      },
    ],
  },
  { product_id: 'soap', name: 'Bar soap', merchants: [{ ...offer, availability_status: 'UNAVAILABLE' }] },
];

export function Page() {
  return (
    <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={() => ''}>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Sample name="Products under a search">
          <ProductTiles products={PRODUCTS} presentation="SHOP" />
        </Sample>
        <Sample name="Categories as cards" row>
          {['mobile-phones-accessories', 'unknown'].map((id) => (
            <View key={id} style={styles.tile}>
              <BrowseTile label={`Category ${id}`} categoryId={id} />
            </View>
          ))}
        </Sample>
      </NavigationContainer>
    </CategoryPicturesProvider>
  );
}

/**
 * Gives both category tiles the same width, whatever the length of their labels.
 */
const styles = StyleSheet.create({ tile: { width: 156 } });
