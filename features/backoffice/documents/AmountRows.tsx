import { asText } from '#/core/values/conversions';
import type { Loose } from '#/core/values/Loose';
import { FigureRow } from '#/ui/page/FigureRow';
import { amountRows, type SalesTotals } from './salesLines';

type Props = { amounts: SalesTotals; isSameState: Loose; written?: (amount: string) => string };

/** The amounts of a line or of a document: before tax, the tax, and with it. */
export const AmountRows = ({ amounts, isSameState, written = asText }: Props) =>
  amountRows(amounts, isSameState).map(({ label, amount }) => (
    <FigureRow key={label} label={label} value={written(amount)} highlighted />
  ));
