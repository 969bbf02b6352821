import type { ScreenProps } from '#/core/navigation/screens';
import { WebPage } from '#/platform/WebPage';
import { useHeader } from '#/ui/page/useHeader';

/** Shows a web page under a title of the caller's choice. */
export function CustomWebView({ route }: ScreenProps<'CustomWebView'>) {
  const { webUrl, title } = route.params;
  useHeader({ title });
  return <WebPage url={webUrl} />;
}
