/*
 * Shows offer cards side by side, each in a narrow cell. Every card starts from one complete offer
 * for sugar, and its sample replaces a few fields of it, so an entry lists just what makes it
 * different.
 */
import { OfferCard } from '@marevo/merchants/parts';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

/**
 * Taken from the card's own prop, so the samples are checked against what the card accepts.
 */
type Offer = ComponentProps<typeof OfferCard>['offer'];

const SUGAR: Offer = {
  wholesale_offer_id: 'sugar',
  name: 'Sugar 1 kg',
  photo_url: drawnPicture({ width: 300, height: 300, color: '#0F766E' }),
  price_at_minimum: { unit_price: '84000.00', quantity: 2, source: 'STANDARD' },
  standard_unit_price: '86000.00',
  trade_unit: 'BAG',
  units_per_trade_unit: 20,
  available_trade_units: 120,
  wholesaler: { business_name: 'Owino Traders', city: 'Kampala' },
};

/**
 * Each entry holds a name, the changed fields and, if needed, a mark for health goods; Page takes
 * a missing mark as false. Changes replace whole top-level fields, so a new price_at_minimum must
 * bring its unit price, quantity and source. 'A price of its own' thus has 79500.00 from 10 units,
 * while the standard price stays 86000.00.
 */
const SAMPLES: [string, Partial<Offer>, boolean?][] = [
  ['In stock', {}],
  ['A price of its own', { price_at_minimum: { unit_price: '79500.00', quantity: 10, source: 'NEGOTIATED' } }],
  ['Too little stock, no photo', { stock_sufficient_for_minimum: false, photo_url: null }],
  ['Only a normal price', { price_at_minimum: null, units_per_trade_unit: null }],
  ['Health goods', { name: 'Paracetamol', trade_unit: 'BOX', pack: { quantity: 20, unit: 'tablets' } }, true],
  [
    'A spare part with long texts',
    {
      name: 'Front brake pads with wear indicator and mounting set for heavy-duty use',
      part_details: {
        part_number: '04465-0K240',
        vehicle_make: 'Toyota',
        vehicle_model: 'Hilux',
        vehicle_year: '2016',
      },
      price_at_minimum: { unit_price: '1284000.00', quantity: 1000, source: 'STANDARD' },
      wholesaler: { business_name: 'Kisekka Market Genuine Motor Spares and Accessories', city: 'Kampala' },
    },
  ],
];

export const Page = () => (
  <View style={styles.rows}>
    {SAMPLES.map(([name, change, isHealth = false]) => (
      <View key={name} style={styles.cell}>
        <Sample name={name}>
          <OfferCard offer={{ ...SUGAR, ...change }} isHealth={isHealth} onOpen={() => undefined} />
        </Sample>
      </View>
    ))}
  </View>
);

/**
 * The fixed width makes long texts wrap or be cut as in a narrow column. Two cells and their gap
 * need 168 + 12 + 168 = 348.
 */
const styles = StyleSheet.create({
  rows: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  cell: { width: 168 },
});
