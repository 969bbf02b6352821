import type { ScreenProps } from '#/core/navigation/screens';
import { Screen } from '#/ui/page/Screen';
import { useHeader } from '#/ui/page/useHeader';
import { WebContent } from './WebContent';

/** Shows a web page under a title of the caller's choice. */
export function CustomWebView({ route }: ScreenProps<'CustomWebView'>) {
  const { webUrl, title } = route.params;
  useHeader({ title });
  return (
    <Screen scroll={false}>
      <WebContent url={webUrl} />
    </Screen>
  );
}
