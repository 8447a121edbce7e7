/*
 * Hosts an applicant's home page in a sandbox world, with the account kit set up for the chosen
 * app. Signing in comes first; its world then feeds the kit, the pictures and the panel that
 * decides for Marevo. The page reports back through three callbacks, which open the security page
 * or put a closing text in its place. The panel stays below in each of these cases, so a visitor
 * can decide or begin again at any point after the sign-in.
 */
import { settings } from '@marevo/device';
import {
  Button,
  Covered,
  configureAccountKit,
  LoadError,
  LoadingSkeleton,
  MarevoPasswordSecurity,
  Stack,
  setMapboxPublicToken,
  ThemedText,
  useBackCloses,
} from '@marevo/ui';
import { CategoryPicturesProvider } from '@marevo/ui/catalogue';
import type { PartnerApplicantHome } from '@marevo/ui/partners';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { approvedName } from './approvedName';
import { MarevoDecides } from './MarevoDecides';
import { forgetWorld, type SandboxWorld, signInToSandbox } from './openSandboxWorld';

type HomeProps = ComponentProps<typeof PartnerApplicantHome>;
export type App = Parameters<typeof configureAccountKit>[0]['app'];

interface PartnerAppProps {
  app: App;
  /** A situation of the local platform API. */
  situation: string;
  /** Leaves out what only developers understand. */
  forVisitors?: boolean;
  /** Called with what an app gives to its `PartnerApplicantHome`. */
  children: (host: HomeProps) => ReactNode;
}

/**
 * Given to the kit as the current location, so no page has to ask the device for one.
 */
const KAMPALA = { latitude: 0.3539, longitude: 32.6121 };

const APP_NAMES: Partial<Record<App, string>> = {
  MERCHANT: "the merchants' app",
  RIDER: 'the delivery app',
  PARTNER_ORG_USER: "the pickup points' app",
  OPERATOR: 'the operations app',
  MAREVO_AGENT: "the agents' app",
};

/** Starts the account kit as an app of the family does, for the first person of a world. */
export function PartnerApp({ app, situation, forVisitors, children }: PartnerAppProps) {
  const [world, setWorld] = useState<SandboxWorld>();
  const [error, setError] = useState<unknown>();
  /** The texts that stand in place of the page once it was left, and the name of the button that leads back. */
  const [left, setLeft] = useState<{ text: string; note?: string; back?: string }>();
  const [isInSecurity, setInSecurity] = useState(false);
  // Only its change matters: a higher count makes the effect below sign in again though app and
  // situation are the same.
  const [people, setPeople] = useState(1);
  // biome-ignore lint/correctness/useExhaustiveDependencies: somebody new begins in a world of their own
  useEffect(() => {
    // `setError` as the second argument receives a failed sign-in only, not an error thrown while
    // the kit is being set up.
    signInToSandbox(situation, { app, isKept: true }).then((opened) => {
      // The kit and the map token are set before the world is stored, because storing it lets the
      // children render, and they rely on both.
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
  }, [app, situation, people]);

  if (error) return <LoadError error={error} />;
  if (!world) return <LoadingSkeleton />;

  // The world is forgotten first, since the sign-in that follows the new count asks for a kept
  // one. Clearing `world` shows the skeleton and unmounts the page, so nothing typed by the former
  // person remains in it.
  const beginAgain = () => {
    forgetWorld(situation);
    setLeft(undefined);
    setInSecurity(false);
    setWorld(undefined);
    setPeople(people + 1);
  };
  const tellApproval = async ({ actor }: Parameters<HomeProps['onApproved']>[0]) => {
    // The name is read from the world before the text is set, so the page stays in view until the
    // answer has come.
    const name = await approvedName(world.request, app);
    setLeft({
      text: `Approved: ${name} can use ${APP_NAMES[app]} now.`,
      note: forVisitors ? undefined : `The app is open for ${actor.type}.`,
    });
  };
  return (
    <CategoryPicturesProvider lookup={catalogueThumbnail} baseUrl={() => world.address}>
      {isInSecurity && <Security onBack={() => setInSecurity(false)} />}
      <Covered isCovered={isInSecurity}>
        {left ? (
          <Stack>
            <ThemedText variant="heading">{left.text}</ThemedText>
            {left.note && <ThemedText tone="muted">{left.note}</ThemedText>}
            {left.back && (
              <Button variant="secondary" onPress={() => setLeft(undefined)}>
                {left.back}
              </Button>
            )}
          </Stack>
        ) : (
          children({
            // The page stays rendered under its cover while the security page is open, and is
            // uncovered again on the way back.
            onOpenSecurity: () => setInSecurity(true),
            // Signing out only swaps the page for a text; the world and its session stay, so "Sign
            // in again" just clears the text and the page mounts afresh.
            onSignOut: () => setLeft({ text: 'Signed out', back: 'Sign in again' }),
            onApproved: tellApproval,
          })
        )}
      </Covered>
      <MarevoDecides world={world} onBeginAgain={beginAgain} />
    </CategoryPicturesProvider>
  );
}

/**
 * Brings a query client of its own, as `PartnerApp` provides none.
 */
function Security({ onBack }: { onBack: () => void }) {
  // Made in the state's initializer, so renders share one client, while each opening of the page
  // starts with an empty cache.
  const [queries] = useState(() => new QueryClient());
  useBackCloses(onBack);
  return (
    <QueryClientProvider client={queries}>
      <MarevoPasswordSecurity onBack={onBack} />
    </QueryClientProvider>
  );
}
