/** What screens threw while drawing. The app shows a page in their place; the harness fails the test with them. */
export const crashes: Error[] = [];
