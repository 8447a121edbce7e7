import { PARTS_ROOT } from '@marevo/ui/trade';

/**
 * Whether a workspace of the shop's tools shows spare parts alone.
 * @public
 */
export const isPartWorkspace = (categoryId: string, kind: string, partsOnly: boolean): boolean =>
  partsOnly && categoryId === PARTS_ROOT && (kind === 'STORE' || kind === 'OFFERS');

interface SellingWorkspace {
  /** The business may sell in every category. */
  sellingUnrestricted: boolean;
  workspaceCategoryIds: readonly string[];
}

/** Whether the business may sell nothing but spare parts. */
export const partsOnlyWorkspace = (workspace?: SellingWorkspace | null): boolean =>
  !!workspace &&
  !workspace.sellingUnrestricted &&
  workspace.workspaceCategoryIds.length === 1 &&
  workspace.workspaceCategoryIds[0] === PARTS_ROOT;

interface CommerceSwitches {
  buy: boolean;
  share: boolean;
  pos: boolean;
}

/**
 * Vehicles are viewed in person: they are neither bought, shared nor sold at the counter.
 * @public
 */
export const commerceForVehicleContext = <Switches extends CommerceSwitches>(
  switches: Switches,
  vertical: string,
): Switches => (vertical === 'MOTORS' ? { ...switches, buy: false, share: false, pos: false } : switches);

interface CategoryAttribute {
  key: string;
  required: boolean;
}

/** The facts worth asking first: the required ones, then the preferred in their order. */
export function mainPartAttributes<Attribute extends CategoryAttribute>(
  attributes: readonly Attribute[],
  preferred: readonly string[],
): Attribute[] {
  const rank = ({ key, required }: Attribute) => {
    const place = preferred.indexOf(key);
    return (required ? 0 : preferred.length + 1) + (place < 0 ? preferred.length : place);
  };
  return attributes
    .filter(({ key, required }) => required || preferred.includes(key) || key === 'part_source')
    .sort((one, other) => rank(one) - rank(other));
}
