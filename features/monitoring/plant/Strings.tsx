import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import type { ServerRecord } from '#/core/api/useServerRecord';
import { asText } from '#/core/values/conversions';
import { Card } from '#/ui/page/Card';
import { Loaded, NoDataComponent } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { StringData } from './records';

/** A plant's strings side by side, under the server's scale of power. */
export const Strings = ({ from }: { from: ServerRecord<{ data?: StringData }> }) => (
  <Card style={styles.card}>
    <Loaded from={from}>
      {({ data }) =>
        data && listOf(data.string_data).length ? (
          <>
            <Legend data={data} />
            <Columns strings={data.string_data} />
          </>
        ) : (
          <NoDataComponent />
        )
      }
    </Loaded>
  </Card>
);

const Legend = ({ data }: { data: StringData }) => (
  <View style={styles.legend}>
    <Text style={CommonStyles.small}>{asText(data.min_power)}</Text>
    <View style={styles.scale}>
      {Object.entries(data.power_color || {}).map(([key, color]) => (
        <View key={key} style={[styles.shade, { backgroundColor: color || undefined }]} />
      ))}
    </View>
    <Text style={CommonStyles.small}>{asText(data.max_power)}</Text>
  </View>
);

const Columns = ({ strings }: { strings: StringData['string_data'] }) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strings}>
    {listOf(strings).map(({ title, values }, column) => (
      <View key={column} style={styles.string}>
        <Text style={[CommonStyles.regularBold, styles.title]}>{asText(title)}</Text>
        {listOf(values).map((value, row) => (
          <View key={row} style={styles.box}>
            <View style={styles.wire} />
            <Text style={[CommonStyles.regularBold, styles.value]}>{asText(value)}</Text>
          </View>
        ))}
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  card: { gap: 16 },
  legend: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  scale: { flexDirection: 'row', flexShrink: 1 },
  shade: { width: 30, height: 10, flexShrink: 1 },
  strings: { flexGrow: 1, justifyContent: 'center', gap: 20 },
  string: { width: 100, minHeight: 200, gap: 4 },
  title: { textAlign: 'center' },
  box: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.black,
    backgroundColor: colors.colorBlue,
  },
  wire: { position: 'absolute', top: 0, bottom: 0, width: 1.5, backgroundColor: colors.black },
  value: { color: colors.white, backgroundColor: colors.colorBlue }, // the wire doesn't run through the digits
});
