// A browser has no address book for its pages.
export const readContacts = async () => 'unavailable' as const;
