import { Contact, ContactField, ContactsSortOrder, requestPermissionsAsync } from 'expo-contacts';

export type Person = { id: string; name: string; numbers: string[] };

/** Everyone in the address book, by name; or why there is nobody to choose from. */
export async function readContacts(): Promise<Person[] | 'refused' | 'unavailable'> {
  if (!(await requestPermissionsAsync()).granted) return 'refused';
  const people = await Contact.getAllDetails([ContactField.FULL_NAME, ContactField.PHONES], {
    sortOrder: ContactsSortOrder.GivenName,
  });
  return people.map(({ id, fullName, phones }) => ({
    id,
    name: fullName ?? '',
    numbers: phones.flatMap(({ number }) => number ?? []),
  }));
}
