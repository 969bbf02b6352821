import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';

/** Green when what it stands beside is chosen or done, a grey outline when not. */
export const Tick = ({ ticked, size }: { ticked: boolean; size?: number }) => (
  <Icon
    name={ticked ? 'check-circle' : 'check-circle-outline'}
    size={size}
    color={ticked ? colors.colorGreen : colors.upDownImgColor}
  />
);
