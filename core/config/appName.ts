/** The name under which the platform finds the app, and the one that it shows. */
export const appName = { name: 'quorvidesk', displayName: 'quorvidesk' };
