import { writeMail } from '#/core/util/links';
import { IconButton } from './IconButton';
import { colors } from './theme/colors';

/** Starts a mail to a contact. */
export const EmailButton = ({ email }: { email?: string | null }) => (
  <IconButton icon="email" label="E-mail" size={28} color={colors.primary} onPress={() => void writeMail(email)} />
);
