import type { Operation } from '#/core/api/endpoints';
import type { Reading } from '#/core/api/load';
import type { Fields } from '#/core/api/signing';

/** Which installers "Find More Installer" lists. */
export const Mode = { directory: 0, connected: 1, quotes: 2 } as const;

export const titles = ['Find More Installer', 'Installer Connected', 'Select Installer'];

type Source = Pick<Reading, 'refusalMeans'> & { operation: Operation; fields: Fields | ((page: string) => Fields) };

/** Each mode has an operation of its own, until a name is searched for. */
export function sourceOf(mode: number, proj_id: string, installer_name: string | undefined): Source {
  if (installer_name !== undefined)
    return { operation: 'installers', fields: page => ({ page, installer_name, proj_id }), refusalMeans: 'empty' };
  switch (mode) {
    case Mode.connected:
      return { operation: 'getprojectinstallers', fields: { page: '1', proj_id }, refusalMeans: 'empty' };
    case Mode.quotes:
      return { operation: 'getprojectfindinstallerlist', fields: page => ({ page, proj_id }), refusalMeans: 'empty' };
    default:
      return { operation: 'getInstallerList', fields: page => ({ page }) };
  }
}
