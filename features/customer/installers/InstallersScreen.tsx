import { useState } from 'react';
import { usePagedList } from '#/core/api/usePagedList';
import { useSearch } from '#/core/api/useSearch';
import { t } from '#/core/i18n/translate';
import { push } from '#/core/navigation/navigation';
import type { Id } from '#/core/values/Id';
import { sameId } from '#/ui/choices/choices';
import { Button } from '#/ui/controls/Button';
import { PagedList } from '#/ui/lists/PagedList';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Screen } from '#/ui/page/Screen';
import { InstallerItem } from './InstallerItem';
import { extractValidImages, type InstallerListing } from './listing';

/** The first step to finding one's project: which company installs it. */
export function InstallersScreen() {
  const search = useSearch();
  const installers = usePagedList<InstallerListing>(
    'installers',
    page => ({ page, lat: '0.0', lon: '0.0', installer_name: search.text }),
    { pullClears: search },
  );
  const [selectedId, select] = useState<Id>();
  const selected = installers.rows.find(({ id }) => sameId(id, selectedId));

  function goOn() {
    if (!selected) return;
    const { id, installer_name, address, rating, email, contact } = selected;
    const images = extractValidImages(selected);
    push('FindMyProject', { id, installer_name, address, rating, images, email, contact });
  }

  return (
    <Screen scroll={false} footer={<Button title={t('selectInstaller')} dim={!selected} onPress={goOn} />}>
      <SearchBarComponent {...search.bar} />
      <PagedList
        list={installers}
        emptyText={null}
        renderItem={item => (
          <InstallerItem
            item={item}
            isSelected={item === selected}
            onPress={() => select(item === selected ? undefined : item.id)}
          />
        )}
      />
    </Screen>
  );
}
