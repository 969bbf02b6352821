import { type BarcodeSettings, CameraView } from 'expo-camera';
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStable } from '#/core/api/useStable';
import { prepareCodeReader } from '#/platform/codeReader';
import { Button } from '#/ui/controls/Button';
import { Icon } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { Layer } from '#/ui/overlays/Layer';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { AimingMarker } from './AimingMarker';
import { cameraProblems, useCamera } from './useCamera';

type Props = {
  isVisible: boolean;
  /** Called by the cross and by Back, and after every read. */
  onClose: () => void;
  /** Gets the text of the code, once for each opening. */
  onScanSuccess: (text: string) => void;
  /** Offers to type the code, for a caller that has no field for it. `onClose` follows. */
  onType?: () => void;
};

/** The camera over the whole window, reading QR and bar codes. */
export function QRCodeScannerComponent({ isVisible, ...scanner }: Props) {
  const [torch, setTorch] = useState(false);
  return (
    <Layer visible={isVisible} onClose={scanner.onClose} place="fill">
      {isVisible && <Scanner {...scanner} torch={torch} onTorch={setTorch} />}
    </Layer>
  );
}

const everyCode: BarcodeSettings = {
  barcodeTypes: [
    'qr',
    'datamatrix',
    'aztec',
    'pdf417',
    'code128',
    'code93',
    'code39',
    'codabar',
    'ean13',
    'ean8',
    'itf14',
    'upc_a',
    'upc_e',
  ],
};

type ScannerProps = Omit<Props, 'isVisible'> & { torch: boolean; onTorch: (on: boolean) => void };

function Scanner({ onClose, onScanSuccess, onType, torch, onTorch }: ScannerProps) {
  const { top, bottom } = useSafeAreaInsets();
  const [camera, fail] = useCamera(prepareCodeReader);
  const hasRead = useRef(false); // the camera reports a code with every picture

  // A browser's scan loop keeps the first handler that it gets.
  const read = useStable(({ data }: { data: string }) => {
    if (hasRead.current || !data) return;
    hasRead.current = true;
    onScanSuccess(data);
    onClose();
  });

  function type() {
    onType?.();
    onClose();
  }

  return (
    <View style={styles.ground}>
      {camera === 'ready' && (
        <CameraView
          style={StyleSheet.absoluteFill}
          facing="back"
          enableTorch={torch}
          barcodeScannerSettings={everyCode}
          onBarcodeScanned={read}
          onMountError={fail}
        />
      )}
      <View style={styles.middle} pointerEvents="none">
        {camera === 'starting' && <ActivityIndicator size="large" color={colors.white} />}
        {camera === 'ready' && <AimingMarker />}
        {(camera === 'refused' || camera === 'failed') && (
          <>
            <Icon name="camera-off-outline" size={64} color={colors.white} />
            <Text style={[CommonStyles.title, styles.problem]}>{cameraProblems[camera]}</Text>
          </>
        )}
      </View>
      <View style={[styles.bar, { top: top + 16 }]}>
        <IconButton icon="close" label="Close" color={colors.white} onPress={onClose} style={styles.round} />
        {camera === 'ready' && (
          <IconButton
            icon={torch ? 'flashlight' : 'flashlight-off'}
            label={torch ? 'Switch the torch off' : 'Switch the torch on'}
            color={colors.white}
            onPress={() => onTorch(!torch)}
            style={styles.round}
          />
        )}
      </View>
      {onType && (
        <Button
          title="Type it instead"
          icon="keyboard-outline"
          look="quiet"
          onPress={type}
          style={[styles.type, { bottom: bottom + 32 }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.black },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  problem: { paddingHorizontal: 32, textAlign: 'center', color: colors.white },
  bar: { position: 'absolute', left: 16, right: 16, flexDirection: 'row', justifyContent: 'space-between' },
  round: { minWidth: 48, minHeight: 48, borderRadius: 24, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  type: { position: 'absolute', alignSelf: 'center' },
});
