import type { IconName } from '#/ui/controls/Icon';
import { IconButton } from '#/ui/controls/IconButton';
import { colors } from '#/ui/theme/colors';

type Props = {
  icon: IconName;
  /** What the button does, for screen readers. */
  label: string;
  onPress: () => void;
};

/** A white button for the right end of a header. */
export const HeaderButton = (props: Props) => <IconButton {...props} size={25} color={colors.white} />;
