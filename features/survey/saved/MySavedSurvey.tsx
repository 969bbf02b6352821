import { FlatList, StyleSheet, Text, View } from 'react-native';
import { tell } from '#/core/api/tell';
import { call } from '#/core/navigation/links';
import { push } from '#/core/navigation/navigation';
import { AddressLine } from '#/domain/places/AddressLine';
import { Button } from '#/ui/controls/Button';
import { IconButton } from '#/ui/controls/IconButton';
import { EditButton } from '#/ui/controls/rowButtons';
import { Card } from '#/ui/page/Card';
import { Screen } from '#/ui/page/Screen';
import { Loaded, NoDataComponent } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { fetchUnfinishedSurveys } from './leftSurveys';
import { fetchQuickSiteSurveyData, type OfflineSurveyRow, type UnfinishedSurvey } from './store';
import { uploadOffline } from './uploadOffline';
import { useStored } from './useStored';

const fetchAll = async () => ({ saved: await fetchQuickSiteSurveyData(), unfinished: await fetchUnfinishedSurveys() });

/** The surveys that wait on the device, or whose photos do, and those that still lack their customer. */
export function MySavedSurvey() {
  const surveys = useStored(fetchAll);

  async function save() {
    const outcome = await uploadOffline();
    await surveys.reload();
    if (outcome) tell(outcome, { ok: 'The survey has been uploaded.' });
  }

  return (
    <Screen scroll={false} footer={<Button title="Save" disabled={!surveys.reply?.saved.length} onPress={save} />}>
      <Loaded from={surveys}>
        {({ saved, unfinished }) => (
          <FlatList
            data={[...unfinished, ...saved]}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) =>
              'buildings' in item ? <UnfinishedCard survey={item} /> : <SurveyCard survey={item} />
            }
            ListEmptyComponent={<NoDataComponent />}
            contentContainerStyle={styles.list}
          />
        )}
      </Loaded>
    </Screen>
  );
}

function UnfinishedCard({ survey: { offlineProjectId, buildings } }: { survey: UnfinishedSurvey }) {
  const names = buildings.map(({ building }) => building.buildingName).join(', ');
  const time = buildings.at(-1)?.building.storedOn;
  return (
    <Card style={styles.unfinished}>
      <View style={styles.names}>
        <Text style={CommonStyles.titleBold}>{names}</Text>
        <Text style={CommonStyles.regular}>{`Unfinished survey of ${time}`}</Text>
      </View>
      <EditButton
        label={`Edit ${names}`}
        color={colors.primary}
        onPress={() => push('SiteSurveyCustomerDetails', { projectID: offlineProjectId })}
      />
    </Card>
  );
}

function SurveyCard({ survey: { customerName, address, mobileNumber, photosLeft } }: { survey: OfflineSurveyRow }) {
  return (
    <Card style={styles.card}>
      <Text style={CommonStyles.titleBold}>{customerName}</Text>
      {address !== '' && <AddressLine address={address} />}
      {photosLeft > 0 && (
        <Text style={[CommonStyles.regular, styles.left]}>
          {`Survey uploaded. ${photosLeft === 1 ? '1 photo is' : `${photosLeft} photos are`} still to be sent.`}
        </Text>
      )}
      <View style={styles.phone}>
        <Text style={CommonStyles.regular}>{mobileNumber}</Text>
        <IconButton
          icon="phone"
          label={`Call ${customerName}`}
          color={colors.colorGreen}
          onPress={() => void call(mobileNumber, 'Phone number not found')}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, padding: 16, gap: 12 },
  card: { gap: 6, paddingBottom: 2 },
  unfinished: { flexDirection: 'row', alignItems: 'center', paddingRight: 6 },
  names: { flex: 1, gap: 6 },
  left: { color: colors.errorText },
  phone: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginRight: -8 },
});
