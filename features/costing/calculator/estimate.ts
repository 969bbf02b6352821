import type { ServerList } from '#/core/api/listOf';
import type { Id } from '#/core/values/Id';
import type { EstimatePoint } from '#/domain/estimates/chartPoints';
import type { Figure } from '../commercial/costing';

/** The site of an estimate as the server names it. */
export type StoredSite = {
  address?: string;
  lat?: Figure;
  lon?: Figure;
  city?: string;
  state?: string;
  state_short_name?: string;
  pincode?: Figure;
  country?: string;
  landmark?: string;
  userlat?: Figure;
  userlong?: Figure;
};

/** What the server reckons that a plant on a roof would cost and bring. */
export type Estimate = StoredSite & {
  proj_id?: Id;
  /** In kW, as is the largest on offer. */
  capacity?: Figure;
  highcapacity?: Figure;
  est_cost?: Figure;
  avg_gen?: Figure;
  payback?: Figure;
  saving_month?: Figure;
  est_cost_subsidy?: Figure;
  cost_system_after_subsidy?: Figure;
  solar_ratio?: Figure;
  /** A list of points as a text, written with single quotes. */
  paybackChart?: string;
  monthArr_FE?: ServerList<EstimatePoint>;
};

export const addressOf = (site: StoredSite) => ({
  formattedAddress: site.address,
  latitude: site.lat,
  longitude: site.lon,
  city: site.city,
  state: site.state,
  stateShortName: site.state_short_name,
  pincode: site.pincode,
  country: site.country,
  landmark: site.landmark,
  userLat: site.userlat,
  userLong: site.userlong,
});

/** A place from the map, or a stored one, of which any part may be missing. */
export type SiteAddress = Partial<ReturnType<typeof addressOf>>;

/** The points of the payback chart; nothing when its text is no list. */
export function paybackOf({ paybackChart }: Estimate): ServerList<EstimatePoint> {
  try {
    const points: unknown = JSON.parse(String(paybackChart).replaceAll("'", '"'));
    return Array.isArray(points) ? points : undefined;
  } catch {
    return undefined;
  }
}

/** A new estimate in place of a former one. A chart that it lacks stays as it was. */
export const succeeding = (former: Estimate, next: Estimate): Estimate => ({
  ...next,
  monthArr_FE: Array.isArray(next.monthArr_FE) ? next.monthArr_FE : former.monthArr_FE,
  paybackChart: paybackOf(next) ? next.paybackChart : former.paybackChart,
});
