import { settings } from '@marevo/device';
import {
  Button,
  configureAccountKit,
  LoadError,
  LoadingSkeleton,
  Row,
  Stack,
  setMapboxPublicToken,
  ThemedText,
} from '@marevo/ui';
import { CategoryPicturesProvider } from '@marevo/ui/catalogue';
import type { PartnerApplicantHome } from '@marevo/ui/partners';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { signInToSandbox } from './openSandboxWorld';

type HomeProps = ComponentProps<typeof PartnerApplicantHome>;
type App = Parameters<typeof configureAccountKit>[0]['app'];
type World = Awaited<ReturnType<typeof signInToSandbox>>;

interface PartnerAppProps {
  app: App;
  /** A situation of the local platform API. */
  situation: string;
  /** Is given what the app gives its applicant home. */
  children: (host: HomeProps) => ReactNode;
}

const KAMPALA = { latitude: 0.3539, longitude: 32.6121 };

/** Starts the account kit as an app of the family does, for the first person of a fresh world. */
export function PartnerApp({ app, situation, children }: PartnerAppProps) {
  const [world, setWorld] = useState<World>();
  const [error, setError] = useState<unknown>();
  const [left, setLeft] = useState('');
  useEffect(() => {
    signInToSandbox(situation, app).then((opened) => {
      configureAccountKit({
        app,
        request: opened.request,
        device: () => ({ label: 'Gallery', platform: 'web' }),
        imageBaseUrl: () => opened.address,
        currentLocation: async () => KAMPALA,
      });
      setMapboxPublicToken(settings.mapToken);
      setWorld(opened);
    }, setError);
  }, [app, situation]);

  if (error) return <LoadError error={error} />;
  if (!world) return <LoadingSkeleton />;
  if (left) return <ThemedText variant="heading">{left}</ThemedText>;
  return (
    <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={() => world.address}>
      {children({
        onOpenSecurity: () => setLeft('This leads to "Sign-in & security".'),
        onSignOut: () => setLeft('Signed out.'),
        onApproved: ({ actor }) => setLeft(`The app is open for ${actor.type}.`),
      })}
      <Decisions pull={world.pull} />
    </CategoryPicturesProvider>
  );
}

const DECISIONS = { APPROVE: 'Approve', RETURN: 'Send back', REJECT: 'Reject' };

/** In place of the office. */
function Decisions({ pull }: Pick<World, 'pull'>) {
  const [answer, setAnswer] = useState('');
  const decide = (decision: string) =>
    pull('decide-partner-application', { decision }).then(
      () => setAnswer('Decided. Check the status.'),
      (error: Error) => setAnswer(error.message),
    );
  return (
    <Stack gap={2} testID="office">
      <ThemedText variant="caption" tone="muted">
        The office decides on what was sent
      </ThemedText>
      <Row wrap gap={2}>
        {Object.entries(DECISIONS).map(([decision, label]) => (
          <Button key={decision} size="sm" variant="secondary" onPress={() => void decide(decision)}>
            {label}
          </Button>
        ))}
      </Row>
      {answer !== '' && <ThemedText tone="muted">{answer}</ThemedText>}
    </Stack>
  );
}
