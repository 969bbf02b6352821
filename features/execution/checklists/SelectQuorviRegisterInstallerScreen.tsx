import { useState } from 'react';
import { SectionList, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { sameId } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Screen } from '#/ui/page/Screen';
import { NoDataComponent } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type InstallerList, type RegisteredInstaller, sectionsOf } from './assignment';
import { TickRow } from './TickRow';

function sectionsMatching(installers: InstallerList, search: string) {
  const wanted = search.trim().toLowerCase();
  const matches = ({ installer_name }: RegisteredInstaller) => asText(installer_name).toLowerCase().includes(wanted);
  return sectionsOf(installers)
    .map(({ title, data }) => ({ title, data: data.filter(matches) }))
    .filter(({ data }) => !wanted || data.length > 0);
}

/** Chooses one of the registered installers. "Select" without one hands back none. */
export function SelectQuorviRegisterInstallerScreen({
  route,
  navigation,
}: ScreenProps<'SelectQuorviRegisterInstallerScreen'>) {
  const { installerList, onGoBack } = route.params;
  const [search, setSearch] = useState('');
  const [selected, setSelected] = useState<RegisteredInstaller>();

  function select() {
    onGoBack(selected);
    navigation.goBack();
  }

  return (
    <Screen scroll={false} footer={<Button title="Select" onPress={select} />}>
      <SearchBarComponent searchValue={search} onSearch={setSearch} />
      <SectionList
        sections={sectionsMatching(installerList, search)}
        keyExtractor={({ installer_id }) => String(installer_id)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        ListEmptyComponent={<NoDataComponent />}
        renderSectionHeader={({ section }) => (
          <Text style={[CommonStyles.regularBold, styles.band]}>{section.title}</Text>
        )}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <TickRow
              role="radio"
              name={item.installer_name}
              ticked={sameId(item.installer_id, selected?.installer_id)}
              onPress={() => setSelected(item)}
            />
          </View>
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingTop: 12 },
  band: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: colors.grey },
  row: { paddingHorizontal: 12, backgroundColor: colors.white },
});
