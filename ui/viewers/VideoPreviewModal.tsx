/*
 * Centres a black frame, nine tenths of the window each way, in a Layer, with the player filling
 * it and the close button drawn on top. Without an address the frame and its button still appear,
 * but no player is created.
 */
import { useVideoPlayer, VideoView } from 'expo-video';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { encodedAddress, isRemoteUrl } from '#/core/files/fileRecord';
import { IconButton } from '#/ui/controls/IconButton';
import { Layer } from '#/ui/overlays/Layer';
import { colors } from '#/ui/theme/colors';

/** Plays one video over the screen, once the user starts it. */
export function VideoPreviewModal({
  visible,
  onClose,
  videoUri,
}: {
  visible: boolean;
  onClose: () => void;
  videoUri?: string;
}) {
  const { width, height } = useWindowDimensions();
  return (
    <Layer visible={visible} onClose={onClose} place="centre">
      <View style={[styles.frame, { width: width * 0.9, height: height * 0.9 }]}>
        {videoUri ? <Player uri={videoUri} /> : null}
        <IconButton icon="close" label="Close video" color={colors.white} onPress={onClose} style={styles.close} />
      </View>
    </Layer>
  );
}

/**
 * Being a separate component, it runs useVideoPlayer only when there is an address, and the hook
 * releases the player on unmount. Remote addresses are encoded first; others are passed on
 * unchanged.
 */
function Player({ uri }: { uri: string }) {
  const player = useVideoPlayer(isRemoteUrl(uri) ? encodedAddress(uri) : uri);
  return <VideoView player={player} nativeControls contentFit="contain" style={styles.player} />;
}

const styles = StyleSheet.create({
  frame: { borderRadius: 10, overflow: 'hidden', backgroundColor: colors.black },
  player: { flex: 1 },
  close: { position: 'absolute', top: 10, right: 10, borderRadius: 22, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
