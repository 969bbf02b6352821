import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { ServerList } from '#/core/api/listOf';
import { useServerRecord } from '#/core/api/useServerRecord';
import { viewFile } from '#/core/files/documents';
import { fileOnServer, isPicture } from '#/core/files/fileRecord';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import { Icon } from '#/ui/controls/Icon';
import { DetailRows } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { Section } from '#/ui/page/Section';
import { Loaded, NoDataComponent } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { CustomImageComponent } from '#/ui/viewers/CustomImageComponent';
import { type ApplyOnlineDetails, type ApplyOnlineDocument, cardsOf, documentsOf } from './details';

type Application = {
  applyOnlinesData?: ApplyOnlineDetails;
  applyOnlinesDataDocList?: ServerList<ApplyOnlineDocument>;
};

/** One application for a subsidy with its documents, to read. */
export function MyApplicationDetails({ route }: ScreenProps<'MyApplicationDetails'>) {
  const application = useServerRecord<{ result?: Application }>(
    'viewApi',
    { application_form_id: asText(route.params.applicationId) },
    { okWhen: 'result' },
  );
  return (
    <Screen>
      <Loaded from={application}>
        {({ result }) => {
          const details = result?.applyOnlinesData || {};
          return (
            <>
              {cardsOf(details).map(({ title, rows }) => (
                <Section key={title} title={title}>
                  <DetailRows even rows={rows} />
                </Section>
              ))}
              <Section title="Attached Document">
                <Documents documents={documentsOf(details, result?.applyOnlinesDataDocList)} />
              </Section>
            </>
          );
        }}
      </Loaded>
    </Screen>
  );
}

function Documents({ documents }: { documents: ApplyOnlineDocument[] }) {
  if (!documents.length) return <NoDataComponent />;
  const files = documents.map(({ file_name }) => fileOnServer(file_name));
  return (
    <ScrollView horizontal contentContainerStyle={styles.tiles}>
      {files.map((file, index) => (
        <Pressable
          key={index}
          accessibilityRole="button"
          onPress={() => void viewFile(file, files)}
          style={styles.tile}
        >
          {isPicture(file) ? (
            <CustomImageComponent source={file} fit="cover" style={styles.thumbnail} />
          ) : (
            <View style={styles.thumbnail}>
              <Icon name="file-pdf-box" size={64} color={colors.errorText} />
            </View>
          )}
          <Text style={[CommonStyles.small, styles.title]}>{documents[index]!.title}</Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: 12, paddingBottom: 8 },
  tile: { width: 100, gap: 6 },
  thumbnail: { width: 100, height: 80, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  title: { textAlign: 'center' },
});
