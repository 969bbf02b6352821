import { useEffect, useEffectEvent } from 'react';
import { insertQuickSiteSurvey, type SurveyToStore } from './store';

type Listener = (surveyId: string) => void;
const listeners = new Set<Listener>();

/** Tells the pages that are still open on a survey that it is safe: accepted by the server, or waiting on the device. */
export const endSurvey: Listener = surveyId => listeners.forEach(listener => listener(surveyId));

/** Puts a survey among the saved ones; whether the device could write it down. */
export async function saveOffline(survey: SurveyToStore) {
  try {
    await insertQuickSiteSurvey(survey);
  } catch {
    return false;
  }
  endSurvey(survey.offlineProjectId);
  return true;
}

export function useSurveyEnd(act: Listener) {
  const onEnd = useEffectEvent(act);
  useEffect(() => {
    const listener: Listener = surveyId => onEnd(surveyId);
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, []);
}
