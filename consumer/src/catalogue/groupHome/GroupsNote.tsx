/*
 * Turns the note chosen by shownGroups into one alert, with a button to read again where that can
 * help.
 */
import { InlineAlert } from '@marevo/ui';
import type { GroupMarketplace } from './GroupMarketplace';
import type { shownGroups } from './shownGroups';

interface GroupsNoteProps {
  note: NonNullable<ReturnType<typeof shownGroups>['note']>;
  texts: GroupMarketplace['texts'];
  online: boolean;
  loading: boolean;
  onReload: () => void;
}

/** Says why the groups are missing or lead to no goods, and what helps. */
export function GroupsNote({ note, texts, online, loading, onReload }: GroupsNoteProps) {
  const action = { label: 'Try again', onPress: onReload, loading };
  switch (note) {
    case 'failed':
      return (
        <InlineAlert tone="alert" action={action}>
          {texts.failed}
        </InlineAlert>
      );
    case 'checking':
      return <InlineAlert tone="warning">Checking categories…</InlineAlert>;
    case 'offline':
      // This note also comes up online, when no read is running and the last one brought no usable
      // tree or broke off. Only then is there a button, since a retry without a connection can't
      // succeed.
      return <InlineAlert action={online ? action : undefined}>Connect to see products and prices.</InlineAlert>;
    case 'empty':
      return (
        <InlineAlert tone="warning" action={{ ...action, label: 'Refresh' }}>
          {texts.empty}
        </InlineAlert>
      );
  }
}
