import { t } from '#/core/i18n/translate';
import { openByName } from '#/core/navigation/navigation';
import { MenuTouchableIcon } from '#/ui/controls/MenuTouchableIcon';
import { Grid } from '#/ui/page/Grid';
import { Screen } from '#/ui/page/Screen';

/** A home for the applications. No route leads to it, and only one of its tiles leads on. */
export const DerorOradarIvud = () => (
  <Screen>
    <Grid columns={3}>
      <MenuTouchableIcon item={{ title: t('applyOnline'), icon: 'file-edit-outline' }} />
      <MenuTouchableIcon
        item={{ title: t('myApplication'), icon: 'file-document-outline' }}
        onPress={() => openByName('MyApplications')}
      />
      <MenuTouchableIcon item={{ title: t('trackApplication'), icon: 'file-search-outline' }} />
      <MenuTouchableIcon item={{ title: t('applyOnline'), icon: 'whatsapp' }} />
    </Grid>
  </Screen>
);
