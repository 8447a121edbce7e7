import { Icon, type IconName, TOKENS } from '@marevo/ui';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { assetGroupPhoto } from './assetGroupPhoto';

interface AssetDiscoveryGroupPictureProps {
  photoId: string;
  /** Stands in for a missing picture. */
  icon: IconName;
  /** Takes the whole width of its place, however wide that is. */
  fill?: boolean;
}

/** The picture of a group of vehicles or property. */
export const AssetDiscoveryGroupPicture = (props: AssetDiscoveryGroupPictureProps) => (
  // With another id it is another picture: an earlier failure says nothing about it.
  <GroupPicture key={props.photoId} {...props} />
);

function GroupPicture({ photoId, icon, fill = false }: AssetDiscoveryGroupPictureProps) {
  const [failed, setFailed] = useState(false);
  const source = failed ? undefined : assetGroupPhoto(photoId);
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      testID={`discovery-group-photo-${photoId}`}
      style={[styles.frame, !fill && styles.limited]}
    >
      {source ? (
        <Image
          source={source}
          resizeMode="contain"
          resizeMethod="resize"
          style={styles.photo}
          onError={() => setFailed(true)}
        />
      ) : (
        <Icon name={icon} size={36} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOKENS.radius.md,
    overflow: 'hidden',
  },
  limited: { maxWidth: 144 },
  photo: { width: '100%', height: '100%' },
});
