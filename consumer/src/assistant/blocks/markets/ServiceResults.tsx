/*
 * Lists the professionals that the assistant found, one card each, for vehicles and for property.
 * The two exported components differ only in wording and in the ctx callbacks they pass, and
 * ServiceResults does the rest for both. It reads the block, rebuilds the search from it and
 * renders the cards inside ResultsFrame. A callback that ctx lacks takes its button away instead
 * of leaving one that does nothing.
 */
import { Button, Card, Stack, ThemedText } from '@marevo/ui';
import { textOf } from '../../../records/assistant/blockFields';
import type { BlockProps, ServiceSearch } from '../BlockContext';
import { ResultsFrame } from './ResultsFrame';

interface Services {
  failed: string;
  found: string;
  find: string;
  onProfessional?: (partnerId: string) => void;
  onDirectory?: (search: ServiceSearch) => void;
}

/** Professionals for vehicles that the assistant found. */
export const MotorServiceResults = ({ block, ctx }: BlockProps) => (
  <ServiceResults
    block={block}
    ctx={ctx}
    services={{
      failed: 'Could not check vehicle services',
      found: 'Vehicle professionals',
      find: 'Find vehicle services',
      onProfessional: ctx.openMotorProfessional,
      onDirectory: ctx.openMotorServices,
    }}
  />
);

/** Professionals for property that the assistant found. */
export const PropertyServiceResults = ({ block, ctx }: BlockProps) => (
  <ServiceResults
    block={block}
    ctx={ctx}
    services={{
      failed: 'Could not check property services',
      found: 'Property professionals',
      find: 'Find property services',
      onProfessional: ctx.openPropertyProfessional,
      onDirectory: ctx.openPropertyServices,
    }}
  />
);

function ServiceResults({ block, ctx, services }: BlockProps & { services: Services }) {
  const { failed, found, find, onProfessional, onDirectory } = services;
  const [profession, district] = [textOf(block.profession), textOf(block.district)];
  // The directory opens with the same profession and district that the block names. An empty text
  // becomes undefined, so a block without a district passes no district at all, while the frame
  // says "All districts".
  const search = { profession: profession || undefined, district: district || undefined };
  return (
    <ResultsFrame
      block={block}
      titles={{ failed, found, none: 'No matching professionals' }}
      scope={district || 'All districts'}
      more="More professionals may be available."
      closing="Check current availability and request a quotation in the profile."
      action={onDirectory && { label: find, onPress: () => onDirectory(search) }}
    >
      {(card) => {
        // The partner id is both the key of the card and the argument of onProfessional, so it
        // must differ between cards.
        const [id, name] = [textOf(card.partner_id), textOf(card.name)];
        // A missing flag reads as not confirmed, and a missing number of qualifications as 0, so a
        // card claims no check that its record leaves out.
        const identity = card.identity_verified ? 'Identity checked' : 'Identity not confirmed';
        return (
          <Card key={id}>
            <Stack gap={2}>
              <ThemedText variant="subheading">{name}</ThemedText>
              <ThemedText>{textOf(card.profession_label)}</ThemedText>
              <ThemedText variant="bodySmall">
                {`${identity} · ${Number(card.qualifications_verified ?? 0)} qualification(s) checked`}
              </ThemedText>
              {onProfessional && (
                <Button about={name} disabled={ctx.busy} onPress={() => onProfessional(id)}>
                  See services
                </Button>
              )}
            </Stack>
          </Card>
        );
      }}
    </ResultsFrame>
  );
}
