import type { IconName } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';

type Props = {
  filterIcon: IconName;
  onFilterPress: () => void;
  /** What the button does, for screen readers. */
  label?: string;
};

/** One white button at the right end of a header: the filter of a list as a rule. */
export const FollowUpTopBar = ({ filterIcon, onFilterPress, label = 'Filter' }: Props) => (
  <IconButton icon={filterIcon} label={label} size={25} color={colors.white} onPress={onFilterPress} />
);
