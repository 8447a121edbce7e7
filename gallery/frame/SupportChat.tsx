import { merchantChats } from '@marevo/merchants/parts';
import { QueryState, Screen, ScreenContainer, useBackCloses } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { MerchantChats } from './MerchantChats';

/** The chat with Marevo Support that "Get help" leads to. A repeated request for it is answered with the same chat. */
export function SupportChat({ onBack }: { onBack: () => void }) {
  const query = useQuery({
    queryKey: ['support-chat'],
    queryFn: async () => (await merchantChats().chatApi.startSupport?.('Payments', 'help-in-the-gallery')) ?? null,
    staleTime: 'static',
  });
  useBackCloses(onBack);
  if (query.data) return <MerchantChats threadId={query.data.thread_id} onBack={onBack} />;
  return (
    <ScreenContainer>
      <Screen title="Marevo Support" back={{ label: 'Back', onPress: onBack }}>
        <QueryState query={query}>{() => null}</QueryState>
      </Screen>
    </ScreenContainer>
  );
}
