import { handleNumberChangeDecimal } from '#/core/values/inputFilters';
import { TileChoice } from '#/ui/choices/TileChoice';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { OTHER_ROOF, roofTypes, TILTED } from './choices';

type Typed = { inputValue: string; onChangeText: (text: string) => void };
type Props = { label: string; value: string; onChange: (code: string) => void; other: Typed; tilt: Typed };

/** The tiles of the roof types, and the field that the chosen one asks for. */
export function RoofTypeField({ label, value, onChange, other, tilt }: Props) {
  return (
    <>
      <TileChoice label={label} required choices={roofTypes} value={value} onChange={onChange} />
      {value === OTHER_ROOF && <FloatingTextInput label="Roof Type" {...other} />}
      {value === TILTED && (
        <FloatingTextInput
          label="Tilt Angle of Roof"
          keyboardType="numeric"
          filter={handleNumberChangeDecimal}
          {...tilt}
        />
      )}
    </>
  );
}
