import { codeText } from '@marevo/ui';
import type { AssetGroup } from '../../motorsProperty/AssetGroup';
import { MOTOR_GROUPS } from '../../motorsProperty/motorGroups';
import { PROPERTY_GROUPS } from '../../motorsProperty/propertyWords';
import { vehicleKindLabel } from '../../motorsProperty/vehicleWords';
import type { BrowseNode } from './browseNode';

/** The kinds of vehicles, or of property, in their groups. */
export const assetNodes = (vertical: 'MOTORS' | 'PROPERTY'): BrowseNode[] =>
  vertical === 'MOTORS'
    ? MOTOR_GROUPS.map((group) => groupNode(group, vehicleName))
    : PROPERTY_GROUPS.map((group) => groupNode(group, codeText));

const groupNode = ({ label, kinds, icon, photoId }: AssetGroup, nameOf: (kind: string) => string): BrowseNode => ({
  id: `group:${kinds}`,
  name: label,
  domain: 'ASSET',
  children: kinds.split(',').map((kind) => ({
    id: kind,
    name: nameOf(kind),
    domain: 'ASSET',
    photoId,
    assetIcon: icon,
    children: [],
  })),
});

/** The name of a kind of vehicle. A tricycle is called like its group here, and "Three-wheeler" in listings. */
const vehicleName = (kind: string) => (kind === 'TRICYCLE' ? 'Tricycle' : (vehicleKindLabel(kind) ?? kind));
