import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { FileRecord } from '#/core/files/fileRecord';
import { Icon } from '#/ui/controls/Icon';
import { colors } from '#/ui/theme/colors';
import { keyOf } from './keyOf';
import { Thumbnail } from './Thumbnail';

type Props = {
  files: FileRecord[];
  canRemove: (file: FileRecord) => boolean;
  onOpen: (file: FileRecord) => void;
  onRemove: (index: number) => void;
};

/** The files of a field side by side. */
export function FileStrip({ files, canRemove, onOpen, onRemove }: Props) {
  if (!files.length) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.strip}
    >
      {files.map((file, index) => (
        <View key={keyOf(file)} style={styles.tile}>
          <Thumbnail file={file} onPress={() => onOpen(file)} />
          {canRemove(file) && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`Remove ${file.name}`}
              onPress={() => onRemove(index)}
              style={styles.cross}
            >
              <View style={styles.ground}>
                <Icon name="close-circle" size={24} color={colors.errorText} />
              </View>
            </Pressable>
          )}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 14, paddingTop: 4, paddingRight: 12, paddingBottom: 8, paddingLeft: 2 },
  tile: {
    width: 86,
    height: 82,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.white,
    boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.25)',
  },
  // A finger's width that leaves the middle of the picture to the tap that opens it.
  cross: {
    position: 'absolute',
    top: -10,
    right: -12,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ground: { borderRadius: 12, backgroundColor: colors.white },
});
