import type { ReactNode } from 'react';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { Skeleton } from '../../states/Skeleton';
import type { PartnerProfile } from './partnerProfiles';
import type { useProfiles } from './useProfiles';

interface ShellProps<Profile extends PartnerProfile> {
  title: string;
  intro: string;
  /** The profiles that the screen edits. */
  source: ReturnType<typeof useProfiles<Profile>>;
  /** Drawn once the profiles are there. */
  children: (profiles: Profile[]) => ReactNode;
  testID: string;
}

/** The frame of a profile screen. A failed read leaves on screen what was there. */
export function Shell<Profile extends PartnerProfile>({
  title,
  intro,
  source: { store, profiles, problem },
  children,
  testID,
}: ShellProps<Profile>) {
  return (
    <Stack testID={testID}>
      <ThemedText variant="title">{title}</ThemedText>
      <ThemedText tone="muted">{intro}</ThemedText>
      {problem && (
        <InlineAlert tone="alert" action={{ label: 'Try again', onPress: () => void store.open() }}>
          {problem}
        </InlineAlert>
      )}
      {!profiles && !problem && <Skeleton height={200} />}
      {profiles && children(profiles)}
    </Stack>
  );
}
