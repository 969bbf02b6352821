import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import { viewFile } from '#/core/files/documents';
import { log } from '#/core/log';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { openSettingsIfCameraIsBlocked } from '#/platform/cameraSettings';
import { Icon } from '#/ui/controls/Icon';
import { HeaderButton } from '#/ui/page/HeaderButton';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import { useHeader } from '#/ui/page/useHeader';
import { QRCodeScannerComponent } from '#/ui/scanner/QRCodeScannerComponent';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { failingAs } from './failingAs';
import { SerialHeading, SerialRow } from './SerialRow';

type SerialNumberRow = { barcode_number?: string; is_inspected?: unknown; serial_photo?: string; isLink?: boolean };

/** The places for the serial numbers of one group of equipment. A tap on an empty one starts the scanner. */
export function SerialNumberScreen({ route }: ScreenProps<'SerialNumberScreen'>) {
  const { projectId, milestoneId, permissions, ...titles } = route.params;
  const lineTitle = titles.inverterSerialNumberTittle || titles.pvSerialNumberTittle;
  const { canWrite } = useRights(permissions);
  const { bottom } = useSafeAreaInsets();
  const [scanning, setScanning] = useState(false);
  const slots = useServerRecord<{ result?: SerialNumberRow[] }>(
    'getSerialNumberListing',
    { project_id: String(projectId), ...(milestoneId ? { milestone_id: String(milestoneId) } : {}) },
    { isList: true, onFocus: true },
  );

  // The saved serials are reached through the form, which a reader isn't offered.
  const headerButton = canWrite ? (
    <HeaderButton icon="qrcode-scan" label="Add serial number" onPress={() => push('ScanScreen', { projectId })} />
  ) : (
    <HeaderButton
      icon="format-list-numbered"
      label="Scanned Barcode"
      onPress={() => push('ScannedBarcodeScreen', { projectId })}
    />
  );
  useHeader({ right: !lineTitle && headerButton });

  function scan() {
    setScanning(true);
    openSettingsIfCameraIsBlocked().catch(() => log('the settings could not be opened'));
  }

  return (
    <Screen scroll={false}>
      <Loaded from={failingAs('Error Fetching Seria Number Listing', slots)}>
        {({ result }) => (
          <View style={styles.table}>
            <SerialHeading title={lineTitle || titles.othersSerialNumberTittle || 'Default Title'} />
            <FlatList
              data={listOf(result)}
              contentContainerStyle={{ paddingBottom: bottom + 16 }}
              renderItem={({ item, index }) => <Slot slot={item} index={index} onScan={canWrite ? scan : undefined} />}
            />
          </View>
        )}
      </Loaded>
      <QRCodeScannerComponent
        isVisible={scanning}
        onClose={() => setScanning(false)}
        onScanSuccess={scannerData => push('ScanScreen', { scannerData, milestoneId, projectId })}
        onType={() => push('ScanScreen', { milestoneId, projectId })}
      />
    </Screen>
  );
}

function Slot({ slot, index, onScan }: { slot: SerialNumberRow; index: number; onScan?: () => void }) {
  const { barcode_number: serial, serial_photo: photo } = slot;
  const passed = isOne(slot.is_inspected);
  const scans = !serial && onScan;
  return (
    <SerialRow index={index}>
      <Pressable
        accessibilityRole={scans ? 'button' : undefined}
        disabled={!scans}
        onPress={onScan}
        style={styles.serial}
      >
        <Text style={[CommonStyles.regular, scans && styles.empty, slot.isLink && styles.link]}>
          {serial || (scans ? 'Tap to Scan Barcode' : '-')}
        </Text>
      </Pressable>
      {serial ? (
        <View accessible accessibilityRole="image" accessibilityLabel={passed ? 'Inspected' : 'Not inspected'}>
          <Icon name={passed ? 'check-circle' : 'alert-circle'} color={passed ? colors.colorGreen : colors.errorText} />
        </View>
      ) : null}
      <View style={styles.photoPlace}>
        {photo ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Photo ${index + 1}`}
            onPress={() => viewFile(photo)}
            style={styles.photoPlace}
          >
            <CustomImageComponent source={photo} fit="cover" style={styles.photo} />
          </Pressable>
        ) : null}
      </View>
    </SerialRow>
  );
}

const styles = StyleSheet.create({
  table: { flex: 1, paddingHorizontal: 16, backgroundColor: colors.white },
  serial: { flex: 1, minHeight: 47, justifyContent: 'center', paddingVertical: 6, paddingRight: 8 },
  empty: { color: colors.primary },
  link: { color: colors.blueText, textDecorationLine: 'underline' },
  photoPlace: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  photo: { width: 24, height: 24, borderRadius: 4 },
});
