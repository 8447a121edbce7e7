/*
 * Renders one profile of the workspace, with controls that depend on the user's role, the state of
 * the profile and its account type. The profile comes in as a prop, while useOwnProfile supplies
 * the writes and their progress. The availability chips and the team section share that one
 * object, so a write from either disables both. Links lead to the application form and the public
 * profile, and bookings without an enquiry close the section.
 */
import { Button, codeWords, InlineAlert, ListGroup, lookUp, Row, Section, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import type { CustomerForm } from '../../shared/useCustomerForm';
import { joined } from '../../texts/joined';
import { Chips } from '../Chips';
import { FailureNote } from '../FailureNote';
import { AVAILABILITY_LABEL, averageStars, serviceTime } from '../professionalWords';
import { VerificationBadges } from '../VerificationBadges';
import { WholeTextRow } from '../WholeTextRow';
import { Team } from './Team';
import { useOwnProfile } from './useOwnProfile';

/**
 * The whole object is spread into Team, so these names must go on matching the props there.
 */
interface OwnProfileProps {
  profile: ProfessionalApplication;
  /** The form for the next member of the team. */
  member: CustomerForm<{ email: string }>;
}

/** One profile as its own people see it: the review, the papers, the team and the work. */
export function OwnProfile(props: OwnProfileProps) {
  const { profile } = props;
  // Called once per profile and passed down to Team. A second call there would give the team a
  // progress of its own, apart from the availability chips.
  const own = useOwnProfile(profile);
  // The review note is shown only for REJECTED, SUSPENDED and INFO_REQUIRED, so a note still on
  // the record of an approved profile stays hidden.
  const { state, role, review_note, availability_status, credentialList, ratings } = profile;
  // Every role except PROFESSIONAL counts as managing, which takes in OWNER and ADMIN. The team
  // section is narrower: it wants the OWNER of a BUSINESS account.
  const isManaged = role !== 'PROFESSIONAL';
  const isListed = state === 'APPROVED';
  // The parts given to joined may be false, and those are left out. A surveyor working for a
  // business reads "land surveyor · Business · you are professional"; for the owner the last part
  // is false.
  return (
    <Section
      title={joined([profile.business_name, profile.vertical === 'MOTORS' ? 'Motors' : 'Property'], ' · ')}
      description={joined(
        [
          codeWords(profile.kind),
          profile.account_type === 'BUSINESS' ? 'Business' : 'Individual',
          role !== 'OWNER' && `you are ${codeWords(role)}`,
        ],
        ' · ',
      )}
    >
      <VerificationBadges verification={profile.verification} />
      {profile.nextAction && <ThemedText>{profile.nextAction}</ThemedText>}
      {review_note && ['REJECTED', 'SUSPENDED', 'INFO_REQUIRED'].includes(state) && (
        <InlineAlert tone="warning">{`Marevo: ${review_note}`}</InlineAlert>
      )}
      <ThemedText tone="muted">
        {joined(
          [
            `Profile ${profile.checklist?.completionPercent ?? 0}% complete`,
            !!ratings && `${averageStars(profile.rating ?? 0)} from ${ratings}`,
          ],
          ' · ',
        )}
      </ThemedText>
      <ProfileLinks profile={profile} />
      {isListed && isManaged && (
        <Chips
          options={Object.keys(AVAILABILITY_LABEL)}
          label={(status) => lookUp(AVAILABILITY_LABEL, status) ?? status}
          value={availability_status}
          disabled={own.work.busy}
          onChange={(status) => status && void own.setAvailability(status)}
        />
      )}
      <FailureNote text={own.work.failureOf('availability')} />
      {!!credentialList?.length && (
        <ListGroup title="Documents">
          {credentialList.map(({ credentialId, title, kind, statusLabel, reviewNote }) => (
            <WholeTextRow
              key={credentialId}
              title={joined([title, codeWords(kind)], ' · ')}
              text={joined([statusLabel, reviewNote], ' · ')}
            />
          ))}
        </ListGroup>
      )}
      {profile.account_type === 'BUSINESS' && role === 'OWNER' && <Team own={own} {...props} />}
      <ListingBookings profile={profile} />
    </Section>
  );
}

/**
 * Offers editing to those who manage the profile, and a look at the public page to everybody. The
 * same ProfessionalProfile route serves both labels: only an APPROVED profile is called public,
 * any other is a preview.
 */
function ProfileLinks({ profile: { partner_id: partnerId, state, role } }: { profile: ProfessionalApplication }) {
  const navigation = useNavigation<ConsumerNavigation>();
  // A state missing from EDIT_LABEL, such as REJECTED, gives no label and so no edit button. The
  // table is defined further down, which works because it is read at render, after the module has
  // run.
  const edit = lookUp(EDIT_LABEL, state);
  return (
    <Row gap={2} evenButtons>
      {role !== 'PROFESSIONAL' && edit && (
        <Button variant="secondary" onPress={() => navigation.navigate('BecomeProfessional', { partnerId })}>
          {edit}
        </Button>
      )}
      <Button variant="secondary" onPress={() => navigation.navigate('ProfessionalProfile', { partnerId })}>
        {state === 'APPROVED' ? 'View public profile' : 'Preview profile'}
      </Button>
    </Row>
  );
}

/** While Marevo looks at a profile, nobody can change it. */
const EDIT_LABEL: Record<string, string> = {
  DRAFT: 'Continue application',
  INFO_REQUIRED: 'Continue application',
  APPROVED: 'Edit profile',
  SUSPENDED: 'Edit profile',
};

/** Bookings from a listing. Those made through an enquiry stand in its conversation. */
function ListingBookings({ profile: { bookings, vertical } }: { profile: ProfessionalApplication }) {
  // With one booking without an enquiry_id and one with enquiry_id "e1", only the first is kept. A
  // profile without a bookings list counts as having none.
  const shown = (bookings ?? []).filter(({ enquiry_id }) => !enquiry_id);
  // Decided after the filter, so a profile whose bookings all came from enquiries gets no empty
  // group.
  if (shown.length === 0) return null;
  return (
    <ListGroup>
      {shown.map(({ booking_id, service, state, scheduled_at, rating }) => (
        <WholeTextRow
          key={booking_id}
          title={joined([service, codeWords(state)], ' · ')}
          text={joined(
            [
              'Booked from a listing',
              scheduled_at && serviceTime(scheduled_at, vertical === 'MOTORS'),
              !!rating && `${rating}★`,
            ],
            ' · ',
          )}
        />
      ))}
    </ListGroup>
  );
}
