import { useState } from 'react';
import { listOf } from '#/core/api/listOf';
import { openFile } from '#/core/files/documents';
import { translated } from '#/core/i18n/translate';
import { asText } from '#/core/values/conversions';
import { AddBuildingSheet } from '#/domain/projects/AddBuildingSheet';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';
import { CallButton } from '#/ui/controls/CallButton';
import { RowMenu } from '#/ui/controls/RowMenu';
import { Entry, Line } from './Entry';
import type { Building } from './record';

type Props = StageScreenParams<'projectId'> & { building: Building };

/** A surveyed building with its reports. A tap asks which of its two surveys to open. */
export function BuildingCard({ building, projectId, permissions }: Props) {
  const { building_id: buildingId, building_name, contact_name, survey_capacity, surveyer_name } = building;
  const [choosing, setChoosing] = useState(false);

  const toSurvey = {
    buildingId,
    projectId,
    permissions,
    buildingName: building_name,
    isFromAdd: false,
    isFromEdit: true,
  };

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
      <AddBuildingSheet building={choosing ? toSurvey : undefined} onClose={() => setChoosing(false)} />
    </>
  );
}
