import type { Id } from '#/core/values/Id';

type Said = string | null;

/** An installer company as the directory lists it. */
export type InstallerListing = {
  id: Id;
  installer_name: Said;
  address: Said;
  rating?: number | Said;
  email: Said;
  mobile?: Said;
  contact?: Said;
  riror_image?: Said;
  pro_image?: Said;
  mnre_image?: Said;
  geda_image?: Said;
};

/** The installer among whose projects a customer looks for their own. */
export type ChosenInstaller = Pick<
  InstallerListing,
  'id' | 'installer_name' | 'address' | 'rating' | 'email' | 'contact'
> & { images: string[] };

/** The addresses of the badges that an installer has. */
export const extractValidImages = ({ riror_image, pro_image, mnre_image, geda_image }: InstallerListing) =>
  [riror_image, pro_image, mnre_image, geda_image].flatMap(url => url || []);
