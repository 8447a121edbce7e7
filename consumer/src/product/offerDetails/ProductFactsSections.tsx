/*
 * Turns the facts of a listing into blocks on contents, warranty, authenticity and country of
 * manufacture. Each block reads its own part of `facts` and puts a plain sentence where that part
 * is absent, so the blocks appear even when `facts` is null. Data only flows down through props:
 * nothing here reads from the server or keeps state.
 */
import { Badge, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { ListingFacts } from '../../records/goods/listingFacts';
import { FactBlock } from './FactBlock';

interface ProductFactsSectionsProps {
  facts?: ListingFacts | null;
  /**
   * Only used to build the `testID`.
   */
  merchantProductId: string;
}

/** What comes with a product, and who answers for it. What the shop left out is said, not hidden. */
export function ProductFactsSections({ facts, merchantProductId }: ProductFactsSectionsProps) {
  // Prepared food gets none of these blocks. Absent `facts` don't stop here, as the optional chain
  // then gives undefined.
  if (facts?.prepared_food) return null;
  // The empty object is needed because destructuring null or undefined throws.
  const { authenticity, manufacturing_country: country } = facts ?? {};
  // The badge depends on the exact status `VERIFIED_AUTHENTIC`, while the note beside it shows the
  // label that came with the facts. A label alone therefore never brings up the badge.
  return (
    <Stack gap={3} testID={`product-facts-${merchantProductId}`}>
      <IncludedItems facts={facts} />
      <WarrantyBlock warranty={facts?.warranty} />
      <FactBlock
        title="Authenticity"
        lines={[
          authenticity?.merchant_declaration_label ?? 'The merchant has not made a statement about authenticity.',
        ]}
        notes={[authenticity?.marevo_verification_label ?? 'Marevo has not independently verified this product.']}
      >
        {authenticity?.marevo_verification === 'VERIFIED_AUTHENTIC' && (
          <Badge tone="success">Marevo Verified Authentic</Badge>
        )}
      </FactBlock>
      <FactBlock
        title="Country of manufacture"
        lines={[country?.name ?? 'Not provided']}
        notes={[
          'Provided by the merchant. It can differ from where the merchant is and where the product is sent from.',
        ]}
      />
    </Stack>
  );
}

function IncludedItems({ facts }: Pick<ProductFactsSectionsProps, 'facts'>) {
  const included = facts?.included_items ?? [];
  const excluded = facts?.excluded_items ?? [];
  // The first note is `false` once something is listed, so `FactBlock` has to cope with entries
  // that aren't text. An excluded item named "Battery" with the description "AA" reads "• Battery
  // (AA)"; its name is also the React key, so names must differ within the list.
  return (
    <FactBlock
      title="What's included"
      lines={included.map((item) => `• ${item}`)}
      notes={[
        included.length === 0 && 'The merchant has not listed what is included.',
        'Items shown in photos are included only if they are listed here.',
      ]}
    >
      {excluded.length > 0 && (
        <>
          <ThemedText style={styles.bold}>Not included</ThemedText>
          {excluded.map(({ name, description }) => (
            <ThemedText key={name}>{`• ${name}${description ? ` (${description})` : ''}`}</ThemedText>
          ))}
        </>
      )}
    </FactBlock>
  );
}

function WarrantyBlock({ warranty }: { warranty: ListingFacts['warranty'] }) {
  // No warranty record is not the same as a record that says there is none: this case warns the
  // customer, the next one shows the record's own summary.
  if (!warranty) {
    const unknown = 'The merchant has not stated a warranty. Do not assume this product has one.';
    return <FactBlock title="Warranty" notes={[unknown]} />;
  }
  const { status, summary, duration_label, provider_label, provider_name } = warranty;
  if (status !== 'WARRANTY_INCLUDED') return <FactBlock title="Warranty" lines={[summary]} />;
  const { coverage, exclusions, claim_instructions } = warranty;
  // An absent coverage, exclusion or claim text is passed on as it is, without its prefix, so no
  // line reads "Covers: undefined".
  return (
    <FactBlock
      title="Warranty"
      lines={[
        duration_label || 'Warranty',
        `Provided by: ${provider_label}${provider_name ? ` (${provider_name})` : ''}`,
        coverage && `Covers: ${coverage}`,
        exclusions && `Does not cover: ${exclusions}`,
        claim_instructions && `Claims: ${claim_instructions}`,
      ]}
      notes={[
        'Stated by the merchant. This is not a Marevo warranty, and it is separate from returns, refunds and disputes.',
      ]}
    />
  );
}

const styles = StyleSheet.create({ bold: { fontWeight: '700' } });
