import type { IconName } from '#/ui/controls/Icon';
import { HeaderButton } from './HeaderButton';

type Props = {
  filterIcon: IconName;
  onFilterPress: () => void;
  secondIcon: IconName;
  onSecondIconPress: () => void;
  /** What the two buttons do, for screen readers. */
  labels: [first: string, second: string];
};

/** Two `HeaderButton`s, for `useHeader`. */
export function TwoCornerIcon({ filterIcon, onFilterPress, secondIcon, onSecondIconPress, labels }: Props) {
  return (
    <>
      <HeaderButton icon={filterIcon} label={labels[0]} onPress={onFilterPress} />
      <HeaderButton icon={secondIcon} label={labels[1]} onPress={onSecondIconPress} />
    </>
  );
}
