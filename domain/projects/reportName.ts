import type { Id } from '#/core/values/Id';

/** The file of a project's report. The id is the server's text and may hold anything. */
export const reportName = (start: string, projectId: Id) => `${start}${String(projectId).replace(/[^\w-]/g, '_')}.pdf`;
