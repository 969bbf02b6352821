import { useServerRecord } from '#/core/api/useServerRecord';
import type { Id } from '#/core/values/Id';

/** Whom a project is for, and where. */
export type CustomerContact = {
  id?: Id;
  name?: string;
  capacity?: string | number;
  mobile?: string;
  email?: string;
  address?: string;
  pincode?: string | number;
  city?: string;
  state?: string;
  country?: string;
  latitude?: string | number;
  longitude?: string | number;
  /** 1 sends the report without asking for an address. */
  sendemail?: unknown;
};

export const useContact = (project: Id) =>
  useServerRecord<{ result?: CustomerContact }>(
    'customerContactDetail',
    { proj_id: String(project) },
    { okWhen: 'Ok' },
  );
