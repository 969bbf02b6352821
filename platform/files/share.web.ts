import type { ShareText } from './share';

export async function shareText({ android: text }: ShareText) {
  if (!text) return true;
  if (!navigator.share) {
    await navigator.clipboard.writeText(text);
    return false;
  }
  // Closing the sheet is no failure.
  await navigator.share({ text }).catch(() => undefined);
  return true;
}
