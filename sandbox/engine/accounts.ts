import type { AdminRecord, LoginRecord } from '#/core/store/records';

export type Role = 'customer' | 'pro' | 'partner' | 'admin';

/** Someone who can sign in. What the app stores of them is `record`. */
export type Account = {
  role: Role;
  /** What the start page says of this sign-in. */
  about: string;
  mobile?: string;
  email: string;
  password: string;
  record: LoginRecord & AdminRecord;
};
