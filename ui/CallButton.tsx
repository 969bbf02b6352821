import { call } from '#/core/util/links';
import { IconButton } from './IconButton';
import { colors } from './theme/colors';

/** Opens the dialler with a contact's number. */
export const CallButton = ({ phoneNumber }: { phoneNumber?: string | null }) => (
  <IconButton icon="phone" label="Call" size={28} color={colors.colorGreen} onPress={() => void call(phoneNumber)} />
);
