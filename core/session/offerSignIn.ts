import { confirm } from '#/core/dialogs';
import { t } from '#/core/i18n/translate';
import { openByName } from '#/core/navigation/navigation';

/** For a guest who wants something that needs a user. */
export async function offerSignIn({
  title = t('alert'),
  text = `${t('toAccessThisFeatureYouHaveToLogin')}\n${t('doYouWantToLogin')}`,
}: { title?: string; text?: string } = {}) {
  if (await confirm({ title, text, yes: t('yes'), no: t('no'), insists: true })) openByName('LoginScreen');
}
