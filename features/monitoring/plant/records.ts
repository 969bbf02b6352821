import type { ServerList } from '#/core/api/listOf';
import type { Id } from '#/core/values/Id';
import type { GenerationRow, Told } from '../chartData';

export type ProjectInfo = {
  Customer_Name?: Told;
  Plant_Status?: Told;
  Device_SRNo?: Told;
  PV_Capacity?: Told;
  Total_Generation?: Told;
  Current_Generation?: Told;
  Peak_Generation?: Told;
  Customer_Phone?: Told;
  lat?: Told;
  lng?: Told;
  chart_data?: ServerList<GenerationRow>;
};

export type StringData = {
  string_data?: ServerList<{ id: Id; title?: Told; values?: ServerList<string | number> }>;
  /** The colours of the legend, in the order of their keys. */
  power_color?: Record<string, string | null> | null;
  min_power?: Told;
  max_power?: Told;
};
