import { type ReactNode, useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, useWindowDimensions } from 'react-native';
import { toast } from '#/core/api/tell';
import { alertUser } from '#/core/dialogs';
import { log } from '#/core/log';
import { digitsIn } from '#/core/values/inputFilters';
import { removeCountryCode } from '#/core/values/phone';
import { type Person, readContacts } from '#/platform/contacts';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

const ROW = 60;
const withoutBlanks = (text: string) => text.replace(/\s/g, '');

/** A number is found as it is shown, in digits alone, and as the address book has it. */
function matching(people: Person[], search: string) {
  if (!search.trim()) return people;
  const name = search.toLowerCase();
  const number = withoutBlanks(search);
  return people.filter(
    person =>
      person.name.toLowerCase().includes(name) ||
      person.numbers.some(one => digitsIn(one).includes(number) || withoutBlanks(one).includes(number)),
  );
}

/** Lets the user take a number from the address book. Draw `sheet` anywhere on the screen. */
export function useContactPicker(onPick: (number: string, name: string) => void): {
  open: () => Promise<void>;
  sheet: ReactNode;
} {
  const [people, setPeople] = useState<Person[]>([]);
  const [isOpen, setIsOpen] = useState(false);

  async function open() {
    try {
      const found = await readContacts();
      if (found === 'unavailable') return toast('Contacts are not available in a browser. Please type the number.');
      if (found === 'refused') return void alertUser('Permission to access contacts is required.');
      setPeople(found);
      setIsOpen(true);
    } catch {
      log('the contacts could not be read');
      toast('The contacts could not be read. Please type the number.');
    }
  }

  const close = () => setIsOpen(false);
  const sheet = (
    <ContactSheet
      open={isOpen}
      people={people}
      onClose={close}
      onPick={person => {
        close();
        onPick(removeCountryCode(person.numbers[0]), person.name);
      }}
    />
  );
  return { open, sheet };
}

type SheetProps = { open: boolean; people: Person[]; onClose: () => void; onPick: (person: Person) => void };

function ContactSheet({ open, people, onClose, onPick }: SheetProps) {
  const { height } = useWindowDimensions();
  const [search, setSearch] = useState('');
  return (
    <CustomBottomSheet
      isVisible={open}
      toggleModal={onClose}
      title="Contacts"
      height={height * 0.8}
      searchBar
      searchValue={search}
      onSearch={setSearch}
      resetSearch={() => setSearch('')}
    >
      <FlatList
        data={matching(people, search)}
        keyExtractor={person => person.id}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={12}
        getItemLayout={(_, index) => ({ length: ROW, offset: ROW * index, index })}
        ListEmptyComponent={<Text style={[CommonStyles.regular, styles.empty]}>No Result found</Text>}
        renderItem={({ item }) => (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={item.name}
            onPress={() => {
              setSearch('');
              onPick(item);
            }}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <Text numberOfLines={1} style={CommonStyles.titleBold}>
              {item.name}
            </Text>
            <Text style={[CommonStyles.regular, styles.number]}>
              {removeCountryCode(item.numbers[0]) || 'No Number'}
            </Text>
          </Pressable>
        )}
      />
    </CustomBottomSheet>
  );
}

const styles = StyleSheet.create({
  row: { height: ROW, justifyContent: 'center', paddingHorizontal: 20 },
  pressed: { backgroundColor: colors.light_gray },
  number: { color: colors.textGray },
  empty: { padding: 28, textAlign: 'center', color: colors.textGray },
});
