import { settings } from '#/core/config/settings';
import { WebPage } from '#/platform/WebPage';

export const TermsAndCondition = () => <WebPage url={settings.termsAndConditionUrl} />;
