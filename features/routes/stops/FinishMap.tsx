import { useQuery } from '@tanstack/react-query';
import { useId, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { queryClient } from '#/core/api/queryClient';
import { toast } from '#/core/api/tell';
import { noPosition } from '#/core/geo/noPosition';
import { placeIn } from '#/core/geo/placeIn';
import { showWayOnMap } from '#/core/navigation/links';
import type { ScreenProps } from '#/core/navigation/screens';
import { whileLoading } from '#/core/store/whileLoading';
import { asText, numberIn } from '#/core/values/conversions';
import { position } from '#/platform/position';
import { Button } from '#/ui/controls/Button';
import { Icon } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { Screen } from '#/ui/page/Screen';
import { TryAgainBar } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { useClose } from '#/ui/unsaved/useUnsavedWork';
import { type Pin, RoadMap } from '../RoadMap';
import { useDirections } from '../useDirections';
import { CommentSheet, useComment } from './CommentSheet';
import { useReportStop } from './useReportStop';

async function readPosition() {
  const here = await whileLoading(() => position({ timeLimit: 15_000, precise: true }));
  if (typeof here !== 'string') return here;
  toast(`Error: ${noPosition[here]}`);
  return null;
}

/** The way from the device to a stop, where the stop is reported reached or completed. */
export function FinishMap({ route }: ScreenProps<'FinishMap'>) {
  const { isFrom, latitudeEnd, longitudeEnd, endPoint, endAddress, distance, reasonsArray } = route.params;
  const stop = { latitude: asText(latitudeEnd), longitude: asText(longitudeEnd) };
  const here = useQuery({ queryKey: ['position', useId()], queryFn: readPosition }, queryClient).data ?? undefined;
  const { directions, problem, refused, askAgain } = useDirections(here && { origin: here, destination: stop });
  const comment = useComment(reasonsArray);
  const [commenting, setCommenting] = useState(false);
  const close = useClose();
  const report = useReportStop(isFrom === 1 ? 'reached' : 'completed');

  async function completeRouteApi() {
    const fields = {
      route_id: asText(route.params.route_id),
      project_lead_id: asText(route.params.projectLeadId),
      start_latitude: asText(here?.latitude),
      start_longitude: asText(here?.longitude),
      status: '3',
      remarks: comment.form.values.remarks,
      reason_id: comment.form.values.reason_id,
    };
    if (!(await report(fields, comment.files.toSend()))) return;
    setCommenting(false);
    close();
  }

  const pins: Pin[] = [
    { name: endPoint, address: endAddress, ...stop, color: 'red' },
    ...(here ? [{ name: 'Current Location', ...here, color: 'green' }] : []),
  ];

  const panel = (
    <>
      <View style={styles.row}>
        <View style={styles.stop}>
          <Text style={CommonStyles.extraLargeBold}>{endPoint}</Text>
          <View style={styles.row}>
            <Icon name="map-marker" size={20} />
            <Text style={[CommonStyles.regular, styles.address]}>{endAddress}</Text>
          </View>
        </View>
        <IconButton
          icon="navigation-variant"
          label="Navigate"
          size={30}
          color={colors.primary}
          onPress={() => void showWayOnMap(here, stop)}
        />
      </View>
      {isFrom === 1 ? (
        <Button title="Reached" onPress={completeRouteApi} />
      ) : (
        <Button title="Complete" onPress={() => setCommenting(true)} />
      )}
    </>
  );

  return (
    <Screen scroll={false} footer={panel}>
      {problem && !refused ? <TryAgainBar problem={problem} onPress={askAgain} /> : null}
      <RoadMap
        pins={pins}
        around={placeIn(latitudeEnd, longitudeEnd) ?? here}
        line={directions?.line}
        metres={numberIn(distance) ?? directions?.legs[0]?.metres}
        topInset={100}
      />
      <CommentSheet
        comment={comment}
        visible={commenting}
        onClose={() => setCommenting(false)}
        button="Complete Route"
        onSubmit={completeRouteApi}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  stop: { flex: 1, gap: 4, paddingBottom: 4 },
  address: { flex: 1, color: colors.textGray },
});
