/*
 * Draws the form for one unit and holds none of its values: the caller passes them in and gets
 * each edit back through change. The chosen kind decides whether the district and address fields
 * appear, and isComplete decides whether Save can be pressed. While busy is true the inputs and
 * Cancel are locked, so the values can't be edited in the middle of a write.
 */
import { AnswerAlert, Button, Card, IntoView, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import type { BusinessManagementRecord, BusinessUnitKind } from '../../../records/business/management';
import type { Management } from '../useManagement';
import { isComplete, UNIT_KIND_LABELS, type UnitFields } from './unitKinds';

/** What the editor of any department, project or place gets from the page. */
export interface UnitEditorSurroundings extends Pick<BusinessManagementRecord, 'districts'> {
  management: Management;
  onClose: () => void;
}

interface UnitEditorProps extends Pick<BusinessManagementRecord, 'districts'> {
  /** True for one that exists already: its kind can't be changed. */
  isKindFixed?: boolean;
  values: UnitFields;
  /**
   * Gets just the field that was edited, such as { name: 'Workshop' }, so the caller must merge it
   * into values and not replace them with it.
   */
  change: (change: Partial<UnitFields>) => void;
  busy: boolean;
  problem?: string;
  onSave: () => void;
  onCancel: () => void;
}

const NAME_LENGTH = 120;
const ADDRESS_LENGTH = 300;

/**
 * Built once, in the order of the label table: Department, Project, Location. Object.entries types
 * the keys as plain strings, which is why the chosen kind is cast back to BusinessUnitKind in the
 * first Select.
 */
const KINDS = Object.entries(UNIT_KIND_LABELS).map(([value, label]) => ({ value, label }));

export function UnitEditor({
  isKindFixed = false,
  districts,
  values,
  change,
  busy,
  problem,
  onSave,
  onCancel,
}: UnitEditorProps) {
  // Switching from LOCATION to another kind hides unitId and address but doesn't clear them here,
  // so they are back if the user switches again and the caller has kept them. That does no harm to
  // the other kinds: isComplete ignores the two fields and unitOf leaves them out.
  return (
    <IntoView>
      <Card>
        <Stack gap={4}>
          <Select
            label="What are you adding?"
            options={KINDS}
            value={values.kind}
            disabled={busy || isKindFixed}
            onValueChange={(kind) => change({ kind: kind as BusinessUnitKind })}
          />
          <TextInput
            label="Name"
            maxLength={NAME_LENGTH}
            editable={!busy}
            value={values.name}
            onChangeText={(name) => change({ name })}
          />
          {values.kind === 'LOCATION' && (
            <>
              <Select
                label="District or city"
                searchable
                options={districts.map(({ id, name, region }) => ({ value: id, label: `${name} (${region})` }))}
                value={values.unitId}
                disabled={busy}
                onValueChange={(unitId) => change({ unitId })}
              />
              <TextInput
                label="How to find this place"
                multiline
                maxLength={ADDRESS_LENGTH}
                editable={!busy}
                value={values.address}
                onChangeText={(address) => change({ address })}
              />
              <ThemedText variant="bodySmall" tone="muted">
                This is a place for your business records. Choose where to deliver when you buy.
              </ThemedText>
            </>
          )}
          {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
          <Button block loading={busy} disabled={!isComplete(values)} onPress={onSave}>
            Save
          </Button>
          <Button block variant="secondary" disabled={busy} onPress={onCancel}>
            Cancel
          </Button>
        </Stack>
      </Card>
    </IntoView>
  );
}
