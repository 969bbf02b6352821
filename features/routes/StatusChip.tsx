import { asText } from '#/core/values/conversions';
import { Chip } from '#/ui/controls/Chip';
import { colors } from '#/ui/theme/colors';

const statusColors: Record<string, string | undefined> = { Open: colors.colorRed, Completed: colors.colorGreen };

/** How far a route or one of its stops has come. */
export const StatusChip = ({ status }: { status: string | null }) =>
  status ? <Chip text={asText(status).toUpperCase()} color={statusColors[status] ?? colors.primary} /> : null;
