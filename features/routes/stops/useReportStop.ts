import { useRef } from 'react';
import { listOf } from '#/core/api/listOf';
import { send, type SendOptions } from '#/core/api/send';
import type { Fields } from '#/core/api/signing';
import { tell } from '#/core/api/tell';
import { sameId } from '#/ui/choices/choices';
import type { RouteDetail } from '../routeDetail';

/** The statuses in which a report has arrived, and what to say when only the route tells so. */
const reports = {
  reached: { shownBy: ['Reached', 'Completed'], told: 'The stop is marked as reached.' },
  completed: { shownBy: ['Completed'], told: 'The stop is marked as completed.' },
};

type Report = Fields & { route_id: string; project_lead_id: string };

/**
 * Gives the way to report a stop, which tells how it went and comes true when the server has the report.
 * Both reports are the same request: sent twice, "reached" completes the stop. So once an answer is missing,
 * the route is loaded to see what has arrived, and nothing is sent again without that.
 */
export function useReportStop(as: keyof typeof reports) {
  const { shownBy, told } = reports[as];
  const unanswered = useRef(false);

  return async function report(fields: Report, files: SendOptions['files']) {
    async function look(how?: SendOptions) {
      const outcome = await send<{ result?: RouteDetail }>('routeDetail', { route_id: fields.route_id }, how);
      const stops = outcome.kind === 'ok' ? listOf(outcome.reply.result?.projects_lead) : [];
      const stop = stops.find(({ project_lead_id }) => sameId(project_lead_id, fields.project_lead_id));
      return { outcome, arrived: shownBy.some(status => status === stop?.status) };
    }

    if (unanswered.current) {
      const { outcome, arrived } = await look();
      if (!tell(outcome, { ok: arrived ? told : null })) return false;
      if (arrived) return true;
    }

    const sent = await send('completeRoute', fields, { files });
    if (tell(sent)) return true;
    if (sent.kind === 'refused') return false;
    unanswered.current = true;
    const { outcome, arrived } = await look({ background: true }); // the user may just have cancelled the overlay
    return arrived && tell(outcome, { ok: told });
  };
}
