/*
 * Edits one section of the shop's settings and saves that section alone. The typed values live in
 * `useRecordForm`, start from the profile and go through `change`; the field components just
 * display them. A save turns the values into a body with `sectionBody`, sends it with the expected
 * version, and uses `holdsSection` to recognise the result in a profile that was read again.
 * Closing happens either through `leave`, which discards the input, or through the write once it
 * is done.
 */
import {
  AmountInput,
  AnswerAlert,
  Button,
  Card,
  InlineAlert,
  IntoView,
  Stack,
  TextInput,
  ThemedText,
  useBackCloses,
} from '@marevo/ui';
import { useRecordForm } from '@marevo/ui/writes';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { saveMyProfile } from '../../api/calls/sellerShop';
import { accountKey } from '../../api/clientSession';
import type { WholesaleSellerProfile } from '../../records/SellerProfile';
import { DeliveryFields } from './DeliveryFields';
import { holdsSection, isValidSection, type ShopForm, type ShopSection, sectionBody, shopForm } from './shopForm';
import type { SellerShopWork } from './useSellerShop';

interface SectionEditorProps {
  section: ShopSection;
  /** The profile as it was read last. What the user has changed in the form stays when a newer one comes. */
  profile: WholesaleSellerProfile;
  work: SellerShopWork;
  isLocked: boolean;
  onClose: () => void;
}

const TITLES: Record<ShopSection, string> = { shop: 'About my shop', orders: 'Order rules', delivery: 'Delivery' };

/**
 * What a group of fields needs. `change` takes just the fields that differ, so a component does
 * not have to pass on the rest of the form.
 */
export interface SectionFieldsProps {
  form: ShopForm;
  change: (fields: Partial<ShopForm>) => void;
  isLocked: boolean;
}

/** Changes one part of the shop's settings. */
export function SectionEditor({ section, profile, work, isLocked, onClose }: SectionEditorProps) {
  const { writes, showProfile } = work;
  // The version tells the form when a newer profile has come. Account and section are in the key,
  // which keeps the input of one section apart from that of another.
  const form = useRecordForm(shopForm(profile), profile.version, [accountKey('shop settings'), section]);
  const { values, change, notice } = form;
  const isValid = isValidSection(section, values);
  // A failure with the same words as `notice` is left out below, so that a conflict is not
  // reported twice.
  const failure = writes.failureOf('save');
  const fields = { form: values, change, isLocked };
  // Clears the input and the outcome before closing; otherwise the summary would show the failure
  // of an edit that the user has given up.
  const leave = () => {
    form.clear();
    writes.forgetOutcome();
    onClose();
  };
  // Gives `false` while another screen has the focus or a save is running, so the back action does
  // not discard input in the middle of a write.
  useBackCloses(useIsFocused() && !writes.busy && leave);

  const save = () => {
    const { version } = profile;
    // Built once, so that what is sent and what `isDone` looks for are the same values, even if
    // the form changes meanwhile.
    const body = sectionBody(section, values, profile);
    return writes.write({
      name: 'save',
      sends: body,
      form,
      // Prefers the version in `now` over the one on screen: opened at 1 with `now` at 2, it sends
      // 2. Without `now` it sends 1.
      send: ({ now }) => saveMyProfile({ ...body, expected_version: now?.profile?.version ?? version }),
      // Compares content and not versions, so a save whose reply was lost still counts as done
      // when the profile holds the sent values.
      isDone: (now) => !!now.profile && holdsSection(now.profile, body),
      // An unchanged version means that nobody has saved since the user last saw the profile.
      isAsSeen: (now) => now.profile?.version === version,
      // A save that was recognised by reading again may bring no answer; then there is no profile
      // to put in the cache.
      onDone: (answer) => {
        if (answer) showProfile(answer.profile);
      },
      close: onClose,
    });
  };

  return (
    <IntoView>
      <Card>
        <Stack evenButtons>
          <ThemedText variant="heading">{TITLES[section]}</ThemedText>
          {section === 'shop' && (
            <TextInput
              multiline
              label="What should buyers know? (optional)"
              value={values.desc}
              editable={!isLocked}
              onChangeText={(desc) => change({ desc })}
            />
          )}
          {section === 'orders' && <OrderRules {...fields} />}
          {section === 'delivery' && <DeliveryFields {...fields} wasOffered={profile.free_delivery.offered} />}
          {!isValid && (
            <ThemedText tone="muted">
              Check the amount and choose at least one delivery place if offering free delivery.
            </ThemedText>
          )}
          {notice && <InlineAlert tone="warning">{notice}</InlineAlert>}
          {failure && failure !== notice && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
          <Button
            block
            size="lg"
            testID="save-wholesale-profile"
            loading={writes.busy}
            disabled={isLocked || !isValid}
            onPress={() => void save()}
          >
            Save
          </Button>
          <Button block variant="secondary" disabled={writes.busy} onPress={leave}>
            Back without saving
          </Button>
        </Stack>
      </Card>
    </IntoView>
  );
}

/**
 * Folding the extra rules hides the text but keeps it in the form, and `sectionBody` sends it
 * together with the amount either way.
 */
function OrderRules({ form, change, isLocked }: SectionFieldsProps) {
  const [showsMore, setShowsMore] = useState(false);
  return (
    <>
      <AmountInput
        cents
        isGiven
        label="Smallest order amount (UGX)"
        value={form.min}
        editable={!isLocked}
        onChange={(min) => change({ min })}
      />
      {/* As the field's own hint, this would take the place of the amount in words. */}
      <ThemedText tone="muted">Leave empty if any order amount is allowed.</ThemedText>
      <Button variant="secondary" disabled={isLocked} onPress={() => change({ min: '' })}>
        No minimum
      </Button>
      <Button variant="secondary" expanded={showsMore} onPress={() => setShowsMore(!showsMore)}>
        {showsMore ? 'Hide extra rules' : 'Other selling rules (optional)'}
      </Button>
      {showsMore && (
        <TextInput
          multiline
          label="Other selling rules"
          value={form.terms}
          editable={!isLocked}
          onChangeText={(terms) => change({ terms })}
        />
      )}
    </>
  );
}
