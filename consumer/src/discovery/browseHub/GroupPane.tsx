import { useMemo } from 'react';
import type { BrowseNode } from '../browseNodes/browseNode';
import { categorySections } from '../browseNodes/categorySections';
import { Pane, type PaneProps } from './Pane';
import { sectionRows } from './paneRows';

interface GroupPaneProps extends Pick<PaneProps, 'vertical' | 'catalogue' | 'onChoose'> {
  group: BrowseNode;
}

/** All that can be chosen in a group. */
export function GroupPane({ group, ...pane }: GroupPaneProps) {
  const rows = useMemo(() => [{ key: 'group', title: group.name }, ...sectionRows(categorySections(group))], [group]);
  return <Pane {...pane} rows={rows} />;
}
