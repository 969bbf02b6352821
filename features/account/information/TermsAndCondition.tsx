import { settings } from '#/core/config/settings';
import { Screen } from '#/ui/page/Screen';
import { WebContent } from '#/ui/viewers/WebContent';

export const TermsAndCondition = () => (
  <Screen scroll={false}>
    <WebContent url={settings.termsAndConditionUrl} />
  </Screen>
);
