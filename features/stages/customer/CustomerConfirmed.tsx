import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { ProjectTitle } from '#/domain/projects/ProjectTitle';
import { Tick } from '#/ui/choices/Tick';
import { CallButton } from '#/ui/controls/CallButton';
import { Icon } from '#/ui/controls/Icon';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { type CustomerContact, useContact } from './contact';

/** The customer of a project, to read and to call. */
export function CustomerConfirmed({ route }: ScreenProps<'CustomerConfirmed'>) {
  const contact = useContact(route.params.PROJECT_ID);
  return (
    <Screen>
      <Loaded from={contact}>{({ result }) => <CustomerCard contact={result || {}} />}</Loaded>
    </Screen>
  );
}

function CustomerCard({ contact }: { contact: CustomerContact }) {
  const { id, name, capacity, address, city, state, country, pincode, mobile } = contact;
  return (
    <Card style={styles.card}>
      <View style={styles.tick}>
        <Tick ticked />
      </View>
      <ProjectTitle name={name} capacity={`(${asText(capacity)})`} id={id} />
      <View style={styles.row}>
        <Icon name="map-marker-outline" size={20} />
        <Text style={[CommonStyles.regular, styles.text]}>
          {[address, city, state, country, pincode].map(asText).join(', ')}
        </Text>
      </View>
      <View style={styles.row}>
        <Icon name="cellphone" size={20} />
        <Text style={[CommonStyles.regular, styles.text]}>{mobile}</Text>
        <CallButton phoneNumber={asText(mobile)} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, marginTop: 4, paddingTop: 18 },
  tick: { position: 'absolute', top: -8, left: -8, borderRadius: 12, backgroundColor: colors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
});
