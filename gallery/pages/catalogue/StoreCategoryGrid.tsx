/*
 * Shows the store's category grid with thirty tiles and with four disabled ones. Both grids share
 * the settings in look, and the id of the tile opened last appears at the top. The tiles repeat
 * four names, among them a long one and one for an unknown category.
 */
import { Icon, ThemedText, useTheme } from '@marevo/ui';
import { CategoryPicturesProvider, StoreCategoryGrid } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const NAMES = [
  ['grains-flour-cereals--rice', 'Rice'],
  ['animal-feeds--poultry-feeds', 'Poultry feeds'],
  ['art-supplies--clay-and-craft-paper', 'Clay, craft paper and everything else for school art lessons'],
  ['unknown', 'Other goods'],
] as const;

/**
 * The first four tiles keep their plain ids; later ones get their place added, so place 4 becomes
 * 'grains-flour-cereals--rice-4' and all ids stay unique. The counts run from 1 to 204, which
 * shows numbers of one to three digits.
 */
const tiles = Array.from({ length: 30 }, (_, place) => {
  const [id, name] = NAMES[place % NAMES.length] ?? NAMES[0];
  return { id: place < NAMES.length ? id : `${id}-${place}`, name, count: place * 7 + 1 };
});

export function Page() {
  const colors = useTheme();
  const [opened, setOpened] = useState('');
  // Spread first in both grids, so the disabled prop of the second one overrides the false set
  // here.
  const look = {
    colors,
    disabled: false,
    resolveImage: (reference: string) => reference,
    fallback: <Icon name="package" size={32} />,
    onOpen: setOpened,
    tileTestIDPrefix: 'store-category-',
  };
  return (
    <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={() => ''}>
      <ThemedText>{`Opened: ${opened || 'nothing'}`}</ThemedText>
      <Sample name="More than a page">
        <StoreCategoryGrid {...look} tiles={tiles} testID="many" />
      </Sample>
      <Sample name="Few, disabled">
        <StoreCategoryGrid {...look} disabled tiles={tiles.slice(0, 4)} testID="few" />
      </Sample>
    </CategoryPicturesProvider>
  );
}
