import { useState } from 'react';
import { SectionList, StyleSheet, Text } from 'react-native';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { sameId } from '#/ui/choices/choices';
import { TickCard } from '#/ui/choices/TickRow';
import { Button } from '#/ui/controls/Button';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Screen } from '#/ui/page/Screen';
import { NoDataComponent } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type InstallerList, type RegisteredInstaller, sectionsOf } from './assignment';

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
        contentContainerStyle={CommonStyles.mainBody}
        ListEmptyComponent={<NoDataComponent />}
        renderSectionHeader={({ section }) => (
          <Text style={[CommonStyles.regularBold, styles.band]}>{section.title}</Text>
        )}
        renderItem={({ item }) => (
          <TickCard
            single
            title={item.installer_name}
            ticked={sameId(item.installer_id, selected?.installer_id)}
            onPress={() => setSelected(item)}
          />
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: 14, paddingVertical: 8, borderRadius: 8, backgroundColor: colors.inActiveBackground },
});
