import type { ServerList } from '#/core/api/listOf';
import { asText } from '#/core/values/conversions';
import type { EstimatePoint } from '#/domain/estimates/chartPoints';
import { roofName } from '../fields/choices';
import { FEET } from '../fields/units';

/** What the server has worked out for a building. */
export type SurveyDetail = {
  monthArr_FE?: ServerList<EstimatePoint>;
  yearArr_FE?: ServerList<EstimatePoint>;
  photos?: ServerList<{ photo?: string | null }>;
  [figure: string]: unknown;
};

export type DetailReply = { result?: SurveyDetail | null; area_type?: string | number | null };

/** The answer for another capacity. Charts and photos that it doesn't bring stay. */
export function withTrial(former: DetailReply, { result, area_type }: DetailReply): DetailReply {
  const list = <Name extends 'monthArr_FE' | 'yearArr_FE' | 'photos'>(name: Name) =>
    result?.[name] ?? former.result?.[name];
  return {
    area_type,
    result: { ...result, monthArr_FE: list('monthArr_FE'), yearArr_FE: list('yearArr_FE'), photos: list('photos') },
  };
}

export function figuresOf({ result, area_type }: DetailReply) {
  const detail = result || {};
  const areaUnit = asText(area_type) === FEET ? 'ft²' : 'm²';
  const figure = (name: string, unit: string) => (asText(detail[name]) ? `${detail[name]} ${unit}` : '-');
  const answer = (name: string) => (asText(detail[name]) === '0' ? 'NO' : 'YES');
  return [
    ['Recommended Capacity (kW)', figure('capacity', 'kW')],
    ['Area', figure('overall', areaUnit)],
    ['Shadow Free Area', figure('shadow', areaUnit)],
    ['Average Monthly Bill', figure('bill', '₹')],
    ['Sanction Load', figure('sanction_load', 'kW')],
    ['Avg. Monthly Unit Consumption', figure('avg_monthly_unit_consumed', 'kWh')],
    ['Roof Type', roofName(detail.roof_type)],
    ['Road to site', answer('road_to_site')],
    ['Ladder to roof', answer('ladder_to_roof')],
    ['Place for inverter', answer('place_inverter')],
    ['Place for Battery', answer('place_battery')],
    ['Place for ACDB', answer('place_acdb')],
    ['Place for Metering Point', answer('place_meter_point')],
  ] as const;
}
