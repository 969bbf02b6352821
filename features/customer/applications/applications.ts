type Fact =
  | 'name'
  | 'discom_application_status'
  | 'created'
  | 'pv_capacity'
  | 'discom_application_no'
  | 'consumer_no'
  | 'installer_name'
  | 'discom_name';

/** An application for a subsidy, as the lists hold it. */
export type ApplyOnlineApplication = { app_id_encode: string } & Record<Fact, string | null>;

export const applicationKey = (application: ApplyOnlineApplication) => application.app_id_encode;
