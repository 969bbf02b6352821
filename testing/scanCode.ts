import { act, screen, waitFor } from '@testing-library/react-native';
import { CameraView } from 'expo-camera';

/** Holds a code before the open scanner, which sees it in two pictures in a row. */
export async function scanCode(data: string) {
  const { onBarcodeScanned } = (await waitFor(() => screen.UNSAFE_getByType(CameraView))).props;
  await act(async () => [1, 2].forEach(() => onBarcodeScanned({ type: 'qr', data })));
}
