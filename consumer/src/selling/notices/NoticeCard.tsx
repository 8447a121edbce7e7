/*
 * Draws one notice with its text, its time and up to two buttons. Whether there is something to
 * open comes from noticeLabel, and both actions are handed to the parent, which does the marking
 * and the navigation.
 */
import { Badge, Button, Card, formatDateTime, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { SellingNotice } from '../../api/calls/sellerHub';
import { noticeLabel } from './noticeWay';

interface NoticeCardProps {
  notice: SellingNotice;
  /**
   * Disables "Mark as read" only. The button that opens stays usable, for instance while offline.
   */
  canMark: boolean;
  marking: boolean;
  onMark: () => void;
  onOpen: () => void;
}

export function NoticeCard({ notice, canMark, marking, onMark, onOpen }: NoticeCardProps) {
  const { title, body, created_at, read } = notice;
  // Undefined when the notice leads nowhere that is open. A read notice without a label has no
  // button, so the whole row is left out.
  const label = noticeLabel(notice);
  return (
    <Card>
      <Stack gap={2}>
        <Row align="flex-start">
          <ThemedText variant="subheading" style={styles.title}>
            {title}
          </ThemedText>
          {!read && <Badge tone="info">New</Badge>}
        </Row>
        <ThemedText>{body}</ThemedText>
        <ThemedText variant="caption" tone="muted">
          {formatDateTime(created_at)}
        </ThemedText>
        {(label || !read) && (
          <Row gap={2} evenButtons>
            {label && (
              <Button variant="secondary" about={title} onPress={onOpen}>
                {label}
              </Button>
            )}
            {!read && (
              <Button variant="secondary" about={title} loading={marking} disabled={!canMark} onPress={onMark}>
                Mark as read
              </Button>
            )}
          </Row>
        )}
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({ title: { flex: 1 } });
