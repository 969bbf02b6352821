import { CameraView } from 'expo-camera';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { toast } from '#/core/api/tell';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { expectSecondTap } from '#/core/store/secondTap';
import { snapshotOf } from '#/platform/files/snapshotOf';
import { Button } from '#/ui/controls/Button';
import { IconButton } from '#/ui/controls/IconButton';
import { Screen } from '#/ui/page/Screen';
import { Notice, Waiting } from '#/ui/page/states';
import { cameraProblems, useCamera } from '#/ui/scanner/useCamera';
import { colors } from '#/ui/theme/colors';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';
import { type Photo, StampedPhoto } from './StampedPhoto';
import { useWhereabouts } from './useWhereabouts';

/** Takes one photo and hands it back with the place and the time stamped on it. */
export function CameraScreen({ route, navigation }: ScreenProps<'CameraScreen'>) {
  const [camera, fail] = useCamera();
  const whereabouts = useWhereabouts(camera === 'ready');
  const [photo, setPhoto] = useState<Photo>();
  useLayoutEffect(expectSecondTap, [photo]); // "Clear" and "Save" stand where the shutter was
  const frame = useRef<View>(null);
  const close = useUnsavedWork(photo !== undefined);

  async function save() {
    const snapshot = await snapshotOf(frame.current!).catch(() => undefined);
    if (!snapshot) return toast('The photo could not be saved. Please try again.');
    close(() => {
      route.params.onCapture(snapshot);
      navigation.goBack();
    });
  }

  if (photo) {
    const buttons = (
      <View style={styles.buttons}>
        <Button title={t('clear')} look="quiet" onPress={() => setPhoto(undefined)} style={styles.wide} />
        <Button title={t('save')} onPress={save} style={styles.wide} />
      </View>
    );
    return (
      <Screen top scroll={false} footer={buttons}>
        <StampedPhoto ref={frame} photo={photo} whereabouts={whereabouts} />
      </Screen>
    );
  }
  return (
    <Screen top scroll={false}>
      {camera === 'starting' && <Waiting />}
      {camera === 'ready' && <Viewfinder onPhoto={setPhoto} onFailure={fail} />}
      {(camera === 'refused' || camera === 'failed') && (
        <Notice icon="camera-off-outline" text={cameraProblems[camera]} />
      )}
      <IconButton
        icon="arrow-left"
        label="Go back"
        color={colors.white}
        onPress={() => navigation.goBack()}
        style={styles.back}
      />
    </Screen>
  );
}

function Viewfinder({ onPhoto, onFailure }: { onPhoto: (photo: Photo) => void; onFailure: () => void }) {
  const { bottom } = useSafeAreaInsets();
  const camera = useRef<CameraView>(null);
  const taking = useRef(false);

  async function takePhoto() {
    if (taking.current) return;
    taking.current = true;
    const picture = await camera.current?.takePictureAsync({ quality: 0.5 }).catch(() => undefined);
    taking.current = false;
    if (picture) onPhoto({ uri: picture.uri, taken: new Date() });
    else toast('The photo could not be taken. Please try again.');
  }

  return (
    <View style={styles.viewfinder}>
      <CameraView
        ref={camera}
        facing="back"
        flash="off"
        responsiveOrientationWhenOrientationLocked // or an iPhone held sideways takes a photo that lies on its side
        onMountError={onFailure}
        style={StyleSheet.absoluteFill}
      />
      <IconButton
        icon="camera-iris"
        label="Take the photo"
        size={50}
        color={colors.primary}
        onPress={takePhoto}
        style={[styles.shutter, { bottom: bottom + 30 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  wide: { flex: 1 },
  viewfinder: { flex: 1, backgroundColor: colors.black },
  back: { position: 'absolute', top: 12, left: 12, borderRadius: 22, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  shutter: {
    position: 'absolute',
    alignSelf: 'center',
    width: 68,
    height: 68,
    borderRadius: 34,
    backgroundColor: colors.white,
  },
});
