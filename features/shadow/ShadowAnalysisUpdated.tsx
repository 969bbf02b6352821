import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useMemo } from 'react';
import { isOn } from '#/core/api/flags';
import { queryClient } from '#/core/api/queryClient';
import { useServerRecord } from '#/core/api/useServerRecord';
import { ask } from '#/core/dialogs';
import { geocode } from '#/core/geo/mapSearch';
import type { ScreenProps } from '#/core/navigation/screens';
import { Screen } from '#/ui/page/Screen';
import { Loaded, TryAgain } from '#/ui/page/states';
import { type Device, planIn, type ShadowProjectData } from './design/record';
import { Designer } from './Designer';
import { useDevicePosition } from './useDevicePosition';

const alert = (text: string | undefined, label: string) =>
  ask('Alert', text, [{ label, look: 'main' }], { closeOnBackdrop: true });

/** The plant of a project on its roof. The designer opens only over a design that was read whole, or over none. */
export function ShadowAnalysisUpdated({ route, navigation }: ScreenProps<'ShadowAnalysisUpdated'>) {
  const { PROJECT_ID, permissions } = route.params;
  const projectId = String(PROJECT_ID);
  const record = useServerRecord<{ msg?: string; result?: ShadowProjectData | null }>('sunAnalyzerGetProjectData', {
    project_id: projectId,
  });
  const device = useDevice();

  const data = record.reply?.result;
  const is3D = isOn(data?.is_3d_layout);
  const plan = useMemo(() => (data && !is3D ? planIn(data) : undefined), [data, is3D]);

  const greet = useEffectEvent(() => {
    if (is3D) void alert(record.reply?.msg, 'Ok').then(() => navigation.goBack());
    void alert('If the working area is too large, performance or output may be affected', 'Okay');
  });
  const isRead = is3D || plan !== undefined;
  useEffect(() => {
    if (isRead) greet();
  }, [isRead]);

  return (
    <Screen scroll={false}>
      <Loaded from={record}>
        {() =>
          plan ? (
            <Designer {...{ projectId, permissions, plan, device }} isSaved={Boolean(data?.JsnData)} />
          ) : (
            !is3D && <TryAgain problem="The saved design could not be read." onPress={record.reload} />
          )
        }
      </Loaded>
    </Screen>
  );
}

/** The device's position and its address, each once it is known. They are only noted in the record. */
function useDevice(): Device {
  const devicePosition = useDevicePosition();
  const { data: found } = useQuery(
    {
      queryKey: ['address', devicePosition],
      queryFn: () => geocode(devicePosition!),
      enabled: Boolean(devicePosition),
    },
    queryClient,
  );
  return { devicePosition, siteAddress: (found?.kind === 'ok' && found.reply?.formatted_address) || '' };
}
