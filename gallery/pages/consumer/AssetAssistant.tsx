/*
 * Shows the asset assistant in a screen container, with `onOpen` supplied by the frame.
 */
import { AssetAssistant } from '@marevo/consumer/parts';
import { ScreenContainer } from '@marevo/ui';
import { UnlinkedScreen } from '../../frame/UnlinkedScreen';

export const bare = true;

/** The assistant for vehicles; with `&property`, for property. */
export function Page() {
  // Only the presence of the parameter counts, so `&property=0` also selects PROPERTY.
  const vertical = new URLSearchParams(window.location.search).has('property') ? 'PROPERTY' : 'MOTORS';
  return (
    <UnlinkedScreen>
      {(onOpen) => (
        <ScreenContainer>
          <AssetAssistant vertical={vertical} onOpen={onOpen} />
        </ScreenContainer>
      )}
    </UnlinkedScreen>
  );
}
