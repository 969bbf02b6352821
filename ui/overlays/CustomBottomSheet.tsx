import { StyleSheet } from 'react-native';
import { SearchBarComponent } from '#/ui/lists/SearchBarComponent';
import { Layer } from './Layer';
import { SheetPanel, type SheetPanelProps } from './SheetPanel';

type Props = Omit<SheetPanelProps, 'onClose'> & {
  isVisible: boolean;
  /** Asked to close the sheet: by its cross, a tap beside it, a swipe down and the Back button. */
  toggleModal: () => void;
  searchBar?: boolean;
  searchValue?: string;
  onSearch?: (text: string) => void;
  /** Called after `toggleModal` when a sheet with a search bar is closed. */
  resetSearch?: () => void;
};

/** The one sheet from below that a screen opens over itself. */
export function CustomBottomSheet({
  isVisible,
  toggleModal,
  searchBar = false,
  searchValue = '',
  onSearch,
  resetSearch,
  children,
  ...panel
}: Props) {
  function close() {
    toggleModal();
    if (searchBar) resetSearch?.();
  }

  return (
    <Layer visible={isVisible} onClose={close}>
      <SheetPanel {...panel} onClose={close}>
        {searchBar && (
          <SearchBarComponent searchValue={searchValue} onSearch={text => onSearch?.(text)} style={styles.search} />
        )}
        {children}
      </SheetPanel>
    </Layer>
  );
}

const styles = StyleSheet.create({ search: { marginBottom: 8 } });
