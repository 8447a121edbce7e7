/*
 * Shows a person's standing and, where allowed, the buttons to change duties or remove access.
 * Whether the question about removal is open is decided outside, through isAsking and the
 * callbacks. Progress and failures are looked up in management under the person's id.
 */
import { AnswerAlert, Button, ListRow, Question, Row, TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { BusinessStaffMember } from '../../records/business/management';
import { standingText } from './staffDuties';
import type { Management } from './useManagement';
import type { OpenableRow } from './useOneOpen';

interface PersonRowProps extends OpenableRow {
  person: BusinessStaffMember;
  /**
   * The right to manage staff at all; the person's role and status narrow it further.
   */
  canManage: boolean;
  management: Management;
}

/** One person, with what can be done about them. Nobody can do anything about the owner. */
export function PersonRow({ person, canManage, management, isAsking, onChange, onAsk, onClose }: PersonRowProps) {
  const { name, role, status } = person;
  // All rows share busy, which blocks their buttons during a change. running names what is being
  // changed, so only that person's question shows progress.
  const { busy, running, failureOf, removeAccess } = management;
  // Appears inside the question while that is open and below the row otherwise, so it is not shown
  // twice.
  const failure = failureOf(person.id);
  // An expired invitation can still be removed, but only ACTIVE and INVITED people also get the
  // button for their duties.
  const canRemove = canManage && role !== 'OWNER' && status !== 'REVOKED';
  return (
    <View>
      <ListRow icon="profile" title={name} subtitle={standingText(person)} />
      {canRemove && (
        <View style={styles.actions}>
          {isAsking ? (
            <Question
              plain
              title="Remove this person's access to the business?"
              yes="Yes, remove access"
              no="Keep access"
              variant="danger"
              busy={running === person.id}
              failure={failure}
              onYes={() => void removeAccess(person, onClose)}
              onNo={onClose}
            />
          ) : (
            <Row gap={2} evenButtons>
              {['ACTIVE', 'INVITED'].includes(status) && (
                <Button variant="secondary" size="sm" about={name} disabled={busy} onPress={onChange}>
                  Change duties
                </Button>
              )}
              <Button variant="secondary" size="sm" about={name} disabled={busy} onPress={onAsk}>
                Remove access
              </Button>
            </Row>
          )}
        </View>
      )}
      {failure && !isAsking && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
    </View>
  );
}

const styles = StyleSheet.create({ actions: { paddingHorizontal: TOKENS.space[4], paddingBottom: TOKENS.space[4] } });
