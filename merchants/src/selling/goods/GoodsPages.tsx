/*
 * Shows a button for each direction in which `useStoreGoods` gives a function, and not even an
 * empty Stack when it gives neither; `disabled` turns the buttons off but leaves them in sight.
 */
import { Button, Stack } from '@marevo/ui';
import type { useStoreGoods } from './useStoreGoods';

interface GoodsPagesProps extends Pick<ReturnType<typeof useStoreGoods>, 'showPrevious' | 'showNext'> {
  disabled: boolean;
}

/** Leads through the pages of the shop's products. */
export const GoodsPages = ({ showPrevious, showNext, disabled }: GoodsPagesProps) =>
  (showPrevious || showNext) && (
    <Stack gap={2}>
      {showPrevious && (
        <Button block variant="secondary" disabled={disabled} onPress={showPrevious}>
          Previous products
        </Button>
      )}
      {showNext && (
        <Button block variant="secondary" disabled={disabled} onPress={showNext}>
          More products
        </Button>
      )}
    </Stack>
  );
