import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { fileOnServer } from '#/core/files/fileRecord';
import { keepOnly, openByName } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asNumber } from '#/core/values/conversions';
import { axisOf, monthPoints, yearPoints } from '#/domain/estimates/chartPoints';
import { AddImage } from '#/ui/attachments/AddImage';
import { BarChart } from '#/ui/charts/BarChart';
import type { ChartProps } from '#/ui/charts/Chart';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { choiceOf, choicesFrom } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { Slider } from '#/ui/controls/Slider';
import { ReadOnly } from '#/ui/form/ReadOnly';
import { Card } from '#/ui/page/Card';
import { FigureRow } from '#/ui/page/FigureRow';
import { Screen } from '#/ui/page/Screen';
import { Loaded, NoDataComponent } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { useBuildingList } from './buildingList';
import { type DetailReply, figuresOf, withTrial } from './surveyDetail';

/** What the server makes of a building's survey, with a slider to try another capacity. */
export function SiteSurveySummary({ route }: ScreenProps<'SiteSurveySummary'>) {
  const { projectId, permissions, ShowButton, buildingId } = route.params;
  const list = useBuildingList(projectId);
  const [picked, setPicked] = useState(buildingId);
  const buildings = choicesFrom(list.reply?.result?.buildingList, 'building_id', 'building_name');
  const building = choiceOf(buildings, picked) ?? buildings[0];

  // Back doesn't lead into the pages of the survey again.
  useEffect(() => keepOnly('SiteSurveySummary', 'SiteSurvey', 'ProjectDashBoard', 'ProjectsListScreen'), []);
  const finish = () => openByName('SiteSurvey', { projectId, permissions });

  return (
    <Screen footer={ShowButton === '1' && <Button title="Finish" onPress={finish} />}>
      <Loaded from={list}>
        {() =>
          building ? (
            <>
              <Card>
                <ChoiceField
                  label="Building"
                  title="Select"
                  choices={buildings}
                  value={building.id}
                  onChange={setPicked}
                />
              </Card>
              <BuildingResult key={building.id} proj_id={String(projectId)} building_id={building.id} />
            </>
          ) : (
            <NoDataComponent />
          )
        }
      </Loaded>
    </Screen>
  );
}

function BuildingResult(building: { proj_id: string; building_id: string }) {
  const detail = useServerRecord<DetailReply>('getSurveyDetail', building);
  const [trying, setTrying] = useState<number>();

  async function tryCapacity(capacity: number) {
    setTrying(capacity);
    const outcome = await send<DetailReply>('getSurveyDetail', { ...building, user_capacity: capacity.toFixed(2) });
    if (tell(outcome, { ok: null })) detail.change(former => withTrial(former, outcome.reply));
    setTrying(undefined);
  }

  return (
    <Loaded from={detail}>
      {reply => {
        const { capacity, highcapacity, monthArr_FE, yearArr_FE, photos } = reply.result || {};
        return (
          <>
            <Card>
              {figuresOf(reply).map(([label, value]) => (
                <FigureRow key={label} label={label} value={value} />
              ))}
            </Card>
            {asNumber(highcapacity) > 1 && (
              <Card>
                <Slider
                  label="Capacity"
                  value={trying ?? asNumber(capacity)}
                  min={1}
                  max={asNumber(highcapacity)}
                  step={1}
                  onRelease={chosen => void tryCapacity(chosen)}
                />
              </Card>
            )}
            <Bars
              name="Monthly Generation"
              unit="kWh"
              caption="Months"
              points={monthPoints(monthArr_FE)}
              labelEvery={2}
            />
            <Bars name="Yearly Generation" unit="Rs." caption="Year" points={yearPoints(yearArr_FE)} labelEvery={4} />
            <Card>
              <ReadOnly>
                <AddImage
                  name="Show Images"
                  files={listOf(photos).flatMap(({ photo }) => (photo ? fileOnServer(photo) : []))}
                />
              </ReadOnly>
            </Card>
          </>
        );
      }}
    </Loaded>
  );
}

const Bars = (chart: ChartProps) => (
  <Card>
    <Text style={[CommonStyles.small, styles.unit]}>{chart.unit}</Text>
    <BarChart {...chart} {...axisOf(chart.points, 10)} />
  </Card>
);

const styles = StyleSheet.create({ unit: { position: 'absolute', top: 14, left: 14, color: colors.textGray } });
