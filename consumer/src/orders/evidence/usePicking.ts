import { errorMessage } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { whileServed } from '../../api/clientSession';
import { pickImage, pickVideo } from '../../shared/pickers';

export interface Evidence {
  kind: 'PHOTO' | 'VIDEO';
  /** The whole file in base64. */
  file: string;
}

/** Undefined when the user cancels. */
async function pickEvidence(kind: Evidence['kind']): Promise<Evidence | undefined> {
  const file = await (kind === 'PHOTO' ? pickPhoto() : pickWholeVideo());
  return file ? { kind, file } : undefined;
}

const pickPhoto = async () => (await pickImage())?.base64;

/** Reads the video as a whole: the picker refuses one that is too large for that. */
async function pickWholeVideo(): Promise<string | undefined> {
  const video = await pickVideo();
  if (!video) return undefined;
  try {
    return await whileServed(video.readChunk(0, video.size));
  } finally {
    video.discard();
  }
}

/** Picks a photo or a video, hands it on, and says what went wrong. One at a time. */
export function usePicking(handOn: (evidence: Evidence) => unknown) {
  const { running, busy, problem, forgetProblem, run } = useOneAction((failure) =>
    errorMessage(failure, 'That file could not be attached.'),
  );
  const add = (kind: Evidence['kind']) =>
    void run(kind, async () => {
      const evidence = await pickEvidence(kind);
      if (evidence) await handOn(evidence);
    });
  return { running, busy, problem, add, forgetProblem };
}
