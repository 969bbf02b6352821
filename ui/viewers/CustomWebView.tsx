import { useLayoutEffect } from 'react';
import type { ScreenProps } from '#/core/navigation/screens';
import { WebPage } from '#/platform/WebPage';

/** Shows a web page under a title of the caller's choice. */
export function CustomWebView({ route, navigation }: ScreenProps<'CustomWebView'>) {
  const { webUrl, title } = route.params;
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
  return <WebPage url={webUrl} />;
}
