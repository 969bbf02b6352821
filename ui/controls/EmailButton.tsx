import { writeMail } from '#/core/navigation/links';
import { colors } from '#/ui/theme/colors';
import { IconButton } from './IconButton';

/** Starts a mail to a contact. */
export const EmailButton = ({ email }: { email?: string | null }) => (
  <IconButton icon="email" label="E-mail" size={28} color={colors.primary} onPress={() => void writeMail(email)} />
);
