/*
 * Shows a glyph for each of the six listed vehicle types, in one row at size 48 and in a second at
 * 96.
 */
import { DeliveryVehicleGlyph } from '@marevo/ui/partners';
import { Sample } from '../../frame/Sample';

const TYPES = ['MOTORCYCLE', 'TRICYCLE', 'VAN', 'TRUCK', 'BUS', 'CAR'];

export function Page() {
  return (
    <>
      {[48, 96].map((size) => (
        <Sample key={size} name={`${TYPES.join(', ')}, ${size} high`} row>
          {TYPES.map((type) => (
            <DeliveryVehicleGlyph key={type} vehicle={type} size={size} />
          ))}
        </Sample>
      ))}
    </>
  );
}
