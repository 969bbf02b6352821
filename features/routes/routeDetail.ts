import type { ServerList } from '#/core/api/listOf';
import type { Id } from '#/core/values/Id';
import type { Loose } from '#/core/values/Loose';

/** Decimal degrees, as a number or a text. */
export type Coordinate = string | number | null | undefined;

/** A place on a route. The start and the stops tell the way on to the next one. */
export type RouteEndpoint = {
  name: string | null;
  address: string | null;
  latitude: Coordinate;
  longitude: Coordinate;
  distanceToNext?: Loose;
  durationToNextweb?: Loose;
};

export type RouteStop = RouteEndpoint & {
  /** The stop's own id within its route. */
  id: Id;
  project_lead_id: Id | null;
  /** 1 a project, 2 a lead. */
  search_type?: Id | null;
  mobile: Loose;
  route_type: Loose;
  scheduletime: Loose;
  start_time: Loose;
  end_time: Loose;
  comments: Loose;
  reason_id: Id | null;
  remark_photo: string | null;
  status: string | null;
  is_start: unknown;
  is_reached: unknown;
  is_complete: unknown;
};

export type RouteDetail = {
  route_name?: string | null;
  total_distance?: Loose;
  total_duration?: Loose;
  /** 1 while the route may be planned anew. */
  is_recalculate?: unknown;
  projects_lead?: ServerList<RouteStop>;
  /** The start, then the end. */
  start_end_points?: ServerList<RouteEndpoint>;
};
