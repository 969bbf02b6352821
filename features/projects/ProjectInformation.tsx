/*
 * Shows the facts that the server lists about a project, one divided row each, under the labels
 * the server sends. The loaded list is drawn in order, and Fact picks the form of each value from
 * its label and text. An empty list gives the no-data view instead of an empty card.
 */
import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import { openWebPage } from '#/core/navigation/links';
import type { ScreenProps } from '#/core/navigation/screens';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { Loaded, NoDataComponent } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { linkIn } from './linkIn';

/** A fact of the project under the server's own label. Two labels bring more than a text. */
type Row = { key: string; text?: string };

export function ProjectInformation({ route }: ScreenProps<'ProjectInformation'>) {
  const facts = useServerRecord<{ result?: Row[] }>(
    'projectInformation',
    { project_id: String(route.params.projectId) },
    { isList: true },
  );
  return (
    <Screen>
      <Loaded from={facts}>
        {({ result }) =>
          listOf(result).length ? (
            <Card>
              {listOf(result).map((row, index) => (
                <View key={index} style={index > 0 && styles.divided}>
                  <DetailRow label={row.key} value={<Fact row={row} />} />
                </View>
              ))}
            </Card>
          ) : (
            <NoDataComponent />
          )
        }
      </Loaded>
    </Screen>
  );
}

/**
 * The order of the checks matters: an empty text or "-" ends as a dash first, so neither the image
 * nor linkIn is handed a missing value. The two special labels are compared literally, so a label
 * the server words differently is shown as plain text.
 */
function Fact({ row: { key, text } }: { row: Row }) {
  if (!text || text === '-') return <Text style={CommonStyles.regular}>-</Text>;
  if (key === 'Consumer Photo') return <CustomImageComponent source={text} label={key} style={styles.photo} />;
  if (key !== 'Geo Location') return <Text style={CommonStyles.regular}>{text}</Text>;
  // A place without an anchor, such as " 12.3, 76.6 ", yields the trimmed label and no url, and
  // then the text gets no press handler.
  const { url, label } = linkIn(text);
  return (
    <Text
      accessibilityRole="link"
      onPress={url ? () => openWebPage(url) : undefined}
      style={[CommonStyles.regular, styles.link]}
    >
      {label}
    </Text>
  );
}

/**
 * The link's padding of 10 and margin of -10 cancel out, which gives the finger a taller target
 * without making the row higher.
 */
const styles = StyleSheet.create({
  divided: { borderTopWidth: 1, borderTopColor: colors.light_gray, marginTop: 6, paddingTop: 6 },
  photo: { width: 100, height: 50 },
  link: { color: colors.primary, textDecorationLine: 'underline', paddingVertical: 10, marginVertical: -10 },
});
