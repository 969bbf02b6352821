import { useState } from 'react';
import { AddBuildingSheet, type BuildingToSurvey } from '#/domain/projects/AddBuildingSheet';
import { BuildingCard, type ListedBuilding } from '#/domain/projects/BuildingCard';
import type { StageScreenParams } from '#/domain/projects/StageScreenParams';

type Props = StageScreenParams<'projectId'> & { buildings: ListedBuilding[] };

/** The surveyed buildings. A tap on one asks which of its two surveys to open. */
export function Buildings({ buildings, projectId, permissions }: Props) {
  const [tapped, setTapped] = useState<BuildingToSurvey>();

  const edit = ({ building_id: buildingId, building_name: buildingName }: ListedBuilding) =>
    setTapped({ buildingId, projectId, permissions, buildingName, isFromAdd: false, isFromEdit: true });

  return (
    <>
      {buildings.map((building, index) => (
        <BuildingCard key={index} building={building} onPress={() => edit(building)} />
      ))}
      <AddBuildingSheet building={tapped} onClose={() => setTapped(undefined)} />
    </>
  );
}
