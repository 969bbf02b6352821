import { isOn } from '#/core/api/flags';

/** Whether a record is that of an installer company's staff: `isPro(useUser())`. */
export const isPro = (record: { is_installer_rewamp?: unknown } | null | undefined) =>
  isOn(record?.is_installer_rewamp);
