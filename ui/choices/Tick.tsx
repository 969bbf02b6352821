import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';

/** Green when its row or card is chosen, grey when not. */
export const Tick = ({ ticked }: { ticked: boolean }) => (
  <Icon name={ticked ? 'check-circle' : 'check-circle-outline'} color={ticked ? colors.colorGreen : colors.grey} />
);
