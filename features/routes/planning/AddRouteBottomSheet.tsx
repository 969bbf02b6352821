import { useState } from 'react';
import { listOf } from '#/core/api/listOf';
import { returnTo } from '#/core/navigation/navigation';
import type { ScreenProps } from '#/core/navigation/screens';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { textOf } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { SheetScreen } from '#/ui/overlays/SheetScreen';
import { useRouteParameters } from '../useRouteParameters';

/** Asks who runs a new route and what it is called. The planning screen below saves it. */
export function AddRouteBottomSheet({ route: { params }, navigation }: ScreenProps<'AddRouteBottomSheet'>) {
  const parameters = useRouteParameters();
  const [coWorker, setCoWorker] = useState(params?.coWorker);
  const [routeName, setRouteName] = useState(params?.routeName ?? '');

  function handBack() {
    if (navigation.isFocused()) returnTo('AddRoute', { isFromAddRouteScreen: 1, routeName, coWorker });
  }

  return (
    <SheetScreen title="Create Route" footer={<Button title="Create Route" onPress={handBack} />}>
      <ChoiceField
        label="Co-Worker"
        title=""
        from={parameters}
        choices={listOf(parameters.reply?.result?.coworker)}
        value={coWorker?.id}
        shown={coWorker && textOf(coWorker)}
        onChange={(_id, choice) => setCoWorker(choice)}
      />
      <FloatingTextInput label="Route Name" inputValue={routeName} onChangeText={setRouteName} />
    </SheetScreen>
  );
}
