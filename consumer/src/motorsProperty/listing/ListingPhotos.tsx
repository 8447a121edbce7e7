/*
 * Shows a listing's photos one at a time, each with its caption. PhotoTurner gets the number of
 * photos and calls back with a place, and that index picks the entry to draw. Absent media counts
 * as 0 photos.
 */
import { DiscoveryPhoto, MediaPlaceholder, Stack, ThemedText, TOKENS } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { AssetListing } from '../../records/assets/AssetListing';
import { PhotoTurner } from '../../shared/PhotoTurner';
import { motorFact } from '../facts/motorFact';

/**
 * `previous` and `next` are typed from PhotoTurner and handed on to it untouched, so a caller may
 * leave them out wherever PhotoTurner allows it.
 */
interface ListingPhotosProps extends Pick<ComponentProps<typeof PhotoTurner>, 'previous' | 'next'> {
  media: AssetListing['media'] | null;
  /** What screen readers say for a photo if nobody knows what it shows. */
  name: string;
  /** Shown if there is no photo. */
  missing: string;
}

export const ListingPhotos = ({ media, name, missing, ...labels }: ListingPhotosProps) => (
  <PhotoTurner count={media?.length ?? 0} {...labels}>
    {(place) => {
      // The `{}` keeps the destructuring from throwing when there is no entry at this place. A
      // photo with a `slot` is read out by that slot's fact, others by `name`.
      const { url, slot, caption } = media?.[place] ?? {};
      return (
        <Stack gap={2}>
          <DiscoveryPhoto
            uri={url}
            baseUrl={getApiBaseUrl()}
            resizeMode="contain"
            accessible
            accessibilityRole="image"
            accessibilityLabel={slot ? motorFact(slot) : name}
            style={styles.photo}
            fallback={<MediaPlaceholder label={missing} height={220} />}
          />
          {caption ? (
            <ThemedText variant="bodySmall" tone="muted">
              {caption}
            </ThemedText>
          ) : null}
        </Stack>
      );
    }}
  </PhotoTurner>
);

const styles = StyleSheet.create({ photo: { width: '100%', aspectRatio: 4 / 3, borderRadius: TOKENS.radius.lg } });
