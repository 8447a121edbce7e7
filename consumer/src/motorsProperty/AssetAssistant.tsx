/*
 * Offers two ways on from a short text: the chat with the assistant, or the market of the given
 * vertical. It doesn't navigate itself but hands the chosen target to its caller.
 */
import { Button, Screen, Stack, ThemedText } from '@marevo/ui';
import type { ScreenTarget } from '../navigation/openScreen';
import type { AssetVertical } from '../records/assets/AssetListing';

/**
 * Keyed by the vertical, so another vertical needs an entry here before it can be shown.
 */
const TEXTS = {
  MOTORS: {
    about: 'Find vehicles and vehicle services in your Marevo AI chat.',
    market: 'Open Marevo Motors',
  },
  PROPERTY: {
    about: 'Find land, houses and property services in your Marevo AI chat.',
    market: 'Open Marevo Property',
  },
};

interface AssetAssistantProps {
  vertical: AssetVertical;
  /**
   * The target for the market carries the vertical, so that it opens for the same kind of goods;
   * the assistant's carries no parameters.
   */
  onOpen: (screen: ScreenTarget) => void;
}

/** Hands somebody who looks for a vehicle or property over to the shopping assistant, or to the market. */
export const AssetAssistant = ({ vertical, onOpen }: AssetAssistantProps) => (
  <Screen title="Chat with Marevo AI" width="form">
    <ThemedText>{TEXTS[vertical].about}</ThemedText>
    <Stack gap={3}>
      <Button block icon="assistant" onPress={() => onOpen({ route: 'Assistant' })}>
        Chat with Marevo AI
      </Button>
      <Button block variant="secondary" onPress={() => onOpen({ route: 'AssetMarket', params: { vertical } })}>
        {TEXTS[vertical].market}
      </Button>
    </Stack>
  </Screen>
);
