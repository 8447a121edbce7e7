import { EmptyState } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { BROWSE_CATEGORIES_LABEL, UNAVAILABLE_COPY } from '../../texts/assistantTexts';

/** Stands in place of the conversation, and leads to the ways to shop without it. */
export function AssistantUnavailable() {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <EmptyState
      icon="assistant"
      title="Marevo AI is not available"
      description={UNAVAILABLE_COPY}
      action={{ label: BROWSE_CATEGORIES_LABEL, icon: 'grid', onPress: () => navigation.navigate('Browse') }}
    />
  );
}
