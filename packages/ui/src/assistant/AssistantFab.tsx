import { Button } from '../controls/buttons/Button';

export function AssistantFab({ onPress }: { onPress: () => void; bottomInset?: boolean; routeKey?: string }) {
  return <Button onPress={onPress}>Chat with Marevo AI</Button>;
}
