import { type Outcome, type Problem, send } from '#/core/api/send';
import { reasonOf } from '#/core/api/tell';
import { untilCancelled, whenCancelled } from '#/core/store/whileLoading';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { buildingEntry } from '../quick/buildingEntry';
import { fetchBuildingDataByProjectId, fetchQuickSiteSurveyData, type OfflineSurveyRow } from './store';
import { noteAccepted, projectOf, uploadFilesWithDescription } from './uploadPhotos';

/** The upload record of a saved survey, as JSON text. */
async function getQuickSiteSurveyProjectsData(survey: OfflineSurveyRow) {
  const buildings = await fetchBuildingDataByProjectId(survey.offlineProjectId);
  return JSON.stringify({
    offline_project_id: survey.offlineProjectId,
    surveyer_name: survey.surveyorName,
    contact_name: survey.customerName,
    designation: '',
    email_id: survey.emailAddress,
    mobile: survey.mobileNumber,
    address1: survey.address,
    address2: survey.city,
    address3: survey.state,
    pincode: survey.pinCode,
    country: survey.country,
    lat: survey.latitude,
    lon: survey.longitude,
    customer_type: survey.customerType,
    customer_no: survey.consumerNumber,
    proj_name: survey.customerName,
    projects: { building: buildings.map(({ building }) => buildingEntry(building, 'offline')) },
  });
}

const failed: Problem = { kind: 'failed' };

type Turn = { outcome: Outcome<unknown>; becameProject?: boolean };

async function completeSurvey(survey: OfflineSurveyRow, projectId: string) {
  const noted = await noteAccepted(survey, projectId);
  const { outcome } = await uploadFilesWithDescription(survey.offlineProjectId);
  return { outcome: noted ? outcome : failed };
}

/** Sends what is left of one survey. */
async function upload(survey: OfflineSurveyRow, cancelled: AbortSignal): Promise<Turn> {
  if (survey.isSync === '1') {
    // Its photos may be going up in the background already, where "Cancel" doesn't reach.
    const givenUp = whenCancelled(cancelled).then(() => ({ outcome: failed }));
    return Promise.race([uploadFilesWithDescription(survey.offlineProjectId), givenUp]);
  }
  const known = projectOf(survey.offlineProjectId);
  if (known !== undefined) return completeSurvey(survey, known);

  const request_data = await getQuickSiteSurveyProjectsData(survey);
  const answer = await send<{ result?: { project_id?: Id } }>('offlineSurvey', { request_data });
  if (answer.kind !== 'ok') return { outcome: answer };
  const { outcome } = await completeSurvey(survey, asText(answer.reply.result?.project_id));
  return { outcome, becameProject: true };
}

// One tap may try several surveys.
const naming = ({ customerName }: OfflineSurveyRow, outcome: Outcome<unknown>): Outcome<unknown> =>
  outcome.kind === 'refused' ? { kind: 'refused', reply: { msg: `${customerName}: ${reasonOf(outcome)}` } } : outcome;

async function uploadNext(cancelled: AbortSignal) {
  let first: Outcome<unknown> | undefined;
  for (const survey of await fetchQuickSiteSurveyData()) {
    const { outcome, becameProject } = await upload(survey, cancelled).catch((): Turn => ({ outcome: failed }));
    first ??= naming(survey, outcome);
    if (becameProject || outcome.kind === 'ok' || outcome.kind === 'offline' || cancelled.aborted) break;
  }
  return first;
}

let uploading = false;

/**
 * Uploads the oldest saved survey with its photos. One that doesn't get through lets the next one try.
 * Gives the first problem, if there was any, and nothing when no survey waits.
 */
export async function uploadOffline(): Promise<Outcome<unknown> | undefined> {
  if (uploading) return { kind: 'busy' };
  uploading = true;
  return untilCancelled(uploadNext)
    .catch(() => failed)
    .finally(() => (uploading = false));
}
