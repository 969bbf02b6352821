import { StyleSheet, Text, View } from 'react-native';
import { listOf, type ServerList } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import { viewFile } from '#/core/files/documents';
import { t } from '#/core/i18n/translate';
import type { ScreenProps } from '#/core/navigation/screens';
import { IconButton } from '#/ui/controls/IconButton';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { Loaded } from '#/ui/page/states';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { failingAs } from './failingAs';
import { SerialHeading, SerialRow } from './SerialRow';

const kinds = [
  { title: 'Module', field: 'module' },
  { title: 'Inverter', field: 'inverter' },
  { title: t('other'), field: 'others' },
] as const;

type Serials = ServerList<{ barcode_number?: string; serial_photo?: string }>;
type ScannedBarcodes = { [Field in (typeof kinds)[number]['field']]?: Serials };

const FAILED = 'An error occurred while fetching the Barcode Listing. Please try again later.';

/** Every serial number that has been saved for a project. */
export function ScannedBarcodeScreen({ route }: ScreenProps<'ScannedBarcodeScreen'>) {
  const saved = useServerRecord<{ result?: ScannedBarcodes | null }>(
    'getBarcodeList',
    { project_id: String(route.params.projectId) },
    { isList: true },
  );
  return (
    <Screen>
      <Loaded from={failingAs(FAILED, saved)}>
        {({ result }) =>
          kinds.map(({ title, field }) => (
            <Section key={field} title={title} folds="closed">
              <SerialTable serials={result?.[field]} />
            </Section>
          ))
        }
      </Loaded>
    </Screen>
  );
}

function SerialTable({ serials }: { serials: Serials }) {
  return (
    <View>
      <SerialHeading title={t('serialNumber')} />
      {listOf(serials).map(({ barcode_number, serial_photo }, index) => (
        <SerialRow key={index} index={index}>
          <Text style={[CommonStyles.regularBold, styles.serial]}>{barcode_number}</Text>
          {serial_photo ? (
            <IconButton icon="image-outline" label={`Photo ${index + 1}`} onPress={() => viewFile(serial_photo)} />
          ) : null}
        </SerialRow>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ serial: { flex: 1, paddingVertical: 6 } });
