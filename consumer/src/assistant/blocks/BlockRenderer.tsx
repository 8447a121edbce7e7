/*
 * Picks the component for one block of an answer by its type and draws it. The block arrives as
 * unknown, so its type is checked before the table is asked, and the component then gets the block
 * and the context unchanged. A type that is missing, malformed or not in the table ends in the
 * same muted line as a component that throws while it renders.
 */
import { ThemedText } from '@marevo/ui';
import type { ComponentType } from 'react';
import type { ShopAssistantBlock } from '../../records/assistant/ShopAssistantMessage';
import { UNKNOWN_BLOCK_COPY } from '../../texts/assistantTexts';
import { BlockBoundary } from './BlockBoundary';
import type { BlockProps, ShopAssistantBlockContext } from './BlockContext';
import { IdentityHistory } from './IdentityHistory';
import { FoodResults } from './markets/FoodResults';
import { MotorResults, PropertyResults } from './markets/MarketResults';
import { MotorServiceResults, PropertyServiceResults } from './markets/ServiceResults';
import { CartSummary } from './orders/CartSummary';
import { CheckoutPrompt } from './orders/CheckoutPrompt';
import { DeliveryPinBlock } from './orders/DeliveryPinBlock';
import { CancelProposal, Notice, OrderStatus, RefundStatus, SupportTicket } from './orders/OrderBlocks';
import { BasketPlan } from './plans/BasketPlan';
import { BriefBlock } from './plans/BriefBlock';
import { BudgetCheck } from './plans/BudgetCheck';
import { MissionLink } from './plans/MissionLink';
import { PlanSummary } from './plans/PlanSummary';
import { QuestionChips } from './plans/QuestionChips';
import { ReminderDue } from './plans/ReminderDue';
import { Compare } from './products/Compare';
import { ProductCards } from './products/ProductCards';

/**
 * The keys are the type strings that arrive in a block, so a new kind of block shows as unknown
 * until it has an entry here. RENDERED_BLOCK_TYPES is read from the same keys and follows by
 * itself.
 */
const BLOCKS: Record<string, ComponentType<BlockProps>> = {
  identity_request: IdentityHistory,
  otp_entry: IdentityHistory,
  food_results: FoodResults,
  motor_results: MotorResults,
  motor_service_results: MotorServiceResults,
  property_results: PropertyResults,
  property_service_results: PropertyServiceResults,
  brief: BriefBlock,
  question_chips: QuestionChips,
  product_cards: ProductCards,
  compare: Compare,
  cart_summary: CartSummary,
  checkout_prompt: CheckoutPrompt,
  order_status: OrderStatus,
  refund_status: RefundStatus,
  cancel_proposal: CancelProposal,
  support_ticket: SupportTicket,
  notice: Notice,
  mission_link: MissionLink,
  delivery_pin: DeliveryPinBlock,
  reminder_due: ReminderDue,
  plan_summary: PlanSummary,
  budget_check: BudgetCheck,
  basket_plan: BasketPlan,
};

/** The types that this version can show. */
export const RENDERED_BLOCK_TYPES: readonly string[] = Object.keys(BLOCKS);

interface BlockRendererProps {
  /** As the server sent it. */
  block: unknown;
  ctx: ShopAssistantBlockContext;
}

/** Draws one part of an answer. If it can't be drawn, a line says so, and the rest of the message stays. */
export function BlockRenderer({ block, ctx }: BlockRendererProps) {
  // The cast proves nothing about the value: null and undefined give an undefined type here, and
  // the next line tests the rest.
  const type = (block as Partial<ShopAssistantBlock> | null | undefined)?.type;
  // Only own keys count. A type of "toString" would otherwise find the function that each object
  // inherits, and React would try to draw it.
  const Block = typeof type === 'string' && Object.hasOwn(BLOCKS, type) ? BLOCKS[type] : undefined;
  if (!Block) return <Unknown />;
  // Only the type has been checked so far. A field that is missing makes Block throw while it
  // renders, below the boundary, which is why the boundary can catch it.
  return (
    <BlockBoundary fallback={<Unknown />}>
      <Block block={block as ShopAssistantBlock} ctx={ctx} />
    </BlockBoundary>
  );
}

const Unknown = () => (
  <ThemedText variant="bodySmall" tone="muted" testID="block-unknown">
    {UNKNOWN_BLOCK_COPY}
  </ThemedText>
);
