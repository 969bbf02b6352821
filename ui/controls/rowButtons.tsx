import type { ComponentProps } from 'react';
import { colors } from '#/ui/theme/colors';
import { IconButton } from './IconButton';

type Props = Omit<ComponentProps<typeof IconButton>, 'icon' | 'size'>;

/** The pencil of a card or a row. */
export const EditButton = (button: Props) => <IconButton icon="pencil-outline" {...button} />;

/** The bin of a card or a row. */
export const DeleteButton = (button: Props) => (
  <IconButton icon="trash-can-outline" color={colors.errorText} {...button} />
);
