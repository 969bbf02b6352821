import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { type ServerRecord, useServerRecord } from '#/core/api/useServerRecord';
import { alertUser } from '#/core/dialogs';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { AddImage } from '#/ui/attachments/AddImage';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { useForm } from '#/ui/form/useForm';
import { Card } from '#/ui/page/Card';
import { HeaderButton } from '#/ui/page/HeaderButton';
import { Screen } from '#/ui/page/Screen';
import { TryAgainBar } from '#/ui/page/states';
import { useHeader } from '#/ui/page/useHeader';
import { QRCodeScannerComponent } from '#/ui/scanner/QRCodeScannerComponent';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { useClose } from '#/ui/unsaved/useUnsavedWork';

type SerialInspection = { result?: { SerialMsg?: string; IsSerialInspected?: unknown } | null };

/** One serial number, scanned or typed. That of a module or an inverter is looked up in the inspection records. */
export function ScanScreen({ route }: ScreenProps<'ScanScreen'>) {
  const { projectId, milestoneId, scannerData } = route.params;
  const project_id = String(projectId);
  const milestone_id = asText(milestoneId);
  const form = useForm({ serial: scannerData ?? '', note: '' });
  const { serial, note } = form.values;
  const files = useAttachments({ serial_photo: undefined });
  const close = useClose();
  const [scanning, setScanning] = useState(false);

  const [checked, setChecked] = useState(scannerData);
  const inspection = useServerRecord<SerialInspection>(
    'getInspectionMsg',
    { barcode_number: checked ?? '', milestone_id },
    { when: milestone_id !== '' && checked !== undefined },
  );
  const check = (code: string) => (code === checked ? void inspection.reload() : setChecked(code));

  function take(code: string) {
    form.set.serial(code);
    check(code);
  }

  async function save() {
    if (!serial.trim() && !files.hasFresh) return void alertUser('Please enter a serial number or upload an image.');
    const fields = {
      project_id,
      other_text: note,
      [files.hasFresh ? 'serial_number' : 'barcode_number']: serial,
      ...(milestone_id ? { milestone_id } : { barcode_type: '2' }),
    } as Record<string, string>;
    if (tell(await send('addBarcode', fields, { files: files.toSend() }))) close();
  }

  useHeader({ right: <HeaderButton icon="qrcode-scan" label="Scan" onPress={() => setScanning(true)} /> });

  return (
    <Screen footer={<Button title="Save" onPress={save} />}>
      <Card style={styles.fields}>
        <FloatingTextInput label={t('serialNumber')} {...form.text('serial')} onBlur={() => check(serial)} />
        {serial === checked && <InspectionMessage from={inspection} />}
        <FloatingTextInput label="Other text" {...form.text('note')} />
        <AddImage name="Select Image" cameraEnabled galleryEnabled {...files.slot('serial_photo')} />
      </Card>
      <Button
        title="Scanned Barcode"
        look="quiet"
        onPress={() => push('ScannedBarcodeScreen', { projectId: project_id })}
      />
      {scannerData && !serial ? <Button title="Scan Barcode" look="quiet" onPress={() => setScanning(true)} /> : null}
      {scanning && <QRCodeScannerComponent isVisible onClose={() => setScanning(false)} onScanSuccess={take} />}
    </Screen>
  );
}

function InspectionMessage({ from }: { from: ServerRecord<SerialInspection> }) {
  if (from.problem) return <TryAgainBar problem={from.problem} onPress={from.reload} />;
  const { SerialMsg, IsSerialInspected } = from.reply?.result || {};
  if (IsSerialInspected === undefined || IsSerialInspected === null) return null;
  const color = IsSerialInspected === 0 ? colors.errorText : colors.colorGreen;
  return <Text style={[CommonStyles.regularBold, styles.message, { color }]}>{SerialMsg}</Text>;
}

const styles = StyleSheet.create({ fields: { gap: 8 }, message: { marginHorizontal: 4 } });
