import { AssetAssistant } from '@marevo/consumer/parts';
import { ScreenContainer } from '@marevo/ui';
import { UnlinkedScreen } from '../../frame/UnlinkedScreen';

export const bare = true;

/** With `&property` as the property market shows it. */
export function Page() {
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
