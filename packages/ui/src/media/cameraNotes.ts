import { keyValueStore } from '@marevo/device';

interface CameraNote {
  since: number;
  /** Names the screen that takes in the photo in the next run. Left out if that screen will be gone by then. */
  owner?: string;
}

const KEY = 'marevo.camera';
const MOST = 20;

/**
 * Cheap phones end an app behind the open camera, and its photo stays in a folder that all cameras share. So each
 * camera leaves a note while it is open: a photo belongs to the last note before it.
 */
export async function noteCamera(owner?: string): Promise<{ remove: () => Promise<void> }> {
  const notes = await readNotes();
  const since = Date.now();
  await writeNotes([...notes, { since, owner }].slice(-MOST));
  return { remove: async () => writeNotes((await readNotes()).filter((note) => note.since !== since)) };
}

/** When a lost photo of this owner was taken. Each note is returned only once. */
export async function takeCameraNote(owner: string): Promise<{ since: number; until: number } | undefined> {
  const notes = await readNotes();
  const place = notes.findIndex((note) => note.owner === owner);
  const note = notes[place];
  if (!note) return undefined;
  await writeNotes(notes.filter((one) => one.owner !== owner));
  return { since: note.since, until: notes[place + 1]?.since ?? Number.POSITIVE_INFINITY };
}

async function readNotes(): Promise<CameraNote[]> {
  try {
    const notes: unknown = JSON.parse((await keyValueStore.getItem(KEY)) ?? '[]');
    return Array.isArray(notes) ? notes : [];
  } catch {
    return [];
  }
}

const writeNotes = (notes: CameraNote[]) => keyValueStore.setItem(KEY, JSON.stringify(notes)).catch(() => undefined);
