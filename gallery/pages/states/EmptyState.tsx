/*
 * Shows the empty state from a title alone up to one with an icon, a description, an action and
 * further content. The alert tone and the compact form have samples too, the latter with texts
 * long enough to show how they wrap. The actions do nothing when pressed.
 */
import { EmptyState, ThemedText } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

/**
 * Used by two samples. The running one spreads it and adds `loading: true` to the copy, so this
 * object stays as it is.
 */
const start = { label: 'Start shopping', onPress: () => undefined };

export function Page() {
  return (
    <>
      <Sample name="Title only">
        <EmptyState title="No orders yet" />
      </Sample>
      <Sample name="With a description and an action">
        <EmptyState
          icon="cart"
          title="The cart is empty"
          description="Add goods that the customer wants. They stay here until the order is placed."
          action={start}
        />
      </Sample>
      <Sample name="Action running, more content after it">
        <EmptyState icon="cart" title="The cart is empty" action={{ ...start, loading: true }}>
          <ThemedText variant="caption">Saved 2 minutes ago</ThemedText>
        </EmptyState>
      </Sample>
      <Sample name="Alert">
        <EmptyState tone="alert" icon="alert-circle" title="Payment not found" description="Ask the customer." />
      </Sample>
      <Sample name="Compact, long texts">
        <EmptyState
          compact
          icon="search"
          title="Nothing found for “Nakasero market special long grain rice, 25 kilograms”"
          description="Check the spelling, or look for a shorter word that stands on the packet itself."
          action={{ label: 'Search in all categories instead of only this one', onPress: () => undefined }}
        />
      </Sample>
    </>
  );
}
