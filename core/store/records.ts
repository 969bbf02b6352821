import type { ServerList } from '#/core/api/listOf';

/** An entry of the side menu as the server sends it. */
export type SideMenuItem = { id: number; title: string };

/** Rights as the server sends them: a switch is on when it holds something other than 0. */
export type Permissions = { CANADD?: unknown; CANEDIT?: unknown; CANREAD?: unknown; executionAllowed?: unknown };

/** The reply of an accepted sign-in, as it came. Features read further fields through `unknown`. */
export type LoginRecord = {
  cus_id?: string | number;
  name?: string;
  email?: string;
  mobile?: string;
  installer_id?: string | number;
  installer_company_logo?: string;
  is_installer_rewamp?: unknown;
  is_installer?: unknown;
  is_admin?: unknown;
  is_connected?: unknown;
  isPalViUser?: unknown;
  isShowMarketPlace?: unknown;
  isShadowAnalysis?: unknown;
  side_menu_items?: ServerList<SideMenuItem>;
  MobileDashboardModulePermission?: { Permission?: Record<string, Permissions | undefined> };
  banner_images?: ServerList<string>;
  upload_image_limit?: string | number;
  upload_pdf_limit?: string | number;
  [field: string]: unknown;
};

/** The sales back office's sign-in reply. */
export type AdminRecord = {
  token?: string;
  id?: string | number;
  userType?: string;
  username?: string;
  displayName?: string;
  userRights?: unknown;
  side_menu_items?: ServerList<SideMenuItem>;
  [field: string]: unknown;
};

/** What everyone may see, signed in or not. */
export type BasicSettings = {
  is_installer_rewamp?: unknown;
  isShowMarketPlace?: unknown;
  isShadowAnalysis?: unknown;
  banner_images?: ServerList<string>;
  [field: string]: unknown;
};
