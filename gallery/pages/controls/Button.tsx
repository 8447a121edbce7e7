/*
 * Shows Button in its variants, sizes and conditions, along with UnfoldButton and rows of buttons.
 * Page keeps three pieces of state: a tap counter that most buttons raise, whether a place is
 * chosen, and whether details are unfolded. The counter is printed at the end, so a press that
 * gets through can be seen there.
 */
import { Button, Icon, Row, ThemedText, UnfoldButton } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

/**
 * Each variant gets its own sample with all sizes, then icons, loading, disabled and both at once.
 * A name added here appears without further changes.
 */
const VARIANTS = ['primary', 'secondary', 'danger'] as const;
const SIZES = ['sm', 'md', 'lg'] as const;
const LONG = 'Send the order of Nakato Wholesale Traders Limited to the pickup point in Ntinda';

export function Page() {
  const [taps, setTaps] = useState(0);
  const [isChosen, setChosen] = useState(false);
  // Shared by the More details button and the UnfoldButton, so a press on either changes both.
  const [isUnfolded, setUnfolded] = useState(false);
  // Before a choice this is the text of what is missing; after it, false. The buttons with
  // waitsFor thus get a reason to wait or none. The place button toggles, so a second press brings
  // the reason back.
  const waitsFor = !isChosen && 'Choose the place on the map.';
  // Adds to the taps of the current render. Two calls before the next render would count as one,
  // which is enough for single presses.
  const count = () => setTaps(taps + 1);
  // The two long labels differ in room: one has the width of the sample, the other sits in the
  // narrow box and is also loading. The rows near the end place a waiting button last and first,
  // to show it beside a button that is ready.
  return (
    <>
      {VARIANTS.map((variant) => (
        <Sample key={variant} name={variant} row>
          {SIZES.map((size) => (
            <Button key={size} variant={variant} size={size} onPress={count}>
              Size {size}
            </Button>
          ))}
          <Button variant={variant} icon="cart" trailingIcon="chevron-right" onPress={count}>
            Checkout
          </Button>
          <Button variant={variant} loading trailingIcon="chevron-right" onPress={count}>
            Loading
          </Button>
          <Button variant={variant} disabled icon="cart" onPress={count}>
            Disabled
          </Button>
          <Button variant={variant} disabled loading onPress={count}>
            Both
          </Button>
        </Sample>
      ))}
      <Sample name="Icon only, and other content" row>
        <Button icon="refresh" variant="secondary" accessibilityLabel="Refresh" onPress={count} />
        <Button variant="secondary" onPress={count}>
          <Icon name="wallet" />
          <View>
            <ThemedText variant="label">Wallet</ThemedText>
            <ThemedText variant="caption" tone="muted">
              UGX 1,250,000
            </ThemedText>
          </View>
        </Button>
      </Sample>
      <Sample name="Long labels">
        <Button icon="send" trailingIcon="chevron-right" onPress={count}>
          {LONG}
        </Button>
        <View style={styles.narrow}>
          <Button size="lg" variant="danger" loading>
            {LONG}
          </Button>
        </View>
      </Sample>
      <Sample name="Block">
        <Button block size="lg" onPress={count}>
          Pay UGX 86,500
        </Button>
        <Button block variant="secondary" onPress={count}>
          Not now
        </Button>
        <Button block variant="secondary" expanded={isUnfolded} onPress={() => setUnfolded(!isUnfolded)}>
          More details
        </Button>
      </Sample>
      <Sample name="Only unfolds something">
        <UnfoldButton expanded={isUnfolded} onPress={() => setUnfolded(!isUnfolded)}>
          {isUnfolded ? 'Hide history' : 'See history'}
        </UnfoldButton>
        {isUnfolded && <ThemedText>It was packed at 9:40.</ThemedText>}
      </Sample>
      <Sample name="Waits for its user, alone and among others">
        <Button variant="secondary" size="sm" selected={isChosen} onPress={() => setChosen(!isChosen)}>
          Place on the map
        </Button>
        <Button block size="lg" waitsFor={waitsFor} onPress={count}>
          Save place
        </Button>
        <Row justify="space-between">
          <Button variant="secondary" onPress={count}>
            Back
          </Button>
          <Button waitsFor={waitsFor} onPress={count}>
            Next
          </Button>
        </Row>
        <Row gap={2} evenButtons>
          <Button waitsFor={waitsFor} onPress={count}>
            Send
          </Button>
          <Button variant="secondary" onPress={count}>
            Close
          </Button>
        </Row>
      </Sample>
      <ThemedText accessibilityLiveRegion="polite">Taps: {taps}</ThemedText>
    </>
  );
}

/**
 * Leaves less room than the long label needs on one line, so the large button must cope with the
 * overflow.
 */
const styles = StyleSheet.create({ narrow: { width: 200 } });
