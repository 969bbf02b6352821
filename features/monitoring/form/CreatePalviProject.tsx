import { useServerRecord } from '#/core/api/useServerRecord';
import { closeWith } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { StoredRecord } from '#/ui/page/StoredRecord';
import { locationOf, type PlantRecord } from './plant';
import { PlantForm } from './PlantForm';

/** Registers a plant at the place that was picked on the map, or edits a stored one. */
export function CreatePalviProject({ route: { params } }: ScreenProps<'CreatePalviProject'>) {
  if ('IS_EDIT' in params) return <StoredPlant id={String(params.project_id)} />;

  // The picker lies below the form, and would lead to the same plant again.
  return <PlantForm id="" stored={locationOf(params.addressData)} leave={() => closeWith('PickLocation')} />;
}

function StoredPlant({ id }: { id: string }) {
  const plant = useServerRecord<{ data?: PlantRecord }>('dataloggerProjectDetails', { project_id: id });
  return (
    <StoredRecord from={plant} record={plant.reply?.data}>
      {stored => <PlantForm id={id} stored={stored} />}
    </StoredRecord>
  );
}
