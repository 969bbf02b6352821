import { Pressable, StyleSheet, Text, View } from 'react-native';
import { listOf, type ServerList } from '#/core/api/listOf';
import { openFile } from '#/core/files/documents';
import { translated } from '#/core/i18n/translate';
import { asText } from '#/core/values/conversions';
import type { Id } from '#/core/values/Id';
import { AddressLine } from '#/domain/places/AddressLine';
import { sheetHasClosed } from '#/platform/sheetHasClosed';
import { CallButton } from '#/ui/controls/CallButton';
import { RowMenu } from '#/ui/controls/RowMenu';
import { Card } from '#/ui/page/Card';
import { CommonStyles } from '#/ui/theme/CommonStyles';

export type ListedBuilding = {
  id: Id;
  building_id: Id;
  building_name?: string | null;
  contact_name?: string | null;
  survey_capacity?: number | string | null;
  surveyer_name?: string | null;
  address?: string | null;
  address1?: string | null;
  mobile?: string | null;
  /** Its reports. A title may be a key of the texts. */
  action?: ServerList<{ title?: string | null; url?: string | null }>;
};

type Props = {
  building: ListedBuilding;
  /** In kW, as it is to be shown; as it was sent when not given. */
  capacity?: string;
  onPress: () => void;
};

/** A surveyed building of a project, with its reports. */
export function BuildingCard({ building, capacity = asText(building.survey_capacity), onPress }: Props) {
  const { building_name, contact_name, surveyer_name, address, address1, mobile, action } = building;
  const reports = listOf(action).map(({ title, url }) => ({
    text: translated(title ?? ''),
    async onPress() {
      await sheetHasClosed(); // a small report is there before the menu has gone
      await openFile(url, 'site_survey.pdf');
    },
  }));
  return (
    <Card onPress={onPress} holdsButtons style={styles.card}>
      <View style={styles.heading}>
        <Pressable accessibilityRole="button" onPress={onPress} style={styles.name}>
          <Text style={CommonStyles.regularBold}>{building_name}</Text>
        </Pressable>
        <RowMenu of={building_name || 'the building'} items={reports} />
      </View>
      <Text style={[CommonStyles.regular, styles.facts]}>
        {`${asText(contact_name)} (${capacity} kW) - ${asText(surveyer_name)}`}
      </Text>
      <AddressLine address={address1 === 'undefined' ? '-' : address}>
        <CallButton phoneNumber={mobile} />
      </AddressLine>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 2, paddingBottom: 8, paddingRight: 2, gap: 2 },
  heading: { flexDirection: 'row' },
  facts: { paddingRight: 12 },
  name: { flex: 1, justifyContent: 'center' },
});
