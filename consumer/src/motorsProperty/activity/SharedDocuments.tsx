/*
 * Lists shared documents and opens one on request: the server is asked for the document's url,
 * documentAddress turns that into a full address, and openDocument takes it from there. Cards
 * appear only while the list is current. One action state serves the whole list, so while a
 * document is being opened the other buttons are disabled too.
 */
import { AnswerAlert, Button, Card, codeWords, EmptyState, errorMessage, Section, Stack, ThemedText } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { getApiBaseUrl } from '../../api/baseUrl';
import { openSharedDocument } from '../../api/calls/assetSelling';
import { captureSessionGuard } from '../../api/clientSession';
import { openDocument } from '../../shared/openDocument';
import type { Activity } from './useActivity';

/** Private papers that the other sides of the customer's deals have shared. */
export function SharedDocuments({ documents }: { documents: Activity['documents'] }) {
  const { run, running, busy } = useOneAction();
  const [problem, setProblem] = useState<string>();
  const all = documents.data?.documents ?? [];

  const openShared = (id: string) =>
    void run(id, async () => {
      setProblem(undefined);
      // Must be taken before the request, so that it stands for the session that asked. If the
      // session changes while the answer is awaited, neither the document nor an error is shown to
      // the next one.
      const isSameSession = captureSessionGuard();
      try {
        const { url } = await openSharedDocument(id);
        // documentAddress throws inside this try, so a refused address becomes a message on the
        // screen just as a failed request does.
        if (isSameSession()) await openDocument(documentAddress(url));
      } catch (error) {
        if (isSameSession()) setProblem(errorMessage(error, 'Could not open document.'));
      }
    });

  return (
    <Section title="Documents shared with me">
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      {!documents.isCurrent && (
        <ThemedText tone="muted">Refresh while connected to open current shared documents.</ThemedText>
      )}
      {documents.isCurrent && all.length === 0 && <EmptyState compact icon="document" title="No shared documents" />}
      {documents.isCurrent &&
        all.map(({ grantId, document_id: id, category, version, review_state }) => (
          <Card key={grantId}>
            <Stack gap={3}>
              <Stack gap={1}>
                <ThemedText variant="subheading">{`${codeWords(category)} · version ${version}`}</ThemedText>
                <ThemedText tone="muted">{codeWords(review_state)}</ThemedText>
              </Stack>
              <Button variant="secondary" disabled={busy} loading={running === id} onPress={() => openShared(id)}>
                Open private document
              </Button>
            </Stack>
          </Card>
        ))}
    </Section>
  );
}

/** The address of a document for the browser. Only the server's own files are opened. */
function documentAddress(file: unknown): string {
  const server = getApiBaseUrl().replace(/\/$/, '');
  // A backslash is refused because browsers read it as a slash in web addresses:
  // "/files/\elsewhere.test" has the right beginning and still fails here.
  const isOwnFile = typeof file === 'string' && file.startsWith('/files/') && !file.includes('\\');
  if (!isOwnFile || !/^https?:\/\//i.test(server)) throw new Error('The document link is not valid.');
  return server + file;
}
