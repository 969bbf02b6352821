import type { ServerList } from '#/core/api/listOf';
import type { Id } from '#/core/values/Id';

/** A value that is shown as the server sends it. */
export type Shown = string | number | null | undefined;

/** Decimal degrees, as a number or a text. */
export type Coordinate = string | number | null | undefined;

/** A place on a route. The start and the stops tell the way on to the next one. */
export type RouteEndpoint = {
  name: string | null;
  address: string | null;
  latitude: Coordinate;
  longitude: Coordinate;
  distanceToNext?: Shown;
  durationToNextweb?: Shown;
};

export type RouteStop = RouteEndpoint & {
  /** The stop's own id within its route. */
  id: Id;
  project_lead_id: Id | null;
  /** 1 a project, 2 a lead. */
  search_type?: Id | null;
  mobile: Shown;
  route_type: Shown;
  scheduletime: Shown;
  start_time: Shown;
  end_time: Shown;
  comments: Shown;
  reason_id: Id | null;
  remark_photo: string | null;
  status: string | null;
  is_start: unknown;
  is_reached: unknown;
  is_complete: unknown;
};

export type RouteDetail = {
  route_name?: string | null;
  total_distance?: Shown;
  total_duration?: Shown;
  /** 1 while the route may be planned anew. */
  is_recalculate?: unknown;
  projects_lead?: ServerList<RouteStop>;
  /** The start, then the end. */
  start_end_points?: ServerList<RouteEndpoint>;
};
