import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { openFile } from '#/core/files/documents';
import { translated } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { asText } from '#/core/values/conversions';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { Button } from '#/ui/controls/Button';
import { CallButton } from '#/ui/controls/CallButton';
import { RowMenu } from '#/ui/controls/RowMenu';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { Entry, Line } from './Entry';
import type { Building } from './record';

type Props = StageScreenParams<'projectId'> & { building: Building };

/** A surveyed building with its reports. A tap asks which of its two surveys to open. */
export function BuildingCard({ building, projectId, permissions }: Props) {
  const { building_id: buildingId, building_name, contact_name, survey_capacity, surveyer_name } = building;
  const [choosing, setChoosing] = useState(false);

  function openQuickSurvey() {
    setChoosing(false);
    push('GetAreaScreen', {
      buildingId,
      projectId,
      permissions,
      buildingName: building_name,
      isFromAdd: false,
      isFromEdit: true,
    });
  }

  function openDetailedSurvey() {
    setChoosing(false);
    push('SiteSurveyStep1Customer', { buildingId, projectId, permissions });
  }

  const reports = listOf(building.action).map(({ title, url }) => ({
    text: translated(title ?? ''),
    onPress: () => openFile(url, 'site_survey.pdf'),
  }));

  return (
    <>
      <Entry
        title={building_name}
        corner={<RowMenu of={building_name || 'the building'} items={reports} />}
        onPress={() => setChoosing(true)}
      >
        <Line text={`${asText(contact_name)} (${asText(survey_capacity)} kW) - ${asText(surveyer_name)}`} />
        <Line
          icon="map-marker-outline"
          text={building.address1 === 'undefined' ? '-' : building.address}
          lines={2}
          end={<CallButton phoneNumber={building.mobile} />}
        />
      </Entry>
      <CustomBottomSheet isVisible={choosing} toggleModal={() => setChoosing(false)} title="Add Building By">
        <View style={styles.choices}>
          <Button title="Quick Site Survey" look="quiet" onPress={openQuickSurvey} />
          <Button title="Detailed Site Survey" look="quiet" onPress={openDetailedSurvey} />
        </View>
      </CustomBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({ choices: { padding: 20, gap: 12 } });
