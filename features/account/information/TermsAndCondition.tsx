import { settings } from '#/core/settings';
import { WebPage } from '#/platform/WebPage';

export const TermsAndCondition = () => <WebPage url={settings.termsAndConditionUrl} />;
