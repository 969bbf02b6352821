/*
 * Loads a stored project and lets the user sketch roofs over a satellite map, with sheets for the
 * values of the design. Taps and drags go through the pure functions of the sketch module, each
 * giving a new sketch that is held in one state; markers, roofs and lines are derived from it on
 * every render. Closing an outline turns it into a roof and leads on to the azimuth sheet. The
 * angle between two picked corners goes into the design form, and from there into the pill above
 * the tool bar.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toast } from '#/core/api/tell';
import { useServerRecord } from '#/core/api/useServerRecord';
import { calculateBearing } from '#/core/geo/geodesy';
import { today } from '#/core/values/dates';
import type { Id } from '#/core/values/Id';
import { useForm } from '#/ui/form/useForm';
import { type MapMarker, MapView, type Place } from '#/ui/map/MapView';
import { Screen } from '#/ui/page/Screen';
import { Loaded } from '#/ui/page/states';
import { TwoCornerIcon } from '#/ui/page/TwoCornerIcon';
import { useHeader } from '#/ui/page/useHeader';
import { colors } from '#/ui/theme/colors';
import { defaultInputs } from '../design/inputs';
import { canClose, type Handle, midpointsOf, moveHandle, toggleHandle } from '../design/outline';
import { emptyPlan } from '../design/plan';
import type { ShadowProjectData } from '../design/record';
import { AzimuthAngle } from '../map/AzimuthAngle';
import { handlesOf, lineOf, looks } from '../map/handles';
import { ToolBar, type ToolBarItem } from '../map/ToolBar';
import { useCamera } from '../map/useCamera';
import { WindowRow } from '../map/WindowRow';
import { DesignSheets, type Sheet } from '../sheets/DesignSheets';
import { WorkAreaSheet } from '../sheets/WorkAreaSheet';
import { useDevicePosition } from '../useDevicePosition';
import * as step from './sketch';

/**
 * The earlier, smaller form of the screen: roofs and the sheets, without shadows, layout or saving. It has no route.
 */
export function ShadowAnalysis({ route }: { route: { params: { PROJECT_ID: Id } } }) {
  const record = useServerRecord<{ result?: ShadowProjectData | null }>('sunAnalyzerGetProjectData', {
    project_id: String(route.params.PROJECT_ID),
  });
  const devicePosition = useDevicePosition();
  return (
    <Screen scroll={false}>
      <Loaded from={record}>
        {({ result }) => <Sketcher stored={step.valuesIn(result)} devicePosition={devicePosition} />}
      </Loaded>
    </Screen>
  );
}

type Props = { stored: ReturnType<typeof step.valuesIn>; devicePosition: Place | undefined };

const ROOF = { fill: 'rgba(255, 0, 0, 0.5)', stroke: colors.lightGrey, strokeWidth: 2 };

/**
 * It is rendered with the stored values at hand, because they seed the forms and are not copied
 * into them again here. The rest of the stored values, taken as storedWindow, is the date, start
 * and end.
 */
function Sketcher({ stored: { panelTilt, pitchDistanceMeter, ...storedWindow }, devicePosition }: Props) {
  const shadowWindow = useForm(storedWindow);
  const steps = useForm({ ...defaultInputs, panelTilt, pitchDistanceMeter });
  // This form starts blank and carries the rules, whereas steps starts from the defaults and the
  // stored tilt and pitch. A picked azimuth goes into this one.
  const design = useForm(step.blankInputs, step.designRules);
  const [sketch, setSketch] = useState(step.emptySketch);
  const [activeSheet, show] = useState<Sheet>();
  const [selectedTool, selectTool] = useState<ToolBarItem>('draw');
  // The function itself is passed, so today is worked out once and the earliest day stays put
  // while the screen is open.
  const [firstDay] = useState(today);
  // The empty default serves drawing only. Whether picking has begun must be read from
  // sketch.azimuthPoints, since the default hides the difference between undefined and an empty
  // list.
  const { outline, workAreas, selected, azimuthPoints = [] } = sketch;
  const camera = useCamera(emptyPlan, devicePosition, workAreas.length + outline.corners.length > 0);

  function pressTool(item: ToolBarItem) {
    selectTool(item);
    if (item === 'draw') setSketch({ ...sketch, isDrawing: true });
    else show(item);
  }

  function tapMap(place: Place) {
    // Once there are corners a tap goes through even when drawing is off, so that it can let go of
    // a held handle.
    if (sketch.isDrawing || outline.corners.length) setSketch(step.tapMap(sketch, place));
    else toast('Please select draw type by tapping on the plus button.');
  }

  function tapHandle(handle: Handle) {
    // Closing comes first: the tap that closes the outline must neither pick an azimuth point nor
    // toggle the handle. For any tool but draw, pressTool leaves the sketch alone, so it doesn't
    // clash with the update that follows.
    if (canClose(outline, handle)) {
      pressTool('azimuth');
      return setSketch(step.closeOutline);
    }
    // An empty list is truthy, so corners count as picks from the moment selectPoint has run.
    const picks = sketch.azimuthPoints && handle.kind === 'corner';
    const points = picks ? [...azimuthPoints, outline.corners[handle.index]!] : sketch.azimuthPoints;
    setSketch({ ...sketch, outline: toggleHandle(outline, handle), azimuthPoints: points });
    // The bearing runs from the first picked corner to the second. A third pick makes the length 3
    // and leaves the angle unchanged.
    if (picks && points?.length === 2) design.set.azimuthAngle(calculateBearing(points[0]!, points[1]!).toFixed(2));
  }

  // Picking starts over with an empty list, and the sheet closes to free the map. An earlier angle
  // stays in the form until two new corners are picked.
  function selectPoint() {
    setSketch({ ...sketch, azimuthPoints: [] });
    show(undefined);
  }

  useHeader({
    right: sketch.hasButtons && (
      <TwoCornerIcon
        labels={['Undo', 'Clear']}
        filterIcon="undo"
        onFilterPress={() => setSketch(step.undo)}
        secondIcon="close"
        onSecondIconPress={() => setSketch(step.clear)}
      />
    ),
  });

  // Undo lowers the number of handles, not the corners of the roof: with 5 corners and 4 handles,
  // the fifth stays in the shape but can't be dragged. The slice starts at 0, so an index here is
  // also the index in the roof's coordinates.
  const corners = workAreas.find(({ id }) => id === selected?.id)?.coordinates.slice(0, selected?.handles) ?? [];
  // The ids "edge" and "handle" differ from those of the outline's markers, "midpoint" and
  // "corner", as both sets can be on the map together.
  const markers: MapMarker[] = [
    ...midpointsOf({ corners }).map((at, index) => ({ id: `edge ${index}`, at, ...looks.small })),
    ...corners.map((at, index) => ({
      id: `handle ${index}`,
      at,
      ...looks.corner,
      draggable: true,
      onDragEnd: (place: Place) => setSketch(now => step.moveCorner(now, index, place)),
    })),
    ...handlesOf(outline, {
      onTap: tapHandle,
      // It works on the newest sketch, not the one from this render, so moves that follow quickly
      // build on each other.
      onMove: (handle, place) => setSketch(now => step.withOutline(now, moveHandle(now.outline, handle, place))),
      withMidpoints: true,
      marksLast: true,
    }),
  ];
  // Roofs take no taps while an outline has corners. Otherwise a tap selects the roof and gives
  // every corner its handle back.
  const roofs = workAreas.map(({ id, coordinates }) => ({
    id,
    points: coordinates,
    ...ROOF,
    onPress: outline.corners.length
      ? undefined
      : () => setSketch({ ...sketch, selected: { id, handles: coordinates.length } }),
  }));
  // A third pick hides the line, though the points stay in the sketch.
  const azimuthLine = { points: azimuthPoints.length > 2 ? [] : azimuthPoints, color: colors.colorGreen, width: 6 };
  const { azimuthAngle } = design.values;

  return (
    <>
      <WindowRow
        date={{ ...shadowWindow.choice('date'), min: firstDay }}
        start={shadowWindow.choice('start')}
        end={shadowWindow.choice('end')}
      />
      <View style={styles.map}>
        <MapView
          {...camera.props}
          mapType="satellite"
          topInset={100}
          polygons={roofs}
          markers={markers}
          lines={[lineOf(outline), azimuthLine]}
          onPress={tapMap}
        />
        {azimuthAngle !== '' && <AzimuthAngle angle={azimuthAngle} onPress={() => show('panelTiltAngle')} />}
        <ToolBar selected={selectedTool} onPress={pressTool} />
      </View>
      <DesignSheets
        activeSheet={activeSheet}
        show={show}
        form={steps}
        onSelectPoint={selectPoint}
        onSkipAzimuth={() => show('panelTiltAngle')}
        workArea={<WorkAreaSheet form={design} isLimited={false} onDone={() => design.check()} />}
        workAreaShare={0.9}
      />
    </>
  );
}

const styles = StyleSheet.create({ map: { flex: 1 } });
