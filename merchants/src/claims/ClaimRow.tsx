/*
 * Draws one reported problem as a row, and mounts its details beneath while the row is open. The
 * parent holds the open state and hears of taps through onToggle, so the row keeps no state of its
 * own. From claims it reads just the side, to name the other party and word the status, and hands
 * the whole object on to the details.
 */
import { IntoView, ListRow, ThemedText } from '@marevo/ui';
import { tradeUnitText } from '@marevo/ui/trade';
import { View } from 'react-native';
import type { WholesaleClaim } from '../records/WholesaleClaim';
import { GoodsPicture } from '../shared/GoodsPicture';
import { ClaimDetails } from './ClaimDetails';
import { claimKindText, claimStatusText } from './claimState';
import type { ClaimsWork } from './useClaims';

interface ClaimRowProps {
  claim: WholesaleClaim;
  claims: ClaimsWork;
  isOpen: boolean;
  onToggle: () => void;
}

/** One problem in short; a tap shows the rest of it below. */
export function ClaimRow({ claim, claims, isOpen, onToggle }: ClaimRowProps) {
  const { side } = claims;
  const { product_name, photo_url, quantity, trade_unit, po_number } = claim;
  const otherParty = side === 'BUYER' ? claim.wholesaler : claim.buyer;
  // A quantity of 0 adds nothing, so the line shows the kind alone; 3 adds a dot, the number and
  // the text of its unit.
  const amount = quantity > 0 ? ` · ${quantity} ${tradeUnitText(trade_unit, 'units')}` : '';
  return (
    <View>
      <ListRow
        title={product_name || otherParty || 'Order problem'}
        subtitle={
          <>
            <ThemedText variant="bodySmall">{claimKindText(claim) + amount}</ThemedText>
            <ThemedText variant="label">{claimStatusText(claim, side)}</ThemedText>
            <ThemedText variant="bodySmall" tone="muted">
              {[otherParty, po_number].filter(Boolean).join(' · ')}
            </ThemedText>
          </>
        }
        leading={<GoodsPicture uri={photo_url} size={56} />}
        role="button"
        expanded={isOpen}
        onPress={onToggle}
      />
      {isOpen && (
        <IntoView>
          <ClaimDetails claim={claim} claims={claims} />
        </IntoView>
      )}
    </View>
  );
}
