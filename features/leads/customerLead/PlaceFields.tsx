/*
 * Offers state, district and taluka as a chain in which each pick is written to the form and its
 * id starts the look-up for the level below. The form holds the values to send, while a small
 * local state holds only the ids picked in this session. A stored lead therefore opens with the
 * state alone, and its lower values remain in the form unseen.
 */
import { useState } from 'react';
import { listOf } from '#/core/api/listOf';
import { t } from '#/core/i18n/translate';
import type { Id } from '#/core/values/Id';
import { withDistrict, withState } from '#/domain/places/places';
import type { useStates } from '#/domain/places/useStates';
import { ChoiceField } from '#/ui/choices/ChoiceField';
import { type Choice, sameId, textOf } from '#/ui/choices/choices';
import { TryAgainBar } from '#/ui/page/states';
import { usePlaceLookup } from './usePlaceLookup';
import type { CustomerLeadForm } from './values';

type Props = { form: CustomerLeadForm; states: ReturnType<typeof useStates>; stateLocked: boolean };

/**
 * State, district and taluka. The lower two show only after a pick above them; until then their values pass through.
 */
export function PlaceFields({ form, states, stateLocked }: Props) {
  const { values, change } = form;
  // The look-up wants the ids as their lists gave them, numbers or texts.
  const [picked, setPicked] = useState<{ state?: Id; district?: Id }>({});
  const districts = usePlaceLookup('districts', picked.state);
  const talukas = usePlaceLookup('talukas', picked.district);

  function pickState(id: string, state: Choice) {
    // The values are still those of the current render, so withState gets the previous state id
    // beside the new choice.
    change(withState(values.stateId, state));
    // Picking the same state again keeps the picked district, and with it the taluka list. Another
    // state replaces the whole object, which drops the district, so talukas of the former state
    // are not offered. The id is taken from the raw row because the one passed in is a text.
    if (!sameId(id, picked.state))
      setPicked({ state: listOf(states.from.reply?.data).find(row => sameId(row.id, id))?.id });
  }

  function pickDistrict(_: string, district: Choice) {
    change(withDistrict(values.districtId, district));
    // The picked state has to be carried over, or the district look-up would lose its id.
    setPicked({ ...picked, district: district.id });
  }

  // One bar is shown at a time, districts first, and its button repeats only the look-up that
  // failed.
  const failed = [districts, talukas].find(({ problem }) => problem);
  return (
    <>
      <ChoiceField
        label={t('state')}
        required
        disabled={stateLocked}
        {...states}
        value={values.stateId}
        shown={values.state}
        error={form.errors.state}
        onChange={pickState}
      />
      {districts.choices.length > 0 && (
        <ChoiceField
          label={t('district')}
          choices={districts.choices}
          value={values.districtId}
          shown={values.district}
          onChange={pickDistrict}
        />
      )}
      {talukas.choices.length > 0 && (
        <ChoiceField
          label="Taluka"
          choices={talukas.choices}
          value={values.talukaId}
          shown={values.taluka}
          onChange={(talukaId, taluka) => change({ talukaId, taluka: textOf(taluka) })}
        />
      )}
      {failed?.problem ? <TryAgainBar problem={failed.problem} onPress={failed.reload} /> : null}
    </>
  );
}
