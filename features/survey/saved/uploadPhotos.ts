import type { Outcome } from '#/core/api/send';
import { sendEach } from '#/core/api/sendEach';
import type { FileRecord } from '#/core/files/fileRecord';
import { log } from '#/core/log';
import { store } from '#/core/store/store';
import { asText } from '#/core/values/conversions';
import { leaveSurvey } from './leftSurveys';
import {
  fetchMediaDataByProjectId,
  markPhotoSent,
  type SurveyMediaRow,
  type SurveyToStore,
  updateQuickSiteSurveySyncStatus,
} from './store';
import { endSurvey } from './surveyEnd';

type PhotosSent = { accepted: FileRecord[]; outcome: Outcome<unknown> };
type How = { background?: boolean };

// Each yes of the server is kept here as well: one that the device could not write down still counts.
const projectsOfSurveys = new Map<string, string>();
const sentPhotos = new Set<number>();

/** The project that a survey has become since the app was started. */
export const projectOf = (surveyId: string) => projectsOfSurveys.get(surveyId);

function storeFailed(): PhotosSent {
  log('the survey store failed during an upload');
  return { accepted: [], outcome: { kind: 'failed' } };
}

/**
 * For a survey that the server has accepted; whether the device could write that down. Send its photos either way:
 * without the note no list shows them as waiting. It may be called again.
 */
export async function noteAccepted(survey: SurveyToStore, projectId: string) {
  projectsOfSurveys.set(survey.offlineProjectId, projectId);
  endSurvey(survey.offlineProjectId);
  try {
    await updateQuickSiteSurveySyncStatus(survey, projectId);
    return true;
  } catch {
    log('an accepted survey could not be marked');
    void leaveSurvey(survey.offlineProjectId); // if it could not be saved before either, it would pass for unfinished
    return false;
  }
}

const running = new Map<string, Promise<PhotosSent>>();

/** Sends the photos of an accepted survey that still wait. Whoever asks while they are going up shares that run. */
export function uploadFilesWithDescription(surveyId: string, how: How = {}) {
  const run =
    running.get(surveyId) ??
    sendWaiting(surveyId, how)
      .catch(storeFailed)
      .finally(() => running.delete(surveyId));
  running.set(surveyId, run);
  return run;
}

async function sendWaiting(surveyId: string, { background }: How): Promise<PhotosSent> {
  const waiting = (await fetchMediaDataByProjectId(surveyId)).filter(({ isSync }) => isSync === '0');
  for (const photo of waiting) if (sentPhotos.has(photo.id)) await markSent(photo);
  const { accepted, outcome } = await sendEach(
    'uploadSurvayImage',
    waiting.filter(({ id }) => !sentPhotos.has(id)),
    photo => ({
      fields: {
        proj_id: projectOf(surveyId) ?? photo.serverProjectId,
        title: photo.mediaDescription,
        building_id: String(photo.buildingId),
        cus_id: asText(store.getState().user.user?.cus_id),
        image_type: 'site_photos',
      },
      files: { imagepath: photo.uri },
    }),
    { background, onAccepted: markSent },
  );
  return { accepted: accepted.map(({ uri }) => uri), outcome };
}

async function markSent({ id }: SurveyMediaRow) {
  sentPhotos.add(id);
  await markPhotoSent(id).catch(() => log('a sent photo could not be marked'));
}
