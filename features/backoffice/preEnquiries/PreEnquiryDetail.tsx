import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import type { Loose } from '#/core/values/Loose';
import { CallButton } from '#/ui/controls/CallButton';
import { EmailButton } from '#/ui/controls/EmailButton';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { TryAgainBar } from '#/ui/page/states';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { Footnote } from '../Footnote';
import { TopLine } from '../TopLine';
import { type PreEnquiry, usePreEnquiry } from './preEnquiry';

const orDash = (value: Loose) => asText(value) || '-';

const factsOf = (row: PreEnquiry): [label: string, value: Loose, button?: ReactNode][] => [
  ['Contact Person', row.contact_person],
  ['Phone Number', row.mobile, <CallButton key="call" phoneNumber={asText(row.mobile)} />],
  ['Email Address', row.email, <EmailButton key="write" email={asText(row.email)} />],
  ['GST NO', row.gst],
  ['State', row.state_name],
  ['City', row.city_name],
  ['Pincode', row.pincode],
  ['Contact Address', row.address],
  ['Remarks', row.remarks],
];

/** A row of the list in full. Only the id is the server's word of now. */
export function PreEnquiryDetail({ route }: ScreenProps<'PreEnquiryDetail'>) {
  const row = route.params.enquiryData;
  const details = usePreEnquiry(asText(row.id));
  return (
    <Screen>
      {details.problem ? <TryAgainBar problem={details.problem} onPress={details.reload} /> : null}
      <Card style={styles.card}>
        <TopLine texts={[`ID: ${asText(details.reply?.id)}`]} />
        {factsOf(row).map(([label, value, button]) => (
          <DetailRow
            key={label}
            label={label}
            value={
              <View style={styles.value}>
                <Text style={[CommonStyles.regular, styles.text]}>{orDash(value)}</Text>
                {button && <View style={styles.button}>{button}</View>}
              </View>
            }
          />
        ))}
        <Footnote left={`Created By ${orDash(row.created_by_name)}`} right={`Modified On ${orDash(row.modified)}`} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { gap: 18 },
  value: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, minWidth: 0 },
  button: { marginVertical: -13, marginRight: -8 }, // a finger's height that takes no more room than its line
});
