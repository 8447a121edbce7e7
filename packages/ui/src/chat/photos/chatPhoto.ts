/** A photo of a sent message. */
export interface ChatPhoto {
  photo_id: string;
  /** The stored file link; absent when the photo is not available. */
  url?: string | null;
  /** Removed by Marevo's staff. */
  taken_down?: boolean;
}

/** Whether photos may be sent in a conversation. */
export interface ChatPhotoGate {
  allowed: boolean;
  locked_reason?: string | null;
  /** Shown once photos have become allowed. */
  unlocked_reminder?: string | null;
}
