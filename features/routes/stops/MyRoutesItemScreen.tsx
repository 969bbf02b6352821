import { Fragment, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isOne } from '#/core/api/flags';
import { listOf } from '#/core/api/listOf';
import { send } from '#/core/api/send';
import { tell } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { push } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { asText } from '#/core/values/conversions';
import type { Loose } from '#/core/values/Loose';
import { Button } from '#/ui/controls/Button';
import { Icon } from '#/ui/controls/Icon';
import { Card } from '#/ui/page/Card';
import { DetailRow } from '#/ui/page/DetailRow';
import { Screen } from '#/ui/page/Screen';
import { SideBySide } from '#/ui/page/SideBySide';
import { Loaded } from '#/ui/page/states';
import { useHeader } from '#/ui/page/useHeader';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import type { RouteDetail, RouteEndpoint, RouteStop } from '../routeDetail';
import { EditComment } from './EditComment';
import { StopCard } from './StopCard';

/** A route from its start to its end, where its stops are worked one at a time. */
export function MyRoutesItemScreen({ route }: ScreenProps<'MyRoutesItemScreen'>) {
  const { route_id, coworker_id, reasonsArray, projectName } = route.params;
  const record = useServerRecord<{ result?: RouteDetail }>(
    'routeDetail',
    { route_id: asText(route_id) },
    { onFocus: true },
  );
  const [edited, handleEdit] = useState<RouteStop>();
  useHeader({ title: projectName });

  const detail: RouteDetail = record.reply?.result || {};
  const [start, end] = listOf(detail.start_end_points);
  // "Reached" and "Complete" are the same request: sent for a state that is over, it would complete the stop unasked.
  const stale = record.loading || record.problem !== undefined;

  async function clickStart({ project_lead_id, latitude, longitude }: RouteStop) {
    const outcome = await send('startRoute', {
      route_id: asText(route_id),
      project_lead_id: asText(project_lead_id),
      start_latitude: asText(latitude),
      start_longitude: asText(longitude),
    });
    tell(outcome);
    await record.reload(); // also without a yes: the stop may be started all the same
  }

  const openMap = (isFrom: 1 | 2) => (stop: RouteStop) =>
    push('FinishMap', {
      isFrom,
      longitudeEnd: stop.longitude,
      latitudeEnd: stop.latitude,
      endAddress: asText(stop.address),
      endPoint: asText(stop.name),
      reasonsArray,
      route_id,
      projectLeadId: stop.project_lead_id,
    });

  const actions = { Start: clickStart, Resume: openMap(1), Finish: openMap(2), Edit: handleEdit };
  const reorganize = () => push('AddRoute', { routeDetailData: detail, route_id, coworker_id });

  const totals = (
    <>
      <SideBySide>
        <Figure label="Total Distance" value={detail.total_distance} />
        <Figure label="Total Time" value={detail.total_duration} />
      </SideBySide>
      {isOne(detail.is_recalculate) && <Button title="Re-Organize" disabled={stale} onPress={reorganize} />}
    </>
  );

  return (
    <Screen scroll={false}>
      <Loaded from={record}>
        {() => (
          <Screen footer={totals}>
            <PointCard point={start} />
            <Leg from={start} />
            {listOf(detail.projects_lead).map(stop => (
              <Fragment key={stop.id}>
                <StopCard stop={stop} stale={stale} actions={actions} />
                <Leg from={stop} />
              </Fragment>
            ))}
            <PointCard point={end} />
          </Screen>
        )}
      </Loaded>
      {edited && (
        <EditComment
          routeId={route_id}
          stop={edited}
          reasons={reasonsArray}
          onClose={() => handleEdit(undefined)}
          onSaved={record.reload}
        />
      )}
    </Screen>
  );
}

const PointCard = ({ point }: { point: RouteEndpoint | undefined }) => (
  <Card style={styles.point}>
    <Text style={CommonStyles.titleBold}>{point ? point.name : 'No Name Available'}</Text>
    <DetailRow label="Address" value={point ? point.address : 'No Address Available'} />
  </Card>
);

/** The way from a place to the next. */
const Leg = ({ from }: { from: RouteEndpoint | undefined }) => (
  <View style={styles.leg}>
    <Icon name="dots-vertical" />
    <Figure label="Distance" value={from ? from.distanceToNext : '-'} />
    <Figure label="Travel Time" value={from ? from.durationToNextweb : '-'} />
  </View>
);

const Figure = ({ label, value }: { label: string; value: Loose }) => (
  <View style={styles.figure}>
    <Text style={[CommonStyles.small, styles.label]}>{label}</Text>
    <Text style={CommonStyles.regularBold}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  point: { gap: 6 },
  leg: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 8 },
  figure: { flexGrow: 1, alignItems: 'center', gap: 2 },
  label: { color: colors.textGray },
});
