import { Badge, ConfirmDialog, ListGroup, ListRow, Screen, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { apiFetch } from '../../api/apiFetch';
import { memoryQuery } from '../../assistant/memory/memoryQuery';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import { useAuth } from '../../session/ConsumerAuthContext';
import { ProfilePictureCard } from '../picture/ProfilePictureCard';
import { makeProfilePictureApi } from '../picture/profilePicture';
import { MORE_ENTRIES, MORE_GROUPS } from './moreEntries';

const pictureApi = makeProfilePictureApi(apiFetch, '/consumer');

/** The way to everything about the customer's account. */
export function More({ navigation }: ConsumerScreenProps<'More'>) {
  const { session, logout } = useAuth();
  const { data } = useQuery({ ...memoryQuery, enabled: session !== null });
  const [isLeaving, setIsLeaving] = useState(false);
  const news = data?.new_inferred_count ?? 0;
  return (
    <Screen title="More" width="reading">
      <ProfilePictureCard api={pictureApi} name="" kind="customer" />
      {MORE_GROUPS.map(({ key, title }) => (
        <ListGroup key={key} title={title}>
          {MORE_ENTRIES.filter(({ group }) => group === key).map(({ label, hint, icon, group: _, ...target }) => {
            const isNews = target.route === 'Profile' && news > 0;
            return (
              <ListRow
                key={`${target.route} ${label}`}
                title={label}
                subtitle={
                  hint && (
                    <ThemedText variant="bodySmall" tone="muted">
                      {hint}
                    </ThemedText>
                  )
                }
                icon={icon}
                role="button"
                meta={isNews && <Badge tone="info">{`${news} new`}</Badge>}
                accessibilityLabel={isNews ? `${label} (${news} new)` : label}
                onPress={() => openScreen(navigation, target)}
              />
            );
          })}
        </ListGroup>
      ))}
      <ListGroup>
        <ListRow
          title="Sign out"
          icon="sign-out"
          role="button"
          accessibilityLabel="Sign out"
          onPress={() => setIsLeaving(true)}
        />
      </ListGroup>
      <ConfirmDialog
        open={isLeaving}
        title="Sign out?"
        body="Is an order still on its way? Its PIN is only on this phone, and signing out deletes it."
        confirmLabel="Yes, sign out"
        confirmVariant="danger"
        onConfirm={() => {
          setIsLeaving(false);
          logout();
        }}
        onCancel={() => setIsLeaving(false)}
      />
    </Screen>
  );
}
