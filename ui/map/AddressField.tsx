import { memo } from 'react';
import type { AddressRecord } from '#/core/geo/addressRecord';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import { addressIn } from '#/core/values/inputFilters';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';

type Props = {
  label?: string;
  inputValue: string;
  onChangeText: (address: string) => void;
  /** Gets the whole record of a picked place, in place of `onChangeText` getting its text. */
  onPick?: (place: AddressRecord) => void;
  /** Takes every sign, for an operation that does. */
  unfiltered?: boolean;
  required?: boolean;
  error?: string;
};

/** A field for an address, typed or picked on the map. */
export const AddressField = memo(function AddressField({
  label = t('address'),
  inputValue,
  onChangeText,
  onPick,
  unfiltered = false,
  ...field
}: Props) {
  return (
    <FloatingTextInput
      label={label}
      {...field}
      multiline
      inputValue={inputValue}
      filter={unfiltered ? undefined : addressIn}
      onChangeText={onChangeText}
      iconName="map-marker"
      iconLabel="Pick the address on the map"
      iconPress={() =>
        push('PickLocation', {
          locationFor: 'PickLocation',
          onGoBack: place => (onPick ? onPick(place) : onChangeText(place.formattedAddress)),
        })
      }
    />
  );
});
