import type { ComponentProps } from 'react';
import { IconSet } from '#/assets/icons/IconSet';
import { colors } from '#/ui/theme/colors';

export type IconName = ComponentProps<typeof IconSet>['name'];

type Props = { name: IconName; size?: number; color?: string };

/** Every icon of the app comes from this one family. The control around it carries the name for screen readers. */
export function Icon({ name, size = 24, color = colors.textGray }: Props) {
  // The key brings a new element with each name: on a page that the browser translates, the former sign would stay.
  return <IconSet key={name} name={name} size={size} color={color} accessible={false} aria-hidden />;
}
