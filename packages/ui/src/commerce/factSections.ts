interface Fact {
  label: string;
  value: string;
}

/** What a merchant states about one offer. */
export interface ListingFacts {
  prepared_food?: boolean | null;
  description?: string | null;
  condition?: { label: string; definition: string } | null;
  refurbished?: {
    provider?: string | null;
    details: string;
    functional_condition: string;
    cosmetic_condition: string;
  } | null;
  brand?: string | null;
  specifications?: readonly Fact[] | null;
  measurements?: readonly Fact[] | null;
}

interface FactSection {
  title: string;
  facts: string[];
  /** What is missing, and who answers for the facts. */
  notes: string[];
}

/** The facts in the order in which they are shown. If a merchant left something out, the text says so. */
export function factSections(offer: ListingFacts = {}): FactSection[] {
  const { description, condition, refurbished, brand } = offer;
  if (offer.prepared_food) {
    return description ? [{ title: 'About this food', facts: [description], notes: [] }] : [];
  }
  const specifications = [...(brand ? [`Brand: ${brand}`] : []), ...(offer.specifications ?? []).map(factLine)];
  const measurements = (offer.measurements ?? []).map(factLine);
  const sections: (FactSection | false)[] = [
    {
      title: 'Condition',
      facts: condition ? [`${condition.label}: ${condition.definition}`] : [],
      notes: [
        ...(condition ? [] : ['The merchant has not stated the condition.']),
        'The merchant is responsible for describing the condition accurately.',
      ],
    },
    !!refurbished && {
      title: 'Refurbished',
      facts: [
        ...(refurbished.provider ? [`Refurbished by: ${refurbished.provider}`] : []),
        `What was done: ${refurbished.details}`,
        `Functional condition: ${refurbished.functional_condition}`,
        `Cosmetic condition: ${refurbished.cosmetic_condition}`,
      ],
      notes: ['This product is refurbished, not new. Warranty and what is included are shown below.'],
    },
    {
      title: 'Description',
      facts: description ? [description] : [],
      notes: [...(description ? [] : ['The merchant has not added a description.']), 'Provided by the merchant.'],
    },
    specifications.length > 0 && { title: 'Specifications', facts: specifications, notes: [] },
    {
      title: 'Size and dimensions',
      facts: measurements,
      notes: measurements.length ? [] : ['The merchant has not provided measurements for this product.'],
    },
  ];
  return sections.filter((section) => section !== false);
}

const factLine = ({ label, value }: Fact) => `${label}: ${value}`;
