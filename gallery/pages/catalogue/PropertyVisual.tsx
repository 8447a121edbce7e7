/*
 * Shows the property pictures alone and inside buttons. The first sample walks the keys of
 * PROPERTY_VISUALS, so a new picture appears here by itself. CASTLE stands for a key without a
 * picture, once with a fallback icon and once in a button without one.
 */
import { PROPERTY_VISUALS, PropertyVisual, PropertyVisualButton } from '@marevo/ui/propertyVisuals';
import { Sample } from '../../frame/Sample';

export function Page() {
  return (
    <>
      <Sample name="All pictures" row>
        {Object.keys(PROPERTY_VISUALS).map((visual) => (
          <PropertyVisual key={visual} visual={visual} width={76} height={64} />
        ))}
      </Sample>
      <Sample name="As wide as its place, and without a picture">
        <PropertyVisual visual="ESTATE" />
        <PropertyVisual visual="CASTLE" fallback="building" />
      </Sample>
      <Sample name="Buttons">
        <PropertyVisualButton visual="HOME_LIST" label="List a property" />
        <PropertyVisualButton visual="HOME_VISITS" label="Visits that buyers asked for" variant="secondary" block />
        <PropertyVisualButton visual="CASTLE" label="Take it off the market" variant="danger" />
      </Sample>
    </>
  );
}
