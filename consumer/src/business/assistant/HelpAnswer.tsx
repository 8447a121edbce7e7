/*
 * Lays out the answer to a help topic: notices about its limits, one card for each finding, the
 * month's money and the buttons for a further check. Cards are filtered again by the reader's
 * permissions, through the same topic list that feeds the topic buttons. Opening a card or the
 * money summary goes out through onOpen, while checking again and sorting by AI are handed back to
 * the parent, which replaces the answer.
 */
import { Button, Card, InlineAlert, lookUp, Stack, ThemedText } from '@marevo/ui';
import type { BusinessPermission } from '../../records/business/BusinessPermission';
import type { BusinessHelpAnswer, BusinessHelpCard } from '../../records/business/help';
import type { BusinessPageProps } from '../workspace/BusinessPageProps';
import type { BusinessPageKey } from '../workspace/businessWorkspacePages';
import { helpTopics } from './helpTopics';
import { MonthSummary } from './MonthSummary';

interface HelpAnswerProps extends Pick<BusinessPageProps, 'onOpen'> {
  answer: BusinessHelpAnswer;
  /**
   * Decides which cards are shown, as a card's page must be among the topics that these
   * permissions open.
   */
  permissions: readonly BusinessPermission[];
  onCheckAgain: () => void;
  /**
   * Offered only if the model is available, there is more than one card to put in order and the
   * model has not been used for this answer.
   */
  onPrioritize: () => void;
}

export function HelpAnswer({ answer, permissions, onOpen, onCheckAgain, onPrioritize }: HelpAnswerProps) {
  // The finance part may be absent. The notice that nothing needs attention then depends on the
  // cards alone; otherwise the finance part must also have no orders to check.
  const { cards, finance, modelStatus } = answer;
  // Turned into plain strings so that a card's page can be looked up among them. The list includes
  // 'all', which is no page to open, so the filter below drops it separately.
  const pages = helpTopics(permissions).map(({ key }) => String(key));
  // The second argument is true only for the code FIND_GOODS; other cards open their page without
  // it.
  const open = ({ page, code }: BusinessHelpCard) => onOpen(page as BusinessPageKey, code === 'FIND_GOODS');
  return (
    <Stack gap={3} evenButtons>
      <InlineAlert tone="warning">
        Order and money information covers development wholesale records only. Not proof of real payment.
      </InlineAlert>
      {(answer.recentRequests || answer.recentOrders) && (
        <ThemedText variant="bodySmall">
          Buying requests and order checks cover the latest records shown in their workspaces. Older records may need
          checking too.
        </ThemedText>
      )}
      {modelStatus === 'used' && (
        <ThemedText>Marevo AI suggested this order of tasks. Check the facts before acting.</ThemedText>
      )}
      {modelStatus === 'unavailable' && (
        <ThemedText>AI sorting is not available right now. Showing the same checks without AI.</ThemedText>
      )}
      {cards.length === 0 && !finance?.needsCheck && (
        <Card>
          <ThemedText>
            No items needing attention were found in this check. Open the relevant workspace to see your records.
          </ThemedText>
        </Card>
      )}
      {cards
        .filter(({ page }) => pages.includes(page) && page !== 'all')
        .map((card) => (
          <Card key={`${card.page} ${card.code}`}>
            <Stack gap={2}>
              <ThemedText variant="subheading">
                {card.count == null ? card.label : `${card.count} — ${card.label}`}
              </ThemedText>
              <ThemedText>{card.tip}</ThemedText>
              <Button variant="secondary" about={card.label} onPress={() => open(card)}>
                {`Open ${lookUp(PLACES, card.page) ?? 'orders'}`}
              </Button>
            </Stack>
          </Card>
        ))}
      {finance && <MonthSummary finance={finance} onOpen={() => onOpen('finance')} />}
      {answer.financeUnavailable && (
        <InlineAlert tone="warning">
          Could not prepare a complete financial report. Open Money and records to check.
        </InlineAlert>
      )}
      {answer.modelAvailable && cards.length > 1 && modelStatus !== 'used' && (
        <Stack gap={2} evenButtons>
          <ThemedText variant="bodySmall">
            Optional: send only task types and counts to Marevo’s AI provider to suggest what to check first. No names,
            documents, account details or prices are sent.
          </ThemedText>
          <Button variant="secondary" onPress={onPrioritize}>
            Let Marevo AI sort these tasks
          </Button>
        </Stack>
      )}
      <Button variant="secondary" onPress={onCheckAgain}>
        Check again
      </Button>
    </Stack>
  );
}

/**
 * Completes the words 'Open …' on a card's button. The orders page has no entry and gets its word
 * from the fallback there. Standing below the component does no harm, as the table is read only
 * when a card is rendered.
 */
const PLACES: Record<string, string> = {
  assets: 'things we own',
  finance: 'money and records',
  buying: 'buying requests',
  suppliers: 'suppliers',
};
