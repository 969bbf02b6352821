import { useNavigation } from '@react-navigation/native';
import { loadBasicSettings } from '#/core/session/session';
import { useStore, useUser } from '#/core/store/useStore';
import { Screen } from '#/ui/page/Screen';
import { TryAgain } from '#/ui/page/states';
import { WebContent } from '#/ui/viewers/WebContent';

/** A web page whose address comes with the signed-in user's record, or with the settings for everyone. */
export function ServerPage({ address }: { address: 'about_us' | 'faq_url' }) {
  const user = useUser();
  const basicData = useStore(state => state.basicUser.basicData);
  const record = user ?? basicData;
  // The side menu draws a header above its pages; the stack draws none above these.
  const isInMenu = 'openDrawer' in useNavigation();
  return (
    <Screen scroll={false} top={!isInMenu}>
      {record ? (
        <WebContent url={record[address] as string | undefined} />
      ) : (
        <TryAgain problem="This page could not be loaded." onPress={loadBasicSettings} />
      )}
    </Screen>
  );
}
