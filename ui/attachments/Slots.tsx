import type { ComponentProps } from 'react';
import { AddImage } from './AddImage';
import type { useAttachments } from './useAttachments';

/** Where the file of a slot may come from: spread one into its row. */
export const photo = { cameraEnabled: true, galleryEnabled: true };
export const pdfOnly = { documentEnabled: true };
export const photoOrPdf = { ...photo, ...pdfOnly };

/** One slot of a table. Its `name` is the one under which its file is sent. */
export type SlotRow<Name extends string> = Omit<ComponentProps<typeof AddImage>, 'name'> & {
  name: Name;
  label: string;
};

/** What `useAttachments` gives, for a part of a form that has a component of its own. */
type Attachments<Name extends string> = ReturnType<typeof useAttachments<Name>>;

/** What is stored of a table's slots, for `useAttachments`, where a record names the files as the upload does. */
export const storedIn = <Name extends string>(
  names: readonly Name[],
  record: { [Key in NoInfer<Name>]?: string | null },
) => Object.fromEntries(names.map(name => [name, record[name]])) as Record<Name, string | null | undefined>;

type Props<Name extends string> = { files: Pick<Attachments<Name>, 'slot'>; rows: readonly SlotRow<Name>[] };

/** Draws the slots of a table in its order. */
export function Slots<Name extends string>({ files, rows }: Props<Name>) {
  return rows.map(({ name, label, maxFiles, ...row }) => (
    <AddImage key={name} name={label} {...row} {...files.slot(name, maxFiles)} />
  ));
}
