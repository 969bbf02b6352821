import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useStable } from '#/core/api/useStable';
import { log } from '#/core/log';
import { isStillOpen, navigationRef } from '#/core/navigation/navigation';
import type { Id } from '#/core/values/Id';
import { fetchUnfinished, forgetUnfinished } from './store';

// What the device could not note yet is tried again, and meanwhile counts as noted.
const left = new Set<string>();

async function noteLeft() {
  for (const id of left)
    await forgetUnfinished(id).then(
      () => left.delete(id),
      () => log('a survey that was left could not be noted'),
    );
}

/** A survey that nobody goes on with is no longer unfinished. */
export function leaveSurvey(id: Id) {
  left.add(String(id));
  return noteLeft();
}

/** An unfinished survey is given up with the page that knows it, but not when the app ends or the page crashes. */
export function useLeavingSurvey(id: Id) {
  const { key } = useRoute();
  const onClosed = useStable(async () => {
    if (!id || !navigationRef.isReady()) return;
    await Promise.resolve(); // the side menu may note its new page only after the former one has gone
    if (!isStillOpen(key)) await leaveSurvey(id);
  });
  useEffect(() => () => void onClosed(), [onClosed]);
}

/** The surveys that wait for their customer because the app has ended, the oldest first. */
export async function fetchUnfinishedSurveys() {
  await noteLeft();
  return (await fetchUnfinished()).filter(({ offlineProjectId }) => !left.has(offlineProjectId));
}
