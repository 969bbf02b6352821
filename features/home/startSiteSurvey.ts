import { checkInternetConnection } from '#/core/api/network';
import { SOMETHING_WENT_WRONG, toast } from '#/core/api/tell';
import { openByName } from '#/core/navigation/navigation';
import { clearUploadedSurveys } from '#/core/storage/uploadedSurveys';

const from = { name: 'Home' };

/** With a network a survey starts on the map, without one on the building's form. */
export async function startSiteSurvey() {
  const isConnected = await checkInternetConnection();
  if (!isConnected) {
    return openByName('SiteSurveyScreen', {
      isFromScreen: { ...from, isConnected },
      isFromEdit: false,
      isFromAdd: false,
    });
  }
  try {
    await clearUploadedSurveys();
  } catch {
    return toast(SOMETHING_WENT_WRONG); // no survey without a place to keep it
  }
  openByName('GetAreaScreen', { isFromScreen: from, isFromEdit: false, isFromAdd: true, isFromProject: false });
}
