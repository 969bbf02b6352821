/** What each tab of the terms is given. */
export type TabProps = { project_id: string; canWrite: boolean };
