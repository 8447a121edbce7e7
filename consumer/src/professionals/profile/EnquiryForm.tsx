/*
 * Collects an enquiry to one professional and hands it to `ask` of the page. The texts live in a
 * customer form named after the partner, while the choice about the listing and the folded part
 * are local state. Vehicles take their time from a picker and property takes it from typed text;
 * `send` brings both down to one `preferred_date`. A time is checked against the server's clock
 * when it is shown and again when it is sent, because a draft can outlive the time in it.
 */
import {
  AnswerAlert,
  Button,
  failureOf,
  Grid,
  InlineAlert,
  IntoView,
  LoadError,
  Section,
  Stack,
  serverNow,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { assetListingQuery } from '../../motorsProperty/assetQueries';
import { SimpleMotorVisitPicker } from '../../motorsProperty/visits/SimpleMotorVisitPicker';
import { motorVisitTime } from '../../motorsProperty/visits/visitTime';
import type { AssetProfessional } from '../../records/assets/AssetProfessional';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { Chips } from '../Chips';
import { FailureNote } from '../FailureNote';
import { TypedTimeField, useTypedTime } from '../TypedTime';
import type { ProfessionalPage } from './useProfessional';

/** Ready texts for those who don't want to type. */
const ENQUIRY_PROMPTS = {
  MOTORS: ['Can you inspect this vehicle?', 'Can you tell me the cost?', 'When are you available?'],
  PROPERTY: ['Can you help me with this property?', 'Can you tell me the cost?', 'When are you available?'],
};

/**
 * `service` and `time` have no starting value: undefined means that nothing was chosen. The other
 * fields start as empty strings, since they are bound to text inputs.
 */
interface NewEnquiry {
  /** The code of a service that the professional offers. */
  service?: string;
  requirement: string;
  district: string;
  /** From the picker, for vehicles. For property, the time is typed. */
  time?: string;
  /**
   * The text as it was typed, which may not be a valid time yet; `useTypedTime` reads it from the
   * form.
   */
  typedTime: string;
}

interface EnquiryFormProps {
  page: ProfessionalPage;
  profile: AssetProfessional;
  /** The listing from which the customer came. */
  listingId?: string;
}

/** Asks the professional for help, which opens the conversation. */
export function EnquiryForm({ page, profile, listingId }: EnquiryFormProps) {
  const { online, work, ask } = page;
  const { isError } = page.profile;
  const isMotors = profile.vertical === 'MOTORS';
  const services = profile.services ?? [];
  // The partner is part of the name, so drafts to different professionals stay apart. The values
  // outlast the page: somebody who leaves and comes back finds the district still filled in.
  const form = useCustomerForm<NewEnquiry>(`enquiry to ${page.partnerId}`, {
    requirement: '',
    district: '',
    typedTime: '',
  });
  const { service, requirement, district, time } = form.values;
  const [isAboutListing, setAboutListing] = useState(true);
  const typedTime = useTypedTime(form);
  // Shows the optional fields at once if something is left in them: the customer must see all that is sent.
  const [hasMore, setMore] = useState(() => [district, ifAhead(time), typedTime.text].some(Boolean));
  // Covers only what concerns the page as a whole. The send button also asks for a text that is
  // not blank and a professional who takes work.
  const canSend = online && !isError && !work.busy;

  const send = () => {
    // Three outcomes: a time to send, undefined for no preference, and null for typed text that
    // `take` refuses, which stops the sending. Text such as "2090-05-01 09:30" goes out as
    // 2090-05-01T06:30:00.000Z. `ifAhead` turns a picked time that has passed into undefined; a
    // missing one parses to NaN, which is not greater than the clock, so it becomes undefined as
    // well.
    const wanted = isMotors || typedTime.text.trim() === '' ? ifAhead(time) : typedTime.take();
    // Opens the field, which says what is wrong with the time.
    if (wanted === null) return setMore(true);
    const enquiry = {
      service_code: service ?? null,
      requirement,
      district: district || undefined,
      preferred_date: wanted,
      listing_id: isAboutListing ? listingId : undefined,
    };
    ask(enquiry, form);
  };

  return (
    <Section
      title="Send an enquiry"
      description="Describe what you need. The professional replies in Chats and can send a quotation."
    >
      <Chips
        options={services.flatMap(({ code }) => code ?? [])}
        label={(code) => services.find((one) => one.code === code)?.name || code}
        value={service}
        onChange={(code) => form.change({ service: code })}
      />
      {listingId && (
        <AboutListing listingId={listingId} isOn={isAboutListing} onToggle={() => setAboutListing(!isAboutListing)} />
      )}
      <Grid minColumnWidth={300} gap={2}>
        {(ENQUIRY_PROMPTS[profile.vertical] ?? ENQUIRY_PROMPTS.PROPERTY).map((prompt) => (
          <Button
            key={prompt}
            block
            variant={prompt === requirement ? 'primary' : 'secondary'}
            selected={prompt === requirement}
            onPress={() => form.change({ requirement: prompt })}
          >
            {prompt}
          </Button>
        ))}
      </Grid>
      <TextInput
        label="What do you need?"
        multiline
        value={requirement}
        onChangeText={(text) => form.change({ requirement: text })}
      />
      <Button
        size="sm"
        variant="secondary"
        expanded={hasMore}
        trailingIcon={hasMore ? 'chevron-up' : 'chevron-down'}
        onPress={() => setMore(!hasMore)}
      >
        {hasMore ? 'Hide location and time' : 'Add location or preferred time'}
      </Button>
      {hasMore && (
        <>
          <TextInput
            label="District (optional)"
            value={district}
            onChangeText={(text) => form.change({ district: text })}
          />
          {isMotors ? (
            <MotorTime time={ifAhead(time)} onChange={(chosen) => form.change({ time: chosen })} disabled={!canSend} />
          ) : (
            <TypedTimeField label="Preferred date (YYYY-MM-DD HH:MM, optional)" time={typedTime} />
          )}
        </>
      )}
      <Button
        block
        disabled={!canSend || requirement.trim() === '' || profile.availabilityStatus === 'NOT_ACCEPTING'}
        loading={work.running === 'enquiry'}
        onPress={send}
      >
        Send enquiry
      </Button>
      {isError && <LoadError compact {...failureOf(page.profile)} />}
      {!online && <InlineAlert tone="warning">Connect to send your request.</InlineAlert>}
      <FailureNote text={work.failureOf('enquiry')} />
      {work.isDone('enquiry') && <AnswerAlert tone="success">Sent. The professional replies in Chats.</AnswerAlert>}
    </Section>
  );
}

/** Nobody wants a time that has passed. */
const ifAhead = (time?: string) => (Date.parse(time ?? '') > serverNow() ? time : undefined);

/**
 * A switch whose state belongs to the form, because `send` needs it to decide on `listing_id`.
 * Until the listing has loaded, or if it has no title, the button says "the listing you came
 * from".
 */
function AboutListing({ listingId, isOn, onToggle }: { listingId: string; isOn: boolean; onToggle: () => void }) {
  const { data } = useQuery(assetListingQuery(listingId));
  return (
    <Button variant={isOn ? 'primary' : 'secondary'} selected={isOn} onPress={onToggle}>
      {isOn ? `About: ${data?.listing.title || 'the listing you came from'}` : 'Not about a listing'}
    </Button>
  );
}

/**
 * `time` has already been through `ifAhead`, so undefined stands for both "none" and "passed".
 * Calling `onChange` without an argument takes the preference back.
 */
interface MotorTimeProps {
  time?: string;
  onChange: (time?: string) => void;
  disabled: boolean;
}

/** What the picker shows as chosen counts at once: nobody must tap "Use this time" for it to be sent. */
function MotorTime({ time, onChange, disabled }: MotorTimeProps) {
  /** What stands in the picker. */
  const [picked, setPicked] = useState<string>();
  // Serves as the picker's key: a new number makes React mount a fresh picker, which drops the day
  // and hour chosen inside it.
  const [round, setRound] = useState(0);
  // Leaves the form's time alone and clears only the picker. It also runs during rendering, when
  // `picked` is left over without a `time`; React then renders again at once, and the cleared
  // `picked` keeps that from repeating.
  const emptyPicker = () => {
    setPicked(undefined);
    setRound(round + 1);
  };
  // The time was sent, or it has passed.
  if (picked && !time) emptyPicker();
  // True when the form holds a time that the picker doesn't show. While 10:00 AM stands in the
  // picker, `time` equals `picked` and no label appears. "Use this time" empties the picker but
  // keeps `time`, so the label and its button to undo appear. A time kept from an earlier visit
  // shows up the same way.
  const isUsed = time !== undefined && time !== picked;
  return (
    <Stack gap={3}>
      <SimpleMotorVisitPicker
        key={round}
        label="Use this time"
        explanation="This is a preference, not a booking."
        disabled={disabled}
        onPick={(startsAt) => {
          // The form and `picked` must change together. With `picked` set and `time` still empty,
          // the check above would take the time for sent and empty the picker.
          onChange(startsAt);
          setPicked(startsAt);
        }}
        onChoose={emptyPicker}
      />
      <IntoView on={isUsed ? time : 0}>
        {isUsed && (
          <Stack gap={3}>
            <ThemedText variant="label">{`Preferred time: ${motorVisitTime(time)}`}</ThemedText>
            <Button size="sm" variant="secondary" onPress={() => onChange()}>
              No preferred time
            </Button>
          </Stack>
        )}
      </IntoView>
    </Stack>
  );
}
