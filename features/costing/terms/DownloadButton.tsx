import type { Operation } from '#/core/api/endpoints';
import { downloadReport } from '#/core/files/documents';
import { Button } from '#/ui/controls/Button';
import { NOT_FETCHED } from '../withResult';

type Props = {
  title: string;
  operation: Operation;
  project_id: string;
  /** The project's id follows it. */
  fileName: string;
};

/** Fetches the server's PDF of what is stored in a tab. */
export function DownloadButton({ title, operation, project_id, fileName }: Props) {
  const download = () =>
    downloadReport(operation, { project_id }, `${fileName}${project_id}.pdf`, { failed: NOT_FETCHED });
  return <Button title={title} look="quiet" icon="file-download-outline" onPress={download} />;
}
