/*
 * Hands SplitView a list, a detail and a flag, which the page itself owns. Pressing the order in
 * the list sets the flag and the back link in the detail clears it. Both panes are passed on every
 * render, whatever the flag says.
 */
import { BackLink, Button, Card, SplitView, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

export function Page() {
  const [showDetail, setShowDetail] = useState(false);
  return (
    <Sample name="Side by side in a wide window, else one at a time">
      <SplitView
        showDetail={showDetail}
        list={
          <Card>
            <Button variant="secondary" onPress={() => setShowDetail(true)}>
              Order 20418
            </Button>
          </Card>
        }
        detail={
          <Stack>
            <BackLink label="Orders" onPress={() => setShowDetail(false)} />
            <ThemedText variant="heading">Order 20418</ThemedText>
            <ThemedText>Two bags of rice, to be collected at Nakawa market by Nakato Sarah tomorrow.</ThemedText>
          </Stack>
        }
      />
    </Sample>
  );
}
