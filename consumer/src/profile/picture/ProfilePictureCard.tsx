import { AnswerAlert, Avatar, Button, Card, ConfirmButton, Row, Stack, ThemedText } from '@marevo/ui';
import { arrivedAnyway, useOneAction } from '@marevo/ui/writes';
import { type ComponentProps, useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { pickImage } from '../../shared/pickers';
import { type ProfilePicture, type ProfilePictureApi, pictureUpload } from './profilePicture';

interface ProfilePictureCardProps {
  api: ProfilePictureApi;
  name: string;
  kind?: ComponentProps<typeof Avatar>['kind'];
  testID?: string;
}

const textOf = (error: unknown, otherwise: string) =>
  error instanceof Error && error.message !== '' ? error.message : otherwise;

/** The picture that people see who chat with the owner of the account. */
export function ProfilePictureCard({
  api,
  name,
  kind = 'person',
  testID = 'profile-picture',
}: ProfilePictureCardProps) {
  const [picture, setPicture] = useState<ProfilePicture>();
  const [hasFailed, setFailed] = useState(false);
  const [message, setMessage] = useState<{ tone: 'success' | 'alert'; text: string }>();
  const { busy, running, run } = useOneAction();

  const load = useCallback(() => {
    setFailed(false);
    api.get().then(setPicture, () => setFailed(true));
  }, [api]);
  useEffect(load, [load]);

  const findNew = async () => {
    const now = await api.get();
    return now.url !== picture?.url && now;
  };
  const change = (action: 'upload' | 'remove', texts: { done: string; failed: string }) =>
    void run(action, async () => {
      setMessage(undefined);
      try {
        const picked = action === 'upload' ? await pickImage() : undefined;
        if (picked === null) return;
        const sent = picked ? api.upload(pictureUpload(picked)) : api.remove();
        setPicture(await sent.catch((error) => arrivedAnyway(error, findNew)));
        setMessage({ tone: 'success', text: texts.done });
      } catch (error) {
        setMessage({ tone: 'alert', text: textOf(error, texts.failed) });
      }
    });

  const status = hasFailed ? 'Your picture could not be loaded.' : (picture?.shownAs ?? 'Loading…');
  return (
    <Card testID={testID}>
      <Stack gap={3}>
        <Row gap={3}>
          <Avatar name={name} kind={kind} imageUrl={picture?.url} size={72} />
          <Stack gap={1} style={styles.words}>
            <ThemedText variant="subheading" accessibilityRole="header">
              Profile picture
            </ThemedText>
            <ThemedText tone="muted">{status}</ThemedText>
          </Stack>
        </Row>
        {hasFailed ? (
          <Row>
            <Button size="sm" testID={`${testID}-retry`} onPress={load}>
              Try again
            </Button>
          </Row>
        ) : (
          <Row gap={2} wrap>
            <Button
              variant="secondary"
              testID={`${testID}-upload`}
              loading={running === 'upload'}
              disabled={busy || !picture}
              onPress={() =>
                change('upload', {
                  done: 'Your profile picture is saved.',
                  failed: 'The picture was not saved. Try again.',
                })
              }
            >
              {picture?.url ? 'Change picture' : 'Upload a picture'}
            </Button>
            {picture?.url && (
              <ConfirmButton
                variant="secondary"
                testID={`${testID}-remove`}
                loading={running === 'remove'}
                disabled={busy}
                confirm={{
                  title: 'Remove your profile picture?',
                  body: 'People you chat with will see the standard icon instead. You can upload a picture again at any time.',
                  confirmLabel: 'Remove picture',
                }}
                onPress={() =>
                  change('remove', {
                    done: 'Your profile picture is removed.',
                    failed: 'The picture was not removed. Try again.',
                  })
                }
              >
                Remove
              </ConfirmButton>
            )}
          </Row>
        )}
        {message && <AnswerAlert tone={message.tone}>{message.text}</AnswerAlert>}
      </Stack>
    </Card>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
