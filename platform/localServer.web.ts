// The local back end serves the page as well.
export const localServer = window.location.origin;
