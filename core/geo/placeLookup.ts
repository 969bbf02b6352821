import { postInTime } from '#/core/api/client';
import { listOf, type ServerList } from '#/core/api/listOf';
import { type Outcome, problemOf } from '#/core/api/send';
import { settings } from '#/core/config/settings';
import type { Id } from '#/core/values/Id';

// A service of its own, which knows places by the same ids as the main server.

const TIMEOUT = 15_000;

type Place = { id: Id; name: string };

async function lookUp(path: string, asked: object): Promise<Outcome<Place[]>> {
  if (!settings.PLACE_LOOKUP_URL) return { kind: 'ok', reply: [] };
  try {
    const { data } = await postInTime(path, settings.PLACE_LOOKUP_URL + path, asked, TIMEOUT);
    if (typeof data !== 'object' || !data) return { kind: 'failed' };
    return { kind: 'ok', reply: listOf((data as { data?: ServerList<Place> }).data) };
  } catch (error) {
    return problemOf(error);
  }
}

export const fetchDistricts = (stateId: Id) => lookUp('/api/place/getDistricts', { stateId });

export const fetchTalukas = (districtId: Id) => lookUp('/api/place/getTaluka', { districtId });
