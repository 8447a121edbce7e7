import { useMemo } from 'react';
import { View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { encode } from 'uqr';
import { WHITE } from '../../theme/palette';

interface QrCodeProps {
  value: string;
  size?: number;
  label?: string;
  testID?: string;
}

/** The light frame that a scanner needs, in modules. */
const QUIET_ZONE = 4;

/** A QR code, black on white under every theme. */
export function QrCode({ value, size = 180, label = 'QR code', testID }: QrCodeProps) {
  const { side, drawing } = useMemo(() => qrDrawing(value), [value]);
  return (
    <View
      testID={testID}
      accessible
      accessibilityRole="image"
      accessibilityLabel={label}
      style={{ width: size, height: size, backgroundColor: WHITE }}
    >
      <Svg width={size} height={size} viewBox={`0 0 ${side} ${side}`}>
        <Path d={drawing} fill="#000000" />
      </Svg>
    </View>
  );
}

/** All dark modules as one path: each run in a row is one rectangle. */
function qrDrawing(value: string) {
  const rows = encode(value, { ecc: 'M', border: 0 }).data;
  const runs = rows.flatMap((row, y) =>
    [
      ...row
        .map((dark) => (dark ? '1' : '0'))
        .join('')
        .matchAll(/1+/g),
    ].map(({ index, 0: run }) => `M${index + QUIET_ZONE} ${y + QUIET_ZONE}h${run.length}v1h-${run.length}z`),
  );
  return { side: rows.length + 2 * QUIET_ZONE, drawing: runs.join('') };
}
