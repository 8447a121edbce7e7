/** A merchant's short video of an offer. */
export interface ProductVideoRecord {
  video_id?: string;
  url: string;
  content_type?: string;
  duration_seconds: number | null;
  thumbnail_url?: string | null;
}
