/*
 * Draws one tile for each entry of VEHICLE_TYPES and reports the kind of the tile that was
 * pressed. The choice is not kept here: the parent passes it in as value and gets the new one
 * through onChoose. A tile looks up the group its kind belongs to, takes the icon from it, and
 * takes the photo from OWN_PHOTOS or else from the group. A new kind therefore needs a place in a
 * group before it shows a picture.
 */
import { FittingText, Pressable, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';
import { AssetDiscoveryGroupPicture } from '../AssetDiscoveryGroupPicture';
import { MOTOR_GROUPS } from '../motorGroups';
import { VEHICLE_TYPES } from '../vehicleWords';

/** The pictures of kinds that share a group with others. */
const OWN_PHOTOS: Partial<Record<string, string>> = {
  CAR: 'cars--saloon-cars',
  SUV: 'cars--suvs-and-4x4',
  TRICYCLE: 'vehicles--tuk-tuks-and-three-wheelers',
  VAN: 'cars--vans-and-minibuses',
  BUS: 'vehicles--buses-and-coaches',
  TRUCK: 'trucks-and-commercial-vehicles--trucks-and-lorries',
};

interface VehicleKindsProps {
  /**
   * Undefined marks no tile, which is the state before the first choice.
   */
  value: string | undefined;
  disabled: boolean;
  onChoose: (kind: string) => void;
}

/** The kinds of vehicles as pictures, two to a row. */
export const VehicleKinds = ({ value, disabled, onChoose }: VehicleKindsProps) => (
  <View style={styles.kinds}>
    {VEHICLE_TYPES.map(([kind, label]) => (
      <KindTile
        key={kind}
        kind={kind}
        label={label}
        isChosen={kind === value}
        disabled={disabled}
        onPress={() => onChoose(kind)}
      />
    ))}
  </View>
);

interface KindTileProps {
  kind: string;
  label: string;
  isChosen: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * In the style list later entries win. The chosen style must follow the tile style to replace its
 * border width and padding, and the focus ring comes last so that the others don't override it.
 */
function KindTile({ kind, label, isChosen, disabled, onPress }: KindTileProps) {
  const { border, elevated, primaryAction } = useTheme();
  const { focusRing, handlers } = useHighlight();
  // The kinds of a group are one text with commas, split so that only whole names match; a search
  // in the text itself would also find CAR inside a longer name. A space after a comma would break
  // the match. If no group has the kind, the tile shows its label alone, even if OWN_PHOTOS names
  // a photo.
  const group = MOTOR_GROUPS.find(({ kinds }) => kinds.split(',').includes(kind));
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={isChosen}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.tile,
        { backgroundColor: elevated, borderColor: isChosen ? primaryAction : border },
        isChosen && styles.chosen,
        (pressed || disabled) && styles.pale,
        focusRing,
      ]}
    >
      {group && <AssetDiscoveryGroupPicture photoId={OWN_PHOTOS[kind] ?? group.photoId} icon={group.icon} />}
      <FittingText variant="label" style={styles.label}>
        {label}
      </FittingText>
    </Pressable>
  );
}

/**
 * Two tiles take 94% of the row and space-between turns the other 6% into the gap between them. A
 * third would need 141%, so it wraps. An odd last tile stands at the start of its row.
 */
const styles = StyleSheet.create({
  kinds: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: TOKENS.space[3] },
  tile: {
    width: '47%',
    alignItems: 'center',
    gap: TOKENS.space[2],
    padding: TOKENS.space[3],
    borderWidth: 1,
    borderRadius: TOKENS.radius.lg,
  },
  // Less padding makes up for the thicker border, so that the picture keeps its place.
  chosen: { borderWidth: 3, padding: TOKENS.space[3] - 2 },
  pale: { opacity: 0.6 },
  label: { textAlign: 'center' },
});
