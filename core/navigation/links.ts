import { Linking } from 'react-native';
import { toast } from '#/core/api/tell';
import { settings } from '#/core/config/settings';
import { log } from '#/core/log';

// What leaves the app goes through here: each function makes or checks the address itself, so that a text of the
// server opens nothing but a web page, a call, a mail or a map.

async function open(address: string, problem?: string, say: (problem?: string) => unknown = toast) {
  try {
    await Linking.openURL(address);
  } catch {
    log(`nothing opens ${address.split(':')[0]} links`);
    say(problem);
  }
}

export const LINK_PROBLEM = 'This link cannot be opened.';

/** Opens a page outside the app. `say` takes the place of the toast that says that it can't be opened. */
export async function openWebPage(url?: string | null, say: (problem?: string) => unknown = toast) {
  if (!/^https?:\/\/[^\s/]/i.test(url ?? '')) return void say(LINK_PROBLEM);
  await open(url!, LINK_PROBLEM, say);
}

export async function call(phoneNumber?: string | null, whenMissing = 'Phone Number is not available') {
  if (!phoneNumber) return toast(whenMissing);
  await open(`tel:${phoneNumber}`, 'This device cannot make calls.');
}

/** Starts a mail. An address can't bring further receivers or a text of its own. */
export const writeMail = (email?: string | null) =>
  open(
    `mailto:${(email ?? '').replace(/[?&#%\s]/g, sign => encodeURIComponent(sign))}`,
    'No mail app could be opened.',
  );

type Position = { latitude?: string | number | null; longitude?: string | number | null };

/** Shows a position, or what is found for an address, in the map provider's app or site. */
export async function showOnMap(place: Position | string) {
  const query = typeof place === 'string' ? encodeURIComponent(place.trim()) : positionOf(place);
  if (!query) return toast('Location is not Available.');
  await open(`${settings.mapSiteUrl}/search/?api=1&query=${query}`, 'No map could be opened.');
}

/** Hands a drive to the map provider's app or site. */
export async function showWayOnMap(from: Position | undefined, to: Position) {
  const [origin, destination] = [positionOf(from ?? {}), positionOf(to)];
  if (!origin || !destination) return toast('Unable to open Google Maps. Current location or destination is missing.');
  await open(`${settings.mapSiteUrl}/dir/?api=1&origin=${origin}&destination=${destination}&travelmode=driving`);
}

function positionOf({ latitude, longitude }: Position) {
  // The server sends an empty text or 0 for a place that it doesn't know.
  return Number(latitude) && Number(longitude) ? `${Number(latitude)},${Number(longitude)}` : '';
}
