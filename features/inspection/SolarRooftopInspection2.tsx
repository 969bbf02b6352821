import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { SOMETHING_WENT_WRONG, tell, toast } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { pngFile } from '#/core/files/fileRecord';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { useRights } from '#/core/session/useRights';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { Tick } from '#/ui/choices/Tick';
import { Icon } from '#/ui/controls/Icon';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Loaded, TryAgainBar } from '#/ui/page/states';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';

type SectionEntry = { id: Id; name: string; status?: unknown };

const FIRST_SECTION = 'Project Details';
const SIGNATURE = 'e-Signature';

/** The screens of the sections, by the exact names that the server gives them. */
const InspectionTab = [
  { name: FIRST_SECTION, screen: 'ProjectDetailsInspection' },
  { name: 'Details of Solar PV Modules Installed', screen: 'PvModules' },
  { name: 'Details of Module Mounting Structure(MMS)', screen: 'MMS' },
  { name: 'Details of DCDB', screen: 'DCDB' },
  { name: 'Details of ACDB', screen: 'ACDB' },
  { name: 'Performance Ratio Of The System', screen: 'PerformanceRatio' },
  { name: 'Details of Inverter', screen: 'Inverter' },
  { name: 'Details of Earthing Provided', screen: 'Earthing' },
  { name: 'Details of Cables Used', screen: 'Cables' },
] as const;

/** The sections of one inspection report, each with its tick, and the inspector's signature. */
export function SolarRooftopInspection2({ route }: ScreenProps<'SolarRooftopInspection2'>) {
  const { permissions } = route.params;
  const inspectionId = asText(route.params.inspectionId);
  const { canWrite } = useRights(permissions);
  const sections = useServerRecord<{ result?: { inspection_status?: SectionEntry[] } | null }>(
    'inspectionStatus',
    inspectionId ? { inspection_id: inspectionId } : { random: 'XYZ' },
  );

  const [unsent, setUnsent] = useState<string>();
  useUnsavedWork(unsent !== undefined);

  async function upload(uri: string) {
    const upload_signature = pngFile(uri, `E_Signature_${inspectionId}.png`);
    const outcome = await send(
      'uploadInspectionSignature',
      { inspection_id: inspectionId },
      { files: { upload_signature } },
    );
    setUnsent(tell(outcome, { offline: SOMETHING_WENT_WRONG }) ? undefined : uri);
  }

  function openSection(name: string, place: number) {
    if (!inspectionId && place > 0 && name !== FIRST_SECTION) return toast('Please add project details first');
    const screen = InspectionTab.find(section => section.name === name)?.screen;
    if (screen) push(screen, { inspectionId, permissions });
    if (name === SIGNATURE) push('DrawingScreen', { isSignature: true, onGoBack: upload, signatureType: 'inspection' });
  }

  return (
    <>
      {unsent && <TryAgainBar problem="The signature has not been saved." onPress={() => upload(unsent)} />}
      <Screen>
        <Loaded from={sections}>
          {({ result }) =>
            listOf(result?.inspection_status).map(({ id, name, status }, place) => (
              <SectionRow
                key={id}
                name={name}
                completed={status !== 0}
                onPress={name === SIGNATURE && !canWrite ? undefined : () => openSection(name, place)}
              />
            ))
          }
        </Loaded>
      </Screen>
    </>
  );
}

function SectionRow({ name, completed, onPress }: { name: string; completed: boolean; onPress?: () => void }) {
  return (
    <Card onPress={onPress} style={styles.row}>
      <View accessibilityLabel={completed ? 'Completed' : 'Not completed'}>
        <Tick ticked={completed} />
      </View>
      <Text style={[CommonStyles.regularBold, styles.name]}>{name}</Text>
      {onPress && <Icon name="chevron-right" />}
    </Card>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 12 }, name: { flex: 1 } });
