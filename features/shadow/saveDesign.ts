import { send } from '#/core/api/send';
import { tell, toast } from '#/core/api/tell';
import { pngFile } from '#/core/files/fileRecord';
import { formatDay, parseDay, yearFirst } from '#/core/values/dates';
import type { Design } from './design/design';
import type { Shadows } from './design/shadows';
import { getObjectShadow } from './sunAnalyzer';

/** The day half a year before, when the sun stands at its other extreme. Both are YYYY-MM-DD. */
export function calculatePastDate(day: string) {
  const date = parseDay(day)!;
  date.setDate(date.getDate() - 183);
  return yearFirst(formatDay(date));
}

/** The address of a picture of the map with these shadows on it; none when the map makes none. */
type TakePicture = (shadows: Shadows) => Promise<string | undefined>;

/** Stores a design with its pictures for both halves of the year, and tells how it went; whether it is stored. */
export async function saveDesign(
  project_id: string,
  design: Design,
  shadow_data: string,
  takePicture: TakePicture,
  cancelled: AbortSignal,
) {
  const { obstructionShapes, shadowWindow, shadows } = design;
  function notSaved() {
    toast(
      cancelled.aborted
        ? 'The design is not saved.'
        : 'The design is not saved: the picture of the map could not be taken. Please try again.',
    );
    return false;
  }

  const first = await takePicture(shadows);
  if (!first) return notSaved();

  const earlier = { ...shadowWindow, ShadowDate: calculatePastDate(shadowWindow.ShadowDate) };
  const earlierShadows: Shadows = {};
  for (const shape of obstructionShapes) {
    const outcome = await getObjectShadow(shape, earlier, '_sixMonthAgo');
    if (outcome.kind === 'ok') earlierShadows[shape.id] = outcome.reply;
  }
  const second = !cancelled.aborted && (await takePicture(earlierShadows));
  if (!second) return notSaved();

  const outcome = await send(
    'shadowAnalysisSaveProject',
    { project_id, shadow_data, image_view_date_1: shadowWindow.ShadowDate, image_view_date_2: earlier.ShadowDate },
    {
      files: {
        map_image: pngFile(first, 'mapimage.png'),
        image_view_mode_1: pngFile(first, 'imageShadow1.png'),
        image_view_mode_2: pngFile(second, 'imageShadow2.png'),
      },
    },
  );
  if (outcome.kind !== 'ok' && cancelled.aborted) return notSaved();
  const isWhole = obstructionShapes.every(({ id }) => shadows[id] && earlierShadows[id]);
  return tell(outcome, {
    ok: isWhole ? 'Design saved.' : 'Design saved, but a shadow could not be loaded and is missing from its pictures.',
  });
}
