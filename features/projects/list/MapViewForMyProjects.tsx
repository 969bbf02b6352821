import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { open } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { isPro } from '#/core/session/isPro';
import { useUser } from '#/core/store/useStore';
import { categoryColor } from '#/domain/projects/categoryColor';
import { CustomCheckBox } from '#/ui/choices/CustomCheckBox';
import { Icon } from '#/ui/controls/Icon';
import { type MapMarker, MapView } from '#/ui/map/MapView';
import { Screen } from '#/ui/page/Screen';
import { NoDataComponent } from '#/ui/page/states';
import { colors } from '#/ui/theme/colors';
import { FloatingPills, Pill } from './FloatingPills';
import { modeOf, projectDetails } from './modes';
import { placed, regionAround } from './pins';

const TIP = { x: 0.5, y: 0.92 };

/** The rows that a list has loaded, as pins to pick a project by. */
export function MapViewForMyProjects({ route, navigation }: ScreenProps<'MapViewForMyProjects'>) {
  const { projectList, isFrom } = route.params;
  const targetOf = isPro(useUser()) ? modeOf(isFrom).pin : projectDetails;
  const [satellite, setSatellite] = useState(false);

  const markers = placed(projectList).map(({ project: { id, name, city, cus_type }, at }): MapMarker => ({
    id: String(id),
    at,
    title: name ?? undefined,
    description: [`SRN ${id}`, city].filter(Boolean).join(' - '),
    icon: <Icon name="map-marker" size={44} color={categoryColor(cus_type) ?? colors.primary} />,
    anchor: TIP,
    onPress: () => open(targetOf(id)),
  }));

  return (
    <Screen scroll={false}>
      {markers.length ? (
        <MapView
          view={regionAround(markers.map(({ at }) => at))}
          mapType={satellite ? 'satellite' : 'standard'}
          markers={markers}
        />
      ) : (
        <NoDataComponent />
      )}
      <FloatingPills>
        <Pill title="ListView" icon="format-list-bulleted" onPress={() => navigation.goBack()} />
        <View style={styles.satellite}>
          <CustomCheckBox title="Satellite" checked={satellite} onPress={() => setSatellite(!satellite)} />
        </View>
      </FloatingPills>
    </Screen>
  );
}

const styles = StyleSheet.create({
  satellite: {
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 24,
    backgroundColor: colors.white,
    boxShadow: '0px 3px 8px rgba(0, 0, 0, 0.3)',
  },
});
