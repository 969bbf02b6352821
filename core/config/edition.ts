import { settings } from './settings';

const logos: Record<string, number> = { quorvi: require('#/assets/logo.png') };

/** The logo of this build's edition. */
export const AppLogo = { logo: logos[settings.ENV] ?? logos.quorvi! };

/** The map provider's key; it never reaches a log. */
export const GOOGLE_KEY = settings.GOOGLE_API_KEY;
