import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';

/** A texture that covers its parent, repeated at its own size. */
export function TiledImage({ source }: { source: ImageSourcePropType }) {
  return <Image aria-hidden source={source} resizeMode="repeat" style={styles.tiles} />;
}

const styles = StyleSheet.create({
  tiles: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
