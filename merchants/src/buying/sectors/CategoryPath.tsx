import { Button, Row, ThemedText } from '@marevo/ui';
import type { WholesaleCategoryLevel } from '../../records/WholesaleOffer';
import type { GoodsKind } from './browserState';

interface CategoryPathProps {
  kind: GoodsKind;
  /** Left out while it is being read: the button back to the start is shown all the same. */
  level?: WholesaleCategoryLevel;
  onChoose: (id?: string) => void;
}

const START: Record<GoodsKind, string> = {
  ALL: 'All',
  HEALTH: 'All health products',
  PARTS: 'All spare parts',
};

/** The way down to the chosen category. */
export const CategoryPath = ({ kind, level, onChoose }: CategoryPathProps) => (
  <Row wrap gap={2}>
    <Button size="sm" variant="secondary" onPress={() => onChoose()}>
      {START[kind]}
    </Button>
    {level?.breadcrumb
      .filter(({ id }) => id !== level.node?.id)
      .map(({ id, name }) => (
        <Button key={id} size="sm" variant="secondary" onPress={() => onChoose(id)}>
          {name}
        </Button>
      ))}
    {level?.node && (
      <ThemedText variant="subheading">{`${level.node.name} (${level.node.offer_count ?? 0})`}</ThemedText>
    )}
  </Row>
);
