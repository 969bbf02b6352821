import type { IconName } from '#/ui/controls/Icon';
import { HeaderButton } from './HeaderButton';

type Props = {
  filterIcon: IconName;
  onFilterPress: () => void;
  /** What the button does, for screen readers. */
  label?: string;
};

/** The `HeaderButton` that opens the filter of a list. */
export const FollowUpTopBar = ({ filterIcon, onFilterPress, label = 'Filter' }: Props) => (
  <HeaderButton icon={filterIcon} label={label} onPress={onFilterPress} />
);
