import { useEffect, useEffectEvent, useState } from 'react';
import { type LatLng, type PlacePreview, previewPlace } from '../api/calls/mapping';

/** How long a point has to stand before it is looked up: users often correct it at once. */
const PAUSE_MS = 350;

/** Looks up what lies at a point, and tells it; nothing as long as that isn't known. */
export function usePlacePreview(point: LatLng | undefined, onPreview: (preview?: PlacePreview) => void) {
  const [label, setLabel] = useState<string>();
  const show = useEffectEvent((preview?: PlacePreview) => {
    setLabel(preview?.label);
    onPreview(preview);
  });
  const { lat, lng } = point ?? {};
  useEffect(() => {
    show();
    if (lat === undefined || lng === undefined) return;
    let isWanted = true;
    const timer = setTimeout(async () => {
      const preview = await previewPlace({ lat, lng });
      if (isWanted) show(preview);
    }, PAUSE_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [lat, lng]);
  return { label, forget: () => show() };
}
