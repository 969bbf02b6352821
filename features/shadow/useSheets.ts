import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { tell, toast } from '#/core/api/tell';
import { useStable } from '#/core/api/useStable';
import type { Place } from '#/platform/map/projection';
import { useForm } from '#/ui/form/useForm';
import { defaultInputs, type DesignInputs } from './design/inputs';
import type { ShadowWindow } from './design/plan';
import type { ToolBarItem } from './map/ToolBar';
import type { Sheet } from './sheets/DesignSheets';
import { suggestPitch } from './sunAnalyzer';

const rules = {
  panelWidth: (text: string) => !text && 'Invalid input',
  panelHeight: (text: string) => !text && 'Invalid input',
  gridLayout1: (text: string) => !text && 'Enter value',
  gridLayout2: (text: string) => !text && 'Enter value',
};

/** Which sheet is open and what the sheets hold, with the two values that are suggested: the tilt and the pitch. */
export function useSheets(devicePosition: Place | undefined, shadowWindow: ShadowWindow) {
  const form = useForm(defaultInputs, rules);
  const [activeSheet, setActiveSheet] = useState<Sheet>();
  const [selectedTool, selectTool] = useState<ToolBarItem>('draw');

  // Modules yield the most at the tilt of their latitude.
  const hasOwnTilt = useRef(false);
  const { panelTilt } = form.values;
  useEffect(() => {
    if (panelTilt !== defaultInputs.panelTilt) hasOwnTilt.current = true;
  }, [panelTilt]);
  const suggestTilt = useEffectEvent(({ latitude }: Place) => {
    if (!hasOwnTilt.current) form.set.panelTilt(String(Math.trunc(latitude)));
  });
  useEffect(() => {
    if (devicePosition) suggestTilt(devicePosition);
  }, [devicePosition]);

  function fill(inputs: DesignInputs) {
    hasOwnTilt.current = true; // also a stored one of 0
    // Nobody can correct the kWp, and those of a former layout would be stored with the next one, on any roof.
    form.change({ ...inputs, totalKwP: defaultInputs.totalKwP });
  }

  // The keyboard stays up under the overlay: what was typed meanwhile counts for more than the suggestion.
  const takePitch = useStable((suggested: string, former: string) => {
    if (form.values.pitchDistanceMeter === former) form.set.pitchDistanceMeter(suggested);
  });
  async function probePitch() {
    if (!devicePosition) return toast('No pitch can be suggested without your position.');
    const outcome = await suggestPitch(form.values, devicePosition, shadowWindow);
    if (tell(outcome)) takePitch(outcome.reply, form.values.pitchDistanceMeter);
  }

  function show(sheet: Sheet | undefined) {
    setActiveSheet(sheet);
    if (sheet === 'pitch') void probePitch();
  }

  return { form, fill, activeSheet, show, selectedTool, selectTool, probePitch };
}
