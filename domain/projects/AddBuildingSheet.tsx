import { StyleSheet, View } from 'react-native';
import { push } from '#/core/navigation/navigation';
import type { ScreenParams } from '#/core/navigation/screens';
import { Button } from '#/ui/controls/Button';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';

/** A building of a project, as the map of the quick survey is opened on it. */
export type BuildingToSurvey = NonNullable<ScreenParams['GetAreaScreen']> & ScreenParams['SiteSurveyStep1Customer'];

/** Asks which of the two surveys to open for a building. It is shown while there is one. */
export function AddBuildingSheet({ building, onClose }: { building?: BuildingToSurvey; onClose: () => void }) {
  function openQuickSurvey() {
    onClose();
    if (building) push('GetAreaScreen', building);
  }

  function openDetailedSurvey() {
    onClose();
    if (!building) return;
    const { buildingId, projectId, permissions } = building;
    push('SiteSurveyStep1Customer', { buildingId, projectId, permissions });
  }

  return (
    <CustomBottomSheet isVisible={building !== undefined} toggleModal={onClose} title="Add Building By">
      <View style={styles.choices}>
        <Button title="Quick Site Survey" look="quiet" onPress={openQuickSurvey} />
        <Button title="Detailed Site Survey" look="quiet" onPress={openDetailedSurvey} />
      </View>
    </CustomBottomSheet>
  );
}

const styles = StyleSheet.create({ choices: { padding: 20, gap: 12 } });
