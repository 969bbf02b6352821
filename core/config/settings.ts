import { localServer } from '#/platform/localServer';
import { localKeys } from './localBackend';

/**
 * Whether this build talks to the local back end. One for a real server lacks no key or address: see `app.config.ts`.
 */
export const usesLocalBackend = !process.env.EXPO_PUBLIC_BASE_URL;

// The build's settings. Each default serves the local back end; an environment variable of the
// name given here replaces it when the app is built. Expo writes `process.env.X` into the bundle
// only where it stands in full, hence one line each.
export const settings = {
  BASE_URL: process.env.EXPO_PUBLIC_BASE_URL || `${localServer}/admin`,
  WENU_BASE_URL: process.env.EXPO_PUBLIC_WENU_BASE_URL || `${localServer}/sales/admin`,
  webUrl: process.env.EXPO_PUBLIC_WEB_URL || `${localServer}/pages/transaction-charges/mobile`,
  termsAndConditionUrl: process.env.EXPO_PUBLIC_TERMS_URL || `${localServer}/pages/terms`,
  // For plants without an inverter link.
  monitoringUrl: process.env.EXPO_PUBLIC_MONITORING_URL || `${localServer}/pages/monitoring`,

  // The map provider's services: each address is followed directly by its query.
  googleDirection: process.env.EXPO_PUBLIC_DIRECTIONS_URL || `${localServer}/maps/api/directions/json?`,
  geocodingUrl: process.env.EXPO_PUBLIC_GEOCODING_URL || `${localServer}/maps/api/geocode/json?`,
  placesUrl: process.env.EXPO_PUBLIC_PLACES_URL || `${localServer}/maps/api/place/autocomplete/json?`,
  placeDetailsUrl: process.env.EXPO_PUBLIC_PLACE_DETAILS_URL || `${localServer}/maps/api/place/details/json?`,
  mapTilesUrl: process.env.EXPO_PUBLIC_MAP_TILES_URL || `${localServer}/tiles/{style}/{z}/{x}/{y}.svg`,
  // The map provider's web site, where places and ways open outside the app.
  mapSiteUrl: process.env.EXPO_PUBLIC_MAP_SITE_URL || `${localServer}/maps`,
  storeLookupUrl: process.env.EXPO_PUBLIC_STORE_LOOKUP_URL || `${localServer}/store/lookup?`,

  // Knows the districts and talukas for "Customer Lead". Without it that form offers none.
  PLACE_LOOKUP_URL: process.env.EXPO_PUBLIC_PLACE_LOOKUP_URL || (usesLocalBackend ? `${localServer}/places` : ''),

  SIGNING_KEY: process.env.EXPO_PUBLIC_SIGNING_KEY || localKeys.signing,
  MERCHANT_KEY: process.env.EXPO_PUBLIC_MERCHANT_KEY || localKeys.merchant,
  GOOGLE_API_KEY: process.env.EXPO_PUBLIC_GOOGLE_API_KEY || localKeys.map,

  // The text by which Android recognises the messages that carry this app's one-time passwords.
  // It follows from the package name and the signing certificate, so each build has its own.
  SMS_HASH: process.env.EXPO_PUBLIC_SMS_HASH || '',

  ENV: process.env.EXPO_PUBLIC_ENV || 'quorvi',
  primary: process.env.EXPO_PUBLIC_PRIMARY || '#0B6E4F',
  buttonBgDisableColor: process.env.EXPO_PUBLIC_BUTTON_BG_DISABLE_COLOR || '#E0E0E0',
  windowBackground: process.env.EXPO_PUBLIC_WINDOW_BACKGROUND || '#F5F5F5',

  ANDROID_APP_URL: process.env.EXPO_PUBLIC_ANDROID_APP_URL || `${localServer}/store/android`,
  IOS_APP_URL: process.env.EXPO_PUBLIC_IOS_APP_URL || `${localServer}/store/ios`,
  EMAIL: process.env.EXPO_PUBLIC_EMAIL || 'support@quorvidesk.example',
  MOBILE: process.env.EXPO_PUBLIC_MOBILE || (usesLocalBackend ? '+91 00000 00000' : ''),

  // Branding texts of the first screens; an empty one hides its line.
  quorviSolar: process.env.EXPO_PUBLIC_QUORVI_SOLAR ?? 'Quorvi Solar',
  brandMotto: process.env.EXPO_PUBLIC_BRAND_MOTTO ?? 'From Roof to Grid',
  splashLine: process.env.EXPO_PUBLIC_SPLASH_LINE ?? 'One app for the whole solar project',
  salesOperations: process.env.EXPO_PUBLIC_SALES_OPERATIONS ?? 'Leads · surveys · projects · service',
  ExperienceOfQuorviApp: process.env.EXPO_PUBLIC_EXPERIENCE_OF_QUORVI_APP,
};
