import { call } from '#/core/navigation/links';
import { IconButton } from './IconButton';

/** Opens the dialler with a contact's number. */
export const CallButton = ({ phoneNumber }: { phoneNumber?: string | null }) => (
  <IconButton icon="phone" label="Call" size={28} color="green" onPress={() => void call(phoneNumber)} />
);
