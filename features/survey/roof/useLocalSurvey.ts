import { useMemo, useRef, useState } from 'react';
import { useOnReturn } from '#/core/api/useOnReturn';
import { useLeavingSurvey } from '../saved/leftSurveys';
import { fetchBuildingDataByProjectId } from '../saved/store';
import { useSurveyEnd } from '../saved/surveyEnd';
import { useStored } from '../saved/useStored';
import type { OtherBuilding } from './buildingDetail';

type Turns = {
  /** The roof that was drawn is stored, and the next one may be. */
  onNextBuilding: () => void;
  /** The survey is saved or accepted, and another one may begin. */
  onEnd: () => void;
};

/** The quick survey that a map is working on: its local id (0 before the first "+") and the roofs that it has. */
export function useLocalSurvey({ onNextBuilding, onEnd }: Turns) {
  const [id, setId] = useState(0);
  const [savedId, setSavedId] = useState(0);
  const lastStored = useRef(0); // also of a survey with one building, which never comes back here
  const roofIsStored = useRef(false); // the one that is on the map
  const stored = useStored(async () => (id ? fetchBuildingDataByProjectId(id) : []), id);
  const roofs = useMemo(
    () => (stored.reply ?? []).map(({ building }): OtherBuilding => ({ points: building.polygonCoordinates ?? [] })),
    [stored.reply],
  );

  useLeavingSurvey(id);
  useOnReturn(() => {
    if (id && roofIsStored.current) onNextBuilding();
    roofIsStored.current = false;
  });
  useSurveyEnd(ended => {
    if (ended !== String(lastStored.current)) return;
    setSavedId(lastStored.current);
    setId(0);
    onEnd();
  });

  return {
    id,
    isUnsaved: id !== 0 && id !== savedId,
    roofs,
    stored,
    onStored(surveyId: number) {
      lastStored.current = surveyId;
      roofIsStored.current = true;
    },
    onGoBack(surveyId: number) {
      setId(surveyId);
      onNextBuilding();
    },
  };
}
