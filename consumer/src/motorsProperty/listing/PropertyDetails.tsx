/*
 * Shows the seller's description of a property and a list of further facts, with asking prices per
 * acre and per decimal first. Each field is turned into text by one of two formatters before
 * FactList gets it.
 */
import { Card, IntoView, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { AssetListing, PropertyFacts } from '../../records/assets/AssetListing';
import { FactList } from '../facts/FactList';
import { motorFact } from '../facts/motorFact';
import { motorPrice } from '../facts/motorPrice';
import { propertyFact } from '../facts/propertyFacts';
import { PROPERTY_CLAIM_FIELDS } from '../trust/trustChecks';

/**
 * The order here is the order on the page. "(seller)" marks claims that rest on the seller's word,
 * so a new field of that sort needs the mark too.
 */
const PROPERTY_MORE_DETAILS: readonly (readonly [label: string, field: keyof PropertyFacts])[] = [
  ['Occupancy', 'occupancy'],
  ['Water', 'water'],
  ['Electricity', 'electricity'],
  ['Construction', 'construction_status'],
  ['Survey available (seller)', 'survey_available'],
  ['Deed plan available (seller)', 'deed_plan_available'],
  ['Mortgages (seller)', 'mortgages'],
  ['Caveats (seller)', 'caveats'],
  ['Boundary disputes (seller)', 'boundary_disputes'],
  ['Known claims (seller)', 'known_claims'],
  ['Other restrictions or claims (seller)', 'other_encumbrances'],
  ['Flood risk (seller)', 'flood_risk'],
];

/**
 * Fields in this set are worded by `motorFact`, the rest by `propertyFact`. The wider type lets
 * `has` accept any property field, not just the claim fields.
 */
const TYPED: ReadonlySet<keyof PropertyFacts> = new Set(PROPERTY_CLAIM_FIELDS);

/** What the seller tells of a property beyond the main facts. */
export function PropertyDetails({ listing: { description, currency, property } }: { listing: AssetListing }) {
  // Without property facts the list is still built: 2 prices and 12 details, each formatted from
  // undefined.
  const facts = property ?? {};
  return (
    <IntoView>
      <Card style={styles.card}>
        {description ? <ThemedText>{description}</ThemedText> : null}
        <FactList
          facts={[
            ['Price per acre (asking)', motorPrice(facts.pricePerAcre, currency)],
            ['Price per decimal (asking)', motorPrice(facts.pricePerDecimal, currency)],
            ...PROPERTY_MORE_DETAILS.map(
              ([label, field]) => [label, (TYPED.has(field) ? motorFact : propertyFact)(facts[field])] as const,
            ),
          ]}
        />
      </Card>
    </IntoView>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
