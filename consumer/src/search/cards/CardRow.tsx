import { Row } from '@marevo/ui';
import type { ReactNode } from 'react';

/** Result cards beside each other. */
export const CardRow = ({ children, testID }: { children: ReactNode; testID?: string }) => (
  <Row wrap align="stretch" testID={testID}>
    {children}
  </Row>
);
