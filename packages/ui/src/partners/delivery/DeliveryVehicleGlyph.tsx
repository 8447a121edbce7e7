import { Path, Svg } from 'react-native-svg';
import { Icon } from '../../controls/icons/Icon';
import { useTheme } from '../../theme/ThemeProvider';
import { deliveryVehiclePath } from './deliveryVehiclePath';

interface DeliveryVehicleGlyphProps {
  /** A vehicle type, such as "VAN". */
  vehicle?: string | null;
  size?: number;
}

/** What a delivery partner drives. The card around it says it in words. */
export function DeliveryVehicleGlyph({ vehicle, size = 48 }: DeliveryVehicleGlyphProps) {
  const { text } = useTheme();
  const path = deliveryVehiclePath(vehicle);
  if (!path) return <Icon name="help" size={size} color={text} />;
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" aria-hidden>
      <Path d={path} fill="none" stroke={text} strokeWidth={2.5} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );
}
