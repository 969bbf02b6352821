import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn, saysOne } from '#/core/api/flags';
import { type Answer, send } from '#/core/api/send';
import { SOMETHING_WENT_WRONG, tell, toast } from '#/core/api/tell';
import { openFile } from '#/core/files/documents';
import { keepOnly, openByName } from '#/core/navigation/navigation';
import type { ScreenParams, ScreenProps } from '#/core/navigation/screens';
import { whileLoading } from '#/core/store/whileLoading';
import { asText } from '#/core/values/conversions';
import { useAttachments } from '#/ui/attachments/useAttachments';
import { Button } from '#/ui/controls/Button';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { useForm } from '#/ui/form/useForm';
import { Screen } from '#/ui/page/Screen';
import { Loaded, TryAgainBar } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { useUnsavedWork } from '#/ui/unsaved/useUnsavedWork';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { FieldCard } from '../fields/FieldCard';
import { signaturesToSend, Signers } from '../fields/Signers';
import { type BuildingRow, fetchBuildingDataByProjectId } from '../saved/store';
import { saveOffline } from '../saved/surveyEnd';
import { noteAccepted, uploadFilesWithDescription } from '../saved/uploadPhotos';
import { useStored } from '../saved/useStored';
import { photosLeftText } from '../wording';
import { mapImage } from './buildingEntry';
import { toSurveyRow } from './customer';
import { type FurtherSignature, MoreSignatures } from './MoreSignatures';
import { BuildingSummary, CustomerSummary } from './summaryCards';
import { surveyRequest } from './surveyRequest';

type Result = { project_id?: string | number; summary_report?: string | null; is_show_summary?: unknown };

const WAITS =
  'Not confirmed by the server. Buildings, photos and customer wait in your saved surveys; the rest is only on this page.';
const NOT_NOTED = 'The survey is uploaded, but the device could not note that. It may be sent twice.';

/** A whole quick survey, to be signed and submitted. */
export function SiteSurveySummaryArea({ route: { params } }: ScreenProps<'SiteSurveySummaryArea'>) {
  const buildings = useStored(() => fetchBuildingDataByProjectId(params.projectID), params.projectID);
  return <Loaded from={buildings}>{rows => <Summary {...params} rows={rows} />}</Loaded>;
}

type Props = ScreenParams['SiteSurveySummaryArea'] & { rows: BuildingRow[] };

function Summary({ projectID, customerDetails: customer, supplyData: supply, mapSnapshotUri, rows }: Props) {
  const signers = useForm({
    customer_name: customer.customerName,
    customer_designation: '',
    surveyer_name: customer.surveyorName,
    designation: '',
  });
  const signatures = useAttachments({ customer_signature: undefined, surveyor_signature: undefined }, { asks: false });
  const [further, setFurther] = useState<FurtherSignature[]>([]);
  const [accepted, setAccepted] = useState<Result>();
  const [waits, setWaits] = useState(false);
  const [noted, setNoted] = useState<boolean>(); // the server's yes, on the device
  const [photos, setPhotos] = useState<'sent' | 'left'>();
  useUnsavedWork(accepted ? noted === false && photos !== 'sent' : signatures.hasFresh || further.length > 0);

  // The pages below could only submit the survey a second time.
  useEffect(() => {
    if (accepted) keepOnly();
  }, [accepted]);

  async function sendPhotos({ project_id }: Result) {
    setNoted((await noteAccepted(toSurveyRow(projectID, customer), asText(project_id))) || noted === true);
    const { outcome } = await uploadFilesWithDescription(String(projectID), { background: true });
    setPhotos(tell(outcome, { ok: null, refused: SOMETHING_WENT_WRONG }) ? 'sent' : 'left');
  }

  async function saveAndSend() {
    // Saved first: the survey must outlive an app that is ended before the answer, or after a refusal.
    const saved = await saveOffline(toSurveyRow(projectID, customer));
    const buildings = rows.map(({ building }) => building);
    const outcome = await send<Answer & { result?: Result }>(
      'quickSiteSurvey',
      { request_data: surveyRequest({ customer, supply, signers: signers.values, buildings }) },
      { files: { mapimage: mapImage(mapSnapshotUri), ...signaturesToSend(signatures) }, okWhen: 'any' },
    );
    if (saved) setWaits(true);
    if (!tell(outcome, { ok: null })) return;
    const { msg, is_sync, result } = outcome.reply;
    if (!saysOne(is_sync)) return void tell({ kind: 'refused', reply: outcome.reply });
    toast(msg);
    void sendPhotos(result || {});
    setAccepted(result || {});
  }
  const submit = () => whileLoading(saveAndSend);

  const unfinished = photos === 'left' ? photosLeftText(noted === true) : photos === 'sent' && !noted && NOT_NOTED;

  const footer = accepted ? (
    <View style={styles.buttons}>
      <Button title="Back" onPress={() => openByName('Home')} style={styles.button} />
      {isOn(accepted.is_show_summary) && (
        <Button
          title="Download Report"
          look="quiet"
          style={styles.button}
          onPress={() => openFile(accepted.summary_report ?? '', `SummaryReport_${asText(accepted.project_id)}.pdf`)}
        />
      )}
    </View>
  ) : (
    <Button title="Submit" onPress={submit} />
  );

  return (
    <>
      {!accepted && waits && <TryAgainBar problem={WAITS} onPress={submit} />}
      {accepted && unfinished && <TryAgainBar problem={unfinished} onPress={() => sendPhotos(accepted)} />}
      <Screen footer={footer}>
        {mapSnapshotUri && <CustomImageComponent source={{ uri: mapSnapshotUri }} label="Map" style={styles.map} />}
        {rows.map(({ id, building }) => (
          <BuildingSummary key={id} building={building} />
        ))}
        <CustomerSummary customer={customer} />
        <ReadOnly when={accepted !== undefined}>
          <FieldCard>
            <Signers form={signers} files={signatures} />
          </FieldCard>
          <MoreSignatures signatures={further} onChange={setFurther} />
        </ReadOnly>
      </Screen>
    </>
  );
}

const styles = StyleSheet.create({
  map: { width: '100%', height: 200, borderRadius: 12, backgroundColor: colors.light_gray },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flexGrow: 1, flexShrink: 1 },
});
