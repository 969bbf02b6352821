import type { MenuScreenName, ScreenName } from '#/core/navigation/screens';
import type { Role } from '#/sandbox/engine/accounts';

/** Who sees a screen, where that isn't the usual user of its feature. */
export type OpenedAs = Partial<Record<ScreenName | MenuScreenName, Role | 'guest'>>;
